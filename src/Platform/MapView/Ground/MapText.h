#pragma once

#include "Platform/Text/UIFont.h"

#include <QFont>

class QPainter;

// One line of a map label, with a halo that sets it off from the ground. It can be painted at any angle.
class MapText
{
public:
    MapText(QString text, const UIFont &font, double letterSpacing = 0);

    QSizeF size() const { return size_; }
    void paint(QPainter &painter, const QPointF &center, const QColor &color, const QColor &halo,
               double degrees = 0) const;

private:
    QString text_;
    QFont font_;
    double capHeight_;
    QSizeF size_;
};
