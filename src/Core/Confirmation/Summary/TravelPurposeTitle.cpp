/*
 * Maps a travel purpose to its translated title.
 */
#include "Core/Confirmation/Summary/TravelPurposeTitle.h"

#include "Core/Localization/TranslatedStrings.h"

QString travelPurposeTitle(TravelPurpose purpose)
{
    // Without a default label, compilers can warn when a new purpose isn't handled here.
    switch (purpose) {
    case TravelPurpose::Business: return translatedStringForTag("ios_bb_pb_business_trip");
    case TravelPurpose::Leisure: return translatedStringForTag("ios_bb_pb_leisure_trip");
    case TravelPurpose::NotGiven: break;
    }
    return translatedStringForTag("ios_bb_pb_mark_travel_purpose");
}
