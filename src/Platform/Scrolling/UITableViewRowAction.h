#pragma once

#include "Platform/Foundation/IndexPath.h"

#include <QColor>
#include <QString>

enum class UITableViewRowActionStyle { Destructive, Normal };

// A button that a swipe uncovers beside a row.
struct UITableViewRowAction
{
    UITableViewRowActionStyle style = UITableViewRowActionStyle::Destructive;
    QString title;
    std::function<void(const IndexPath &)> handler;
    QColor backgroundColor = {}; // that of the style, when it has none
};
