#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/StoredTable.h"

struct Account;
struct WorldProperty;
struct WorldRoom;

// A reservation is a record whose key is its number and whose owner is the linked account, or 0. Its values:
//   "pincode", "hotel_id", "checkin" (ISO), "nights", "created" (seconds), "first_name", "last_name", "email",
//   "country" "rooms": a list of {"room_id", "price" (without "addons"), "guests", "refundable", "cancelled" (seconds;
//   absent while it is held), "charged": the fee for that}
// Optional values:
//   "child_ages": of those among the guests, until some guests stay at home
//   "travel_purpose", "comments", "no_show", "cancelled_by_hotel", "prepaid", "rating", "member_rate"
//   "modified": when it was last changed, in seconds
//   "reminded": the last days of free cancellation that its owner was reminded of
//   "announced": the days of payments that its owner was notified of
//   "asked": the days of arrival whose hour its owner was asked for
//   "paid": what we had collected for the property before the payments last changed
//   "attraction_pass": the card that paid for one, like those of a profile
//   "delisted": the response names a property that resvanas.getHotels doesn't know
class Reservations
{
public:
    explicit Reservations(World &world);

    // The latest check-in first.
    std::vector<StoredRecord> ofAccount(qint64 accountID) const;
    std::optional<StoredRecord> find(const QString &number) const { return table_.findByKey(number); }
    std::optional<StoredRecord> find(const QString &number, const QString &pin) const;
    std::optional<StoredRecord> findOwned(const QString &number, qint64 accountID) const;
    void save(const StoredRecord &reservation) { table_.save(reservation); }

    // Assigns the number, and defaults for missing values. "rooms" may be a count.
    StoredRecord add(qint64 accountID, const WorldProperty &property, const QVariantMap &values);

private:
    World &world_;
    StoredTable table_;
};

QVariant wrongPinFault(const ServerCall &call);

inline QString roomReservationID(const StoredRecord &reservation, qsizetype index)
{
    return reservation.key + QString::number(index + 1);
}

// Null for a property that the world doesn't have.
const WorldProperty *propertyOf(const StoredRecord &reservation, World &world);
QDate checkoutOf(const StoredRecord &reservation);
// All of them before the arrival.
int nightsLeft(const StoredRecord &reservation, const WorldProperty &property);
// Whether the guest has named an hour.
bool isArrivalKnown(const StoredRecord &reservation, World &world);
// At the property's usual hours, or at an earlier and a later one that it has confirmed to the guest.
QDateTime startOfStay(const StoredRecord &reservation, World &world);
QDateTime endOfStay(const StoredRecord &reservation, World &world);
// The property's first type if it no longer has that of the room.
WorldRoom typeOfRoom(const QVariantMap &room, const WorldProperty &property);

// Whether the guest has stayed there and the stay is over.
bool canBeReviewed(const StoredRecord &reservation, World &world);
// The secret with which the guest reviews the stay.
QString reviewInvitationOf(const StoredRecord &reservation);
QString reviewFormURL(const StoredRecord &reservation, const ServerCall &call);

// For a refundable room. After it, the first night is charged. A room that was reserved from an offer has the
// offer's "notice_days".
inline QDate lastFreeCancellationDay(const QVariantMap &room, QDate checkin)
{
    return checkin.addDays(-room.value("notice_days", 2).toInt());
}

// The price of a room's "addons", such as "10233:80;10234:0", for the whole stay.
double extrasPrice(const QVariantMap &room);
// Whole, like all prices, so that the amounts of a stay add up.
double priceOfFirstNight(const QVariantMap &room, int nights);

// Whether one of these rooms, by default of all, isn't cancelled. See roomReservationID().
bool hasHeldRoom(const StoredRecord &reservation, const QStringList &roomReservationIDs = {});
// Whether all that the guest's request is for is still to come, as when it was made. See Conversations::addRequest().
bool liesAhead(const QVariantMap &request, const StoredRecord &reservation, World &world);

// Those that took place in the last two years, the latest first.
std::vector<StoredRecord> recentStays(qint64 accountID, World &world);
inline constexpr size_t staysForMembership = 5;
// Of the loyalty programme. Some demonstration accounts always are.
bool isMember(const Account &account, World &world);

// What became of the guest's request for a member perk. Empty if there was none.
QVariantMap statusOfPerk(const QString &perk, const StoredRecord &reservation);

// Cancels the first `count` rooms, or all of them.
void cancelRooms(StoredRecord &reservation, qsizetype count = -1);

// The entry of resvanas.getMyResvana and mobile.getMyResvanas, with the optional parts that the call asks for.
QVariantMap reservationResponse(const StoredRecord &reservation, const ServerCall &call, World &world);

void seedDemoReservations(StoredTable &table, World &world);
