#pragma once

#include "Core/DataModel/Search/RZGuestInfo.h"
#include "Core/Stores/Results/HotelSearchCall.h"
#include "Core/Stores/Results/SearchReason.h"
#include "iPhoneUI/ViewControllers/Results/Adjustments/MoreSectionControllerDelegate.h"

// Changes the search from among its results: further around, at the nearest place, for other guests, or the same again
// for new prices. What is shown stays until there is an answer. When none comes, or the user doesn't want to wait for
// it, the search is what it was before. Belongs to the screen that shows the results. Main thread.
class SearchAdjustments : public Object, public MoreSectionControllerDelegate, public HotelSearchCallDelegate
{
public:
    SearchAdjustments();
    ~SearchAdjustments() override;

    // Whether the user sees the results. On other screens nobody is made to wait for them.
    void setInSight(bool inSight);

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

private:
    // What an adjustment changes.
    struct Search
    {
        std::shared_ptr<const Location> destination, searchLocation;
        RZGuestInfo guests;
        double radius = 0;       // in kilometres
        double radiusExtend = 0; // in the user's unit; a part of the radius
    };

    bool hasNoAnswerYet() const { return call_ && call_->batchesDownloaded() == 0; }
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
    double initialRadius_ = 0; // that the extensions add to
    size_t hotelsBefore_ = 0;
    bool waitsForFilters_ = false;
    bool inSight_ = false;
    QString message_; // why one has to wait; null when one doesn't
    Subscription otherSearches_;
};
