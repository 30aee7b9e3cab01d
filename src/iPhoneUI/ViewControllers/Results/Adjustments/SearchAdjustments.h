#pragma once

#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Stores/Results/HotelSearchCall.h"
#include "Core/Stores/Results/SearchReason.h"
#include "Core/Support/LoadingToken.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/MoreSectionControllerDelegate.h"

// Changes the search from the results screen: a wider radius, the nearest location, other guests, or a price refresh.
// The current results stay until the response arrives; on failure or cancellation the previous search is restored.
// Owned by the results screen. Main thread only.
class SearchAdjustments : public Object, public MoreSectionControllerDelegate, public HotelSearchCallDelegate
{
public:
    ~SearchAdjustments() override;

    // The loading sheet is only shown while the results are on screen.
    void setOnScreen(bool isOnScreen);

    void refreshResults();
    // Users who have just signed in may see other prices.
    void refreshResultsAfterSignIn();

    double radiusExtend() const override { return radiusExtend_; }
    std::shared_ptr<const Location> nearestLocation() const override;
    void actionResetFilters() override;
    void actionResetOccupancy() override;
    void actionExtendRadius(double distance) override;
    void actionNearestCity() override;
    void actionNearestDistrict() override;

    void hotelSearchCallReceivedResults(HotelSearchCall &call, const HotelsByID &hotels, bool completed,
                                        const RZHotelDownloadUserData &userData) override;
    void hotelSearchCallFailed(HotelSearchCall &call, const Error &error,
                               const RZHotelDownloadUserData &userData) override;
    void hotelSearchCallInterrupted(HotelSearchCall &call) override;

private:
    // The state that an adjustment changes.
    struct Search
    {
        std::shared_ptr<const RZSearchOptions> options;
        std::shared_ptr<const Location> searchLocation;
        double radiusExtend = 0; // in the user's unit; included in the radius
    };

    bool isAwaitingResponse() const { return call_ && call_->batchesDownloaded() == 0; }
    void begin(const QString &message);
    void search(const QString &searchTag, SearchReason reason);
    void refresh(const QString &message);
    void moveTo(const std::shared_ptr<const Location> &place, const QString &searchTag);
    void putBack();
    void offerWiderSearch();

    void showSheet();
    void hideSheet();
    void sheetCancelled();

    std::shared_ptr<HotelSearchCall> call_;
    Search before_;
    double radiusExtend_ = 0;
    double initialRadius_ = 0; // the radius before any extension
    size_t hotelsBefore_ = 0;
    bool waitsForFilters_ = false;
    bool isRefresh_ = false;         // keeps its message and the filters
    bool dropsPlaceFilters_ = false; // when the first response arrives
    bool isOnScreen_ = false;
    QString message_; // the loading message; null when idle
    LoadingToken loading_;
};
