#pragma once

#include <QColor>

// Not used yet.
QColor lighterColor(const QColor &color);
QColor darkerColor(const QColor &color);
