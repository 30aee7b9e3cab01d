#pragma once

#include "Platform/Text/AttributedString.h"

// The moon icon beside a night that has already begun. `raised` is in points; `spacing` is a fraction of the icon size.
AttributedString nightMark(double size, double raised, double spacing);
