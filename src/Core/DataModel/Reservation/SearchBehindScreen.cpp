#include "Core/DataModel/Reservation/SearchBehindScreen.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"

// The end of a session and midnight change the current search, too.
static RZSearchOptions withoutPurposeAndPastDays(RZSearchOptions search)
{
    search.setTravelPurpose(TravelPurpose::NotGiven);
    search.setCheckin(possibleCheckin(search.checkin()));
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

void SearchBehindScreen::putBack()
{
    const bool hasReplaced = hasReplacedSearch();
    const auto search = std::exchange(search_, nullptr);
    if (!hasReplaced)
        return;
    Resvana &stay = *Resvana::currentResvana();
    RZSearchOptions former = *search;
    if (!account_.isCurrent()) {
        former.setTravelPurpose(TravelPurpose::NotGiven);
        former.setInferredTravelPurpose(TravelPurpose::NotGiven);
    }
    stay.setIsDefaultDestination(isDefaultDestination_);
    stay.setSearchLocation(searchLocation_);
    stay.setSearchOptions(former);
    dropPastCheckin(stay);
}

void SearchBehindScreen::screenWillDisappear()
{
    searchOfHiddenScreen_ = hasReplacedSearch() ? Resvana::currentResvana()->searchOptions() : nullptr;
    putBack();
}

void SearchBehindScreen::screenWillAppear()
{
    if (const auto search = std::exchange(searchOfHiddenScreen_, nullptr)) {
        change([&](Resvana &stay) {
            stay.setIsDefaultDestination(false);
            stay.setSearchOptions(*search);
        });
    }
}
