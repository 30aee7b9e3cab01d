/*
 * Draws a labelled bar whose length stands for a round distance at the current scale. The setters
 * store the scale and the unit system and request a redraw; reading() then derives text and length
 * together, so the two always agree. Drawing uses both, while accessibility uses the text.
 */
#include "Platform/MapView/MapScaleBar.h"

#include "Platform/Text/TextLayout.h"
#include "Platform/Views/UIApplication.h"

#include <QPainter>

#include <cmath>

static constexpr double longestScaleBar = 100, scaleBarPadding = 6;

// The largest of 1, 2, 5, 10, 20, ... that isn't above the limit.
static double roundDistanceUpTo(double limit)
{
    // The power of ten at or below the limit. For 730 it is 100, and 5 * 100 still fits, so the
    // result is 500; for 150 neither 500 nor 200 fits, so it is 100. Limits below 1 give 1.
    const double power = std::pow(10, std::floor(std::log10(std::max(limit, 1.0))));
    for (const double factor : {5, 2}) {
        if (factor * power <= limit)
            return factor * power;
    }
    return power;
}

MapScaleBar::MapScaleBar() : UIView(QRectF(0, 0, longestScaleBar + 2 * scaleBarPadding, 28))
{
    setUserInteractionEnabled(false);
}

void MapScaleBar::setMetersPerPoint(double meters)
{
    // An unchanged scale causes no redraw.
    if (std::exchange(metersPerPoint_, meters) != meters)
        setNeedsDisplay();
}

void MapScaleBar::setUsesMiles(bool usesMiles)
{
    usesMiles_ = usesMiles;
    setNeedsDisplay();
}

QString MapScaleBar::defaultAccessibilityLabel() const
{
    return UIApplication::shared().systemText("Scale");
}

MapScaleBar::Reading MapScaleBar::reading() const
{
    struct Unit
    {
        const char *symbol;
        double meters;
    };
    const Unit large = usesMiles_ ? Unit{"mi", 1609.344} : Unit{"km", 1000};
    const Unit small = usesMiles_ ? Unit{"ft", 0.3048} : Unit{"m", 1};
    // The distance in metres that the longest bar would cover. The scale must be above zero, since
    // the length is divided by it below.
    const double limit = longestScaleBar * metersPerPoint_;
    const Unit unit = limit >= large.meters ? large : small;
    // At 7.3 metres per point the limit is 730 m, too short for kilometres, so the bar reads 500 m
    // and is 68.5 points long. In miles mode 2395 ft fit, which gives 2000 ft and 83.5 points.
    const double count = roundDistanceUpTo(limit / unit.meters);
    return {QString::number(count, 'f', 0) + ' ' + UIApplication::shared().systemText(unit.symbol),
            count * unit.meters / metersPerPoint_};
}

void MapScaleBar::drawRect(QPainter &painter, const QRectF &)
{
    const QColor ink(0x3e, 0x48, 0x53);
    const auto [text, length] = reading();
    const TextLayout label(text, UIFont::systemFont(11, UIFontWeight::Semibold));
    const double left = scaleBarPadding, right = left + length, bottom = bounds().height() - scaleBarPadding, tick = 4;
    // The panel follows the bar's length but never gets narrower than the label needs.
    const double panelWidth = std::max(length, label.size().width() + tick) + 2 * scaleBarPadding;

    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(QColor(255, 255, 255, 235));
    painter.drawRoundedRect(QRectF(0, 0, panelWidth, bounds().height()), 5, 5);
    painter.setPen(QPen(ink, 1.5, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
    painter.drawPolyline(QPolygonF{{left, bottom - tick}, {left, bottom}, {right, bottom}, {right, bottom - tick}});
    label.paint(painter, {left + tick, bottom - 3 - label.size().height()}, ink);
}
