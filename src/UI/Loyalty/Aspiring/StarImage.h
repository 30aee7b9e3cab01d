#pragma once

#include "Platform/Controls/UIImage.h"

// A star with that many points, in a square that encloses the outer radius.
UIImage starImage(int points, double outerRadius, double innerRadius, const QColor &fillColor);
