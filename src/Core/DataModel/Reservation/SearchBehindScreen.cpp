#include "Core/DataModel/Reservation/SearchBehindScreen.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"

// The end of a session and midnight change the current search, too.
static RZSearchOptions withoutPurposeAndPastDays(RZSearchOptions search)
{
    search.setTravelPurpose(TravelPurpose::NotGiven);
    search.setCheckin(std::max(search.checkin(), Calendar::today()));
    return search;
}

bool SearchBehindScreen::hasReplacedSearch() const
{
    return search_
        && withoutPurposeAndPastDays(*Resvana::currentResvana()->searchOptions())
        == withoutPurposeAndPastDays(*searchOfScreen_);
}

void SearchBehindScreen::change(const std::function<void(Resvana &stay)> &change)
{
    Resvana &stay = *Resvana::currentResvana();
    if (!hasReplacedSearch()) {
        search_ = stay.searchOptions();
        searchLocation_ = stay.searchLocation();
        isDefaultDestination_ = stay.isDefaultDestination();
        account_ = AccountSession::current();
    }
    change(stay);
    searchOfScreen_ = stay.searchOptions();
}

std::shared_ptr<const RZSearchOptions> SearchBehindScreen::putBack()
{
    const bool hasReplaced = hasReplacedSearch();
    const auto search = std::exchange(search_, nullptr);
    if (!hasReplaced)
        return nullptr;
    Resvana &stay = *Resvana::currentResvana();
    const auto searchOfScreen = stay.searchOptions();
    RZSearchOptions former = *search;
    if (!account_.isCurrent()) {
        former.setTravelPurpose(TravelPurpose::NotGiven);
        former.setInferredTravelPurpose(TravelPurpose::NotGiven);
    }
    stay.setIsDefaultDestination(isDefaultDestination_);
    stay.setSearchLocation(searchLocation_);
    stay.setSearchOptions(former);
    dropPastCheckin(stay);
    return searchOfScreen;
}
