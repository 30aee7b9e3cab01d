#pragma once

#include "Core/Guides/Places/RZGuideLocation.h"
#include "Core/Localization/TranslationTag.h"
#include "Core/Support/CurrencyCode.h"

// The price level of a restaurant as one to four currency symbols: "€€". Empty if it isn't known. Foursquare has
// one more level than the guide itself.
QString getCurrencyStringForType(GuidePriceRange range, const CurrencyCode &localCurrency, bool useFoursquareRanges);

// "Mid-range". The level has to be known.
TranslationTag titleOfPriceRange(GuidePriceRange range, bool useFoursquareRanges);

// The user's own currency, also where prices are shown in that of the property.
CurrencyCode getCurrencyCode();
