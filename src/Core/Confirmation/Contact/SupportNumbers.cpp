/*
 * Picks the customer service number to show, preferring the Lumaro line when the profile service
 * reports Lumaro and the cache has such a number. The international lookup has a translated string
 * to fall back on, while the local one gives nothing for a country without an ordinary number.
 */
#include "Core/Confirmation/Contact/SupportNumbers.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/References/CSNumbersCache.h"
#include "Core/Localization/TranslatedStrings.h"

SupportNumber internationalSupportNumber()
{
    if (RZUserProfileService::instance().isLumaro()) {
        if (const auto number = CSNumbersCache::instance().internationalLumaroNumber())
            return {number->phoneNumber(), true};
    }
    return {translatedStringForTag("customer_service_phone")};
}

std::optional<SupportNumber> localSupportNumber(const CountryCode &country)
{
    // Without a country the cache would return an international number.
    if (!country)
        return std::nullopt;
    const CSNumbersCache &numbers = CSNumbersCache::instance();
    const auto ordinary = numbers.numberForCountryCode(country);
    // Checked before the Lumaro line, so a country with a blank ordinary number gives nothing even
    // if it has a Lumaro one.
    if (!ordinary || ordinary->phoneNumber().trimmed().isEmpty())
        return std::nullopt;
    if (RZUserProfileService::instance().isLumaro()) {
        if (const auto number = numbers.lumaroNumberForCountryCode(country))
            return SupportNumber{number->phoneNumber(), true};
    }
    return SupportNumber{ordinary->phoneNumber()};
}
