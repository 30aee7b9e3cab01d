/*
 * Keeps the recent searches as a list of records in key-value storage and merges it with the
 * searches of the account. Readers parse the records anew through searches(), and writes go
 * through changeRecentSearches(), which tells the observers. A download passes through
 * updateSearches(), takeDownload() and merge(); isLoading_ stays set until it is merged, fails or
 * is cancelled, and downloadNumber_ tells a cancelled one from the current one. New and deleted
 * searches are reported as CloudSkrell events, and deletions by a signed-in user are also sent as
 * requests. The end of the session cancels the download and empties the list.
 */
#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/LocationCalls/CitySearch.h"
#include "Core/Networking/LocationCalls/RZLocationInfoDownloader.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Search/RZKDeleteUserSearchRequestConfig.h"
#include "Core/Networking/Requests/Search/RZKGetUserSearchesRequestConfig.h"
#include "Core/Stores/Destinations/RZLocationHistory.h"
#include "Core/Stores/RecentSearches/CloudSkrell.h"
#include "Core/Stores/RecentSearches/UserSearchesResponse.h"
#include "Core/Stores/ViewingHistory/RZRecentCloudHotelHistory.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/SystemSearch/RZSpotlightSearchApi.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

#include <ranges>

namespace {

using Search = std::shared_ptr<const RZRecentSearch>;

const QString storedSearches = QStringLiteral("stored_searches");

QVariantList stored()
{
    return KeyValueStorage::defaultStorage().objectForKey(storedSearches, KeyValueStorageRecentsDomain).toList();
}

// Null if the destination has no name.
Search searchFrom(const QVariant &record)
{
    const auto search = std::make_shared<const RZRecentSearch>(record.toMap());
    return orEmpty(search->destination()).string().isEmpty() ? nullptr : search;
}

// Newest first, one per destination. For equal times, the one recorded last wins.
std::vector<std::pair<Search, QVariant>> latestOfEachDestination(const QVariantList &records)
{
    // Going backwards puts later records first, and the stable sort keeps that order for equal
    // times. As merge() appends the downloaded records to the stored ones, the account's record
    // wins such a tie.
    std::vector<std::pair<Search, QVariant>> searches;
    for (const QVariant &record : records | std::views::reverse) {
        // merge() stores what this function returns, so a record without a destination name is
        // then dropped from the storage too.
        if (const Search search = searchFrom(record))
            searches.emplace_back(search, record);
    }
    const auto date = [](const auto &each) { return each.first->searchDate(); };
    std::ranges::stable_sort(searches, std::ranges::greater(), date);
    QSet<UfiWithType> known;
    std::erase_if(searches, [&known](const auto &each) {
        // An unchanged size means that the place was already in the set. The list is sorted by
        // now, so the first search of a place is its latest: of Paris 12:00, Rome 11:00 and Paris
        // 10:00, the last is erased.
        const qsizetype count = known.size();
        known.insert(each.first->destinationUfi());
        return known.size() == count;
    });
    return searches;
}

// A search around a point is stored as one for the nearest city, under the name that the user saw. Null if there is no
// such city.
std::shared_ptr<const Location> rememberedDestination(const std::shared_ptr<const Location> &destination,
                                                      const std::shared_ptr<const City> &nearest)
{
    const qint64 id = destination->ID();
    // Destinations with any other ID are stored as they are, and need no nearest city.
    if (id != Location::currentLocation && id != Location::pointOnMap && id != Location::geocodedAddress)
        return destination;
    if (!nearest)
        return nullptr;
    const QString name = destination->substring().isEmpty() ? destination->string() : destination->substring();
    // The generic text for the user's position wouldn't tell one search from another in the list,
    // so the city keeps its own name.
    if (name.isEmpty() || name == translatedStringForTag("around_current_location"))
        return nearest;
    // The city that was found is const and shared, so the user's name goes on a copy.
    const auto city = std::make_shared<City>(*nearest);
    city->setString(name);
    city->setLanguagecode(City::anyLanguage());
    return city;
}

// Whether it is the same stay. The distribution of guests over rooms may differ.
bool repeats(const RZSearchOptions &search, const RZSearchOptions &earlier)
{
    const RZGuestInfo &guests = search.guestInfo(), &earlierGuests = earlier.guestInfo();
    // The number of adults is compared only for a single room: one room for 2 adults doesn't
    // repeat one room for 3.
    return search.destinationUfi().ufi == earlier.destinationUfi().ufi && search.checkin() == earlier.checkin()
        && search.numberOfNights() == earlier.numberOfNights() && search.travelPurpose() == earlier.travelPurpose()
        && (guests.roomsCount() > 1 || guests.adultsCount() == earlierGuests.adultsCount())
        && guests.childrenCount() == earlierGuests.childrenCount();
}

QVariantMap eventData(const RZSearchOptions &search, const Location &remembered)
{
    const RZGuestInfo &guests = search.guestInfo();
    // A stay of more than mostNights is reported as 1 night. If the remembered location has the ID
    // 0, the ID comes from the search itself.
    QVariantMap data{
        {"checkin", search.checkin().toString(Qt::ISODate)},
        {"dest_type", search.destinationUfi().typeString()},
        {"numdays", search.numberOfNights() > mostNights ? 1 : search.numberOfNights()},
        {"destination", remembered.string()},
        {"dest_id", remembered.ID() ? remembered.ID() : search.destinationUfi().ufi},
        {"occupancy", QString::number(guests.adultsCount())},
        {"affiliate_id", affiliateIdentifier()},
        {"children", QString::number(guests.childrenCount())},
        {"child_ages", RZSkrellRawObject{guests.value("agesOfChildren")}},
        {"rooms", QString::number(guests.roomsCount())},
        {"travel_purpose", travelPurposeToString(search.travelPurpose())},
        {"epoch", QString::number(Calendar::now().toSecsSinceEpoch())},
    };
    if (search.isHotelSearch() && trackVariant("ios_uf_flag_hotel_search") != 0)
        data.insert("searchType", "hotel");
    return data;
}

// The key of a search in deleted_. Whole seconds let a stored time of 12:00:05.300 match a
// downloaded 12:00:05.
std::pair<UfiWithType, qint64> destinationAndTime(const RZRecentSearch &search)
{
    return {search.destinationUfi(), search.searchDate().toSecsSinceEpoch()};
}

// The event describes the search by its place, check-in and nights, without the time at which it
// was made.
void reportDeletion(const RZRecentSearch &search)
{
    const UfiWithType place = search.destinationUfi();
    CloudSkrell::removeData({{"dest_id", QString::number(place.ufi)},
                             {"dest_type", place.typeString()},
                             {"numdays", search.numberOfNights()},
                             {"checkin", search.checkin().toString(Qt::ISODate)},
                             {"affiliate_id", affiliateIdentifier()}},
                            CloudEntity::Searches);
}

// Both routes drop the response and pass on only the error. The handles are detached because
// nothing here keeps them to cancel a deletion later.
void send(const RZKDeleteUserSearchRequestConfig &request, const std::function<void(const Error &)> &completion)
{
    const auto finish = [completion](const auto &, const Error &error) { completion(error); };
    if (trackVariant("use_mobile_backend_for_recentsearches") != 0)
        backend().send(request, finish).detach();
    else
        RPCManager::sendRequest(request, finish).detach();
}

} // namespace

const std::shared_ptr<RecentSearchesCloud> &RecentSearchesCloud::instance()
{
    return singleton([] { return std::make_shared<RecentSearchesCloud>(); });
}

// Both callbacks hold a bare this, so the subscriptions mustn't outlive the object. They are its
// last members and are therefore destroyed first.
RecentSearchesCloud::RecentSearchesCloud()
    : profileChanges_(NotificationCenter::observe(UserProfileChangedNotification,
                                                  [this](const Notification &notice) {
                                                      const UserProfileChange change(notice.info);
                                                      // A new sign-in forces the download, while other
                                                      // profile changes of a signed-in user respect the
                                                      // interval in updateSearches().
                                                      if (change.isSignedIn)
                                                          updateSearches(change.hasSignedIn());
                                                  })),
      sessionEnd_(AccountSession::onEnd([this](auto) { deAuthenticate(); }))
{
}

RecentSearchesCloud::~RecentSearchesCloud()
{
    cancelDownload();
}

// Cancelling call_ stops the request for the list. The lookup of destinations that follows has no
// handle here, so the new number makes its callback skip merge(). The flag is reset here because
// neither takeDownload() nor merge() will get to do it.
void RecentSearchesCloud::cancelDownload()
{
    call_.cancel();
    isLoading_ = false;
    ++downloadNumber_;
}

const Fields &RecentSearchesCloud::fields() const
{
    // "searchesToShow" is declared as dependent on "searches", so changeRecentSearches() needn't
    // announce it. "destinationsHistory" isn't in this table and is announced there by name.
    static const Fields table = Object::fields().with({
        derived("searches", &RecentSearchesCloud::searches),
        derived("searchesToShow", &RecentSearchesCloud::searchesToShow, {"searches"}),
    });
    return table;
}

RecentSearchesCloud::Searches RecentSearchesCloud::searches() const
{
    return mapped(latestOfEachDestination(stored()), [](const auto &each) { return each.first; });
}

RecentSearchesCloud::Searches RecentSearchesCloud::searchesToShow() const
{
    constexpr size_t most = 6;
    const QDate today = Calendar::today();
    // A check-in today still counts. Filtering comes before the limit, so that past searches don't
    // take up any of the six places.
    Searches current = filtered(searches(), [today](const Search &search) { return search->checkin() >= today; });
    current.resize(std::min(current.size(), most));
    return current;
}

std::vector<RZLocationHistoryEntry> RecentSearchesCloud::destinationsHistory()
{
    return mapped(searches(), [this](const Search &search) {
        // The entry can be kept longer than this object, so its action is guarded and holds the
        // place by value.
        const auto forget = guarded(this, [this, place = search->destinationUfi()] { deleteSearchesFor(place); });
        return RZLocationHistoryEntry{search->destination(), search->searchDate(), forget};
    });
}

QHash<qint64, Search> RecentSearchesCloud::recentSearchesMap() const
{
    QHash<qint64, Search> map;
    for (const Search &search : searches())
        map.insert(search->destinationUfi().ufi, search);
    return map;
}

// The storage is written between the two pairs of notices, and cloudSearchesUpdated comes last, so
// whoever reads the list in response gets the new one.
void RecentSearchesCloud::changeRecentSearches(const QVariant &stored)
{
    willChange("searches");
    willChange("destinationsHistory");
    KeyValueStorage::defaultStorage().storeObject(stored, storedSearches, KeyValueStorageRecentsDomain);
    didChange("searches");
    didChange("destinationsHistory");
    NotificationCenter::post(cloudSearchesUpdated);
}

void RecentSearchesCloud::storeSearch(const RZSearchOptions &search)
{
    // Without a valid check-in and a destination, the search is neither stored nor reported.
    if (!search.checkin().isValid() || !search.destination())
        return;
    if (!search.isAroundCurrentLocationSearch()) {
        storeSearchImpl(search, nullptr);
        return;
    }
    // A failed lookup counts as one that found no city. The search is then still reported, even if
    // there is no destination to store it under.
    const auto store = guarded(this, [this, search](const auto &cities, const Error &) {
        storeSearchImpl(search, cities.empty() ? nullptr : cities.front());
    });
    // The answer may come after the user has signed out. The session guard keeps the search from
    // ending up in the list of the next user.
    nearestCitiesForCoordinate(search.destination()->coordinate(), 0, DispatchQueue::main(),
                               AccountSession::current().guard(store))
        .detach();
}

void RecentSearchesCloud::storeSearchImpl(const RZSearchOptions &search, const std::shared_ptr<const City> &nearestCity)
{
    constexpr qsizetype most = 10;
    const auto destination = rememberedDestination(search.destination(), nearestCity);
    // Reported before the check, so that a search that can't be stored still reaches the account.
    CloudSkrell::sendData(eventData(search, orEmpty(destination)), CloudEntity::Searches);
    if (!destination)
        return;

    QVariantMap record = search.toDictionary();
    record.remove("radius"); // specific to the results that the user viewed
    // Replaces any destination and time from toDictionary(), so that the record holds the
    // remembered city instead of the point.
    record.insert({{"destination", destination->encodeToDictionary()}, {"created", Calendar::now()}});
    const RZRecentSearch remembered(record);
    QVariantList records = stored();
    // Compares the remembered form, not the original search, because the stored records have their
    // destination replaced in the same way.
    const auto earlier = std::ranges::find_if(
        records, [&](const QVariant &each) { return repeats(remembered, RZRecentSearch(each.toMap())); });
    if (earlier != records.end())
        records.erase(earlier);
    // The new record goes to the front, also when it replaces an earlier one, which moves a
    // repeated search to the top.
    records.prepend(record);
    // At most one record leaves per call. A list that merge() left with 30 records therefore isn't
    // cut to 10 by the next search.
    if (records.size() > most)
        records.removeLast();
    changeRecentSearches(records);
    // A link names its destination by the ID, which doesn't tell a country's cities.
    if (RZSpotlightSearchApi::enabled() && destination->locationType() != LocationType::CitiesInLocation)
        RZSpotlightSearchApi::indexRecentSearch(remembered);
    RZRecentCloudHotelHistory::saveSearchOption(search);
}

void RecentSearchesCloud::deleteSearchesFor(const UfiWithType &destination)
{
    QVariantList kept;
    for (const QVariant &record : stored()) {
        const RZRecentSearch search(record.toMap());
        if (search.destinationUfi() != destination) {
            kept.append(record);
            continue;
        }
        // Noted whether or not the account can be reached. A download may still contain the
        // search, and merge() uses this set to keep it from coming back.
        deleted_.insert(destinationAndTime(search));
        reportDeletion(search);
        if (!RequestIdentity::current().isSignedIn())
            continue;
        RZKDeleteUserSearchRequestConfig request;
        request.destId = QString::number(destination.ufi);
        request.destType = destination.typeString();
        // The time picks out a single search of the destination, so each deleted record gets a
        // request of its own.
        request.createdEpoch = quint64(search.searchDate().toSecsSinceEpoch());
        send(request, [](const Error &) {});
    }
    // Written once after the loop, so observers see one change however many searches were deleted.
    changeRecentSearches(kept);
    EventLog::skrell("deleted_recent_searched");
    RZSpotlightSearchApi::removeRecentSearch(destination);
}

void RecentSearchesCloud::clearSearchHistory(const std::function<void(const Error &)> &completion)
{
    // Local data is cleared only after the account's deletion has succeeded, and only if the same
    // session is still running. The completion is called in either case, with the error of the
    // request.
    const auto clear = [self = Weak<RecentSearchesCloud>(this), session = AccountSession::current(),
                        completion](const Error &error) {
        if (!error && self && session.isCurrent()) {
            // Otherwise a download that is already running could merge the old searches back into
            // the emptied list.
            self->cancelDownload();
            // The account may get them only now, from events that are still to be uploaded.
            for (const Search &search : self->searches())
                reportDeletion(*search);
            RZRecentCloudHotelHistory::removeAllCaches();
            self->changeRecentSearches(QVariantList());
            RZLocationHistory::instance()->clearRecents();
            RZSpotlightSearchApi::removeAll();
        }
        if (completion)
            completion(error);
    };
    // With no account to clear, the completion is called before this method returns.
    if (!RequestIdentity::current().isSignedIn()) {
        clear({});
        return;
    }
    RZKDeleteUserSearchRequestConfig request;
    request.deleteAll = true;
    send(request, clear);
}

void RecentSearchesCloud::updateSearches(bool force)
{
    constexpr qint64 secondsBetweenUpdates = 1800;
    // Force overrides only this interval of half an hour, not the need to be signed in or a
    // running download. As merge() is what sets lastUpdate_, a failed download doesn't delay the
    // next attempt.
    const bool isDue = isStale(lastUpdate_, secondsBetweenUpdates);
    if (!RequestIdentity::current().isSignedIn() || isLoading() || (!isDue && !force))
        return;
    RZKGetUserSearchesRequestConfig request;
    request.useEpoch = request.extraInfo = request.useGroupSearch = true;
    isLoading_ = true;
    // The callback holds a bare this, which is why the handle is kept and the destructor cancels
    // it.
    call_ = RPCManager::sendRequest(
        request, [this](const QVariant &response, const Error &error) { takeDownload(response, error); });
}

void RecentSearchesCloud::updateTexts()
{
    // This also resets isLoading_, without which updateSearches() would return at once.
    cancelDownload();
    updateSearches(true);
}

void RecentSearchesCloud::takeDownload(const QVariant &response, const Error &error)
{
    const bool isList = response.typeId() == QMetaType::QVariantList;
    // The stored searches stay as they are on failure. A response of another type than a list is
    // treated as an error too.
    if (error || !isList) {
        isLoading_ = false;
        NotificationCenter::post(cloudSearchesUpdated, nullptr,
                                 {{"error", QVariant::fromValue(error ? error : badResponseError())}});
        return;
    }
    // Download unknown destinations first, so that they have names.
    const QVariantList downloaded = searchesFromUserSearchesCall(response.toList());
    // Places from both lists are looked up, because merge() parses stored and downloaded records
    // alike and leaves out those without a name.
    const auto places = mapped(stored() + downloaded, [](const QVariant &record) {
        const QVariantMap destination = record.toMap()["destination"].toMap();
        return UfiWithType{destination["id_"].toLongLong(), LocationType(destination["locationType_"].toInt())};
    });
    const auto mergeIfCurrent = guarded(this, [this, number = downloadNumber_, downloaded] {
        if (number == downloadNumber_) // otherwise it was cancelled, for example by signing out
            merge(downloaded);
    });
    // The list may only be changed on the main thread, so the merge is dispatched there, whatever
    // thread the downloader answers on.
    RZLocationInfoDownloader::instance().downloadLocations(
        {places.begin(), places.end()}, false, [mergeIfCurrent] { DispatchQueue::main().async(mergeIfCurrent); });
}

void RecentSearchesCloud::merge(const QVariantList &downloaded)
{
    constexpr size_t most = 50;
    // Leaves out searches that the user has deleted on this device but that the account still
    // returned.
    const QVariantList kept = filtered(downloaded, [this](const QVariant &record) {
        return !deleted_.contains(destinationAndTime(RZRecentSearch(record.toMap())));
    });
    // Reads the storage anew, so that searches made during the download are included. The original
    // records are stored, not the parsed searches.
    auto records = mapped(latestOfEachDestination(stored() + kept), [](const auto &each) { return each.second; });
    records.resize(std::min(records.size(), most));
    // State is updated before the notices go out, so that observers find the loading finished and
    // the new time set.
    isLoading_ = false;
    lastUpdate_ = Calendar::now();
    changeRecentSearches(QVariantList(records.begin(), records.end()));
}

void RecentSearchesCloud::deAuthenticate()
{
    // Back to the state before the first update, so that the next user doesn't have to wait for
    // the interval of the previous one.
    lastUpdate_ = {};
    RZRecentCloudHotelHistory::removeAllCaches();
    // Must happen along with the clearing, or a late download would fill the list with the
    // searches of the account that was left.
    cancelDownload();
    changeRecentSearches({});
    RZLocationHistory::instance()->clearRecents();
}

bool RecentSearchesCloud::isPreviousSearchDatesEqualToResvanaDates(const RZSearchOptions &reserved) const
{
    const Searches all = searches();
    // The front is the latest search. Without any searches, the answer is false.
    return !all.empty() && all.front()->checkin() == reserved.checkin()
        && all.front()->numberOfNights() == reserved.numberOfNights();
}

bool RecentSearchesCloud::isPreviousSearchLocationEqualToResvanaLocation(const RZSearchOptions &reserved) const
{
    const Searches all = searches();
    // An empty list compares as the ID 0, so it matches only a reservation whose destination has
    // that ID.
    return (all.empty() ? 0 : all.front()->destinationUfi().ufi) == reserved.destinationUfi().ufi;
}

bool RecentSearchesCloud::isPreviousSearchLocationWithinTheSameTimeSession() const
{
    constexpr qint64 sessionSeconds = 3600;
    const Searches all = searches();
    // The absolute value also accepts a search dated slightly ahead, for example after the clock
    // was set back. A distance of 3599 seconds is within the session, one of 3600 isn't.
    return !all.empty() && all.front()->searchDate().isValid()
        && std::abs(all.front()->searchDate().secsTo(Calendar::now())) < sessionSeconds;
}
