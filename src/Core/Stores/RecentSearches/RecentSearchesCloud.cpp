#include "Core/Stores/RecentSearches/RecentSearchesCloud.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/LocationCalls/CitySearch.h"
#include "Core/Networking/LocationCalls/RZLocationInfoDownloader.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Search/RZKDeleteUserSearchRequestConfig.h"
#include "Core/Networking/Requests/Search/RZKGetUserSearchesRequestConfig.h"
#include "Core/Stores/RecentSearches/CloudSkrell.h"
#include "Core/Stores/RecentSearches/UserSearchesAnswer.h"
#include "Core/Stores/ViewingHistory/RZRecentCloudHotelHistory.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"

#include <ranges>

namespace {

using Search = std::shared_ptr<const RZRecentSearch>;

const QString recentsDomain = QStringLiteral("KeyValueStorageRecentsDomain");
const QString storedSearches = QStringLiteral("stored_searches");

QVariantList stored()
{
    return KeyValueStorage::defaultStorage().objectForKey(storedSearches, recentsDomain).toList();
}

// Null for a search whose destination nobody can name.
Search searchFrom(const QVariant &record)
{
    const auto search = std::make_shared<const RZRecentSearch>(record.toMap());
    return orEmpty(search->destination()).string().isEmpty() ? nullptr : search;
}

// The newest first; of those for one destination, and of those of one moment, the one that was recorded last.
std::vector<std::pair<Search, QVariant>> latestOfEachDestination(const QVariantList &records)
{
    std::vector<std::pair<Search, QVariant>> searches;
    for (const QVariant &record : records | std::views::reverse) {
        if (const Search search = searchFrom(record))
            searches.emplace_back(search, record);
    }
    const auto date = [](const auto &each) { return each.first->searchDate(); };
    std::ranges::stable_sort(searches, std::ranges::greater(), date);
    QSet<UfiWithType> known;
    std::erase_if(searches, [&known](const auto &each) {
        const qsizetype count = known.size();
        known.insert(each.first->destinationUfi());
        return known.size() == count;
    });
    return searches;
}

// A search around a point is remembered as one for the nearest city, under the name that the traveller knows it by.
// Null when there is none.
std::shared_ptr<const Location> rememberedDestination(const std::shared_ptr<const Location> &destination,
                                                      const std::shared_ptr<const City> &nearest)
{
    const qint64 id = destination->ID();
    if (id != Location::currentLocation && id != Location::pointOnMap && id != Location::geocodedAddress)
        return destination;
    if (!nearest)
        return nullptr;
    const QString name = destination->substring().isEmpty() ? destination->string() : destination->substring();
    if (name.isEmpty() || name == translatedStringForTag("around_current_location"))
        return nearest;
    const auto city = std::make_shared<City>(*nearest);
    city->setString(name);
    city->setLanguagecode(LanguageCode("und")); // else the whole application would call the city that
    return city;
}

// Whether it is the same stay once more. Who shares several rooms may have changed.
bool repeats(const RZSearchOptions &search, const RZSearchOptions &earlier)
{
    const RZGuestInfo &guests = search.guestInfo(), &earlierGuests = earlier.guestInfo();
    return search.destinationUfi().ufi == earlier.destinationUfi().ufi && search.checkin() == earlier.checkin()
        && search.numberOfNights() == earlier.numberOfNights() && search.travelPurpose() == earlier.travelPurpose()
        && (guests.roomsCount() > 1 || guests.adultsCount() == earlierGuests.adultsCount())
        && guests.childrenCount() == earlierGuests.childrenCount();
}

QVariantMap eventData(const RZSearchOptions &search, const Location &remembered)
{
    constexpr int longestStay = 30;
    const RZGuestInfo &guests = search.guestInfo();
    QVariantMap data{
        {"checkin", search.checkin().toString(Qt::ISODate)},
        {"dest_type", search.destinationUfi().typeString()},
        {"numdays", search.numberOfNights() > longestStay ? 1 : search.numberOfNights()},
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

void send(const RZKDeleteUserSearchRequestConfig &request, const std::function<void(const Error &)> &completion)
{
    const auto finish = [completion](const auto &, const Error &error) { completion(error); };
    if (trackVariant("use_mobile_backend_for_recentsearches") != 0)
        RZMobileBackendService::instance().send(request, DispatchQueue::main(), finish);
    else
        RPCManager::sendRequest(request, finish);
}

} // namespace

const std::shared_ptr<RecentSearchesCloud> &RecentSearchesCloud::instance()
{
    static auto *cloud = new std::shared_ptr<RecentSearchesCloud>(std::make_shared<RecentSearchesCloud>());
    return *cloud;
}

RecentSearchesCloud::RecentSearchesCloud()
    : profileChanges_(NotificationCenter::observe(UserProfileChangedNotification, [this](const Notification &notice) {
          if (notice.info[UserIsAuthenticatedInfoKey].toBool())
              updateSearches(!notice.info[UserWasAuthenticatedInfoKey].toBool());
          else
              deAuthenticate(notice.info[kUserLoggedOutExplicitlyInfoKey].toBool());
      }))
{
}

RecentSearchesCloud::~RecentSearchesCloud()
{
    cancelDownload();
}

void RecentSearchesCloud::cancelDownload()
{
    if (call_)
        call_->cancel();
    call_ = nullptr;
}

const Fields &RecentSearchesCloud::fields() const
{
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
    Searches current = filtered(searches(), [today](const Search &search) { return search->checkin() >= today; });
    current.resize(std::min(current.size(), most));
    return current;
}

std::vector<RZLocationHistoryEntry> RecentSearchesCloud::destinationsHistory()
{
    return mapped(searches(), [this](const Search &search) {
        const auto forget = [self = Weak<RecentSearchesCloud>(this), search] {
            if (self)
                self->deleteSearch(*search);
        };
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

void RecentSearchesCloud::changeRecentSearches(const QVariant &stored)
{
    willChange("searches");
    willChange("destinationsHistory");
    KeyValueStorage::defaultStorage().storeObject(stored, storedSearches, recentsDomain);
    didChange("searches");
    didChange("destinationsHistory");
    NotificationCenter::post(cloudSearchesUpdated);
}

void RecentSearchesCloud::storeSearch(const RZSearchOptions &search)
{
    if (!search.checkin().isValid() || !search.destination())
        return;
    if (!search.isAroundCurrentLocationSearch()) {
        storeSearchImpl(search, nullptr);
        return;
    }
    const auto store = [self = Weak<RecentSearchesCloud>(this), search](const auto &cities, const Error &) {
        if (self)
            self->storeSearchImpl(search, cities.empty() ? nullptr : cities.front());
    };
    nearestCitiesForCoordinate(search.destination()->coordinate(), 0, DispatchQueue::main(), store);
}

void RecentSearchesCloud::storeSearchImpl(const RZSearchOptions &search, const std::shared_ptr<const City> &nearestCity)
{
    constexpr qsizetype most = 10;
    const auto destination = rememberedDestination(search.destination(), nearestCity);
    CloudSkrell::sendData(eventData(search, orEmpty(destination)), CloudEntity::Searches);
    if (!destination)
        return;

    QVariantMap record = search.toDictionary();
    record.remove("radius"); // belongs to the results that the traveller looked at
    record.insert({{"destination", destination->encodeToDictionary()}, {"created", Calendar::now()}});
    const RZRecentSearch remembered(record);
    QVariantList records = stored();
    const auto earlier = std::ranges::find_if(
        records, [&](const QVariant &each) { return repeats(remembered, RZRecentSearch(each.toMap())); });
    if (earlier != records.end())
        records.erase(earlier);
    records.prepend(record);
    if (records.size() > most)
        records.removeLast();
    changeRecentSearches(records);
    RZRecentCloudHotelHistory::saveSearchOption(search);
}

void RecentSearchesCloud::deleteSearch(const RZRecentSearch &search)
{
    QVariantList records = stored();
    const auto record = std::ranges::find_if(records, [&search](const QVariant &each) {
        const auto destination = locationFromDictionary(each.toMap().value("destination"));
        return destination && search.destination() && *destination == *search.destination();
    });
    if (record == records.end())
        return;
    records.erase(record);
    changeRecentSearches(records);
    EventLog::skrell("deleted_recent_searched");

    const UfiWithType place = search.destinationUfi();
    if (RequestIdentity::current().isSignedIn()) {
        RZKDeleteUserSearchRequestConfig request;
        request.destId = QString::number(place.ufi);
        request.destType = place.typeString();
        request.createdEpoch = quint64(search.searchDate().toSecsSinceEpoch());
        // An answer that is on its way may still have it.
        const bool wasLoading = isLoading();
        cancelDownload();
        send(request, [self = Weak<RecentSearchesCloud>(this), wasLoading](const Error &) {
            if (self && wasLoading)
                self->updateSearches(true);
        });
    }
    CloudSkrell::removeData({{"dest_id", QString::number(place.ufi)},
                             {"dest_type", place.typeString()},
                             {"numdays", search.numberOfNights()},
                             {"checkin", search.checkin().toString(Qt::ISODate)},
                             {"affiliate_id", affiliateIdentifier()}},
                            CloudEntity::Searches);
}

void RecentSearchesCloud::clearSearchHistory(const std::function<void(const Error &)> &completion)
{
    const auto clear = [self = Weak<RecentSearchesCloud>(this), completion](const Error &error) {
        if (!error && self) {
            self->cancelDownload();
            self->changeRecentSearches(QVariantList());
        }
        if (completion)
            completion(error);
    };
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
    const bool isDue = !lastUpdate_.isValid() || lastUpdate_.secsTo(Calendar::now()) > secondsBetweenUpdates;
    if (!RequestIdentity::current().isSignedIn() || isLoading() || (!isDue && !force))
        return;
    RZKGetUserSearchesRequestConfig request;
    request.useEpoch = request.extraInfo = request.useGroupSearch = true;
    call_ = RPCManager::sendRequest(
        request, [self = Weak<RecentSearchesCloud>(this)](const QVariant &answer, const Error &error) {
            if (self)
                self->takeDownload(answer, error);
        });
}

void RecentSearchesCloud::takeDownload(const QVariant &answer, const Error &error)
{
    const bool isList = answer.typeId() == QMetaType::QVariantList;
    if (error || !isList) {
        call_ = nullptr;
        NotificationCenter::post(cloudSearchesUpdated, nullptr,
                                 {{"error", QVariant::fromValue(error ? error : badResponseError())}});
        return;
    }
    // Destinations that this device has never heard of are looked up first, or nobody could name them.
    const QVariantList downloaded = searchesFromUserSearchesCall(answer.toList());
    const auto places = mapped(stored() + downloaded, [](const QVariant &record) {
        const QVariantMap destination = record.toMap()["destination"].toMap();
        return UfiWithType{destination["id_"].toLongLong(), LocationType(destination["locationType_"].toInt())};
    });
    RZLocationInfoDownloader::instance().downloadLocations(
        {places.begin(), places.end()}, false, [self = Weak<RecentSearchesCloud>(this), call = call_, downloaded] {
            DispatchQueue::main().async([=] {
                if (self && self->call_ == call) // else the user has signed out
                    self->merge(downloaded);
            });
        });
}

void RecentSearchesCloud::merge(const QVariantList &downloaded)
{
    constexpr size_t most = 50;
    auto records = mapped(latestOfEachDestination(stored() + downloaded), [](const auto &each) { return each.second; });
    records.resize(std::min(records.size(), most));
    call_ = nullptr;
    lastUpdate_ = Calendar::now();
    changeRecentSearches(QVariantList(records.begin(), records.end()));
}

void RecentSearchesCloud::deAuthenticate(bool isExplicit)
{
    lastUpdate_ = {};
    if (!isExplicit)
        return;
    cancelDownload();
    changeRecentSearches({});
}

bool RecentSearchesCloud::isPreviousSearchDatesEqualToResvanaDates(const RZSearchOptions &reserved) const
{
    const Searches all = searches();
    return !all.empty() && all.front()->checkin() == reserved.checkin()
        && all.front()->numberOfNights() == reserved.numberOfNights();
}

bool RecentSearchesCloud::isPreviousSearchLocationEqualToResvanaLocation(const RZSearchOptions &reserved) const
{
    const Searches all = searches();
    return (all.empty() ? 0 : all.front()->destinationUfi().ufi) == reserved.destinationUfi().ufi;
}

bool RecentSearchesCloud::isPreviousSearchLocationWithinTheSameTimeSession() const
{
    constexpr qint64 sessionSeconds = 3600;
    const Searches all = searches();
    return !all.empty() && all.front()->searchDate().isValid()
        && std::abs(all.front()->searchDate().secsTo(Calendar::now())) < sessionSeconds;
}
