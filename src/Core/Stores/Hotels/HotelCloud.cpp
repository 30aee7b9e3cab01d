/*
 * Keeps collections of properties as dictionaries by ID, loaded from key-value storage on first
 * use, and builds Hotel objects from them on demand. Whoever edits the entries has to call
 * saveCollection() afterwards, which stores them and drops the cached Hotel objects. getHotels()
 * answers from the booked and viewed entries and queues a GetHotelsCall for the rest. One download
 * at a time serves the queue, and startDownloader() runs again after each response. updateTexts()
 * uses a downloader of its own.
 */
#include "Core/Stores/Hotels/HotelCloud.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/HotelSavedDictionary.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"

namespace {

QString keyForCollection(HotelCollection collection)
{
    // The order has to match HotelCollection, whose value is the index. The keys name stored data,
    // so a renamed key would no longer find what is on the device.
    constexpr std::array keys{"booked", "viewed", "favorites"};
    return keys[size_t(collection)];
}

// Entries without a date count as the oldest.
void keepNewest(HotelCloud::Entries &entries, size_t count)
{
    // Erases one entry per pass: 27 entries with a count of 25 take two. Among equal dates the
    // lowest ID goes first, as the map is sorted by ID.
    while (entries.size() > count)
        entries.erase(std::ranges::min_element(entries, {}, [](const auto &each) { return each.second.date; }));
}

} // namespace

const std::shared_ptr<HotelCloud> &HotelCloud::instance()
{
    assertMainThread();
    return singleton([] { return std::make_shared<HotelCloud>(); });
}

HotelCloud::HotelCloud() : sessionEnd_(AccountSession::onEnd([this](auto) { deAuthenticate(); }))
{
    userProfileObserver_ =
        NotificationCenter::observe(UserProfileChangedNotification, [this](const Notification &notice) {
            const UserProfileChange change(notice.info);
            if (!change.isSignedIn)
                return;
            // Favourites saved while signed out are reported before the refresh starts. A fresh
            // sign-in forces the refresh; other profile changes refresh only what is due.
            if (change.hasSignedIn())
                syncFavorites();
            updateSeenHotels(change.hasSignedIn());
            updateFavoriteHotels(change.hasSignedIn());
        });
}

// Reading

HotelCloud::Entries &HotelCloud::entries(HotelCollection collection) const
{
    std::optional<Entries> &loaded = state(collection).entries;
    // An empty collection still counts as loaded, so storage isn't read again for it.
    if (!loaded) {
        loaded.emplace();
        const QVariantMap saved = KeyValueStorage::defaultStorage()
                                      .objectForKey(keyForCollection(collection), KeyValueStorageRecentsDomain)
                                      .toMap();
        for (const auto &[id, entry] : saved.asKeyValueRange())
            (*loaded)[id.toLongLong()] = HotelCollectionEntry::fromDictionary(entry.toMap());
        std::erase_if(*loaded, [](const auto &each) { return each.second.hotel.isEmpty(); });
    }
    return *loaded;
}

const HotelsByID &HotelCloud::hotelsInCollection(HotelCollection collection) const
{
    std::optional<HotelsByID> &hotels = state(collection).hotels;
    if (!hotels) {
        hotels.emplace();
        for (const auto &[id, entry] : entries(collection)) {
            if (!entry.isRemoved())
                (*hotels)[id] = hotelFromDictionary(entry.hotel);
        }
    }
    return *hotels;
}

std::shared_ptr<Hotel> HotelCloud::hotelForID(qint64 id, HotelCollection collection) const
{
    return isInCollection(id, collection) ? hotelsInCollection(collection).at(id) : nullptr;
}

bool HotelCloud::isInCollection(qint64 id, HotelCollection collection) const
{
    const auto found = entries(collection).find(id);
    return found != entries(collection).end() && !found->second.isRemoved();
}

QDateTime HotelCloud::lastViewed(const Hotel &hotel) const
{
    constexpr auto viewed = HotelCollection::Viewed;
    return isInCollection(hotel.hotel_id, viewed) ? entries(viewed).at(hotel.hotel_id).date : QDateTime();
}

std::shared_ptr<Hotel> HotelCloud::hotelForID(qint64 id) const
{
    for (const auto collection : {HotelCollection::Booked, HotelCollection::Viewed}) {
        if (const auto found = entries(collection).find(id); found != entries(collection).end())
            return hotelFromDictionary(found->second.hotel);
    }
    return nullptr;
}

QVariantMap HotelCloud::debugInfo() const
{
    const auto ids = [this](HotelCollection collection) -> QVariant {
        if (!state(collection).entries)
            return "null";
        QStringList keys;
        for (const auto &[id, entry] : entries(collection))
            keys += QString::number(id);
        return keys;
    };
    return {{"booked", ids(HotelCollection::Booked)},
            {"viewed", ids(HotelCollection::Viewed)},
            {"fav", ids(HotelCollection::Favorites)}};
}

// Changing

void HotelCloud::saveHotel(const Hotel &hotel, HotelCollection collection)
{
    doSaveHotel(hotel, collection, false);
    saveCollection(collection);
    if (collection == HotelCollection::Viewed)
        NotificationCenter::post(cloudSeenHotelsSaved);
}

void HotelCloud::doSaveHotel(const Hotel &hotel, HotelCollection collection, bool synchronized)
{
    const auto &search = Resvana::currentResvana();
    if (!search || !search->checkin().isValid() || !search->checkout().isValid())
        return;
    const qint64 id = hotel.hotel_id;
    constexpr size_t viewedLimit = 25;
    // Trimming comes before the insertion, so the new entry can't be dropped for having the oldest
    // date. A property that is already there replaces its own entry and needs no room.
    if (collection == HotelCollection::Viewed && !entries(collection).contains(id))
        keepNewest(entries(collection), viewedLimit);

    HotelCollectionEntry entry{.hotel = encodeToDictionary(hotel),
                               .checkin = search->checkin(),
                               .checkout = search->checkout(),
                               .photoID = mainPicture60URL(hotel).ID,
                               .photoURL = mainPicture60URL(hotel).URL.toString(QUrl::FullyEncoded),
                               .date = hotel.lastViewed};
    // Data that came from the account isn't reported back. A favourite saved again keeps its
    // earlier time, which stays invalid if it was never reported, so that syncFavorites() still
    // picks it up. Everything else is reported now.
    if (synchronized)
        entry.synchronized = Calendar::now();
    else if (collection == HotelCollection::Favorites && isInCollection(id, collection))
        entry.synchronized = entries(collection).at(id).synchronized;
    else
        entry.synchronized = report(id, entry, collection);
    entries(collection)[id] = entry;
}

void HotelCloud::removeHotel(const Hotel &hotel, HotelCollection collection)
{
    const auto found = entries(collection).find(hotel.hotel_id);
    if (found == entries(collection).end())
        return;
    HotelCollectionEntry &entry = found->second;
    const bool wasRemoved = entry.isRemoved();
    // Set before report(), which sends a removal only if the entry is marked as removed. Removing
    // the property again renews the time but sends no second report.
    entry.deleted = Calendar::now();
    if (!wasRemoved)
        entry.synchronized = report(hotel.hotel_id, entry, collection);
    saveCollection(collection);
}

void HotelCloud::saveCollection(HotelCollection collection)
{
    // hotelForID() checks the ID in the entries and then calls at() on these cached objects, which
    // throws if the two disagree, so the cache has to be rebuilt after a change.
    state(collection).hotels.reset();
    QVariantMap saved;
    for (const auto &[id, entry] : entries(collection))
        saved.insert(QString::number(id), entry.toDictionary());
    KeyValueStorage::defaultStorage().storeObject(saved, keyForCollection(collection), KeyValueStorageRecentsDomain);
}

void HotelCloud::saveHotelCollection(HotelCollection collection)
{
    saveCollection(collection);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}

void HotelCloud::removeBookedHotelsExcept(const std::set<qint64> &ids)
{
    std::erase_if(entries(HotelCollection::Booked), [&](const auto &each) { return !ids.contains(each.first); });
    saveHotelCollection(HotelCollection::Booked);
}

// Downloading

RequestHandle HotelCloud::getHotels(const std::vector<qint64> &ids, GetHotelsCall::Completion completion)
{
    // GetHotelsCall treats an empty completion as finished, so with none the call could not
    // complete and leave the queue.
    if (!completion)
        completion = [](const HotelsByID &, const Error &) {};
    Entries &booked = entries(HotelCollection::Booked);
    const Entries &viewed = entries(HotelCollection::Viewed);
    const size_t bookedCount = booked.size();
    HotelsByID hotels;
    std::set<qint64> missing;
    for (const qint64 id : ids) {
        // try_emplace copies the viewed entry only if no booked one exists; an existing one keeps
        // its data. The deletion mark is cleared because removal from the viewed ones says nothing
        // about a booking.
        if (viewed.contains(id))
            booked.try_emplace(id, viewed.at(id)).first->second.deleted = {};
        // One that was made from a reservation has no location, and stands in until the property is downloaded.
        if (const auto hotel = hotelForID(id); hotel && hasLocation(*hotel))
            hotels[id] = hotel;
        else
            missing.insert(id);
    }
    if (booked.size() != bookedCount)
        saveHotelCollection(HotelCollection::Booked);
    if (missing.empty()) {
        completion(hotels, {});
        return {};
    }
    const auto call =
        std::make_shared<GetHotelsCall>(this, std::move(hotels), std::move(missing), std::move(completion));
    // Queued before the download starts, because startDownloader() collects the IDs from this
    // list.
    getHotelsCalls_.push_back(call);
    startDownloader();
    return RequestHandle(call);
}

void HotelCloud::startDownloader()
{
    // One request covers the whole queue: calls waiting for 1, 2 and for 2, 3 lead to a request
    // for 1, 2, 3. A call that joins during a download takes what it can use from that response,
    // and the next round requests the rest.
    std::set<qint64> missing;
    for (const auto &call : getHotelsCalls_)
        missing.insert(call->missingHotels().begin(), call->missingHotels().end());
    if (hotelDownloader_.isLoading() || missing.empty())
        return;

    // Both lists are captured as they were at the start, so a failure hits only calls whose IDs
    // were requested, not those that joined later.
    const auto received = [this, missing, waiting = getHotelsCalls_](const HotelsByID &hotels, const Error &error) {
        // Without progress, another download would only get the same response.
        if (std::ranges::any_of(missing, [&](qint64 id) { return hotels.contains(id); })) {
            addDownloadedHotels(hotels);
        } else {
            // Calls that finished or were cancelled meanwhile ignore this. A response without an
            // error can still lack every requested property, so that case gets an error here.
            for (const auto &call : waiting)
                call->failWithError(error ? error : errorWithResvanaCode(kURLErrorNoHotelsFound));
        }
        // If 1, 2, 3 were requested and 1, 2 arrived, this asks for 3 alone; if that brings
        // nothing, the calls waiting for it fail.
        startDownloader();
    };
    hotelDownloader_.getRecentHotels({missing.begin(), missing.end()}, true, received);
}

void HotelCloud::addDownloadedHotels(const HotelsByID &hotels)
{
    // Replaces the whole entry, including a stay and photo copied from the viewed collection.
    // Storing comes first so that the calls' completions can already find the properties with
    // hotelForID().
    for (const auto &[id, hotel] : hotels)
        entries(HotelCollection::Booked)[id] = {.hotel = encodeToDictionary(*hotel)};
    saveHotelCollection(HotelCollection::Booked);
    // A copy, because completed calls leave the list.
    for (const auto &call : std::vector(getHotelsCalls_)) {
        for (const auto &[id, hotel] : hotels)
            call->addHotel(hotel);
    }
}

void HotelCloud::cancelCall(const GetHotelsCall &call)
{
    // Completed calls leave through here too. The download goes on as long as another call waits.
    std::erase_if(getHotelsCalls_, [&call](const auto &each) { return each.get() == &call; });
    if (getHotelsCalls_.empty())
        hotelDownloader_.cancel();
}

void HotelCloud::updateTexts(std::function<void()> completion)
{
    static constexpr std::array collections{HotelCollection::Booked, HotelCollection::Viewed,
                                            HotelCollection::Favorites};
    // Running downloads would bring texts in the old language.
    hotelDownloader_.cancel();
    startDownloader();
    for (const auto collection : {HotelCollection::Viewed, HotelCollection::Favorites}) {
        // Only refreshes that were running are restarted. The pointer has to be cleared first,
        // because update() returns at once while one is set.
        if (std::exchange(state(collection).update, nullptr))
            update(collection, true);
    }
    std::set<qint64> ids;
    for (const auto collection : collections) {
        for (const auto &[id, entry] : entries(collection))
            ids.insert(id);
    }
    if (ids.empty())
        return completion();
    const auto received = [=, this](const HotelsByID &hotels, const Error &) {
        for (const auto collection : collections) {
            for (auto &[id, entry] : entries(collection)) {
                const auto found = hotels.find(id);
                if (found == hotels.end())
                    continue;
                // Only a search returns these. The new texts are in the fields without a prefix.
                for (const char *oldText : {"localizedName", "localizedAddress", "localizedCityName"})
                    entry.hotel.remove(oldText);
                // Overwrites the keys that the download has and keeps the others. Properties
                // missing from the response keep their old texts, and after a failure that applies
                // to all of them.
                entry.hotel.insert(encodeToDictionary(*found->second));
            }
            saveHotelCollection(collection);
        }
        NotificationCenter::post(cloudSeenHotelsUpdated);
        NotificationCenter::post(cloudFavoriteHotelsUpdated);
        completion();
    };
    textDownloader_.getRecentHotels({ids.begin(), ids.end()}, true, received);
}
