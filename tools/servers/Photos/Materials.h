#pragma once

#include "servers/World/WorldPhoto.h"

#include <QPainter>

// Surfaces and small things that several scenes show. Rectangles are metres on the surface.
void paintWood(QPainter &painter, const QRectF &floor, const QColor &colour, quint64 seed);
void paintWallpaper(QPainter &painter, const QRectF &wall, const QColor &colour, const QColor &wood, quint64 seed);
void paintCarpet(QPainter &painter, const QRectF &carpet, const QColor &ground, const QColor &pattern, quint64 seed);
void paintCurtain(QPainter &painter, const QRectF &curtain, const QColor &colour, double light);
void paintFolds(QPainter &painter, const QRectF &cloth, const QColor &colour, quint64 seed);
void paintCushion(QPainter &painter, const QRectF &cushion, const QColor &colour, int lightFrom);
void paintArt(QPainter &painter, const QRectF &frame, const QColor &first, const QColor &second, quint64 seed);
// The view through a window.
void paintOutside(QPainter &painter, const QRectF &pane, const WorldPhoto &photo, bool isEvening);
// A pot plant that grows from the foot, as high as `size`.
void paintLeaves(QPainter &painter, QPointF foot, double size, quint64 seed);
