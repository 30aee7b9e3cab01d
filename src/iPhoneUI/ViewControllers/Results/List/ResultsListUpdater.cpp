/*
 * Turns many change notifications into few reloads of a list. A change marks the list and queues
 * one check on the main queue, which reloads at once or, while a finger rests on the table, tries
 * again shortly. Each reload compares the place, order and filters with those shown before, to
 * tell the callback whether to keep the scroll position. Apart from that, a restored connection, a
 * changed profile or an outdated stay can start a new search.
 */
#include "iPhoneUI/ViewControllers/Results/List/ResultsListUpdater.h"

#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/UserData/LovedHotels.h"
#include "Core/DataModel/Hotel/UserData/ReservedHotels.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/SearchAdjustments.h"

ResultsListUpdater::ResultsListUpdater(std::shared_ptr<UIScrollView> table,
                                       std::shared_ptr<SearchAdjustments> adjustments, Reload reload)
    : table_(std::move(table)), adjustments_(std::move(adjustments)), reload_(std::move(reload))
{
    changes_.on({HotelResultsDidChangeRelevantNotification, HotelResultsDidFinishParsingNotification,
                 RZHotelResultsDidStartLoadingNotification, HotelWasUpdatedNotification, RZWishListDidChange,
                 ResvanaCloudResvanasUpdatedNotification, currenciesUpdated, RZDistanceUnitChange},
                [this] { setNeedsReload(); });
    changes_ += CurrencyManager::instance()->observe("displayCurrency", [this] { setNeedsReload(); });
    // Being online again is not enough: only a search that ended with an error is repeated, so
    // results that did arrive stay.
    changes_.on(kConnectionStatusNotification, [] {
        if (HotelResults::instance().error() && ApplicationServices::shared().online())
            searchAgain();
    });
    changes_ += observeEarliestCheckin([this] {
        if (table_->window())
            searchAgainIfOutdated();
    });
    changes_.on(UserProfileChangedNotification,
                [this](const Notification &change) { profileChanged(UserProfileChange(change.info)); });
}

void ResultsListUpdater::setNeedsReload()
{
    // The exchange returns the old flag, so of five changes in a row only the first queues a
    // block.
    if (std::exchange(needsReload_, true))
        return;
    DispatchQueue::main().async(guarded(this, [this] {
        // A direct call of reloadNow may have cleared the flag in the meantime, and then nothing
        // is left to do.
        if (needsReload_)
            reloadWhenPossible();
    }));
}

// Defers the reload during a touch, so that the touched row doesn't change.
void ResultsListUpdater::reloadWhenPossible()
{
    constexpr double soon = 0.1;
    // A finger that is down but not dragging may be about to tap a row, so this looks again after
    // 0.1 seconds, until the touch ends or becomes a drag. The flag stays set meanwhile, so
    // further changes queue nothing more.
    if (table_->isTracking() && !table_->isDragging())
        laterReload_ = Clock::after(soon, [this] { reloadWhenPossible(); });
    else
        reloadNow();
}

void ResultsListUpdater::reloadNow()
{
    needsReload_ = false;
    const View now = presentView();
    reload_(std::exchange(shown_, now) == now);
}

ResultsListUpdater::View ResultsListUpdater::presentView()
{
    HotelResults &results = HotelResults::instance();
    QVariantMap filters = results.filters().serialized();
    // With this filter left in, hiding one property would make the view differ from the one shown
    // before, and the list would jump to the top.
    filters.remove(HotelFilters::storageKey(HotelFilterType::HotelID));
    return {orEmpty(results.place()).ufiWithType(), results.sortType(), filters};
}

void ResultsListUpdater::searchAgain()
{
    HotelResults::instance().search(Resvana::currentResvana()->searchOptions(), "refresh_results_search",
                                    {.reason = int(SearchReason::ResultsRefreshed)});
}

void ResultsListUpdater::searchAgainIfOutdated()
{
    const HotelResults &results = HotelResults::instance();
    // Has to come before the options are copied below, so that the comparison uses the corrected
    // check-in.
    dropPastCheckin(*Resvana::currentResvana());
    if (!results.searchOptions())
        return;
    RZSearchOptions search = *Resvana::currentResvana()->searchOptions();
    // The reservation form asks for the purpose, too. In the results, only a partner's points depend on it.
    if (!RZBonusManager::sharedInstance().bonusProgramExperimentEnabled())
        search.setTravelPurpose(results.searchOptions()->travelPurpose());
    // Saving the profile drops them. They may also be missing because the search was cancelled or has failed.
    const bool areMissing = !results.hasAnyResults() && !results.isLoading();
    // Results that are still loading don't count as missing, so a running search for the same stay
    // isn't started a second time.
    if (areMissing || !results.areFor(search))
        searchAgain();
}

void ResultsListUpdater::profileChanged(const UserProfileChange &change)
{
    // Signing in has its own refresh and is tested first, so a change that also affects prices
    // starts only that one.
    if (change.hasSignedIn())
        adjustments_->refreshResultsAfterSignIn();
    else if (change.changesPrices())
        adjustments_->refreshResults();
}
