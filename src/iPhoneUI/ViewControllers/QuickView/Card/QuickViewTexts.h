#pragma once

#include "Platform/Text/AttributedString.h"

class Hotel;

// The one thing worth saying about a property.
struct QuickViewInfo
{
    QString glyph;
    QString text;
};

// Returns nullopt for a property without scores.
std::optional<QuickViewInfo> coolInfoText(const Hotel &hotel);
// Empty if the price isn't known.
AttributedString quickViewPriceText(const Hotel &hotel);
