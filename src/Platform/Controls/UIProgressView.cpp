/*
 * Shows progress as one sublayer over the view's own background, which serves as the track. The
 * setters store their value and then call show(), which works out the bar's frame and colour
 * afresh from the stored state, so it can be called at any time.
 */
#include "Platform/Controls/UIProgressView.h"

static constexpr double progressViewHeight = 2;

UIProgressView::UIProgressView(const QRectF &frame)
    : UIView({frame.topLeft(), QSizeF(frame.width(), progressViewHeight)}), bar_(std::make_shared<CALayer>())
{
    layer()->addSublayer(bar_);
    setBackgroundColor({183, 183, 183});
    show();
}

void UIProgressView::setProgress(double progress, bool animated)
{
    // Pinned to the range, so 1.2 is stored as 1 and the bar can't grow wider than the view.
    progress_ = std::clamp(progress, 0.0, 1.0);
    animate(animated ? 0.25 : 0, [this] { show(); });
}

void UIProgressView::setProgressTintColor(const QColor &color)
{
    progressTintColor_ = color;
    show();
}

void UIProgressView::show()
{
    const double width = bounds().width() * progress_;
    bar_->setFrame(inReadingDirection({0, 0, width, bounds().height()}));
    bar_->setBackgroundColor(progressTintColor_.isValid() ? progressTintColor_ : tintColor());
}

QSizeF UIProgressView::intrinsicContentSize() const
{
    return {noIntrinsicMetric, progressViewHeight};
}

QSizeF UIProgressView::sizeThatFits(const QSizeF &size) const
{
    return {size.width(), progressViewHeight};
}

QString UIProgressView::defaultAccessibilityValue() const
{
    // Rounded to a whole percentage: 0.256 is read as 26%.
    return QString("%1%").arg(std::round(progress_ * 100));
}
