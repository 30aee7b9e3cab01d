/*
 * Keeps a destination with its own copy of the search options, or with null if none were given or
 * the check-in is invalid or earlier than earliestCheckin().
 */
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZDisambiguationRecentSearch.h"

#include "Core/DataModel/Search/RZResvanaSearchSettings.h"

RZDisambiguationRecentSearch::RZDisambiguationRecentSearch(std::shared_ptr<const Location> location,
                                                           const RZSearchOptions *searchOptions)
    : location(std::move(location))
{
    if (searchOptions && searchOptions->checkin().isValid() && searchOptions->checkin() >= earliestCheckin())
        this->searchOptions = std::make_shared<const RZSearchOptions>(*searchOptions);
}
