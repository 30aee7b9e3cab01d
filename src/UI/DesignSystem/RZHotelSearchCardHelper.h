#pragma once

#include "Platform/Text/AttributedString.h"

// Lines that begin with an icon. Their texts align when the lines are stacked.
class RZHotelSearchCardHelper
{
public:
    static AttributedString appendString(const AttributedString &text, QChar icon, const QColor &iconColor);
};
