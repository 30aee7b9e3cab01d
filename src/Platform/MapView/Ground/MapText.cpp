/*
 * Measures a line of label text once and draws it around a given centre, first the halo and then
 * the letters. The font works in units of a fraction of a point, so measurements are divided by
 * fontUnits and the painter is scaled down by it.
 */
#include "Platform/MapView/Ground/MapText.h"

#include "Platform/Text/FontBook.h"

#include <QFontMetricsF>
#include <QPainter>
#include <QPainterPath>

static constexpr double fontUnits = FontBook::unitsPerPoint;

MapText::MapText(QString text, const UIFont &font, double letterSpacing)
    : text_(std::move(text)), font_(FontBook::qtFont(font)), capHeight_(font.capHeight())
{
    if (letterSpacing > 0)
        font_.setLetterSpacing(QFont::AbsoluteSpacing, letterSpacing * fontUnits);
    size_ = {QFontMetricsF(font_).horizontalAdvance(text_) / fontUnits, font.lineHeight()};
}

void MapText::paint(QPainter &painter, const QPointF &center, const QColor &color, const QColor &halo,
                    double degrees) const
{
    constexpr double haloWidth = 1.25;
    QPainterPath glyphs;
    glyphs.setFillRule(Qt::WindingFill);
    // Text starts at the left end of its baseline. Going half the width to the left and half the
    // capital height down centres the capitals on the origin.
    glyphs.addText(QPointF(-size_.width(), capHeight_) / 2 * fontUnits, font_, text_);
    painter.save();
    painter.translate(center);
    // QPainter turns clockwise for positive angles, so the minus makes degrees count
    // anticlockwise.
    painter.rotate(-degrees);
    painter.scale(1 / fontUnits, 1 / fontUnits);
    // The inner half of the stroke disappears under the letters, so the pen is twice as wide as
    // the visible halo.
    painter.strokePath(glyphs, QPen(halo, 2 * haloWidth * fontUnits, Qt::SolidLine, Qt::FlatCap, Qt::BevelJoin));
    painter.fillPath(glyphs, color);
    painter.restore();
}
