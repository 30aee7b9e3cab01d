#pragma once

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Networking/HotelCalls/AvailabilityHotelDownloader.h"
#include "Core/PropertyPage/HotelCall.h"
#include "Core/PropertyPage/HotelPageDataDelegate.h"
#include "Core/PropertyPage/HotelPriceSummary.h"
#include "Core/Reviews/HotelReviewScoreLoader.h"

// The sender is the property.
inline const QString HotelHasNoRoomsAvailableNotification = QStringLiteral("HotelHasNoRoomsAvailableNotification");

// The property of one page: loads its details, records which of them have arrived, and prices it again when the dates
// or the account change. Main thread only.
class HotelPageData : public Object, public HotelCallDelegate
{
public:
    enum Detail : unsigned {
        Availability = 0x002,
        Photos = 0x004,
        CreditCards = 0x008,
        Policies = 0x010,
        Descriptions = 0x020,
        Facilities = 0x040,
        Reviews = 0x200,
        GuestPhotos = 0x800,
    };
    static constexpr const char *timerName = "timer_hotel_page";

    HotelPageData(std::shared_ptr<Resvana> stay, bool showsUserPhotos, Weak<HotelPageDataDelegate> delegate);

    const std::shared_ptr<Resvana> &stay() const { return stay_; }
    const std::shared_ptr<Hotel> &hotel() const { return hotel_; }
    // Releases the previous property's details and schedules a load, unless the property is null.
    void setHotel(std::shared_ptr<Hotel> hotel);

    // Schedules a new load. Calls in quick succession result in one; offline nothing is scheduled.
    void fetchHotelData();
    // For a waiting user: starts a load without the delay, unless one is running.
    void fetchNowIfNotInProgress();
    void regetHotelAvailability();
    void handleDatesChange();
    // Call when the page appears: another screen may have changed the stay, or replaced it. Drops offers and prices for
    // another one or for another account, and loads them again.
    void checkStay(const std::shared_ptr<Resvana> &current);
    // Call when the user has signed in or out. The prices stay stale until they are requested again.
    void markPricesStale() { pricesAreStale_ = true; }
    bool pricesAreStale() const { return pricesAreStale_; }

    // Whether all of these details have arrived.
    bool has(unsigned details) const { return (flags_ & details) == details; }
    bool hasPictures() const { return has(Photos) || has(GuestPhotos); }
    bool hotelDownloaded() const;
    bool hasRoomsToSelect() const;
    // Includes a load that is only scheduled.
    bool isLoading() const { return callTimer_ || isRequesting(); }
    bool awaits(Detail detail) const { return !has(detail) && isLoading(); }
    PriceFreshness priceFreshness() const { return {has(Availability), datesHaveChanged_, isLoading()}; }
    bool isForBusiness() const { return stay_->searchOptions()->inferredTravelPurpose() == TravelPurpose::Business; }
    bool showsUserPhotos() const { return showsUserPhotos_; }

private:
    void hotelCallDidFail(HotelCall &, const Error &error) override { failed(error); }
    void hotelCallFinished(HotelCall &, const QVariant &response, const QString &method) override;
    void didFinishParsingHotelDescriptionPhotos(const DescriptionPhotosByHotel &photos) override;
    void didFailParsingHotelDescriptionPhotos(const Error &error) override { failed(error); }
    void didFinishParsingHotelReviewsPhotos(const RZJSONList<RZJSONHotelReviewsPhotosDescription> &reviews) override;
    void didFailParsingHotelReviewsPhotos(const Error &error) override { failed(error); }

    bool isLoadCurrent() const; // for the present stay and user
    bool isRequesting() const;
    void cancel();
    void timedCall();
    void availabilityArrived();
    void received(unsigned detail);
    void failed(const Error &error);
    void countVisitors();
    void loadHotelLocationScore();

    std::shared_ptr<Resvana> stay_;
    const bool showsUserPhotos_;
    const Weak<HotelPageDataDelegate> delegate_;
    std::shared_ptr<Hotel> hotel_;
    unsigned flags_ = 0;
    PricedStay requestedStay_; // of the last load
    AccountSession requestedIn_ = AccountSession::current();
    bool hasFailed_ = false;
    bool datesHaveChanged_ = false;
    bool pricesAreStale_ = false;
    bool needsRefetch_ = false; // the property's search price is for other dates or another account
    int visitorsCount_ = 0;
    Subscription callTimer_, retention_, outdatedOffers_;
    HotelCall hotelCall_;
    AvailabilityHotelDownloader refetch_;
    RequestHandle countVisitorsCall_;
    HotelReviewScoreLoader locationScoreLoader_;
};
