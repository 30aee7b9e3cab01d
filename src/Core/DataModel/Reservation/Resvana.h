#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Prices/RZPriceBreakdown.h"
#include "Core/DataModel/Reservation/BookedRoomInstance.h"
#include "Core/DataModel/Reservation/RZDirectPaymentDetails.h"
#include "Core/DataModel/Reservation/RZGuestDetails.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Tracking/RZResvanaTrackingParameters.h"

class CreditCard;

// The sender is the current reservation.
inline const QString RZResvanaObjectRoomsChangedNotification =
    QStringLiteral("RZResvanaObjectRoomsChangedNotification");
inline const QString RZResvanaPriceBreakdownDidChangeNotification =
    QStringLiteral("RZResvanaPriceBreakdownDidChangeNotification");
inline const QString RZResvanaActiveAddonsDidChangeNotification =
    QStringLiteral("RZResvanaActiveAddonsDidChangeNotification");

// The reservation in progress: the search, the selected property and rooms, and the form data. Derived values are in
// sibling files such as ResvanaPrices.h. Main thread only.
class Resvana : public Object, public ReservationInProgress
{
public:
    Resvana();

    // Shared by all screens. A reset replaces it with one that keeps only the search.
    static const std::shared_ptr<Resvana> &currentResvana();
    static void setCurrentResvana(std::shared_ptr<Resvana> reservation);
    static void resetResvana();

    const Fields &fields() const override;

    // The current search. It never changes: a kept pointer still names that search.
    const std::shared_ptr<const RZSearchOptions> &searchOptions() const { return searchOptions_; }
    // Replaces the whole search and notifies once. The stay is clamped to the searchable range.
    void setSearchOptions(RZSearchOptions search);
    QDate checkin() const override { return searchOptions_->checkin(); }
    QDate checkout() const override { return searchOptions_->checkout(); }
    int numberOfNights() const { return searchOptions_->numberOfNights(); }
    // True until a check-in is chosen, even if that is the same day.
    bool isDefaultCheckin() const { return isDefaultCheckin_; }
    void startToday(); // as a default, with the same number of nights
    // These replace the search with one that differs only in this. Dates that change together need setDates().
    void setDates(QDate checkin, QDate checkout);
    void setCheckin(QDate day); // keeps the number of nights
    void setCheckout(QDate day) { setDates(checkin(), day); }
    void setNumberOfNights(int count);
    void setGuestInfo(const RZGuestInfo &guests);
    void setTravelPurpose(TravelPurpose purpose);

    std::shared_ptr<const Location> destination() const override { return searchOptions_->destination(); }
    // Another place is searched without a radius.
    void setDestination(const std::shared_ptr<const Location> &place);
    // True until the user chooses a destination.
    bool isDefaultDestination() const { return isDefaultDestination_; }
    void setIsDefaultDestination(bool isDefault) { change("isDefaultDestination", isDefaultDestination_, isDefault); }
    std::shared_ptr<const Location> searchLocation() const override { return searchLocation_; }
    void setSearchLocation(const std::shared_ptr<const Location> &place);
    // Restores an earlier search, which starts today if its check-in has passed.
    void restoreSearch(const RZSearchOptions &earlier);

    const std::shared_ptr<Hotel> &hotel() const { return hotel_; }
    // A different property clears the room selection; a reloaded one keeps it.
    void setHotel(const std::shared_ptr<Hotel> &hotel);

    // The offers with selected rooms, in the property's order. Kept while the offers reload.
    const RZRoomBlocks &roomBlocks() const { return roomBlocks_; }
    int bookedCountForRoom(const RZRoomBlock &room) const override;
    // Ignored if too few rooms are available. Rooms selected earlier keep their form data.
    void setBookedCount(int count, const RZRoomBlock &room);
    void incrementBookedCountForRoom(const RZRoomBlock &room) { setBookedCount(bookedCountForRoom(room) + 1, room); }
    void decrementBookedCountForRoom(const RZRoomBlock &room) { setBookedCount(bookedCountForRoom(room) - 1, room); }
    void clearBookedCountForAllRooms();
    // Whether chosen rooms were dropped because the property no longer offers them. True only once.
    bool takeLostRooms() { return std::exchange(hasLostRooms_, false); }
    bool isRoomAvaliable(const RZRoomBlock &room) const; // whether one more can be selected
    int totalRoomsBookedWithRoomId(const QString &roomId) const;
    int cancelledCountForRoom(const RZRoomBlock &room) const override;

    // In the order in which they were chosen.
    const std::vector<BookedRoomInstance> &bookedRoomInstancesForRoom(const RZRoomBlock &room) const;
    // Null if there is no such room.
    BookedRoomInstance *bookedRoomInstanceForRoom(const RZRoomBlock &room, size_t index);
    std::vector<RoomAddon> activeAddonsForRoom(const RZRoomBlock &room, size_t index) const;
    void activateAddonWithId(const QString &addon, const RZRoomBlock &room, size_t index)
    {
        setAddonActive(addon, true, room, index);
    }
    void deactivateAddonWithId(const QString &addon, const RZRoomBlock &room, size_t index)
    {
        setAddonActive(addon, false, room, index);
    }
    // Applies to current and future selections of this offer.
    void setPreferredBedConfigurationIndexForAllInstancesOfRoom(std::optional<size_t> bedConfiguration,
                                                                const RZRoomBlock &room);
    std::optional<size_t> defaultBedConfigurationIndexForRoom(const RZRoomBlock &room) const;
    // Clears the rooms' form data but keeps the selection, with its recommended extra beds. Call when the user leaves
    // the form.
    void resetDataAddedAtResvanaProcess();

    // The server's recommended combination that the user accepted, by offer ID.
    using Recommendations = std::map<QString, std::vector<RZRoomRecommendation>>;
    const Recommendations &defaultRoomBlockRecommendations() const { return defaultRoomBlockRecommendations_; }
    void setRecommendedRoomsForTracking(const Recommendations &recommendations);
    bool defaultRoomBlockRecommendationsChanged() const { return defaultRoomBlockRecommendationsChanged_; }

    // The server's price and payment details for the selected rooms; null until loaded.
    const RZBookPriceBreakdown *priceBreakdown() const { return priceBreakdown_ ? &*priceBreakdown_ : nullptr; }
    const RZDirectPaymentDetails *directPaymentDetails() const;
    void updatePriceBreakdownResults(const std::optional<RZBookPriceBreakdown> &breakdown,
                                     const std::optional<RZDirectPaymentDetails> &payment);
    void resetPriceBreakdown() { updatePriceBreakdownResults({}, {}); }
    bool shouldDisplayPaymentSchedule() const;
    qint64 bonusPoints() const;

    int adultsCount() const override { return searchOptions_->guestInfo().adultsCount(); }
    int roomsCount() const override { return searchOptions_->guestInfo().roomsCount(); }
    bool isGroupSearch() const override { return searchOptions_->guestInfo().isGroupSearch(); }
    PricedStay pricedStay() const override { return PricedStay(*searchOptions_); }
    OfferTerms wantedTerms() const override { return termsOfFilters; }
    CLLocationCoordinate2D centerOfResults() const override { return resultsCenter; }
    CountryCode guestCountry() const override { return guestDetails.country; }

    RZGuestDetails guestDetails;
    bool asksForRecommendedBeds = false; // the rooms were taken as recommended, with extra beds or cots
    std::shared_ptr<CreditCard> creditCard;
    bool requestPreTripEmail = false;
    bool requestInvoice = false;
    bool wantsTravelGuide = true;
    int hourOfArrival = 0;                        // 0 when the guest doesn't know yet
    QString bonusProviderId, bonusProviderUserId; // a partner's programme, and the guest's number there
    QString searchTerm;                           // what the user typed to find the destination
    CLLocationCoordinate2D resultsCenter;         // set by the results
    OfferTerms termsOfFilters;                    // set by the results
    RZResvanaTrackingParameters trackingParameters;

private:
    template <class Change>
    void changeSearch(Change change);
    void translateDestination();
    BookedRoomInstance anotherRoom(const RZRoomBlock &room) const;
    void setAddonActive(const QString &addon, bool isActive, const RZRoomBlock &room, size_t index);
    void offersDidChange();
    bool cutSelectionToOffers();
    void selectionDidChange();
    void collectRoomBlocks();

    std::shared_ptr<const RZSearchOptions> searchOptions_ = std::make_shared<const RZSearchOptions>();
    bool isDefaultCheckin_ = true;
    bool isDefaultDestination_ = true;
    std::shared_ptr<const Location> searchLocation_;

    std::shared_ptr<Hotel> hotel_;
    RZRoomBlocks roomBlocks_;
    std::map<QString, std::vector<BookedRoomInstance>> bookedRoomInstancesForBlockIds_; // none of them empty
    std::map<QString, std::optional<size_t>> defaultPreferredBedConfigIndexForBlockIds_;
    Recommendations defaultRoomBlockRecommendations_;
    bool defaultRoomBlockRecommendationsChanged_ = false;
    bool hasLostRooms_ = false;

    std::optional<RZBookPriceBreakdown> priceBreakdown_;
    std::optional<RZDirectPaymentDetails> directPaymentDetails_;

    const Subscription languageChanges_, sessionEnd_, userChange_;
    Subscription offerChanges_;
};
