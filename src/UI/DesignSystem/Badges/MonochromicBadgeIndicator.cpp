/*
 * Paints a number on a capsule into a bitmap that becomes the layer's contents. The setters only
 * store their value and ask for a layout, and layoutSubviews then renders the picture anew from
 * the colours, the font and the base class's number. A change of font or number also refits the
 * bounds, because the text's width may differ.
 */
#include "UI/DesignSystem/Badges/MonochromicBadgeIndicator.h"

#include "Platform/Controls/UIImage.h"
#include "Platform/Text/TextLayout.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QPainter>

static constexpr double smallest = 30;

MonochromicBadgeIndicator::MonochromicBadgeIndicator()
    : fillColor_(resvanaNavyBlueColor03()), valueFont_(resvanaBoldSmallerLight())
{
    // Has to wait for this constructor: the font must exist, and the base constructor wouldn't
    // reach this class's sizeThatFits.
    resizeToFit();
}

void MonochromicBadgeIndicator::setFillColor(const QColor &color)
{
    fillColor_ = color;
    setNeedsLayout();
}

void MonochromicBadgeIndicator::setTextColor(const QColor &color)
{
    textColor_ = color;
    setNeedsLayout();
}

void MonochromicBadgeIndicator::setValueFont(const UIFont &font)
{
    valueFont_ = font;
    setNeedsLayout();
    resizeToFit();
}

static TextLayout layoutOf(int value, const UIFont &font)
{
    return TextLayout(QString::number(value), font);
}

QSizeF MonochromicBadgeIndicator::sizeThatFits(const QSizeF &) const
{
    // Digits 12.4 wide give 13 + 10 = 23, raised to 30, which is a circle. Digits 31.2 wide give
    // 42.
    return {std::max(smallest, std::ceil(layoutOf(badgeValue(), valueFont_).size().width()) + 10), smallest};
}

// Rendered to an image, because transparent digits can't be painted directly over the background.
void MonochromicBadgeIndicator::layoutSubviews()
{
    const QSizeF size = bounds().size();
    const UIImage picture = UIImage::drawn(size, [&](QPainter &painter) {
        const double radius = size.height() / 2;
        painter.setBrush(fillColor_);
        painter.drawRoundedRect(QRectF({}, size), radius, radius);

        // An unset QColor reports full alpha, so its validity must be tested as well.
        const bool isCutOut = textColor_.alpha() == 0 || !textColor_.isValid();
        if (isCutOut)
            painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
        const TextLayout digits = layoutOf(badgeValue(), valueFont_);
        const QSizeF padding = (size - digits.size()) / 2;
        // For the cut-out the colour doesn't matter but its alpha does: opaque black erases the
        // capsule completely under the digits.
        digits.paint(painter, {padding.width(), padding.height()}, isCutOut ? QColor(Qt::black) : textColor_);
    });
    layer()->setContents(picture.bitmap());
}
