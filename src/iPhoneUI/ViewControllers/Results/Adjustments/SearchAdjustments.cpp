/*
 * Changes the shared stay and searches again. An adjustment calls begin(), which saves the current
 * search and shows the loading sheet, then changes the stay, then calls search(). That order
 * matters, because putBack() restores what begin() saved. The response comes back through the
 * hotelSearchCall callbacks, which close the sheet, restore the old search on failure, or offer a
 * wider one if too little was found. Resetting the filters goes through neither begin() nor
 * search().
 */
#include "iPhoneUI/ViewControllers/Results/Adjustments/SearchAdjustments.h"

#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/NearestCity.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/RadiusTexts.h"

static HotelResults &results()
{
    return HotelResults::instance();
}

static Resvana &stay()
{
    return *Resvana::currentResvana();
}

// Edits a copy of the options, so that those saved in before_ keep their old destination and
// radius for putBack().
static void setPlace(const std::shared_ptr<const Location> &place, double radius)
{
    RZSearchOptions search = *stay().searchOptions();
    search.setDestination(place);
    search.setRadius(radius);
    stay().setSearchOptions(search);
}

SearchAdjustments::~SearchAdjustments()
{
    hideSheet();
    // This also restores radiusExtend_, so the check below sees the extension of the results on
    // screen: 0 if the pending search was the first extension.
    if (isAwaitingResponse()) {
        putBack();
        call_->cancel();
    }
    // The radius extension applies to these results only, not to the next search.
    if (radiusExtend_ > 0)
        setPlace(stay().destination(), 0);
}

void SearchAdjustments::setOnScreen(bool isOnScreen)
{
    if (std::exchange(isOnScreen_, isOnScreen) == isOnScreen)
        return;
    // Leaving the screen keeps message_, so the sheet comes back on return if the search is still
    // loading.
    if (isOnScreen)
        showSheet();
    else
        loading_.hide();
}

void SearchAdjustments::showSheet()
{
    if (isOnScreen_ && !message_.isNull())
        loading_ = ApplicationServices::shared().showLoading(message_, guarded(this, [this] { sheetCancelled(); }));
}

void SearchAdjustments::hideSheet()
{
    message_ = QString();
    loading_.hide();
}

// While the first response is pending, cancelling returns to the previous search. Once hotels have
// arrived and just the filters are awaited, it drops the filters instead, so that the hotels show,
// and the download goes on. A refresh keeps its filters.
void SearchAdjustments::sheetCancelled()
{
    message_ = QString();
    // Those of another user are gone already, so the list would stay empty.
    if (isAwaitingResponse() && !results().hasAnyResults())
        return;
    if (isAwaitingResponse()) {
        putBack();
        // call_ is cleared before cancel(), so an interruption reported meanwhile no longer
        // matches it and is ignored.
        std::exchange(call_, nullptr)->cancel();
    } else if (std::exchange(waitsForFilters_, false) && !isRefresh_) {
        results().resetFilters();
        results().setSortType(HotelSortType::Popularity);
    }
}

void SearchAdjustments::begin(const QString &message)
{
    // A second adjustment made before the first is answered keeps the older snapshot, which
    // belongs to the results still shown. Two extensions by 10 in a row, when cancelled, go back
    // to 0 and not to 10.
    if (!isAwaitingResponse())
        before_ = {stay().searchOptions(), stay().searchLocation(), radiusExtend_};
    hotelsBefore_ = 0;
    dropsPlaceFilters_ = false;
    message_ = message;
    showSheet();
}

// Needs a snapshot from begin(), as the saved options are dereferenced. A pending call implies
// one.
void SearchAdjustments::putBack()
{
    stay().setSearchLocation(before_.searchLocation);
    stay().setSearchOptions(*before_.options);
    radiusExtend_ = before_.radiusExtend;
}

// In the base variant, the sheet stays until the filtered count is known, which is when loading finishes.
static bool shouldWaitForFilters()
{
    const auto isAboutPlace = [](const HotelLocalFilter *filter) {
        return filter->filterType() == HotelFilterType::Distance || filter->filterType() == HotelFilterType::District;
    };
    RZFlatExperimentsController &experiments = RZFlatExperimentsController::sharedController();
    // With no active filters all_of is true and nothing waits. A distance filter alone does not
    // wait either, but a distance filter together with one of another type does.
    return experiments.trackVariantByDeviceType("keep_filters_when_adjusting_search") == 0
        && !std::ranges::all_of(results().filters().active(), isAboutPlace);
}

void SearchAdjustments::search(const QString &searchTag, SearchReason reason)
{
    // The flags are set before the search starts, since the callbacks read them. Clearing call_
    // makes the interruption of an earlier call look foreign to hotelSearchCallInterrupted(),
    // which then leaves the new sheet alone.
    isRefresh_ = reason == SearchReason::ResultsRefreshed;
    waitsForFilters_ = shouldWaitForFilters();
    call_ = nullptr;
    call_ = results().search(stay().searchOptions(), searchTag, {.reason = int(reason)}, this,
                             HotelResults::Earlier::Replace);
}

void SearchAdjustments::refreshResults()
{
    refresh(translatedStringForTag("refreshing_prices"));
}

void SearchAdjustments::refreshResultsAfterSignIn()
{
    refresh(translatedStringForTag("ios_sr_banner_sign_in_loading_message"));
}

void SearchAdjustments::refresh(const QString &message)
{
    begin(message);
    // Results for the same place are refreshed with the radius they were loaded with, so an
    // extension survives. For another place the extension has no meaning and is dropped.
    if (results().areForPlaceOf(*stay().searchOptions()))
        setPlace(stay().destination(), orEmpty(results().searchOptions()).radius());
    else
        radiusExtend_ = 0; // another screen has moved the stay
    search("refresh_results_search", SearchReason::ResultsRefreshed);
}

std::shared_ptr<const Location> SearchAdjustments::nearestLocation() const
{
    return results().nearestLocation();
}

void SearchAdjustments::actionResetFilters()
{
    HotelFilters &filters = results().filters();
    // Asked before the resets below change the answer. The hotel filter goes only if there was
    // nothing else to reset or the list is still empty without the others.
    const bool isEnough = filters.canReset() || filters.name.isFiltering();
    filters.name.reset();
    results().resetFilters();
    if (!isEnough || results().allRelevant().empty())
        filters.hotelID.reset();
}

void SearchAdjustments::actionResetOccupancy()
{
    EventLog::skrell("reset_occupancy");
    begin(stay().searchOptions()->isAroundCurrentLocationSearch() ? translatedStringForTag("searching_current_location")
                                                                  : translatedStringForTag("searching"));
    stay().setGuestInfo(RZGuestInfo(1));
    search("reset_occupancy_appended_search", SearchReason::SearchAdjusted);
}

void SearchAdjustments::actionNearestCity()
{
    EventLog::skrell("nearest_city");
    if (const auto city = nearestCity(nearestLocation()))
        moveTo(city, "nearest_city_appended_search");
}

void SearchAdjustments::actionNearestDistrict()
{
    EventLog::skrell("nearest_district");
    const auto nearest = nearestLocation();
    if (nearest && nearest->locationType() == LocationType::District)
        moveTo(nearest, "nearest_district_appended_search");
}

// Expects a non-null place. The old extension belongs to the old place, so it ends here; begin()
// has saved it in case the search is cancelled.
void SearchAdjustments::moveTo(const std::shared_ptr<const Location> &place, const QString &searchTag)
{
    begin(translatedStringForTag("searching"));
    stay().setSearchLocation(place);
    setPlace(place, 0);
    radiusExtend_ = 0;
    search(searchTag, SearchReason::SearchAdjusted);
}

// The radius can only be extended around a point.
static std::shared_ptr<const City> pointFor(const Location &place)
{
    // A city with a coordinate keeps its ID and centre. The current location keeps its ID but
    // takes the centre of the results. Anything else, such as a district, becomes a point on the
    // map at that centre.
    const bool isCity = place.locationType() == LocationType::City && place.hasCoordinate();
    const qint64 id = isCity || place.isCurrentLocation() ? place.ID() : Location::pointOnMap;
    return std::make_shared<City>(id, place.string(), place.countryCode(),
                                  isCity ? place.coordinate() : results().centerCoord());
}

static QString messageFor(const Location &place, double distance)
{
    return place.ID() == Location::regionOnMap ? extendRadiusText(distance, translatedStringForTag("region_on_map"))
                                               : searchingWithinText(distance, place.displayName());
}

void SearchAdjustments::actionExtendRadius(double distance)
{
    EventLog::skrell("extend_radius");
    const auto place = stay().destination();
    begin(messageFor(orEmpty(place), radiusExtend_ + distance));
    // Set after begin(), which resets it to 0. The response is compared with it to tell whether
    // the extension added hotels.
    hotelsBefore_ = results().allRelevant().size();
    // The radius is computed from the initial one each time, because hotelsRadius() may already
    // include an extension. From 5 km, two steps of 10 km give 5 + 10 = 15 and then 5 + 20 = 25.
    if (radiusExtend_ == 0)
        initialRadius_ = results().hotelsRadius();
    radiusExtend_ += distance;
    setPlace(pointFor(orEmpty(place)), initialRadius_ + inKilometres(radiusExtend_));
    dropsPlaceFilters_ = true;
    search("extend_radius_search", SearchReason::SearchAdjusted);
}

void SearchAdjustments::hotelSearchCallReceivedResults(HotelSearchCall &, const HotelsByID &, bool completed,
                                                       const RZHotelDownloadUserData &)
{
    // They would hide what a wider search adds.
    if (std::exchange(dropsPlaceFilters_, false))
        results().filters().resetPlaceCriteria();
    if (completed)
        call_ = nullptr;
    // Earlier batches leave the sheet up while filters are awaited; the last one falls through and
    // closes it.
    if (waitsForFilters_ && !completed) {
        if (!isRefresh_) {
            message_ = translatedStringForTag("applying_filters");
            loading_.setMessage(message_);
        }
        return;
    }
    waitsForFilters_ = false;
    hideSheet();
    // If only the filters hide everything, the list offers to remove them.
    const bool areFiltersTheCause =
        radiusExtend_ == 0 && results().allRelevant().empty() && !results().unfiltered().empty();
    // Judged on completion, as a partial count can still grow. After an extension, 12 hotels that
    // stay 12 lead to the offer and 13 do not. Other adjustments compare with 0, so they need an
    // empty list.
    if (completed && !areFiltersTheCause && results().allRelevant().size() <= hotelsBefore_)
        offerWiderSearch();
}

void SearchAdjustments::hotelSearchCallFailed(HotelSearchCall &, const Error &error, const RZHotelDownloadUserData &)
{
    // Asked before call_ is cleared, which would make the answer false. Once a batch has arrived,
    // the new search stays, since its hotels have been delivered.
    if (isAwaitingResponse())
        putBack();
    call_ = nullptr;
    waitsForFilters_ = false;
    hideSheet();
    showError(error);
}

void SearchAdjustments::hotelSearchCallInterrupted(HotelSearchCall &call)
{
    if (&call != call_.get()) // replaced by the next adjustment
        return;
    call_ = nullptr;
    hideSheet();
}

void SearchAdjustments::offerWiderSearch()
{
    if (!isOnScreen_)
        return;
    constexpr double further = 10;
    // The text names the total and the action adds the step: after an extension of 10 it offers
    // 20, and accepting adds another 10.
    const int distance = int(radiusExtend_ + further);
    showConfirmation(translatedStringForTag("no_results_extend_radius_message", distance, distanceUnitWord(distance),
                                            orEmpty(stay().destination()).displayName()),
                     translatedStringForTag("no_results_extend_radius_title"),
                     guarded(this, [this] { actionExtendRadius(further); }));
}
