#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Text/UIFont.h"

#include <QColor>
#include <QPointF>
#include <QString>

#include <optional>

// A segment of a pill: a glyph, or a short text, on its own colour.
struct RZTubeIconItem
{
    QString iconChar;
    QColor backgroundColor;
    QColor foregroundColor = Qt::white;
    std::optional<UIFont> iconFont = {}; // absent: the icons, in their usual size
    UIEdgeInsets padding = {};           // left and right
    QPointF centerOffset = {};
};
