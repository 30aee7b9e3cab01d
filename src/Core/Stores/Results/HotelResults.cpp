/*
 * Keeps the results of the current search and derives from them what is shown. Batches collect in
 * hotels_ in their order of arrival; commit() sorts a copy, applyFilters() splits the remaining
 * properties into the destination's own and those further away, and updateMapHotels() adds what
 * only the map has. A change of content, order or wanted terms therefore has to go through
 * commit(), while other filter changes can start at applyFilters(). When a search replaces
 * results, the old ones stay until its first batch arrives; until then its options wait in
 * replacement_.
 */
#include "Core/Stores/Results/HotelResults.h"

#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/UserData/ViewedHotels.h"
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/DataModel/Locations/Databases/DistrictsDB.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Stores/Results/SearchReason.h"
#include "Core/Support/GeographicHelpers.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

HotelResults &HotelResults::instance()
{
    assertMainThread();
    return *singleton([] { return std::make_shared<HotelResults>(); });
}

HotelResults::~HotelResults()
{
    // Releasing the pointer wouldn't be enough, since pending callbacks keep the downloader alive.
    if (downloader_)
        downloader_->cancel();
}

const Fields &HotelResults::fields() const
{
    static const Fields table = Object::fields().with({observable("mapHotels"), observable("isLoadingMapHotels")});
    return table;
}

std::shared_ptr<HotelSearchCall> HotelResults::search(const std::shared_ptr<const RZSearchOptions> &options,
                                                      const QString &searchTag, const RZHotelDownloadUserData &userData,
                                                      Weak<HotelSearchCallDelegate> delegate, Earlier earlier)
{
    // Taken out first, so that a delegate reacting to the interruption no longer finds the old
    // download here.
    if (const auto running = std::exchange(downloader_, nullptr))
        running->interrupt();
    replacement_ = nullptr;
    // Results of another user must not stay visible while the new ones load. prepareFor() removes
    // them at once.
    if (earlier == Earlier::Replace && hasAnyResults() && areOfCurrentUser())
        replacement_ = options;
    else
        prepareFor(options);
    const auto downloader = std::make_shared<HotelDownloader>(this, *options, searchTag, userData, delegate);
    // Stored before the start, because downloadingFinished() ignores any call that isn't the
    // current downloader.
    downloader_ = downloader;
    downloader->start(bookedHotelIDs_);
    post(RZHotelResultsDidStartLoadingNotification);
    return downloader;
}

bool HotelResults::areOfCurrentUser() const
{
    return account_.isCurrent() && areForLumaro_ == RequestIdentity::current().isLumaro;
}

bool HotelResults::areForPlaceOf(const RZSearchOptions &search) const
{
    constexpr double sameSpot = 100; // in metres
    if (!searchOptions_ || searchOptions_->destinationUfi() != search.destinationUfi())
        return false;
    // Places without an ID of the server, such as the current location, differ only by their coordinates.
    return namesServerPlace(search.destinationUfi().ufi)
        || metersBetween(orEmpty(place()).coordinate(), orEmpty(search.destination()).coordinate()) < sameSpot;
}

bool HotelResults::areFor(const RZSearchOptions &search) const
{
    return areForPlaceOf(search) && *searchOptions_ == search && areOfCurrentUser();
}

bool HotelResults::areCompleteFor(const RZSearchOptions &search) const
{
    // A running download counts as complete, since it will still bring the rest.
    return hasAnyResults() && areFor(search) && (isComplete_ || isLoading());
}

void HotelResults::clear()
{
    // Also drops a waiting replacement. With one, downloadingFinished() below would take the
    // search for unanswered and start a refresh.
    forget();
    // Its later batches alone would pass for complete results.
    if (const auto running = downloader_) {
        // Called directly, because interrupt() tells only the delegate. The downloader isn't
        // complete at this point, so the results aren't marked as complete either.
        downloadingFinished(*running, {}, {});
        running->interrupt();
    }
    if (searchOptions_)
        mapArea_.setSearch(*searchOptions_); // its properties have texts in the former language, too
    commit();
}

void HotelResults::forget()
{
    replacement_ = nullptr;
    isComplete_ = false;
    hotels_.clear();
    known_.clear();
    primaryBanners_.clear();
    extendedBanners_.clear();
    summary_ = {};
    // Not known yet, unlike 0 for a search that found nothing.
    totalHotelsCount_ = -1;
    nearestLocation_ = nullptr;
}

void HotelResults::prepareFor(const std::shared_ptr<const RZSearchOptions> &search)
{
    // Has to be determined before startOver() replaces the options.
    const bool isOtherDestination = orEmpty(searchOptions_).destinationUfi() != search->destinationUfi();
    // Used up by the next search, even if that one is for another place.
    const auto waiting = std::exchange(orderOfNextSearch_, std::nullopt);
    const bool isAwaited = waiting && waiting->place == search->destinationUfi();
    if (!areFor(*search)) {
        const bool hadResults = hasAnyResults();
        startOver(search);
        // Without earlier results nothing visible has changed, and the first batch will commit.
        if (hadResults)
            commit();
    }
    searchOptions_ = search; // an equal one can name the place in another language
    error_ = {};
    // An order requested for this destination comes first. Otherwise a new destination starts with
    // popularity, and the same one keeps its order.
    setSortType(isAwaited ? waiting->type : isOtherDestination ? HotelSortType::Popularity : sortType_);
}

void HotelResults::startOver(const std::shared_ptr<const RZSearchOptions> &search)
{
    // Both this check and the next compare with the previous search, so they have to come before
    // the account and the options are overwritten.
    if (!areOfCurrentUser())
        filters_.endSession();
    if (searchOptions_ && searchOptions_->destinationUfi() != search->destinationUfi())
        filters_.moveTo(orEmpty(search->destination()));
    filters_.price.setNights(search->numberOfNights());
    forget();
    error_ = {};
    searchOptions_ = search;
    account_ = AccountSession::current();
    areForLumaro_ = RequestIdentity::current().isLumaro;
    mapArea_.setSearch(*search);
    // The type is set without sorting: forget() has emptied the list, and the callers commit
    // afterwards where needed.
    if (!isOffered(sortType_, *search)) {
        sortType_ = HotelSortType::Popularity;
        post(HotelSortTypeChangedNotification);
    }
}

void HotelResults::takeBatch(const HotelBatch &batch, const QString &searchTag)
{
    // The first batch of a replacing search has arrived, so the old results go only now. For later
    // batches replacement_ is null and the properties are added.
    if (const auto replacement = std::exchange(replacement_, nullptr))
        startOver(replacement);
    totalHotelsCount_ = batch.totalHotels;
    for (const auto &[id, hotel] : batch.hotels) {
        // A property that was in an earlier batch keeps its first object and its place in the
        // order.
        if (!known_.insert(id).second)
            continue;
        hotel->searchTags.append(searchTag);
        hotel->lastViewed = ViewedHotels::current().lastViewed(*hotel);
        hotels_.push_back(hotel);
    }
    // Distances are measured from here if the searched place has no coordinate.
    Resvana::currentResvana()->resultsCenter = centerCoord();
    if (batch.isFirst) {
        // Banners go between the destination's own properties, unless there are only those further away.
        const bool isExtended = !hotels_.empty() && std::ranges::all_of(hotels_, &Hotel::isExtendedResult);
        (isExtended ? extendedBanners_ : primaryBanners_) = batch.banners;
        (isExtended ? primaryBanners_ : extendedBanners_).clear();
    }
    summary_ = batch.summary;
    guessTravelPurpose(batch.inferredTravelPurpose);
    commit();
    updateFiltersWithCurrencyManager(*CurrencyManager::instance()); // the place may have another currency
}

void HotelResults::guessTravelPurpose(const QString &purpose)
{
    if (purpose.isNull())
        return;
    const TravelPurpose guessed = travelPurposeFromString(purpose);
    // The options are shared as const, so a changed copy takes their place and other holders keep
    // what they had.
    RZSearchOptions search = orEmpty(searchOptions_);
    search.setInferredTravelPurpose(guessed);
    searchOptions_ = std::make_shared<const RZSearchOptions>(search);
    // The reservation form asks for the purpose too.
    if (Resvana &stay = *Resvana::currentResvana(); *stay.searchOptions() == search)
        stay.setSearchOptions(search);
    GoogleAnalyticsHelper::trackEvent("user_travel_puropose_inferred", "identification", {},
                                      guessed == TravelPurpose::NotGiven ? -1 : double(guessed));
}

void HotelResults::downloadingFinished(const HotelSearchCall &call, const RZHotelDownloadUserData &userData,
                                       const Error &error)
{
    if (&call != downloader_.get())
        return;
    const auto finished = std::exchange(downloader_, nullptr); // the downloader is our caller
    // takeBatch() clears replacement_, so if it is still set, no batch came. The visible results
    // then belong to the earlier search and keep their error and completeness.
    const bool wasAnswered = !std::exchange(replacement_, nullptr);
    if (wasAnswered) {
        error_ = error;
        isComplete_ = finished->isComplete();
        // The number really downloaded replaces the server's count, which can be higher, for
        // instance after a cancelled search.
        if (hasAnyResults())
            totalHotelsCount_ = numberOfHotelsDownloaded();
    }
    updateNearestLocation();
    // An observer may start a search here, which is why downloader_ is checked again below.
    post(HotelResultsDidFinishParsingNotification,
         {{"reason", userData.reason}, {"downloadTag", userData.downloadTag}});
    // The replacement may have ended the search that these results came from.
    if (!wasAnswered && !isComplete_ && !downloader_)
        search(searchOptions_, "refresh_results_search", {.reason = int(SearchReason::ResultsRefreshed)});
}

static std::shared_ptr<const Location> nearestPlace(const CLLocationCoordinate2D &here, const UfiWithType &searched)
{
    // For a city only cities are considered. For other places a district is preferred, with a city
    // as the fallback.
    const bool isCity = searched.type == LocationType::City && namesServerPlace(searched.ufi);
    if (isCity)
        return CitiesDB::instance().nearestCity(here, searched.ufi);
    if (const auto district = DistrictsDB::instance().nearestDistrict(here, searched.ufi))
        return district;
    return CitiesDB::instance().nearestCity(here);
}

void HotelResults::updateNearestLocation()
{
    const auto place = this->place();
    const UfiWithType searched = searchOptions_->destinationUfi();
    // A place without a coordinate is represented by the middle of the found properties.
    const CLLocationCoordinate2D center = orEmpty(place).hasCoordinate() ? place->coordinate() : centerCoord();
    DispatchQueue::background().async([self = Weak<HotelResults>(this), center, searched] {
        const auto nearest = nearestPlace(center, searched);
        DispatchQueue::main().async([self, searched, nearest] {
            // The user may have searched elsewhere during the lookup; the answer for the old
            // destination is then dropped.
            if (!self || self->searchOptions_->destinationUfi() != searched)
                return;
            self->nearestLocation_ = nearest;
            self->post(HotelResultsDidChangeRelevantNotification);
        });
    });
}

void HotelResults::commit()
{
    // Set before sorting, because the price of a property is that of a room on these terms.
    Resvana::currentResvana()->termsOfFilters = filters_.wantedTerms();
    // hotels_ keeps the order of arrival, so that each sort starts from it and not from the result
    // of the last sort.
    sorted_ = hotels_;
    sortHotels(sorted_, orderFor(sortType_));
    applyFilters();
}

void HotelResults::filtersDidChange()
{
    filterTracking_.filtersDidChange(filters_);
    if (filters_.wantedTerms() != Resvana::currentResvana()->termsOfFilters)
        commit(); // the prices and their order change
    else
        applyFilters();
}

void HotelResults::applyFilters()
{
    primaryRelevant_.clear();
    extendedRelevant_.clear();
    // sorted_ is passed through in order, so both lists stay sorted without further work.
    for (const auto &hotel : filters_.relevant(sorted_))
        (hotel->isExtendedResult ? extendedRelevant_ : primaryRelevant_).push_back(hotel);
    updateMapHotels();
    post(HotelResultsDidChangeRelevantNotification);
}

void HotelResults::updateMapHotels()
{
    HotelsByID others = mapArea_.hotels();
    // A property that is already in the lists must not appear a second time among those of the
    // map.
    for (const auto &hotel : allRelevant())
        others.erase(hotel->hotel_id);
    const Hotels shown = mapped(others, [](const auto &entry) { return entry.second; });
    change("mapHotels", mapHotels_, filters_.relevant(shown));
    change("isLoadingMapHotels", isLoadingMapHotels_, mapArea_.isLoading());
}

void HotelResults::post(const QString &notification, const QVariantMap &userInfo) const
{
    NotificationCenter::post(notification, this, userInfo);
}

int HotelResults::relevantHotelsCount() const
{
    // Without filters this includes properties that aren't downloaded yet. With filters the number
    // is only known once all batches are here, and -1 is returned until then.
    if (!isFiltered())
        return totalHotelsCount_;
    return isLoading() ? -1 : int(primaryRelevant_.size() + extendedRelevant_.size());
}

Hotels HotelResults::allRelevant() const
{
    Hotels all = primaryRelevant_;
    all.insert(all.end(), extendedRelevant_.begin(), extendedRelevant_.end());
    return all;
}

std::vector<HotelResultsBanner> HotelResults::shownBanners(std::vector<HotelResultsBanner> banners) const
{
    if (!isFiltered())
        return banners;
    for (HotelResultsBanner &banner : banners) {
        const auto hasDeal = [&](const auto &hotel) { return banner.hotelsWithDeals.contains(hotel->hotel_id); };
        // Only banners that name their properties can be counted again. If 12 deals were announced
        // and the filters leave 3 of those properties, the banner says 3; if they leave none, it
        // is removed below.
        if (!banner.hotelsWithDeals.empty())
            banner.dealsCount = int(std::ranges::count_if(primaryRelevant_, hasDeal)
                                    + std::ranges::count_if(extendedRelevant_, hasDeal));
    }
    std::erase_if(banners, [](const HotelResultsBanner &banner) {
        return banner.kind == HotelResultsBanner::Kind::Login && banner.dealsCount == 0;
    });
    return banners;
}

std::shared_ptr<Hotel> HotelResults::hotelForID(qint64 id) const
{
    // Also finds properties that the filters hide, but not those that only the map has.
    const auto found = std::ranges::find(hotels_, id, [](const auto &hotel) { return hotel->hotel_id; });
    return found == hotels_.end() ? nullptr : *found;
}

std::optional<size_t> HotelResults::indexOfHotel(const Hotel &hotel) const
{
    // Counts on through both lists as if they were one: with 20 primary properties, the third
    // extended one has index 22.
    size_t index = 0;
    for (const Hotels *list : {&primaryRelevant_, &extendedRelevant_}) {
        for (const auto &listed : *list) {
            if (listed->hotel_id == hotel.hotel_id)
                return index;
            ++index;
        }
    }
    return std::nullopt;
}

void HotelResults::setSortType(HotelSortType type)
{
    if (type == sortType_)
        return;
    sortType_ = type;
    // Sorted before the notification, so that its observers already find the new order.
    commit();
    post(HotelSortTypeChangedNotification);
}

bool HotelResults::hasMatchedHotelsInPrimaryResults() const
{
    return std::ranges::any_of(primaryRelevant_, [](const auto &hotel) { return hotel->preferedMatchScore > 0; });
}

CurrencyCode HotelResults::hotelCurrency() const
{
    // The first property that arrived speaks for all of them.
    return hotels_.empty() ? CurrencyCode() : hotels_.front()->currencyCode;
}

CLLocationCoordinate2D HotelResults::centerCoord() const
{
    const auto place = [](const auto &hotel) { return hotel->location; };
    const auto isNear = [](const auto &hotel) { return !hotel->isExtendedResult; };
    const Hotels near = filtered(hotels_, isNear);
    // Properties further away would pull the centre off the destination, so they count only if
    // there are no others.
    return coordinateRegionFittingCoordinateValues(mapped(near.empty() ? hotels_ : near, place), {}, 0, 0).center;
}

double HotelResults::hotelsRadius() const
{
    double radius = 0;
    // Unlike the centre, the radius includes the properties further away.
    for (const auto &hotel : hotels_)
        radius = std::max(radius, distanceFromSearchLocation(*hotel));
    return radius;
}

std::vector<std::shared_ptr<const City>> HotelResults::cities() const
{
    std::vector<std::shared_ptr<const City>> cities;
    std::set<qint64> known;
    for (const auto &hotel : hotels_) {
        // The set only detects repetitions; the cities stay in the order in which their first
        // property arrived.
        if (known.insert(hotel->city_id).second)
            cities.push_back(city(*hotel));
    }
    return cities;
}
