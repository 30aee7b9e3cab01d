/*
 * Builds a country from its code, whose hash, cast to 32 bits and so possibly negative, becomes
 * the ID.
 */
#include "Core/DataModel/Locations/Country.h"

#include "Core/Localization/TranslatedStrings.h"
#include "FoundationExtensions/DynamicValue.h"

Country::Country(const CountryCode &code, const QString &name)
    : Location(qint32(aggregatedHash(code.code())), name, translatedStringForTag("country_subtitle"), code)
{
}
