/*
 * Draws the badge that marks a station or landmark: a coloured disc or rounded square with a white
 * pictogram. The pictogram is built as a path around the origin and then moved to the badge's
 * centre, so its coordinates are offsets from that centre in points, with y growing downwards.
 */
#include "Platform/MapView/Ground/MapSymbols.h"

#include <QPainter>
#include <QPainterPath>

// Around the origin, about nine points large. Overlapping shapes leave a hole.
static QPainterPath pictogramOf(MapFeature::Kind kind)
{
    // A new path fills by the odd-even rule, which is what turns a shape inside another into a
    // hole.
    QPainterPath path;
    switch (kind) {
    case MapFeature::RailwayStation:
        path.addRoundedRect(-3.2, -4.4, 6.4, 7, 1.5, 1.5);
        path.addRect(-2.2, -3, 4.4, 2.4);
        // The two sides mirror each other. The lights lie inside the body and become holes, while
        // the feet start at 3, below the body's lower edge at 2.6.
        for (const double side : {-1, 1}) {
            path.addEllipse({1.6 * side, 1.1}, 0.6, 0.6);
            path.addPolygon({{side, 3}, {2.2 * side, 3}, {3.2 * side, 4.6}, {2 * side, 4.6}});
        }
        break;
    case MapFeature::MetroStation:
        path.addPolygon({{-4, 3.6},
                         {-4, -3.6},
                         {-2.1, -3.6},
                         {0, 0.9},
                         {2.1, -3.6},
                         {4, -3.6},
                         {4, 3.6},
                         {2.5, 3.6},
                         {2.5, -0.9},
                         {0.6, 3.2},
                         {-0.6, 3.2},
                         {-2.5, -0.9},
                         {-2.5, 3.6}});
        break;
    case MapFeature::Garden:
        path.addPolygon({{0, -4.8},
                         {2.6, -1},
                         {1.4, -1},
                         {3.6, 2.3},
                         {0.7, 2.3},
                         {0.7, 4.3},
                         {-0.7, 4.3},
                         {-0.7, 2.3},
                         {-3.6, 2.3},
                         {-1.4, -1},
                         {-2.6, -1}});
        break;
    case MapFeature::Museum:
        path.addPolygon({{0, -4.6}, {4, -1.9}, {-4, -1.9}});
        // Three columns, each 1.3 wide, from -3 to -1.7, -0.65 to 0.65 and 1.7 to 3, so they are
        // symmetrical about the centre.
        for (const double left : {-3.0, -0.65, 1.7})
            path.addRect(left, -1.3, 1.3, 3.2);
        path.addRect(-3.8, 2.4, 7.6, 1.1);
        break;
    case MapFeature::PlaceOfWorship: // a dome, which suits any faith
        path.moveTo(0, -5);
        path.cubicTo(0.5, -2.5, 3.4, -2.8, 3.2, 0.4);
        path.lineTo(-3.2, 0.4);
        path.cubicTo(-3.4, -2.8, -0.5, -2.5, 0, -5);
        path.addRect(-3.2, 1, 6.4, 2.7);
        // The door ends at 3.7 like the wall around it, so its hole is open at the bottom.
        path.addRect(-0.8, 1.8, 1.6, 1.9);
        break;
    case MapFeature::Theatre:
        path.moveTo(-3.4, -3.5);
        path.lineTo(3.4, -3.5);
        // The control points lie at 7, but the curve itself gets no lower than 0.25 * -3.5 + 0.75
        // * 7 = 4.375, which keeps the mask inside the badge.
        path.cubicTo(4.6, 7, -4.6, 7, -3.4, -3.5);
        path.addEllipse({-1.4, -1.2}, 0.8, 0.7);
        path.addEllipse({1.4, -1.2}, 0.8, 0.7);
        // The mouth is left open, and filling closes it with a straight line from corner to
        // corner.
        path.moveTo(-1.7, 1);
        path.quadTo(0, 4, 1.7, 1);
        break;
    case MapFeature::Market:
        path.addPolygon({{-4.2, -1}, {4.2, -1}, {3, 3.6}, {-3, 3.6}});
        path.addPolygon({{-2.8, -1}, {0, -4.8}, {2.8, -1}, {1.6, -1}, {0, -3.2}, {-1.6, -1}});
        break;
    default:
        // The two bars of the cross overlap in the middle, where the odd-even rule would leave a
        // hole. Hospitals and other kinds without a case of their own get this cross.
        path.setFillRule(Qt::WindingFill);
        path.addRect(-1.2, -3.8, 2.4, 7.6);
        path.addRect(-3.8, -1.2, 7.6, 2.4);
    }
    return path;
}

void paintMapSymbol(QPainter &painter, MapFeature::Kind kind, const QPointF &center, const QColor &color)
{
    const bool isStation = kind == MapFeature::RailwayStation || kind == MapFeature::MetroStation;
    // A radius of half the size, 7.5, makes a full circle. Stations get a rounded square instead.
    const double half = mapSymbolSize / 2, cornerRadius = isStation ? 3.5 : half;
    // Half of this outline lies outside the badge, which therefore covers 16 points rather than
    // 15. The pen and brush stay set on the painter afterwards.
    painter.setPen(QPen(Qt::white, 1));
    painter.setBrush(color);
    painter.drawRoundedRect(QRectF(center.x() - half, center.y() - half, mapSymbolSize, mapSymbolSize), cornerRadius,
                            cornerRadius);
    painter.fillPath(pictogramOf(kind).translated(center), Qt::white);
}
