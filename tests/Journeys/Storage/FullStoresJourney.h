/*
 * Stores data of many kinds for a signed-in user and tells by name which of them the application
 * doesn't find. The stays are loaded first, because the photo and the offline map belong to one of
 * them. The ids of that stay and its property are remembered, so missingData() can be asked again
 * after the application was quit and launched anew.
 */
#pragma once

#include "Core/Guides/Places/SavedPlaces.h"
#include "Core/Guides/Ratings/RZRRatePOIService.h"
#include "Core/Notifications/Center/NotificationsModel.h"
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Core/Wayfinding/Package/OfflineMapDownloader.h"
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Journeys/Account/AccountData.h"
#include "Journeys/Guides/DownloadGuide.h"
#include "Journeys/Stays/TripsJourney.h"
#include "servers/World/Guides/WorldGuide.h"

// A journey of a user who stores something of every kind.
class FullStoresJourney : public TripsJourney
{
protected:
    // Signs in, and stores something of every kind.
    void fillStores()
    {
        launch();
        signInAndLoadStays("member@example.com");
        for (const AccountData &data : accountData)
            data.add();
        // Needs the stays that were waited for above, and sets the ids without which missingData()
        // would look for no real stay.
        storePhotoAndMapOf(stayWithMap());
        downloadGuide(driver, servers().world(), city_);
        SavedPlaces::forUFI(city_)->savePlace(place_);
        RZRRatePOIService::service()->ratePOI({.place = place_, .rating = 5});
        // Not everything is stored when the calls return. This is the same check that tests use
        // after a new launch, so what is missing then was there before.
        driver.waitUntil([this] { return missingData().isEmpty(); });
    }

    // What fillStores() has stored and the application doesn't find.
    QStringList missingData() const
    {
        const auto guide = CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(city_);
        // Pairs a name with the answer whether its data is there. A guide needs its content, and a
        // map must open, so the mere existence of a file isn't enough. Tests compare these names
        // with their own lists, so a change here has to be made there too.
        std::vector<std::pair<QString, bool>> presence{
            {"notifications", !NotificationsModel::sharedModel().notifications().empty()},
            {"guide", guide && guide->content},
            {"saved places", SavedPlaces::forUFI(city_)->contains(place_)},
            {"offline map", OfflineMapStore::openMap(OfflineMapStore::getSavePathForHotelId(hotel_)) != nullptr},
            {"photos", photos().photoReviewWithResvanaID(stay_) != nullptr},
        };
        for (const AccountData &data : accountData)
            presence.emplace_back(data.name, data.isPresent());
        QStringList missing;
        for (const auto &[name, isPresent] : presence) {
            if (!isPresent)
                missing << name;
        }
        return missing;
    }

private:
    static std::shared_ptr<RZCompletedResvana> stayWithMap()
    {
        const auto stays = store().resvanas();
        // The account must have a stay with a map, since the result is dereferenced without a
        // check. The local copy of the list keeps the iterator valid, and the returned pointer
        // holds the stay after the copy is gone.
        return *std::ranges::find_if(stays, [](const auto &stay) { return !stay->wayfinderMapURL.isEmpty(); });
    }

    void storePhotoAndMapOf(const std::shared_ptr<RZCompletedResvana> &stay)
    {
        stay_ = stay->resvana_id;
        hotel_ = stay->hotel->hotel_id;
        // The server has to have the map before the downloader asks for it below.
        makeOfflineMap(servers().world(), hotel_);
        // The photo and the map report to the same callback, which counts from 2 down to 0. It
        // refers to this local variable, so the method has to wait for both before it returns.
        int pending = 2;
        const auto finish = [&](const Error &error) {
            EXPECT_EQ(error, Error());
            --pending;
        };
        QImage picture(8, 8, QImage::Format_RGB32);
        picture.fill(Qt::red);
        photos().photoReviewWithResvanaID(stay_, true)->setImage(picture, "room", finish);
        OfflineMapDownloader::sharedInstance().downloadMapDataForResvana(stay, {.silent = true}, finish);
        driver.waitUntil([&] { return pending == 0; });
    }

    static RZRCoreDataController &photos() { return RZRCoreDataController::sharedController(); }

    const qint64 city_ = WorldGuide::cityIds().first();
    const RZLocationRecord place_{GuidePlaceKind::Landmark, 7, "Landmark"};
    // Empty, like the 0 below, until fillStores() has chosen a stay.
    QString stay_;
    qint64 hotel_ = 0;
};
