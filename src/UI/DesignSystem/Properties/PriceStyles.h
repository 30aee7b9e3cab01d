#pragma once

#include "Platform/Text/AttributedString.h"

// Price text styles. Usage: AttributedString(price, defaultRackRateStyle()).

TextAttributes defaultPriceStyle();
TextAttributes defaultDiscountedPriceStyle();
// The original price, struck through.
TextAttributes defaultRackRateStyle();
// The original price beside a loyalty member price.
TextAttributes lumaroStrikethroughRateStyle();

AttributedString attributedPriceStringForString(const QString &price, bool isDiscountFromRackRate,
                                                double fontSize = 18);
