#pragma once

#include "Platform/Views/Arrangement.h"

// The space between a row's content and its edges.
inline constexpr double pageMargin = 16;
inline constexpr UIEdgeInsets pageRowInsets{14, pageMargin, 14, pageMargin};
