/*
 * Turns a call into a stored reservation, at most once for each request ID. processResvana first
 * looks for a record of an earlier call with the ID and answers from it; otherwise
 * ReservationRequest checks the call, a refusal may be simulated, and reserve() writes the
 * reservation, the sale, the messages to the property and the guest's card. The outcome is saved
 * under the request ID, and responseToRequest builds the answer from that record for first calls
 * and repeated ones alike. A refused call saves no such record, so it can be sent again with the
 * same ID.
 */
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Messaging/PropertyStaff.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Payment/PaymentPlan.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/Reserving/Captcha.h"
#include "servers/Methods/Reserving/Refusals.h"
#include "servers/Methods/Reserving/RoomOrder.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/Rooms/RoomInventory.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include "Platform/Foundation/Calendar.h"

namespace {

bool isSameAmount(double a, double b)
{
    // Allows for a cent of rounding: 10.00 and 10.01 match, 10.00 and 10.02 don't. The limit is a
    // little above 0.01 because a difference of one cent is rarely exact in binary.
    return std::abs(a - b) < 0.011;
}

// Checks one request to reserve, and turns it into a reservation. Of a card, only the last four digits are kept.
class ReservationRequest
{
public:
    // Keeps references to the call and the world, so both must outlive the object. The stay and
    // the rooms are read here already, but what is wrong with them is only reported by fault().
    ReservationRequest(const ServerCall &call, World &world)
        : call_(call), world_(world), order_(call, world), account_(accountOf(call, world))
    {
    }

    // Invalid if the request can be carried out.
    QVariant fault() const
    {
        // Must come first: without a valid order there may be no property and no lines, which the
        // checks below use without asking.
        if (order_.fault.isValid())
            return order_.fault;
        // Also ensures that the lists with an entry for each room are long enough, which rooms()
        // and guestsByRoom() rely on.
        if (const QString problem = argumentProblem(); !problem.isEmpty())
            return serverFault(ServerFaultCode::MissingArgument, call_, problem);
        // A changed price is reported before anything about the card.
        if (const std::optional<Refusal> refusal = pricesMatch() ? cardRefusal() : Refusal::PriceChanged)
            return refusalFault(*refusal, call_);
        return {};
    }

    StoredRecord reserve()
    {
        // Call this only after fault() has found nothing. The lines are then not empty, and the
        // member rate is taken from the first of them.
        const QVariantMap values{{"checkin", order_.stay.arrival},
                                 {"nights", order_.stay.nights},
                                 {"created", Calendar::now().toSecsSinceEpoch()},
                                 {"rooms", rooms()},
                                 {"child_ages", call_.list("children_age")},
                                 {"first_name", call_.text("booker_firstname")},
                                 {"last_name", call_.text("booker_lastname")},
                                 {"email", call_.text("guest_email")},
                                 {"telephone", call_.text("guest_telephone")},
                                 {"country", call_.text("guest_country")},
                                 {"comments", call_.text("comments")},
                                 {"travel_purpose", call_.text("travel_purpose")},
                                 {"hour_of_arrival", call_.integer("hour_of_arrival")},
                                 {"bonus_number", call_.text("bb_rewards_program_identifier")},
                                 {"card_type", card()["cc_type_id"]},
                                 {"card_last_digits", card()["last_digits"]},
                                 {"member_rate", order_.lines.front().offer.isMemberDeal()},
                                 {"searched_address", searchedAddress()}};
        // A guest without an account is stored with the owner 0.
        const StoredRecord reservation =
            Reservations(world_).add(account_ ? account_->id : 0, *order_.property, values);
        RoomInventory::recordSale(world_, reservation.key);
        if (account_)
            rememberCard();
        // The staff are created from the stored reservation, so this has to follow add().
        tellProperty(PropertyStaff(reservation, call_, world_));
        return reservation;
    }

private:
    QString argumentProblem() const
    {
        for (const char *name :
             {"request_id", "booker_firstname", "booker_lastname", "guest_country", "guest_telephone"}) {
            if (!call_.has(name))
                return QStringLiteral("%1 is required").arg(name);
        }
        if (!isEmailAddress(call_.text("guest_email")))
            return "guest_email is invalid";
        // Empty entries count here, because the position of an entry is what assigns it to a room.
        for (const char *name :
             {"guest_name", "guest_qty", "smoking", "stayer_email", "bed_preference", "addon_prices"}) {
            if (call_.listWithEmptyEntries(name).size() != order_.numberOfRooms())
                return QStringLiteral("%1 needs one entry for each room").arg(name);
        }
        // With "allow_past", yesterday is still accepted as the arrival, but no earlier day.
        if (order_.stay.arrival < Calendar::today().addDays(call_.flag("allow_past") ? -1 : 0))
            return "begin_date is in the past";
        return {};
    }

    // Whether the add-ons in "12:30.00;7:8.50" are offered at these prices.
    bool areAddonsOffered(const QString &entry, const WorldOffer &offer) const
    {
        // A room without add-ons says so with this word.
        if (entry == "NONE")
            return true;
        const std::vector<OfferAddon> offered = addonsOf(offer, *order_.property);
        for (const QString &pair : entry.split(u';')) {
            const auto addon = std::ranges::find(offered, pair.section(u':', 0, 0), &OfferAddon::id);
            const double price = pair.section(u':', 1).toDouble();
            // The call gives the price for the whole stay: over three nights, "12:30.00" fits an
            // add-on 12 that costs 10.00 a night. One unknown or differently priced add-on fails
            // the whole entry.
            if (addon == offered.end() || !isSameAmount(price, addon->pricePerNight * order_.stay.nights))
                return false;
        }
        return true;
    }

    bool pricesMatch() const
    {
        // There is one price for each line but one add-on entry for each room. With lines of two
        // rooms and one room, the first line takes prices[0] with addons[0] and addons[1], the
        // second prices[1] with addons[2]. value() returns an empty text past the end, so a
        // missing price counts as 0 and doesn't match a line that costs something.
        const QStringList prices = call_.list("incremental_prices"), addons = call_.list("addon_prices");
        qsizetype block = 0, room = 0;
        for (const RoomOrder::Line &line : order_.lines) {
            if (!isSameAmount(prices.value(block++).toDouble(), line.price()))
                return false;
            for (int count = 0; count < line.count; ++count) {
                if (!areAddonsOffered(addons.value(room++), line.offer))
                    return false;
            }
        }
        return true;
    }

    // In the format of the profile's cards. Empty for an unknown stored card.
    QVariantMap card() const
    {
        // A stored card takes precedence over an entered one. For an entered card the map always
        // has its keys, even if no number was given, so only a stored card can come out empty.
        if (!call_.has("cc_id")) {
            const QDate expiry = call_.day("cc_expiration_date");
            return {{"cc_type_id", call_.integer("cc_type")},
                    {"last_digits", call_.text("cc_number").remove(u' ').right(4)},
                    {"cc_name", call_.text("cc_cardholder")},
                    {"cc_expire_year", expiry.year()},
                    {"cc_expire_month", expiry.month()},
                    {"cc_is_business", int(call_.flag("cc_is_business"))}};
        }
        return account_ ? account_->card(call_.integer("cc_id")) : QVariantMap();
    }

    std::optional<Refusal> cardRefusal() const
    {
        const WorldProperty &property = *order_.property;
        // Arrivals today or tomorrow count as last minute.
        const bool isLastMinute =
            call_.flag("same_day_no_cc_reservation") && order_.stay.arrival <= Calendar::today().addDays(1);
        // Homes and last-minute stays can be reserved without any card. As soon as a card is
        // named, it has to pass all the checks below.
        if (!call_.has("cc_id") && !call_.has("cc_number") && (property.isHome() || isLastMinute))
            return {};
        const QVariantMap card = this->card();
        if (card.isEmpty())
            return Refusal::StoredCard;
        const QString number = call_.text("cc_number").remove(u' ');
        // The checks of the number apply to entered cards only, since of a stored card just the
        // last digits are at hand.
        if (!call_.has("cc_id") && !hasValidCheckDigit(number))
            return Refusal::CardNumber;
        const int type = card["cc_type_id"].toInt();
        if (!payableCardTypes(property).contains(type) || !isBookableCardType(type))
            return Refusal::CardType;
        // Follows the check of the type, so a type that the property doesn't take is reported as
        // such, even if the number doesn't fit it either.
        if (!call_.has("cc_id") && !isNumberOfCardType(number, type))
            return Refusal::OtherCardType;
        // The card has to be valid until the departure, not just today.
        if (!isValidOn(order_.stay.departure(), card))
            return Refusal::CardExpiry;
        constexpr int americanExpress = 1;
        // Only the length is compared. This applies to stored cards too, as the code is read from
        // the call and not from the card.
        if (requiresCVC(property, type) && call_.text("cc_cvc").size() != (type == americanExpress ? 4 : 3))
            return Refusal::CardCVC;
        return {};
    }

    // The request doesn't say which room a child belongs to, so each goes where the most beds are free.
    QList<int> guestsByRoom() const
    {
        const QStringList adults = call_.listWithEmptyEntries("guest_qty");
        const QStringList addons = call_.listWithEmptyEntries("addon_prices");
        QList<int> guests, freeBeds;
        for (const RoomOrder::Line &line : order_.lines) {
            for (int count = 0; count < line.count; ++count) {
                const qsizetype room = guests.size();
                // Each add-on is written as "id:price", so the colons count the add-ons, and each
                // of them is taken for one more bed.
                const int extraBeds = int(addons[room].count(u':'));
                guests += adults[room].toInt();
                freeBeds += line.offer.room.persons + extraBeds - guests[room];
            }
        }
        for (qsizetype child = 0; child < call_.list("children_age").size(); ++child) {
            // The first room wins a tie. Take rooms for 2 and 4 persons with two adults in each,
            // so 0 and 2 free beds: two children go to the second room, and a third, at 0 and 0,
            // to the first. Free beds may become negative, so every child gets a room.
            const auto room = std::ranges::max_element(freeBeds) - freeBeds.begin();
            ++guests[room];
            --freeBeds[room];
        }
        return guests;
    }

    QVariantList rooms() const
    {
        const QDate arrival = order_.stay.arrival;
        // Without a card, card() still returns a map, but its last digits are empty.
        const bool isCardGiven = !card()["last_digits"].toString().isEmpty();
        const QList<int> guests = guestsByRoom();
        QVariantList rooms;
        for (const RoomOrder::Line &line : order_.lines) {
            // Whatever the offer says, a reservation without a card is paid at the property.
            const PaymentTime payment =
                isCardGiven ? paymentTimeOf(line.offer, *order_.property, order_.stay) : PaymentTime::AtProperty;
            for (int count = 0; count < line.count; ++count) {
                // The number of rooms added so far is the index of the current one, so an entry
                // has to be read before its room is appended.
                const auto entry = [&](const char *name) { return call_.listWithEmptyEntries(name).at(rooms.size()); };
                // Each room is recorded with what it adds to the price of the line. If one room
                // costs 100 and two cost 190, they are stored as 100 and 90, so the sum stays that
                // of the line. An offer that isn't refundable gets 0 days of notice.
                rooms += QVariantMap{{"room_id", line.offer.room.id},
                                     {"block_id", blockId(line.offer)},
                                     {"price", line.offer.priceOfRooms(count + 1) - line.offer.priceOfRooms(count)},
                                     {"meals", int(line.offer.meals)},
                                     {"payment", int(payment)},
                                     {"refundable", line.offer.refundableUntil.has_value()},
                                     {"notice_days", line.offer.refundableUntil.value_or(arrival).daysTo(arrival)},
                                     {"guests", guests[rooms.size()]},
                                     {"guest_name", entry("guest_name")},
                                     {"guest_email", entry("stayer_email")},
                                     {"smoking", entry("smoking")},
                                     {"beds", entry("bed_preference").toInt()},
                                     {"addons", entry("addon_prices")}};
            }
        }
        return rooms;
    }

    // In the format of a reservation's "search_data". Empty unless the guest searched for an address.
    QVariantMap searchedAddress() const
    {
        if (!call_.has("place_id_ss"))
            return {};
        return {{"place_type", "address"},
                {"place_description", call_.text("place_id_ss")},
                {"latitude", call_.number("place_id_lat")},
                {"longitude", call_.number("place_id_lon")}};
    }

    // For an invoice, from the profile. Empty without a name or a street.
    QString company() const
    {
        const QVariantMap profile = account_ ? account_->profile : QVariantMap();
        const QVariantMap tool = profile["bbtool"].toMap(); // for users of the company travel tool
        const QVariantMap &details = tool.isEmpty() ? profile : tool;
        // The tool's map holds the address fields directly, while a profile nests them in
        // "business_address".
        const QVariantMap address = tool.isEmpty() ? profile["business_address"].toMap() : tool;
        const QString name = details["company_name"].toString(), street = address["street"].toString();
        if (name.isEmpty() || street.isEmpty())
            return {};
        // Trimmed, so that a missing postcode or city leaves no stray space, and a part without
        // both is dropped below.
        const QString city = address["zipcode"].toString() + u' ' + address["city"].toString();
        QStringList parts{name, street, city.trimmed(), address["country"].toString().toUpper(),
                          details["vat_number"].toString()};
        parts.removeAll(QString());
        return parts.join(", ");
    }

    void tellProperty(const PropertyStaff &staff) const
    {
        if (call_.has("comments"))
            staff.takeMessage(call_.text("comments"));
        if (call_.flag("bb_want_invoice")) {
            // The question goes out in any case; the details follow on a new line if the profile
            // has them.
            const QString question = phrase("ask_invoice", call_.language()), company = this->company();
            if (company.isEmpty())
                staff.takeMessage(question);
            else
                staff.takeMessage(question + u'\n' + company, {}, "answer_invoice_ready");
        }
        // The argument is one higher than the hour, which leaves 0 for "not given": 15 asks for 14
        // o'clock, and 1 for midnight. The reservation itself keeps the argument unchanged.
        if (const qint64 hour = call_.integer("hour_of_arrival"); hour > 0)
            staff.takeRequest({{"type", "checkin_time"}, {"parameters", QVariantMap{{"checkin", hour - 1}}}});
    }

    void rememberCard()
    {
        QVariantList cards = account_->profile["cc_details"].toList();
        // A stored card brings its "cc_id" along. An entered one gets an ID only if it is to be
        // saved, and without an ID it changes no mark below.
        QVariantMap used = card();
        if (call_.flag("save_my_card") && call_.has("cc_number")) {
            used.insert("cc_id", account_->issueID());
            cards << used;
        }
        // An instant reservation takes the card that is marked here. A private one mustn't take the company's.
        const bool isPrivate = call_.text("travel_purpose") != "business" && !used["cc_is_business"].toBool();
        if (isPrivate && used.contains("cc_id")) {
            // Marks the used card and clears the mark on the others, so that one card at most
            // carries it. The maps are copies, so each has to be put back.
            for (QVariant &each : cards) {
                QVariantMap card = each.toMap();
                card["last_used_credit_card"] = int(card["cc_id"].toLongLong() == used["cc_id"].toLongLong());
                each = card;
            }
        }
        account_->profile["cc_details"] = cards;
        Accounts(world_).save(*account_);
    }

    const ServerCall &call_;
    World &world_;
    const RoomOrder order_;
    std::optional<Account> account_;
};

// The same response for every call with this request ID, once it is no longer pending.
QVariant responseToRequest(StoredRecord request, const ServerCall &call, World &world)
{
    // A record without values is an ID that was closed before anything was reserved.
    if (request.values.isEmpty())
        return serverFault(ServerFaultCode::NotReserved, call, "not reserved");
    // Counts down in the stored record. From 2, the first two calls are told that the request is
    // still being processed, and the third gets the reservation.
    if (const int pending = request.values["pending"].toInt(); pending > 0) {
        request.values["pending"] = pending - 1;
        world.table("reservation_requests").save(request);
        return refusalFault(Refusal::AlreadyProcessed, call);
    }
    const StoredRecord reservation = Reservations(world).find(request.values["number"].toString()).value();
    const WorldProperty &property = *propertyOf(reservation, world);
    // The reservation exists under its real number; only the response hides the number and the
    // PIN.
    const bool isUnnumbered = request.values["unnumbered"].toBool();
    return QVariantMap{{"id", isUnnumbered ? "0" : reservation.key},
                       {"pincode", isUnnumbered ? "0" : reservation.values["pincode"]},
                       {"hotel_url", propertyPageURL(property, call)},
                       {"hotel_telephone", telephoneOf(property)},
                       {"wayfinder_info", wayfinderInfo(property, call)}};
}

} // namespace

static QVariant processResvana(const ServerCall &call, World &world)
{
    StoredTable requests = world.table("reservation_requests");
    const QString id = call.text("request_id");
    if (const auto earlier = requests.findByKey(id))
        return responseToRequest(*earlier, call, world);
    // The ID alone asks what became of an order. After this answer it must never be reserved with.
    if (!id.isEmpty() && !call.has("hotel_id")) {
        // Saving the bare ID makes a late call that carries the order find this record and fail,
        // instead of reserving after all.
        const StoredRecord closed{.key = id};
        requests.save(closed);
        return responseToRequest(closed, call, world);
    }
    // Without a token the call is a guest's and goes on; a token that leads to no account is
    // refused.
    if (call.has("auth_token") && !accountOf(call, world))
        return refusalFault(Refusal::SessionExpired, call);

    ReservationRequest request(call, world);
    if (const QVariant fault = request.fault(); fault.isValid())
        return fault;
    // Asked for only now, so that a call with faults of its own doesn't use up a refusal that was
    // set for a limited number of times.
    std::optional<Refusal> requested = takeRequestedRefusal(call, world);
    // The pass is touched only if a captcha is requested. With a pass the reservation goes ahead;
    // without one, a challenge is required from here on.
    if (requested == Refusal::Captcha && takeCaptchaPass(world))
        requested.reset();
    // The two exceptions do reserve, and only change what the response says.
    if (requested && requested != Refusal::AlreadyProcessed && requested != Refusal::Unnumbered)
        return refusalFault(*requested, call);

    StoredRecord record{.key = id,
                        .values = {{"number", request.reserve().key},
                                   {"pending", requested == Refusal::AlreadyProcessed ? 2 : 0},
                                   {"unnumbered", requested == Refusal::Unnumbered}}};
    // responseToRequest may save the record again, so it needs the ID under which it is stored.
    record.id = requests.save(record);
    return responseToRequest(record, call, world);
}
SERVER_METHOD("resvanas.processResvana", processResvana);
