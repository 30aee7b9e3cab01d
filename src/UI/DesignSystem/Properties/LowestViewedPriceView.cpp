/*
 * Draws a bubble with a pointer around an icon and a price message. The constructor leaves room
 * for the pointer, and outline() works out the shape from the current bounds at each drawing. Both
 * must choose the same side for the pointer: the top on tablets, the bottom elsewhere.
 */
#include "UI/DesignSystem/Properties/LowestViewedPriceView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QPainter>

LowestViewedPriceView::LowestViewedPriceView(const QString &cityName)
{
    constexpr double padding = 8, iconSize = 18;
    const auto icon =
        labelWithCustomFont(resvanaFontWithSize(iconSize), IconGlyph::loweredPrice, resvanaOrangeColor01());
    const auto title = styledLabel(translatedStringForTag("ios_hp_cheapest_price_banner", cityName),
                                   resvanaBodyMedium(), resvanaOrangeColor01(), 0);
    const auto row = rowOf({icon, title}, padding, UIStackViewAlignment::Center);
    addConstrainedSubviews(*this, {row});

    // The pointer's height is added on its own side only: tablets get 8 plus that height above and
    // 8 below, other devices the reverse.
    const double above = Device::isTablet() ? pointerHeight : 0;
    leadingMargin_ = row->leading() == leading() + 12;
    activate({
        leadingMargin_,
        icon->width() == iconSize,
        row->trailing() == trailing() - padding,
        row->top() == top() + (padding + above),
        row->bottom() == bottom() - (padding + pointerHeight - above),
    });
    // The pointer keeps a fixed distance from one end, so a new size needs a new drawing.
    setContentMode(UIViewContentMode::Redraw);
}

void LowestViewedPriceView::correctLeadingMarginTo(double margin)
{
    leadingMargin_->setConstant(margin);
}

QPolygonF LowestViewedPriceView::outline() const
{
    // The border is 1 wide and centred on the outline, so half of that inwards keeps it within the
    // bounds.
    const QRectF box = bounds().adjusted(0.5, 0.5, -0.5, -0.5);
    const bool pointsUp = Device::isTablet();
    const double fromEnd = pointsUp ? 100 : 68;
    // With a width of 300 and the pointer down, the tip is at 299.5 - 68 = 231.5, or at 68.5 from
    // right to left.
    const double x = isRightToLeft() ? box.left() + fromEnd : box.right() - fromEnd;
    const double tip = pointsUp ? box.top() : box.bottom(), back = pointsUp ? box.bottom() : box.top();
    const double base = pointsUp ? tip + pointerHeight : tip - pointerHeight;
    return QList<QPointF>{{box.left(), back},        {box.left(), base},  {x - pointerHeight, base}, {x, tip},
                          {x + pointerHeight, base}, {box.right(), base}, {box.right(), back}};
}

void LowestViewedPriceView::drawRect(QPainter &painter, const QRectF &)
{
    painter.setPen(QPen(resvanaOrangeColor03(), 1));
    painter.setBrush(resvanaOrangeColor04());
    painter.drawPolygon(outline());
}
