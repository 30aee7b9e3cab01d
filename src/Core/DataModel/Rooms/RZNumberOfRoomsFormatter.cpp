/*
 * Picks the sentence for the number of rooms left, by the count and by whether the country of the
 * device's IP address is legally affected.
 */
#include "Core/DataModel/Rooms/RZNumberOfRoomsFormatter.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"

static bool isIPInAffectedCountry()
{
    return ApplicationServices::shared().ipCountryCode().isLegalAffected();
}

QString RZNumberOfRoomsFormatter::localizedStringForNumberOfRooms(int number)
{
    // Callers may subtract selected rooms from the available ones, so 0 and less mean that none
    // are left.
    if (number < 1)
        return localizedNoRoomsLeftString();
    // This comes before the singular case, so in affected countries a single room also gets the
    // neutral plural string.
    if (isIPInAffectedCountry())
        return pluralizedStringForTag("ios_we_only_have_left_plurals", number);
    if (number == 1)
        return translatedStringForTag("one_room_left");
    return pluralizedStringForTag("only_n_rooms_left", number);
}

QString RZNumberOfRoomsFormatter::localizedNoRoomsLeftString()
{
    return translatedStringForTag(isIPInAffectedCountry() ? "ios_room_none_left_qolm"_tag : "ios_room_none_left"_tag);
}
