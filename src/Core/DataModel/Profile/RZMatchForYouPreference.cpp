/*
 * Names a facility for preference lists, from its own translations for three IDs and from the
 * reference table for the others.
 */
#include "Core/DataModel/Profile/RZMatchForYouPreference.h"

#include "Core/DataModel/References/HotelFacility.h"
#include "Core/Localization/TranslatedStrings.h"

QString RZMatchForYouPreference::facilityName(qint64 facility)
{
    // These IDs return before the lookup, so their labels replace the table's names.
    switch (facility) {
    case 2: return translatedStringForTag("ios_preferences_parking");
    case 47: return translatedStringForTag("ios_preferences_internet");
    case 103: return translatedStringForTag("ios_preferences_swimming_pool");
    }
    const auto known = HotelFacilitiesCache::instance().forID(facility);
    return known ? known->string() : QString();
}
