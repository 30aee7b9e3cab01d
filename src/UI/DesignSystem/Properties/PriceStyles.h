#pragma once

#include "Platform/Text/AttributedString.h"

// How prices look: AttributedString(price, defaultRackRateStyle()).

TextAttributes defaultPriceStyle();
TextAttributes defaultDiscountedPriceStyle();
// Of what something costs otherwise, struck through.
TextAttributes defaultRackRateStyle();
// The same beside a price for members of the loyalty programme.
TextAttributes lumaroStrikethroughRateStyle();

AttributedString attributedPriceStringForString(const QString &price, bool isDiscountFromRackRate,
                                                double fontSize = 18);
