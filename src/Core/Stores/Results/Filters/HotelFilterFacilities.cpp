/*
 * Supplies the facility choices and their titles from the reference data. The found hotels play no
 * part, but the purpose of the current search does.
 */
#include "Core/Stores/Results/Filters/HotelFilterFacilities.h"

#include "Core/DataModel/References/HotelFacility.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "FoundationExtensions/Sequences.h"

QString HotelFilterFacilities::title() const
{
    return translatedStringForTag("hotel_facilities");
}

std::vector<HotelGroupFilter::Choice> HotelFilterFacilities::choices(const std::vector<std::shared_ptr<Hotel>> &) const
{
    const RZSearchOptions &search = orEmpty(HotelResults::instance().searchOptions());
    // The purpose is inferred from the search, so the choices can differ from one search to the
    // next.
    const bool isBusinessTrip = search.inferredTravelPurpose() == TravelPurpose::Business;
    return mapped(HotelFacility::relevant(isBusinessTrip),
                  [](const auto &facility) { return Choice{facility->ID(), facility->string()}; });
}

QString HotelFilterFacilities::titleOf(qint64 facility) const
{
    const auto known = HotelFacilitiesCache::instance().forID(facility);
    // An ID that the cache doesn't know gets an empty title.
    return known ? known->string() : QString();
}
