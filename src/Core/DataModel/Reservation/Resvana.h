#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Prices/RZPriceBreakdown.h"
#include "Core/DataModel/Reservation/BookedRoomInstance.h"
#include "Core/DataModel/Reservation/RZDirectPaymentDetails.h"
#include "Core/DataModel/Reservation/RZGuestDetails.h"
#include "Core/DataModel/Rooms/ReservationInProgress.h"
#include "Core/DataModel/Search/RZSearchOptions.h"
#include "Core/Tracking/RZResvanaTrackingParameters.h"

class CreditCard;

// Posted about the reservation in progress.
inline const QString RZResvanaObjectWasChangedNotification = QStringLiteral("RZResvanaObjectWasChangedNotification");
inline const QString RZResvanaObjectHotelChangedNotification =
    QStringLiteral("RZResvanaObjectHotelChangedNotification");
inline const QString RZResvanaObjectRoomsChangedNotification =
    QStringLiteral("RZResvanaObjectRoomsChangedNotification");
inline const QString RZResvanaPriceBreakdownDidChangeNotification =
    QStringLiteral("RZResvanaPriceBreakdownDidChangeNotification");
inline const QString RZResvanaActiveAddonsDidChangeNotification =
    QStringLiteral("RZResvanaActiveAddonsDidChangeNotification");
// Posted about the one that takes its place.
inline const QString RZResvanaObjectWasResetNotification = QStringLiteral("RZResvanaObjectWasResetNotification");

// The stay that the user is putting together: what they search for, the property and rooms they choose, and what they
// fill into the form. What follows from it is in the files beside this one, such as ResvanaPrices.h. Main thread.
class Resvana : public Object, public ReservationInProgress
{
public:
    Resvana();

    // The one that all screens share. A reset replaces it by one that has the same search and nothing else.
    static const std::shared_ptr<Resvana> &currentResvana();
    static void setCurrentResvana(std::shared_ptr<Resvana> reservation);
    static void resetResvana();

    const Fields &fields() const override;

    const std::shared_ptr<RZSearchOptions> &searchOptions() const { return searchOptions_; }
    QDate checkin() const override { return searchOptions_->checkin(); }
    QDate checkout() const override { return searchOptions_->checkout(); }
    int numberOfNights() const { return searchOptions_->numberOfNights(); }
    // No later than searches reach; a stay that would end later gets shorter.
    void setCheckin(QDate day);
    void setCheckout(QDate day);
    void setNumberOfNights(int count) { searchOptions_->setNumberOfNights(count); }

    std::shared_ptr<const Location> destination() const override { return searchOptions_->destination(); }
    void setDestination(const std::shared_ptr<const Location> &place);
    // The application's own proposal, until the user chooses one.
    bool isDefaultDestination() const { return isDefaultDestination_; }
    void setIsDefaultDestination(bool isDefault) { change("isDefaultDestination", isDefaultDestination_, isDefault); }
    std::shared_ptr<const Location> searchLocation() const override { return searchLocation_; }
    void setSearchLocation(const std::shared_ptr<const Location> &place);
    // Searches again for what was searched before, from today on.
    void restoreSearch(const RZSearchOptions &search);

    const std::shared_ptr<Hotel> &hotel() const { return hotel_; }
    // Another property comes without chosen rooms; the same one, loaded anew, keeps them.
    void setHotel(const std::shared_ptr<Hotel> &hotel);

    // The offers of which rooms are chosen, in the property's order. They stay while it loads them anew.
    const RZRoomBlocks &roomBlocks() const { return roomBlocks_; }
    int bookedCountForRoom(const RZRoomBlock &room) const override;
    // Refused when the property doesn't have so many. The rooms chosen first keep what was filled in for them.
    void setBookedCount(int count, const RZRoomBlock &room);
    void incrementBookedCountForRoom(const RZRoomBlock &room) { setBookedCount(bookedCountForRoom(room) + 1, room); }
    void decrementBookedCountForRoom(const RZRoomBlock &room) { setBookedCount(bookedCountForRoom(room) - 1, room); }
    void clearBookedCountForAllRooms();
    bool isRoomAvaliable(const RZRoomBlock &room) const; // one more
    int totalRoomsBookedWithRoomId(const QString &roomId) const;
    int cancelledCountForRoom(const RZRoomBlock &room) const override;

    // In the order in which they were chosen.
    const std::vector<BookedRoomInstance> &bookedRoomInstancesForRoom(const RZRoomBlock &room) const;
    // To read and to fill in; null when there is none.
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
    // For the rooms of this offer that are chosen, and those that will be.
    void setPreferredBedConfigurationIndexForAllInstancesOfRoom(size_t bedConfiguration, const RZRoomBlock &room);
    std::optional<size_t> defaultBedConfigurationIndexForRoom(const RZRoomBlock &room) const;
    // For when the user leaves the form: as many rooms, with nothing filled in for them.
    void resetDataAddedAtResvanaProcess();

    // The combination that the server recommended and the user took over, by the offers' identifiers.
    using Recommendations = std::map<QString, std::vector<RZRoomRecommendation>>;
    const Recommendations &defaultRoomBlockRecommendations() const { return defaultRoomBlockRecommendations_; }
    void setRecommendedRoomsForTracking(const Recommendations &recommendations);
    bool defaultRoomBlockRecommendationsChanged() const { return defaultRoomBlockRecommendationsChanged_; }

    // What the server says that the chosen rooms cost, and how they are paid; null until it does.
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
    CLLocationCoordinate2D centerOfResults() const override { return resultsCenter; }
    CountryCode guestCountry() const override { return guestDetails.country; }

    RZGuestDetails guestDetails;
    std::shared_ptr<CreditCard> creditCard;
    bool requestPreTripEmail = false;
    bool requestInvoice = false;
    int hourOfArrival = 0;                        // 0 when the guest doesn't know yet
    QString bonusProviderId, bonusProviderUserId; // a partner's programme, and the guest's number there
    QString searchTerm;                           // what the user typed to find the destination
    CLLocationCoordinate2D resultsCenter;         // told by the results
    RZResvanaTrackingParameters trackingParameters;

private:
    void takeOverSearch(const RZSearchOptions &search);
    void translateDestination();
    BookedRoomInstance anotherRoom(const RZRoomBlock &room) const;
    void setAddonActive(const QString &addon, bool isActive, const RZRoomBlock &room, size_t index);
    void offersDidChange();
    bool cutSelectionToOffers();
    void selectionDidChange();
    void collectRoomBlocks();

    const std::shared_ptr<RZSearchOptions> searchOptions_ = std::make_shared<RZSearchOptions>();
    bool isDefaultDestination_ = true;
    std::shared_ptr<const Location> searchLocation_;

    std::shared_ptr<Hotel> hotel_;
    RZRoomBlocks roomBlocks_;
    std::map<QString, std::vector<BookedRoomInstance>> bookedRoomInstancesForBlockIds_; // none of them empty
    std::map<QString, size_t> defaultPreferredBedConfigIndexForBlockIds_;
    Recommendations defaultRoomBlockRecommendations_;
    bool defaultRoomBlockRecommendationsChanged_ = false;

    std::optional<RZBookPriceBreakdown> priceBreakdown_;
    std::optional<RZDirectPaymentDetails> directPaymentDetails_;

    std::vector<Subscription> searchChanges_;
    Subscription languageChanges_, offerChanges_;
};
