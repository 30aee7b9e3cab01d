#pragma once

#include <QColor>

QColor lighterColor(const QColor &color);
QColor darkerColor(const QColor &color);
