/*
 * Swaps the current search for a deal's and later restores it, unless it has changed meanwhile.
 */
#include "Core/Deals/SearchBehindDeal.h"

#include "Core/DataModel/Reservation/Resvana.h"

void SearchBehindDeal::replace(const std::function<void(Resvana &stay)> &useStayOfDeal)
{
    // If another deal is still open, this keeps its search from being saved as the user's own.
    putBack();
    Resvana &stay = *Resvana::currentResvana();
    search_ = stay.searchOptions();
    searchLocation_ = stay.searchLocation();
    isDefaultDestination_ = stay.isDefaultDestination();
    useStayOfDeal(stay);
    searchOfDeal_ = stay.searchOptions();
}

void SearchBehindDeal::putBack()
{
    // Emptied at once, so a second call does nothing.
    const auto search = std::exchange(search_, nullptr);
    Resvana &stay = *Resvana::currentResvana();
    if (!search || *stay.searchOptions() != *searchOfDeal_)
        return;
    stay.setIsDefaultDestination(isDefaultDestination_);
    stay.setSearchLocation(searchLocation_);
    stay.setSearchOptions(*search);
}
