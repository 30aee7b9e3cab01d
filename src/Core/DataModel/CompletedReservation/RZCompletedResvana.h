#pragma once

#include "Core/DataModel/CompletedReservation/RZRoomReservation.h"
#include "Core/DataModel/CompletedReservation/ResvanaManagedPayment.h"
#include "Core/DataModel/Hotel/HotelImportantInformation.h"
#include "Core/DataModel/Hotel/ResvanaHome.h"
#include "Core/DataModel/Reservation/BookedRoomInstance.h"
#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/DataModel/Search/TravelPurpose.h"
#include "Core/Support/CountryCode.h"
#include "Platform/Maps/MapGeometry.h"

#include <span>

class Hotel;
class RZSpecialRequest;
class Resvana;
struct RZDestinationOSExtras;

// A reservation that has been made. The stores replace the object whenever they download it again, so screens look it
// up by number. Prices are in CompletedResvanaPrices.h. Main thread only once it has a property.
class RZCompletedResvana
{
public:
    // For the confirmation, right after the server accepted the reservation. Null without a number.
    static std::shared_ptr<RZCompletedResvana> fromBookProcessResvana(const Resvana &stay, const QString &number,
                                                                      const QString &pin,
                                                                      const QVariantMap &wayfinderInfo = {});
    // Null without "id" or "pincode". Can run on any thread; call attachHotel() before the result is used.
    static std::shared_ptr<RZCompletedResvana> fromSavedDictionary(const QVariantMap &saved);
    // Copies the perks, contact details and transfer flag into the shared property. Without one, the record builds its
    // own from the saved "hotel_…" keys.
    void attachHotel(std::shared_ptr<Hotel> property);
    // Empty for a record made from the reservation in progress.
    const QVariantMap &savedDictionary() const { return saved_; }

    QString resvana_id, resvana_pincode;
    QDateTime confirmation_date;
    QDate checkin, checkout;
    double startEpoch = 0, endEpoch = 0; // the exact times of the stay; 0 if unknown
    QDateTime checkInFromDateTime, checkInUntilDateTime, checkOutFromDateTime, checkOutUntilDateTime;
    QTimeZone hotelTimeZone;

    std::shared_ptr<Hotel> hotel;
    std::optional<qint64> hotelIdentifier; // only for restored records
    QString hotelName, hotelAddress, hotelDistrict, hotelCity, hotelFullAddress;
    QString hotelLocalizedName, hotelLocalizedFullAddress; // in the property's own language
    QUrl hotelCityImageURL;
    std::vector<HotelImportantInformation> hotelImportantInformation;
    bool hotelHasVantro = false;  // uses our partner application
    bool hotelResponsive = false; // replies to messages
    bool isHotelVeltrano = false;
    bool canRideWithUber = false;
    std::optional<ResvanaHome> resvanaHome;
    QUrl wayfinderMapURL;

    QString bookerFirstName, bookerLastName, guest_email;
    CountryCode guest_country;
    QString comments;
    TravelPurpose travelPurpose = TravelPurpose::NotGiven;

    std::vector<std::shared_ptr<RZRoomReservation>> roomReservations; // only for restored records
    double storedTotalPrice = 0;                                      // 0 if unknown; see totalPrice()
    std::optional<ResvanaManagedPayment> resvanaManagedPayment;
    bool hasCard = true; // some stays are reserved without one
    qint64 bonusPoints = 0;
    QString bonusProviderId, bonusProviderCode, bonusProviderUserId;

    QString reviewInvitationID;
    QUrl reviewURL;
    bool reviewAlreadySubmitted = false;
    float reviewGuestRating = 0;

    bool cancelled = false; // every room is
    bool noShow = false;
    bool cancelledByHotel = false;
    // Unknown until the change information has been loaded.
    std::optional<bool> canCancel, canChangeDates;
    std::optional<double> cancellationFee;
    QString cancellationCurrency;
    std::vector<std::shared_ptr<RZSpecialRequest>> lumaroSpecialRequests;

    // Set if the user had searched for an address.
    bool searchDataAvailable = false;
    QString searchedLocationName;
    qint64 searchedLocationID = 0;
    CLLocationCoordinate2D searchedLocation;

    // As the server sent them; the confirmation and destination screens interpret them.
    QVariantList confirmationScreenContentInjection;
    QVariantMap confirmationScreenNotificationMessage;
    QVariantMap attractionPass;
    std::shared_ptr<const RZDestinationOSExtras> destinationOSExtras;

    // A cancelled reservation is none of these. Exact times are used where they are known, otherwise the device's day.
    bool isUpcoming() const;
    bool isCurrent() const;
    bool isPast() const;
    int numberOfNights() const { return int(checkin.daysTo(checkout)); }
    bool isHomeRental() const { return resvanaHome && resvanaHome->segment != ResvanaHome::kNonResvanaHome; }
    bool isWayfinderAvailable() const;
    void updateTravelPurpose(TravelPurpose purpose) { travelPurpose = purpose; }
    void updateAttractionPass(const QVariantMap &pass);

    // The offers that have booked rooms. They belong to this record, not to the property.
    RZRoomBlocks roomBlocks() const;
    int totalNumberOfRooms() const;
    int bookedCountForRoom(const RZRoomBlock &room) const { return int(bookedRoomInstancesForRoom(room).size()); }
    // Ignored for an offer without an ID, or with fewer prices than that.
    void setBookedCount(int count, const RZRoomBlock &room);
    void incrementBookedCountForRoom(const RZRoomBlock &room) { setBookedCount(bookedCountForRoom(room) + 1, room); }
    int cancelledCountForRoom(const RZRoomBlock &room) const;
    void setCancelledForRoom(const RZRoomBlock &room, size_t index);
    std::span<const BookedRoomInstance> bookedRoomInstancesForRoom(const RZRoomBlock &room) const;
    // Null if there is no such room.
    BookedRoomInstance *bookedRoomInstanceForRoom(const RZRoomBlock &room, size_t index);
    QStringList guestNamesForRoom(const RZRoomBlock &room) const;
    QStringList guestEmails() const;
    std::vector<RoomAddon> activeAddonsForRoom(const RZRoomBlock &room, size_t index) const;
    // The chosen beds. The offer's own description may name others.
    QString descriptionOfRoom(const RZRoomBlock &room, size_t index) const;

    bool hasLumaroDeal() const;
    void addRoomReservation(std::shared_ptr<RZRoomReservation> room) { roomReservations.push_back(std::move(room)); }

    // Compares the content. A record made from the reservation in progress equals only itself.
    bool isEqualToResvana(const RZCompletedResvana &other) const;
    friend bool operator==(const RZCompletedResvana &a, const RZCompletedResvana &b) { return a.isEqualToResvana(b); }
    friend size_t qHash(const RZCompletedResvana &each, size_t seed = 0) { return qHash(each.resvana_id, seed); }
    QString debugDescription() const;

private:
    struct BookedBlock
    {
        std::shared_ptr<RZRoomBlock> block;
        std::vector<BookedRoomInstance> rooms; // never empty
    };

    void restoreRooms(const QList<QVariantMap> &entries);
    void restoreRoom(const QVariantMap &entry);

    QVariantMap saved_;
    std::vector<BookedBlock> booked_;
};

using CompletedResvanas = std::vector<std::shared_ptr<RZCompletedResvana>>;
