/*
 * Reports changes to the account and merges the account's lists into the stored collections.
 * report() sends single additions and removals; update() fetches a list and passes it to merge(),
 * which saves its properties and then lets prune() drop what the account no longer has. An entry's
 * synchronization time links the two directions: it tells what still needs a report and what may
 * be deleted when the server doesn't list it. Signing out removes what belongs to the account.
 */
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelSavedDictionary.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/RecentSearches/CloudSkrell.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"

namespace {

constexpr int refreshInterval = 30 * 60;
constexpr int removalLifetime = 24 * 60 * 60;

bool isOlderThan(const QDateTime &moment, int seconds)
{
    // An invalid moment is never older, so undated entries don't expire. The limit itself doesn't
    // count: with 1800 seconds, 1801 have to pass.
    return moment.isValid() && moment.secsTo(Calendar::now()) > seconds;
}

} // namespace

// Returns the entry's new synchronization time, which is invalid while signed out.
QDateTime HotelCloud::report(qint64 id, const HotelCollectionEntry &entry, HotelCollection collection)
{
    if (!RequestIdentity::current().isSignedIn())
        return {};
    constexpr std::array entities{CloudEntity::BookedHotels, CloudEntity::SeenHotels, CloudEntity::FavoriteHotels};
    const QVariantMap data{{"affiliate_id", affiliateIdentifier()}, {"hotel_id", QString::number(id)}};
    if (entry.isRemoved())
        CloudSkrell::removeData(data, entities[size_t(collection)]);
    else
        CloudSkrell::sendData(data, entities[size_t(collection)], entry.date);
    // The time of sending; the outcome isn't awaited.
    return Calendar::now();
}

void HotelCloud::syncFavorites()
{
    bool hasChanged = false;
    for (auto &[id, entry] : entries(HotelCollection::Favorites)) {
        if (!entry.synchronized.isValid()) {
            entry.synchronized = report(id, entry, HotelCollection::Favorites);
            hasChanged = true;
        }
    }
    if (hasChanged)
        saveCollection(HotelCollection::Favorites);
}

void HotelCloud::update(HotelCollection collection, bool force)
{
    const QDateTime &lastUpdate = state(collection).lastUpdate;
    // The validity check is needed because isOlderThan() is false for a collection that was never
    // refreshed.
    const bool isDue = force || !lastUpdate.isValid() || isOlderThan(lastUpdate, refreshInterval);
    if (!isDue || state(collection).update || !RequestIdentity::current().isSignedIn())
        return;
    const auto finished = [this, collection](const std::vector<HotelView> &views, const HotelsByID &hotels,
                                             const Error &error) {
        if (!error) {
            // An empty list skips the merge, so nothing is pruned. After a failure lastUpdate
            // stays as it was, and the next unforced call may try again.
            if (!views.empty())
                merge(collection, views, hotels);
            state(collection).lastUpdate = Calendar::now();
        }
        NotificationCenter::post(collection == HotelCollection::Viewed ? cloudSeenHotelsUpdated
                                                                       : cloudFavoriteHotelsUpdated);
        state(collection).update.reset();
    };
    state(collection).update = std::make_unique<UpdateHotelsCall>(collection, finished);
}

void HotelCloud::merge(HotelCollection collection, std::vector<HotelView> views, const HotelsByID &hotels)
{
    // Oldest first, because the viewed collection always keeps the entry that was saved last.
    std::ranges::stable_sort(views, {}, &HotelView::date);
    // A copy, because doSaveHotel() replaces and trims entries during the loop.
    const Entries before = entries(collection);
    for (const HotelView &view : views) {
        if (!hotels.contains(view.hotelID))
            continue;
        Hotel &hotel = *hotels.at(view.hotelID);
        hotel.lastViewed = view.date;
        if (const auto found = before.find(view.hotelID); found != before.end()) {
            const auto stored = hotelFromDictionary(found->second.hotel);
            hotel.lastViewed = std::max(stored->lastViewed, view.date);
            // A removal at 12:00 beats a view at 11:00 or 12:00, but a view at 12:30 on another
            // device brings the property back.
            if (found->second.isRemoved() && found->second.deleted >= hotel.lastViewed)
                continue;
            if (mainPictureFullURL(hotel).URL.isEmpty())
                setMainPicture(hotel.pictureFullURLs, mainPictureFullURL(*stored));
        }
        doSaveHotel(hotel, collection, true);
    }
    prune(collection, views, hotels);
    saveHotelCollection(collection);
}

void HotelCloud::prune(HotelCollection collection, const std::vector<HotelView> &views, const HotelsByID &hotels)
{
    // A favourite viewed two hours ago and missing from the account's list goes if it was reported
    // 40 minutes ago, and stays if that was 10 minutes ago or never happened.
    std::erase_if(entries(collection), [&](const auto &each) {
        const HotelCollectionEntry &entry = each.second;
        if (entry.isRemoved())
            return isOlderThan(entry.deleted, removalLifetime);
        if (!isOlderThan(entry.date, refreshInterval))
            return false;
        // The server never learns what was viewed while signed out.
        if (collection == HotelCollection::Viewed)
            return entry.synchronized.isValid() && !hotels.contains(each.first);
        // A recent report may still be waiting in the event log.
        return isOlderThan(entry.synchronized, refreshInterval)
            && std::ranges::find(views, each.first, &HotelView::hotelID) == views.end();
    });
}

// Booked properties stay for the reservations that are stored on the device.
void HotelCloud::deAuthenticate()
{
    entries(HotelCollection::Viewed).clear();
    // Favourites that were never reported stay for syncFavorites() at the next sign-in.
    std::erase_if(entries(HotelCollection::Favorites),
                  [](const auto &each) { return each.second.synchronized.isValid(); });
    for (const auto collection : {HotelCollection::Viewed, HotelCollection::Favorites}) {
        // update() does nothing while a refresh is set, and clearing lastUpdate makes the next one
        // due at once.
        state(collection).update.reset();
        state(collection).lastUpdate = {};
        saveHotelCollection(collection);
    }
    NotificationCenter::post(cloudSeenHotelsUpdated);
    NotificationCenter::post(cloudFavoriteHotelsUpdated);
}
