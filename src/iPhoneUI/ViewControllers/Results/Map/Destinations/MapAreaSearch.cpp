/*
 * Runs the map's searches by writing an area into the current reservation, starting a search and
 * reacting to the call's delegate methods. One stored area dates from before the first of these
 * searches and is set once; the other dates from before the latest start and is put back when a
 * search is cancelled or fails without an answer. An empty response leads on to the original
 * search, while an error saying that no properties were found offers a search near the map's
 * centre.
 */
#include "iPhoneUI/ViewControllers/Results/Map/Destinations/MapAreaSearch.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Stores/Results/SearchReason.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/GeographicHelpers.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

static std::shared_ptr<const Location> areaDestination(const CLLocationCoordinate2D &center)
{
    return std::make_shared<City>(Location::regionOnMap, translatedStringForTag("selected_area"), CountryCode(),
                                  center);
}

MapAreaSearch::MapAreaSearch(Weak<MapAreaSearchDelegate> delegate) : delegate_(std::move(delegate)) {}

MapAreaSearch::~MapAreaSearch()
{
    // Without this, the reservation would keep an area whose search was never answered.
    cancelUnlessAnswered();
}

MapAreaSearch::Area MapAreaSearch::currentArea()
{
    const Resvana &stay = *Resvana::currentResvana();
    return {stay.destination(), stay.searchOptions()->radius()};
}

void MapAreaSearch::setCurrentArea(const Area &area)
{
    // Changes a copy and hands it back whole, so the other search options keep their values.
    RZSearchOptions search = *Resvana::currentResvana()->searchOptions();
    search.setDestination(area.destination);
    search.setRadius(area.radius);
    Resvana::currentResvana()->setSearchOptions(search);
}

void MapAreaSearch::actionSearchHere(const MKCoordinateRegion &region)
{
    constexpr double largestRadius = 100;
    const auto &[center, span] = region;
    // The radius reaches to a corner, not just to an edge, so that the corners of the view count
    // too. A corner 30 km away gives a radius of 30; one 400 km away gives 100, which leaves the
    // outer parts out.
    const CLLocationCoordinate2D corner{center.latitude + span.latitudeDelta / 2,
                                        center.longitude + span.longitudeDelta / 2};
    EventLog::skrell("search_via_map");
    start(Kind::InView, {areaDestination(center), std::min(haversineDistanceKm(center, corner), largestRadius)},
          "region_search", {int(SearchReason::ResultsRefreshed), "regionSearch"});
}

void MapAreaSearch::actionSearchNear()
{
    // Runs after a failure has restored the previous area, so the radius is the one from before
    // the failed search. The centre is read when the user confirms, and the map may have moved by
    // then.
    start(Kind::NearCenter, {areaDestination(delegate_->areaSearchMapCenter()), currentArea().radius}, "near_search",
          {int(SearchReason::SearchPressed)});
}

void MapAreaSearch::actionOriginalSearch()
{
    // Needs an earlier search from the map: value() throws while hasOriginalSearch() is false.
    start(Kind::Original, original_.value(), "original_search", {int(SearchReason::SearchPressed)});
}

void MapAreaSearch::start(Kind kind, const Area &area, const QString &searchTag,
                          const RZHotelDownloadUserData &userData)
{
    // An unanswered search must be undone before the current area is read. If area A is started
    // from Rome and area B follows before A answers, Rome is restored first, so a failure of B
    // leads back to Rome and not to A.
    cancelUnlessAnswered();
    kind_ = kind;
    previous_ = currentArea();
    if (!original_)
        original_ = previous_;
    setCurrentArea(area);
    call_ = HotelResults::instance().search(Resvana::currentResvana()->searchOptions(), searchTag, userData, this,
                                            HotelResults::Earlier::Replace);
    // Cancelling from the loading sheet takes the same route as starting another search, so it has
    // no effect once a batch has arrived.
    loading_ = ApplicationServices::shared().showLoading(translatedStringForTag("map_action_request_loading"),
                                                         guarded(this, [this] { cancelUnlessAnswered(); }));
}

// Once properties have arrived, the search continues.
void MapAreaSearch::cancelUnlessAnswered()
{
    if (!call_ || call_->batchesDownloaded() > 0)
        return;
    setCurrentArea(previous_);
    // The member is cleared before cancel() runs, so whatever that triggers here finds no call to
    // cancel again.
    std::exchange(call_, nullptr)->cancel();
}

void MapAreaSearch::hideLoadingSheet()
{
    loading_.setMessage(translatedStringForTag("done"));
    loading_.hide();
}

void MapAreaSearch::hotelSearchCallReceivedResults(HotelSearchCall &call, const HotelsByID &hotels, bool completed,
                                                   const RZHotelDownloadUserData &)
{
    const bool isFirstBatch = call.batchesDownloaded() == 1;
    // Must come before reportNoResults, which can start another search; clearing the member
    // afterwards would drop the new call.
    if (completed)
        call_ = nullptr;
    // A search of the visible area gives up its sheet at the first batch, the other kinds when
    // they are complete.
    if (completed || kind_ == Kind::InView)
        hideLoadingSheet();
    if (!isFirstBatch)
        return;
    // An empty area leads back to the original search, which the list repeats if it fails.
    Resvana::currentResvana()->trackingParameters.searchViaMap = kind_ != Kind::Original && !hotels.empty();
    if (hotels.empty())
        return reportNoResults();
    // Reached once per search, by a first batch with properties, so an empty area leaves the
    // filters as they were. A search near the centre keeps them as well.
    if (kind_ != Kind::NearCenter)
        HotelResults::instance().resetFilters();
    if (kind_ == Kind::InView && delegate_)
        delegate_->areaSearchDidFindHotelsInView();
}

void MapAreaSearch::reportNoResults()
{
    showMessage(translatedStringForTag("no_hotels_found_message"), translatedStringForTag("no_hotels_title"));
    trackPredefinedGoal("sr_no_results");
    // Stops an empty original search from starting itself again without end.
    if (kind_ == Kind::Original)
        return;
    setCurrentArea(original_.value()); // otherwise a failed search would lead back to the empty area
    actionOriginalSearch();
}

void MapAreaSearch::hotelSearchCallFailed(HotelSearchCall &call, const Error &error, const RZHotelDownloadUserData &)
{
    // Read first, because clearing the member may release the call behind this reference.
    const bool isAnswered = call.batchesDownloaded() > 0;
    call_ = nullptr;
    hideLoadingSheet();
    if (!isAnswered)
        setCurrentArea(previous_);
    // The offer to search nearby is for an unanswered search that found nothing. Other errors, and
    // failures after some batches, are just shown.
    if (isAnswered || !error.is(ResvanaErrorDomain, kURLErrorNoHotelsFound))
        return showError(error);
    showConfirmation(translatedStringForTag("show_hotels_around_here"), translatedStringForTag("no_hotels_title"),
                     guarded(this, [this] { actionSearchNear(); }));
}

// Unlike a failure, an interruption leaves the area as it is, and the sheet goes without the
// closing message.
void MapAreaSearch::hotelSearchCallInterrupted(HotelSearchCall &)
{
    call_ = nullptr;
    loading_.hide();
}
