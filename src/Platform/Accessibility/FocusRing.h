#pragma once

#include <QRectF>

class QPainter;

// The frame of the ring around the control with the focus, in screen coordinates. Empty unless a key has moved it.
QRectF focusRing();
void drawFocusRing(QPainter &painter, const QRectF &ring);
