#pragma once

#include "Platform/Text/AttributedString.h"

// Lines that begin with an icon. Below each other, their texts begin at the same place.
class RZHotelSearchCardHelper
{
public:
    static AttributedString appendString(const AttributedString &text, QChar icon, const QColor &iconColor);
};
