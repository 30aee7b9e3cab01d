/*
 * Chooses and fills the translated texts of the search form from a location, a set of results or
 * an address. Each function is a chain of tests in which the first match decides, so their order
 * matters.
 */
#include "iPhoneUI/ViewControllers/Search/SearchTexts.h"

#include "Core/DataModel/Locations/Location.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Stores/Results/HotelResults.h"

QString destinationText(const Location *destination)
{
    // Must come first, as the later tests dereference the pointer.
    if (!destination)
        return translatedStringForTag("ios_search_box_enter_dest_hotel_name");
    if (destination->isCurrentLocation())
        return translatedStringForTag("around_current_location");
    const QString &name = destination->string();
    const QString area = destination->areaName();
    // The area is added only if it says something new: "Harbour Inn" in "Paris" gives both, joined
    // by the separator, while "Paris" in "Paris" gives the name once.
    return prefixBidiForString(area.isEmpty() || area == name ? name : name + listSeparator() + area);
}

QString searchButtonTitle(const HotelResults &results)
{
    const int count = results.totalHotelsCount();
    if (!results.hasAnyResults())
        return translatedStringForTag("search");
    // Both counts must be 0 for this text; the total alone isn't enough.
    if (count == 0 && results.relevantHotelsCount() == 0)
        return pluralizedStringForTag("n_hotels", 0);
    if (count == 1)
        return translatedStringForTag("ios_show_number_of_properties_one");
    return pluralizedStringForTag("ios_show_number_of_properties", count);
}

QString waitingMessage(const Location &destination)
{
    // Tested before the current location, so a hotel is named in the message whichever other test
    // it would pass.
    if (destination.locationType() == LocationType::Hotel)
        return translatedStringForTag("checking_availability", destination.string());
    return destination.isCurrentLocation() ? translatedStringForTag("searching_current_location")
                                           : translatedStringForTag("searching");
}

QString inaccurateLocationMessage(const QString &address)
{
    constexpr double kilometres = 5;
    const QString distance = distanceString(false, kilometres);
    const QString unit =
        RZSettings::shared()->useMiles() ? translatedStringForTag("miles") : translatedStringForTag("kilometer");
    // The two texts take different arguments: with an address, it comes first and moves distance
    // and unit back by one.
    return address.isEmpty()
        ? translatedStringForTag("location_not_accurate_message", distance, unit)
        : translatedStringForTag("location_not_accurate_message_with_address", address, distance, unit);
}
