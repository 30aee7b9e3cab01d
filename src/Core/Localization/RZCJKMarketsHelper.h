#pragma once

#include "Core/Support/CountryCode.h"
#include "Core/Support/LanguageCode.h"

// Selects screen variants for Chinese, Japanese and Korean. An experiment is read, and its exposure recorded, only
// where it has an effect.
class RZCJKMarketsHelper
{
public:
    static bool isCJKMarket();
    static bool showWIFIAvailable() { return isCJKMarket(); }
    static bool showSortToolbarOnTop();
    // Names and addresses of a property whose language, or whose city's country, has a script of its own.
    static bool showAddressInLocalScript(const LanguageCode &hotelLanguage, const CountryCode &hotelCountry);
    // Destinations are looked up from the first character on.
    static bool CJKSearchShowResults();
    static bool showClickableSearch();
    // In any language.
    static bool showSelectRoomCTAWithFacilities();
};
