#pragma once

#include "Core/DataModel/Hotel/UserData/ViewedHotels.h"
#include "Core/Stores/Hotels/GetHotelsCall.h"
#include "Core/Stores/Hotels/UpdateHotelsCall.h"

#include <array>

inline const QString cloudSeenHotelsSaved = QStringLiteral("cloudSeenHotelsSaved");
// Posted when a refresh ends, also after a failure.
inline const QString cloudSeenHotelsUpdated = QStringLiteral("cloudSeenHotelsUpdated");
inline const QString cloudFavoriteHotelsUpdated = QStringLiteral("cloudFavoriteHotelsUpdated");

// Stores the booked, viewed and favourite properties on the device, and keeps the last two in sync with the account.
// A collection is loaded on first use. Main thread only.
class HotelCloud : public Object, public ViewedHotels
{
public:
    using Entries = std::map<qint64, HotelCollectionEntry>;

    static const std::shared_ptr<HotelCloud> &instance();
    HotelCloud();

    // Includes removed entries.
    const Entries &hotelDictsForCollection(HotelCollection collection) const { return entries(collection); }
    // These skip removed entries.
    const HotelsByID &hotelsInCollection(HotelCollection collection) const;
    int countOfHotelsInCollection(HotelCollection collection) const
    {
        return int(hotelsInCollection(collection).size());
    }
    std::shared_ptr<Hotel> hotelForID(qint64 id, HotelCollection collection) const;
    bool isInCollection(qint64 id, HotelCollection collection) const;
    QDateTime lastViewed(const Hotel &hotel) const override;
    // A new object from the booked collection, or else from the viewed one, even if it was removed there. May be null.
    std::shared_ptr<Hotel> hotelForID(qint64 id) const;
    QVariantMap debugInfo() const;

    // Does nothing while the current search has no dates.
    void saveHotel(const Hotel &hotel, HotelCollection collection);
    void removeHotel(const Hotel &hotel, HotelCollection collection);

    // The booked collection has no size limit; this is for properties that must not stay on the device.
    void removeBookedHotelsExcept(const std::set<qint64> &ids);
    // Brings the properties into the booked collection, from the viewed one or the server. Completes before it returns
    // if no download is needed. After a failure, hotelForID() has those that were found.
    RequestHandle getHotels(const std::vector<qint64> &ids, GetHotelsCall::Completion completion = {});

    // Downloads the properties' texts in the current language. The completion runs after a failure too.
    void updateTexts(std::function<void()> completion);

    // Unless forced, a collection is refreshed at most every 30 minutes. Does nothing while signed out.
    void updateSeenHotels(bool force) { update(HotelCollection::Viewed, force); }
    void updateFavoriteHotels(bool force) { update(HotelCollection::Favorites, force); }
    bool isLoadingSeenHotels() const { return state(HotelCollection::Viewed).update != nullptr; }
    bool isLoadingFavoriteHotels() const { return state(HotelCollection::Favorites).update != nullptr; }
    QDateTime lastUpdateSeenHotels() const { return state(HotelCollection::Viewed).lastUpdate; }
    QDateTime lastUpdateFavoriteHotels() const { return state(HotelCollection::Favorites).lastUpdate; }

private:
    friend class GetHotelsCall;

    struct State
    {
        mutable std::optional<Entries> entries;
        mutable std::optional<HotelsByID> hotels; // restored from the entries
        std::unique_ptr<UpdateHotelsCall> update;
        QDateTime lastUpdate;
    };

    State &state(HotelCollection collection) { return collections_[size_t(collection)]; }
    const State &state(HotelCollection collection) const { return collections_[size_t(collection)]; }
    Entries &entries(HotelCollection collection) const;
    void doSaveHotel(const Hotel &hotel, HotelCollection collection, bool synchronized);
    void saveCollection(HotelCollection collection);
    // Also writes the file.
    void saveHotelCollection(HotelCollection collection);

    void startDownloader();
    void addDownloadedHotels(const HotelsByID &hotels);
    void cancelCall(const GetHotelsCall &call);

    // In HotelCloudAccount.cpp.
    static QDateTime report(qint64 id, const HotelCollectionEntry &entry, HotelCollection collection);
    void syncFavorites();
    void update(HotelCollection collection, bool force);
    void merge(HotelCollection collection, std::vector<HotelView> views, const HotelsByID &hotels);
    void prune(HotelCollection collection, const std::vector<HotelView> &views, const HotelsByID &hotels);
    void deAuthenticate();

    std::array<State, 3> collections_;
    RecentHotelDownloader hotelDownloader_, textDownloader_;
    std::vector<std::shared_ptr<GetHotelsCall>> getHotelsCalls_;
    Subscription userProfileObserver_;
    Subscription sessionEnd_;
};
