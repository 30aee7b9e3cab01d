/*
 * Stacks a shape, a progress ring, an image and a title, and shows either the image or the title
 * in the middle. Titles and images are kept in maps by state; the setters and state changes only
 * request a layout, and layoutSubviews() looks up what to show. The size category overrides the
 * requested size wherever the control is measured or framed.
 */
#include "UI/DesignSystem/Controls/RZCircularProgressControl.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Controls/RZCircularProgressView.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZCircularProgressControl::RZCircularProgressControl(RZProgressSizeCategory sizeCategory)
    : sizeCategory_(sizeCategory), shapeView_(std::make_shared<RZShapeView>()),
      progressView_(std::make_shared<RZCircularProgressView>()), imageView_(std::make_shared<UIImageView>()),
      titleLabel_(std::make_shared<UILabel>())
{
    progressView_->setProgressArcThickness(4);
    titleLabel_->setFont(resvanaSystemEighteen());
    titleLabel_->setTextAlignment(TextAlignment::Center);
    // The order is back to front. The parts take no touches and are no accessibility elements, so
    // the control acts as a single button.
    for (const std::shared_ptr<UIView> &part :
         std::vector<std::shared_ptr<UIView>>{shapeView_, progressView_, imageView_, titleLabel_}) {
        part->setUserInteractionEnabled(false);
        part->setIsAccessibilityElement(false);
        addSubview(part);
    }
    setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Horizontal);
    // The size passes through sizeThatFits(): only Free keeps 45 x 45, while Small becomes 35 x 35
    // and Regular 44 x 44.
    setFrame({0, 0, 45, 45});
}

double RZCircularProgressControl::progress() const
{
    return progressView_->progress();
}

void RZCircularProgressControl::setProgress(double progress, bool animated)
{
    progressView_->setProgress(progress, animated);
}

// Erases empty values instead of storing them, so that an entry in the map means there is
// something to show.
template <class T>
static void put(std::map<unsigned, T> &values, unsigned state, const T &value, bool hasValue)
{
    if (hasValue)
        values[state] = value;
    else
        values.erase(state);
}

void RZCircularProgressControl::setTitle(const QString &title, unsigned state)
{
    put(titles_, state, title, !title.isEmpty());
    setNeedsLayout();
}

void RZCircularProgressControl::setImage(const UIImage &image, unsigned state)
{
    put(images_, state, image.flippedForRightToLeft(), !image.isNull());
    setNeedsLayout();
}

void RZCircularProgressControl::setFrame(const QRectF &frame)
{
    // Keeps the position but not the size: a Regular control given 100 x 60 still becomes 44 x 44.
    UIControl::setFrame({frame.topLeft(), sizeThatFits(frame.size())});
}

QSizeF RZCircularProgressControl::sizeThatFits(const QSizeF &size) const
{
    switch (sizeCategory_) {
    case RZProgressSizeCategory::Free: break;
    case RZProgressSizeCategory::Small: return {35, 35};
    case RZProgressSizeCategory::Regular: return {44, 44};
    }
    return size;
}

QSizeF RZCircularProgressControl::intrinsicContentSize() const
{
    // Free returns the metrics unchanged and so has no intrinsic size; the other categories report
    // their fixed one.
    return sizeThatFits({noIntrinsicMetric, noIntrinsicMetric});
}

void RZCircularProgressControl::layoutSubviews()
{
    progressView_->setFrame(bounds());
    shapeView_->setFrame(bounds());
    // Looks up the exact state, with no fallback to the normal one.
    const auto image = images_.find(state());
    const auto title = titles_.find(state());
    const bool showsImage = image != images_.end();
    // Leaves the previous content in place; the ring and the shape have already been resized.
    if (!showsImage && title == titles_.end())
        return;
    imageView_->setHidden(!showsImage);
    // An image wins over a title set for the same state.
    titleLabel_->setHidden(showsImage);
    if (showsImage) {
        imageView_->setImage(image->second);
        // Bounds and centre keep the image at its own size in the middle of the ring.
        imageView_->setBounds({{}, image->second.size()});
        imageView_->setCenter(bounds().center());
    } else {
        titleLabel_->setText(title->second);
        // Leaves 8 points on either side for the ring: 28 of the 44 in a Regular control.
        titleLabel_->setBounds({{}, titleLabel_->sizeThatFits({bounds().width() - 16, 0})});
        titleLabel_->setCenter(bounds().center());
    }
}

QString RZCircularProgressControl::defaultAccessibilityLabel() const
{
    // Uses the normal title even in other states, so the label stays the same while the button is
    // pressed.
    const auto title = titles_.find(StateNormal);
    return title == titles_.end() ? QString() : title->second;
}

QString RZCircularProgressControl::defaultAccessibilityValue() const
{
    // Rounds to whole percent: 0.426 is read as 43%.
    return QString::number(std::lround(progress() * 100)) + '%';
}
