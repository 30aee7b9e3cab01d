/*
 * Keeps reservations in a table of the world and works out dates, prices and conditions from their
 * records. The records handed out are copies, so a change lasts once it goes through save(), which
 * cancelRooms() leaves to its caller. Several of the free functions build on two others:
 * checkoutOf() for when a stay ends, and hasHeldRoom() for whether it counts at all. Hours agreed
 * with the property come from Conversations.
 */
#include "servers/Methods/Reservations/Reservations.h"

#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/World/World.h"
#include "servers/World/WorldOffer.h"
#include "servers/World/WorldRandom.h"

Reservations::Reservations(World &world) : world_(world), table_(world.table("reservations", seedDemoReservations)) {}

// ISO dates sort as text in the order of the dates. Reservations with the same check-in keep the
// order of the table.
std::vector<StoredRecord> Reservations::ofAccount(qint64 accountID) const
{
    std::vector<StoredRecord> owned = table_.ownedBy(accountID);
    std::ranges::stable_sort(owned, std::greater(),
                             [](const StoredRecord &each) { return each.values["checkin"].toString(); });
    return owned;
}

std::optional<StoredRecord> Reservations::find(const QString &number, const QString &pin) const
{
    const auto found = find(number);
    return found && found->values["pincode"].toString() == pin ? found : std::nullopt;
}

std::optional<StoredRecord> Reservations::findOwned(const QString &number, qint64 accountID) const
{
    const auto found = find(number);
    return found && found->owner == accountID ? found : std::nullopt;
}

StoredRecord Reservations::add(qint64 accountID, const WorldProperty &property, const QVariantMap &values)
{
    StoredRecord reservation;
    // The number and the pin derive from the id, which this first save yields, so the full record
    // needs the second save below. An id of 3 gives the number 410023757.
    reservation.owner = accountID;
    reservation.id = table_.save(reservation);
    reservation.key = QString::number(410'000'000 + reservation.id * 7'919);

    const auto account = Accounts(world_).find(accountID);
    const QDate checkin = values.value("checkin", Calendar::today().addDays(14)).toDate();
    // Twenty days before check-in, or now if that is earlier. With the default check-in in 14
    // days, it is 10:00 six days ago.
    const QDateTime created = std::min(QDateTime(checkin.addDays(-20), {10, 0}, Calendar::zone()), Calendar::now());
    reservation.values = {
        {"pincode", QString::number(1000 + WorldRandom(WorldRandom::seed(property.seed, reservation.id)).below(9000))},
        {"nights", 2},
        {"created", created.toSecsSinceEpoch()},
        {"first_name", account ? account->profile["first_name"] : "Robin"},
        {"last_name", account ? account->profile["last_name"] : "Vale"},
        {"email", account ? account->email() : "guest@example.com"},
        {"country", "nl"}};
    // The given values replace the defaults, and the next line replaces both, so that "checkin" is
    // an ISO string even if the caller passed a date.
    reservation.values.insert(values);
    reservation.values.insert({{"hotel_id", property.id}, {"checkin", checkin.toString(Qt::ISODate)}});

    // A count isn't a list, so it gives an empty one here, like a missing value. The rooms then
    // are copies of one entry for the property's first type: 3 gives three, a missing count one,
    // and 50 is cut to 30.
    if (values["rooms"].toList().isEmpty()) {
        const WorldRoom room = WorldRoom::of(property).front();
        const WorldStay stay{.arrival = checkin,
                             .nights = reservation.values["nights"].toInt(),
                             .isSignedIn = accountID != 0,
                             .isForMember = values["member_rate"].toBool()};
        const QVariantMap entry{{"room_id", room.id},
                                {"price", WorldOffer::priceOfRoom(room.id, property, stay, created.date())},
                                {"guests", room.persons},
                                {"refundable", !values["prepaid"].toBool()}};
        reservation.values["rooms"] = QVariantList(std::clamp(values["rooms"].toInt(), 1, 30), entry);
    }
    save(reservation);
    return reservation;
}

const WorldProperty *propertyOf(const StoredRecord &reservation, World &world)
{
    return world.property(reservation.values["hotel_id"].toLongLong());
}

QDate checkoutOf(const StoredRecord &reservation)
{
    return reservation.values["checkin"].toDate().addDays(reservation.values["nights"].toInt());
}

// The clamp gives all nights before the arrival and 0 after the stay. For two nights from the
// 10th, 02:00 on the 11th still belongs to the night of the 10th and leaves 2, while 07:00 leaves
// 1.
int nightsLeft(const StoredRecord &reservation, const WorldProperty &property)
{
    // A night lasts until the morning, also for guests who arrive after midnight.
    constexpr int morning = 6 * 3600;
    const QDate night = timeAt(property).addSecs(-morning).date();
    return std::clamp(int(night.daysTo(checkoutOf(reservation))), 0, reservation.values["nights"].toInt());
}

// If the conversation has requests, they alone decide: of three, with one declined and one
// stopped, the third still names an hour. Otherwise the record's own values count, where an hour
// of 0 means none.
bool isArrivalKnown(const StoredRecord &reservation, World &world)
{
    const Conversations conversations(world);
    const auto count = [&](const QString &status = {}) {
        return conversations.requested("checkin_time", reservation, status).size();
    };
    // The reservation itself doesn't learn that a request has ended.
    if (const qsizetype all = count(); all > 0)
        return all > count("declined") + count("stopped");
    // Guests without an account have no conversation.
    return reservation.values["hour_of_arrival"].toInt() > 0
        || std::ranges::any_of(reservation.values["requests"].toList(),
                               [](const QVariant &request) { return request.toMap()["hour_in"].toInt() > 0; });
}

// With a usual check-in from 15, an agreed 12 gives 12:00, and an agreed 18 leaves it at 15:00.
// The world must have the property, as the result of propertyOf() is dereferenced.
QDateTime startOfStay(const StoredRecord &reservation, World &world)
{
    const WorldProperty &property = *propertyOf(reservation, world);
    const int usual = firstHourOf(checkinWindow(property));
    const int agreed = Conversations(world).agreedHour("checkin", reservation).value_or(usual);
    const QTimeZone zone(property.city->place().timeZone.toUtf8());
    return QDateTime(reservation.values["checkin"].toDate(), {std::min(usual, agreed), 0}, zone);
}

QDateTime endOfStay(const StoredRecord &reservation, World &world)
{
    const WorldProperty &property = *propertyOf(reservation, world);
    const QTime usual = QTime::fromString(checkoutWindow(property)["until"].toString(), u"HH:mm");
    // An agreed hour lasts until it is over, so 13 gives 14:00. The cap at 22 keeps this at 23:00
    // or earlier, since QTime has no hour 24. Without an agreement it is 01:00, which yields to a
    // later usual time.
    const QTime agreed(std::min(Conversations(world).agreedHour("checkout", reservation).value_or(0), 22) + 1, 0);
    const QTimeZone zone(property.city->place().timeZone.toUtf8());
    return QDateTime(checkoutOf(reservation), std::max(usual, agreed), zone);
}

WorldRoom typeOfRoom(const QVariantMap &room, const WorldProperty &property)
{
    const std::vector<WorldRoom> types = WorldRoom::of(property);
    const auto type = std::ranges::find(types, room["room_id"].toLongLong(), &WorldRoom::id);
    return type == types.end() ? types.front() : *type;
}

bool canBeReviewed(const StoredRecord &reservation, World &world)
{
    return endOfStay(reservation, world) <= Calendar::now() && !reservation.values["no_show"].toBool()
        && hasHeldRoom(reservation);
}

QString reviewInvitationOf(const StoredRecord &reservation)
{
    return "review-" + reservation.key;
}

QString reviewFormURL(const StoredRecord &reservation, const ServerCall &call)
{
    return call.webURL("/review/" + reviewInvitationOf(reservation) + '.' + call.language() + ".html");
}

// Adds what follows the colon of each pair, so the example in the header gives 80. An empty string
// splits into one empty part, which counts as 0.
double extrasPrice(const QVariantMap &room)
{
    double total = 0;
    for (const QString &pair : room["addons"].toString().split(u';'))
        total += pair.section(u':', 1).toDouble();
    return total;
}

// `nights` must not be 0. A price of 250 for three nights gives 83.
double priceOfFirstNight(const QVariantMap &room, int nights)
{
    return std::round(room["price"].toDouble() / nights);
}

bool hasHeldRoom(const StoredRecord &reservation, const QStringList &roomReservationIDs)
{
    const QVariantList rooms = reservation.values["rooms"].toList();
    for (qsizetype index = 0; index < rooms.size(); ++index) {
        const bool isMeant =
            roomReservationIDs.isEmpty() || roomReservationIDs.contains(roomReservationID(reservation, index));
        if (isMeant && !rooms[index].toMap().contains("cancelled"))
            return true;
    }
    return false;
}

bool liesAhead(const QVariantMap &request, const StoredRecord &reservation, World &world)
{
    const WorldProperty &property = *propertyOf(reservation, world);
    const QVariantMap parameters = request["parameters"].toMap();
    if (!hasHeldRoom(reservation, request["rres_ids"].toStringList()))
        return false;
    // Until the hour is over.
    if (request["type"] == "checkin_time")
        return parameters["checkin"].toInt() >= hourAt(property, reservation.values["checkin"].toDate());
    if (request["type"] == "checkout_time")
        return parameters["checkout"].toInt() >= hourAt(property, checkoutOf(reservation));
    // Other requests hold for the nights that were left when they were made. One made with 3
    // nights left lapses when 2 are left. Without "nights", it is enough that a night is to come.
    const int nights = nightsLeft(reservation, property);
    return nights > 0 && request.value("nights", nights).toInt() == nights;
}

std::vector<StoredRecord> recentStays(qint64 accountID, World &world)
{
    std::vector<StoredRecord> stays = Reservations(world).ofAccount(accountID);
    // A stay that ends today counts already, and one that ended exactly two years ago still does.
    // Erasing keeps the order of ofAccount().
    std::erase_if(stays, [today = Calendar::today()](const StoredRecord &stay) {
        return checkoutOf(stay) > today || checkoutOf(stay).addYears(2) < today || stay.values["no_show"].toBool()
            || !hasHeldRoom(stay);
    });
    return stays;
}

bool isMember(const Account &account, World &world)
{
    return account.profile["is_lumaro"].toBool() || recentStays(account.id, world).size() >= staysForMembership;
}

// The answer is worked out on reading: after 60 seconds a waiting request is returned as answered,
// while the reservation itself keeps the old code.
QVariantMap statusOfPerk(const QString &perk, const StoredRecord &reservation)
{
    QVariantMap status = reservation.values["freebies"].toMap().value(perk).toMap();
    constexpr int waiting = 1, answered = 3, secondsToAnswer = 60;
    const qint64 age = Calendar::now().toSecsSinceEpoch() - status.value("sent").toLongLong();
    if (status.value("status_code") == waiting && age >= secondsToAnswer) {
        // 1 confirms, 2 declines, and 3 depends on the day.
        const int response = 3 - int((reservation.values["hotel_id"].toLongLong() + perk.size()) % 3);
        // For a "hotel_id" of 100 and a perk name of 10 characters, 110 leaves a remainder of 2,
        // so the response is 1.
        status.insert({{"status_code", answered}, {"hotel_response", response}});
    }
    return status;
}

void cancelRooms(StoredRecord &reservation, qsizetype count)
{
    QVariantList rooms;
    for (const QVariant &each : reservation.values["rooms"].toList()) {
        QVariantMap room = each.toMap();
        // The size of the new list is the index of this room, so `count` includes rooms that were
        // cancelled before. With a count of 2 and the first room already cancelled, just the
        // second is cancelled now, and the first keeps its time.
        if ((count < 0 || rooms.size() < count) && !room.contains("cancelled"))
            room.insert("cancelled", Calendar::now().toSecsSinceEpoch());
        rooms << room;
    }
    reservation.values["rooms"] = rooms;
}
