/*
 * Defines one very light, slightly bluish grey for all includers.
 */
#pragma once

#include <QColor>

inline constexpr QColor groupTableViewBackgroundColor(239, 239, 244);
