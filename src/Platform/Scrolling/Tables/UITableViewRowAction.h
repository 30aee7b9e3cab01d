#pragma once

#include "Platform/Foundation/IndexPath.h"

#include <QColor>
#include <QString>

enum class UITableViewRowActionStyle { Destructive, Normal };

// A button revealed by swiping a row.
struct UITableViewRowAction
{
    UITableViewRowActionStyle style = UITableViewRowActionStyle::Destructive;
    QString title;
    std::function<void(const IndexPath &)> handler;
    QColor backgroundColor = {}; // defaults to the style's colour
};
