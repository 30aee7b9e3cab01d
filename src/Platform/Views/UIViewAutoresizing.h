/*
 * Bit flags for the margins and lengths of a frame that may give when its superview is resized,
 * and the function applying them.
 */
#pragma once

#include <QRectF>

enum UIViewAutoresizing : unsigned {
    FlexibleNone = 0,
    FlexibleLeftMargin = 1 << 0,
    FlexibleWidth = 1 << 1,
    FlexibleRightMargin = 1 << 2,
    FlexibleTopMargin = 1 << 3,
    FlexibleHeight = 1 << 4,
    FlexibleBottomMargin = 1 << 5,
    FlexibleSize = FlexibleWidth | FlexibleHeight,
};

// The frame after its superview has been resized.
QRectF autoresized(const QRectF &frame, unsigned mask, const QSizeF &before, const QSizeF &after);
