/*
 * Measures the text in the width that the icon leaves and sets both frames by hand. Sizing and
 * layout share the same two measuring methods, so they allow the text the same width. Positions
 * are worked out from left to right and mirrored last.
 */
#include "UI/DesignSystem/Icons/IconDescriptionView.h"

#include "Platform/Controls/UIImageView.h"
#include "UI/DesignSystem/Labels/LabelMeasuring.h"

#include <cmath>

static constexpr double iconGap = 10;
static constexpr double iconTop = 5;

IconDescriptionView::IconDescriptionView(const QRectF &frame)
    : UIView(frame), iconView_(std::make_shared<UIImageView>()), descriptionLabel_(std::make_shared<UILabel>())
{
    iconView_->setContentMode(UIViewContentMode::Center);
    descriptionLabel_->setMinimumScaleFactor(0.5);
    addSubview(iconView_);
    addSubview(descriptionLabel_);
}

void IconDescriptionView::setAlignment(IconDescriptionAlignment alignment)
{
    alignment_ = alignment;
    setNeedsLayout();
}

double IconDescriptionView::availableWidthForSize(const QSizeF &size) const
{
    const double iconWidth = iconView_->image().size().width();
    // The icon's width counts on both sides, which leaves room for it beside centred text. A width
    // of 200 with an icon of 20 leaves 200 - 40 - 20 - 10 = 130; without an image it leaves 180.
    return size.width() - 2 * iconWidth - 2 * iconGap - (iconView_->image().isNull() ? 0 : iconGap);
}

QSizeF IconDescriptionView::neededTextSizeForSize(const QSizeF &size) const
{
    return textSizeWithConstraintSize(*descriptionLabel_, size, LineBreakMode::TruncatingTail);
}

QSizeF IconDescriptionView::sizeThatFits(const QSizeF &size) const
{
    const QSizeF text = neededTextSizeForSize({availableWidthForSize(size), size.height()});
    // A short text still leaves room for the icon with 5 above and below it.
    return {text.width(), std::max(text.height(), iconView_->image().size().height() + 2 * iconTop)};
}

void IconDescriptionView::layoutSubviews()
{
    const QSizeF size = bounds().size(), icon = iconView_->image().size();
    // The large height keeps the view's own height from limiting the measured text.
    const QSizeF text = neededTextSizeForSize({availableWidthForSize(size), 1000});
    const bool isCentred = alignment_ == IconDescriptionAlignment::Center;
    // Centring applies to the text alone, with the icon before it: a width of 200, a text of 100
    // and an icon of 20 give starts of 50 and 20. Leading gives 30 and 0.
    const double textStart = isCentred ? std::trunc((size.width() - text.width()) / 2) : icon.width() + iconGap;
    const double iconStart = isCentred ? textStart - icon.width() - iconGap : 0;
    // Right to left, a start of 20 with a width of 20 in 200 becomes 160.
    const auto fromLeft = [&](double start, double width) {
        return isRightToLeft() ? size.width() - start - width : start;
    };
    iconView_->setFrame({{fromLeft(iconStart, icon.width()), iconTop}, icon});
    const double textTop = std::trunc((size.height() - text.height()) / 2);
    descriptionLabel_->setFrame({{fromLeft(textStart, text.width()), textTop}, text});
}
