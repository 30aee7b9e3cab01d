/*
 * Paints small table cell symbols as vector lines and discs. The kind is fixed at construction and
 * sets the view's size, which the drawing code relies on: the arrow and checkmark use fixed
 * coordinates within it and don't stretch.
 */
#include "Platform/Scrolling/Tables/TableCellIcon.h"

#include <QPainter>

static constexpr QRgb grey = 0xffc7c7cc, red = 0xffff3b30, green = 0xff4cd964;

static QSizeF sizeOf(TableCellIcon::Kind kind)
{
    using enum TableCellIcon::Kind;
    return kind == Disclosure ? QSizeF(8, 13)
        : kind == Checkmark   ? QSizeF(14, 11)
        : kind == Reorder     ? QSizeF(22, 9)
                              : QSizeF(22, 22);
}

TableCellIcon::TableCellIcon(Kind kind) : UIView(QRectF(QPointF(), sizeOf(kind))), kind_(kind)
{
    // Touches go to the view beneath, so the icon doesn't catch them.
    setUserInteractionEnabled(false);
}

void TableCellIcon::drawRect(QPainter &painter, const QRectF &rect)
{
    const auto line = [&](const QColor &color, double width, std::initializer_list<QPointF> points) {
        painter.setPen(QPen(color, width, Qt::SolidLine, Qt::FlatCap, Qt::MiterJoin));
        painter.drawPolyline(points.begin(), int(points.size()));
    };
    const QPointF middle = rect.center();
    switch (kind_) {
    case Kind::Disclosure:
        // Mirrored within the width of 8: x becomes 8 - x, so 1 turns into 7 and 6.5 into 1.5.
        if (isRightToLeft())
            line(QColor(grey), 2, {{7, 0.7}, {1.5, 6.5}, {7, 12.3}});
        else
            line(QColor(grey), 2, {{1, 0.7}, {6.5, 6.5}, {1, 12.3}});
        break;
    case Kind::Checkmark: line(tintColor(), 2, {{0.7, 5.5}, {5, 9.8}, {13.3, 0.7}}); break;
    case Kind::Delete:
    case Kind::Insert:
        painter.setPen(Qt::NoPen);
        painter.setBrush(QColor(kind_ == Kind::Delete ? red : green));
        painter.drawEllipse(rect);
        line(Qt::white, 2, {middle - QPointF(5.5, 0), middle + QPointF(5.5, 0)});
        // The upright stroke turns the minus into a plus.
        if (kind_ == Kind::Insert)
            line(Qt::white, 2, {middle - QPointF(0, 5.5), middle + QPointF(0, 5.5)});
        break;
    case Kind::Reorder:
        // Centred on half units, each line of width 1 fills a whole unit, and the last ends at the
        // height of 9.
        for (const double y : {0.5, 4.5, 8.5})
            line(QColor(grey), 1, {{0, y}, {rect.width(), y}});
        break;
    }
}
