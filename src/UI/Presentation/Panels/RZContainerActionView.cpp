/*
 * Stacks a title, a button and a content view from top to bottom, leaving out an empty title and a
 * hidden button. intrinsicContentSize and layoutSubviews work out the same stack separately, so a
 * change to the spacing or order in one must be made in the other. The content view brings its own
 * height; its width comes from the sheet.
 */
#include "UI/Presentation/Panels/RZContainerActionView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double buttonHeight = 45, smallestWidth = 320;

// A null frame is replaced by a default of 320 by 100.
RZContainerActionView::RZContainerActionView(const QRectF &frame)
    : UIView(frame.isNull() ? QRectF(0, 0, smallestWidth, 100) : frame),
      headerBackgroundView_(std::make_shared<UIView>()), titleLabel_(std::make_shared<UILabel>()),
      dismissButton_(std::make_shared<UIButton>(UIButtonType::System))
{
    titleLabel_->setFont(resvanaSystemFourteen());
    titleLabel_->setTextAlignment(TextAlignment::Center);
    titleLabel_->setNumberOfLines(0);

    showTranslation(*dismissButton_, "done");
    dismissButton_->titleLabel()->setFont(UIFont::boldSystemFont(19));
    dismissButton_->titleLabel()->setMinimumScaleFactor(0.75);
    dismissButton_->setTintColor(Qt::white);
    dismissButton_->setBackgroundColor(resvanaBrightBlueColor());
    dismissButton_->layer()->setCornerRadius(4);

    addSubview(headerBackgroundView_);
    addSubview(titleLabel_);
    addSubview(dismissButton_);
    setBackgroundColor(Qt::white);
}

bool RZContainerActionView::hasTitle() const
{
    return !titleLabel_->text().isEmpty();
}

void RZContainerActionView::setActionView(const std::shared_ptr<UIView> &view)
{
    if (view == actionView_)
        return;
    // The old content may have been moved to another parent by now and must not be removed from
    // there.
    if (actionView_ && actionView_->superview() == this)
        actionView_->removeFromSuperview();
    actionView_ = view;
    if (actionView_)
        addSubview(actionView_);
    setNeedsLayout();
}

QSizeF RZContainerActionView::intrinsicContentSize() const
{
    // The content's current frame supplies the height, so the content needs its size before this
    // is asked.
    const QSizeF action = actionView_ ? actionView_->frame().size() : QSizeF(0, 0);
    const double width = std::max(smallestWidth, action.width());
    // With no title, a visible button and content 216 high, this gives 20 + 216 + 45 = 281.
    // layoutSubviews agrees: the button ends at 55 and the content runs from 65 to 281.
    double height = 2 * verticalSpacing + action.height();
    // The title wraps within the side margins, so its height depends on the width.
    if (hasTitle())
        height += titleLabel_->sizeThatFits({width - 2 * horizontalMargin, 0}).height() + verticalSpacing;
    if (!dismissButton_->isHidden())
        height += buttonHeight;
    return {width, height};
}

void RZContainerActionView::layoutSubviews()
{
    const double width = bounds().width(), available = width - 2 * horizontalMargin;
    // `bottom` is the lower edge of the last part placed; a part left out does not move it, so no
    // gap remains.
    double bottom = 0;
    if (hasTitle()) {
        const QSizeF size = titleLabel_->sizeThatFits({available, 0});
        titleLabel_->setFrame({(width - size.width()) / 2, verticalSpacing, size.width(), size.height()});
        bottom = titleLabel_->frame().bottom();
    }
    if (!dismissButton_->isHidden()) {
        dismissButton_->setFrame({horizontalMargin, bottom + verticalSpacing, available, buttonHeight});
        bottom = dismissButton_->frame().bottom();
    }
    bottom += verticalSpacing;
    // Covers the spacing below the last part too. With neither title nor button, a strip of 10
    // remains.
    headerBackgroundView_->setFrame({0, 0, width, bottom});
    // Only the top and the width are set; the content keeps its x position and height.
    if (actionView_)
        actionView_->setFrame({actionView_->frame().x(), bottom, width, actionView_->frame().height()});
}
