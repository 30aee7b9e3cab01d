#pragma once

#include "Platform/Layout/UIGeometry.h"
#include "Platform/Text/UIFont.h"

#include <QColor>
#include <QPointF>
#include <QString>

#include <optional>

// A pill segment: a glyph or short text on its own background colour.
struct RZTubeIconItem
{
    QString iconChar;
    QColor backgroundColor;
    QColor foregroundColor = Qt::white;
    std::optional<UIFont> iconFont = {}; // default: the icon font at its standard size
    UIEdgeInsets padding = {};           // left and right
    QPointF centerOffset = {};
};
