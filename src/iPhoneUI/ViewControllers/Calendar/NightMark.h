#pragma once

#include "Platform/Text/AttributedString.h"

// The small moon beside a night that has begun already. Raised, in points; spacing is a part of the moon's size.
AttributedString nightMark(double size, double raised, double spacing);
