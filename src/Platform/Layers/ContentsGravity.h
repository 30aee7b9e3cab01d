#pragma once

#include <QRectF>

class QImage;

// How contents fill a layer whose size differs from theirs.
enum class ContentsGravity {
    Resize,
    ResizeAspect,
    ResizeAspectFill,
    Center,
    Top,
    Bottom,
    Left,
    Right,
    TopLeft,
    TopRight,
    BottomLeft,
    BottomRight
};

QRectF placeContents(const QImage &contents, const QRectF &in, ContentsGravity gravity);
