#pragma once

#include <QColor>
#include <QPainter>

enum class FacadeStyle { Stone, Brick, Modern, Southern, Wooden };

// The front of a house, as flat as on its plan. Lengths are metres from its upper left corner.
struct PhotoFacade
{
    FacadeStyle style = FacadeStyle::Stone;
    QColor wall;
    QColor shutters;
    QColor roof;
    int floors = 4;
    int bays = 5;
    double bay = 2.6;
    double storey = 3.2;
    quint64 seed = 0;
    QString sign;

    static PhotoFacade of(quint64 seed, FacadeStyle style);
    double width() const { return bays * bay; }
    double height() const { return floors * storey + 0.6; }
    void paint(QPainter &painter, bool isNight) const;

private:
    void paintWall(QPainter &painter) const;
    void paintWindow(QPainter &painter, const QRectF &window, bool isLit, bool isNight, quint64 seed) const;
    void paintEntrance(QPainter &painter, bool isNight) const;
};
