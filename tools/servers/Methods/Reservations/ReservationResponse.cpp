/*
 * Turns a stored reservation into the map that clients receive. reservationResponse finds the
 * property, lets a short-lived ReservationEntry build the rooms, totals and general keys, and then
 * adds the parts that need other features, such as transport, attractions and messages. Many parts
 * appear only if the call has their flag. The confirmation's content is merged last. The maps are
 * joined with insert(), so where two parts share a key, the later one wins.
 */
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Attractions/AttractionPass.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Messaging/MessagingFeature.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/CollectedPayment.h"
#include "servers/Methods/Reservations/ConfirmationContent.h"
#include "servers/Methods/Reservations/LocalPropertyNames.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/Reservations/Transport.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/World/World.h"
#include "servers/World/WorldPhoto.h"

#include <QTimeZone>

namespace {

// Builds the entry of one reservation from its record, property and call. response() makes the
// rooms first, because the count and total depend on them, then the general keys, then the
// optional parts. It keeps references to its arguments, so it must not outlive them; its one use
// is as a temporary.
class ReservationEntry
{
public:
    // Members are initialized in the order of their declaration, not of this list. checkin_ reads
    // values_, which therefore has to stay declared before it.
    ReservationEntry(const StoredRecord &reservation, const WorldProperty &property, const ServerCall &call)
        : record_(reservation), values_(reservation.values), property_(property), call_(call),
          zone_(property.city->place().timeZone.toUtf8()), checkin_(values_["checkin"].toDate()),
          checkout_(checkoutOf(reservation))
    {
    }

    QVariantMap response(World &world) const
    {
        const WorldAtlas &atlas = world.atlas();
        QVariantList rooms;
        double total = 0;
        for (const QVariant &each : values_["rooms"].toList()) {
            const QVariantMap booked = each.toMap();
            // The index is the number of rooms added so far. Cancelled rooms are included, so a
            // room keeps its index, and with it its room_reservation_id, when another one is
            // cancelled.
            rooms << room(booked, rooms.size());
            // A cancelled room counts with what was charged for it, a held one with price and
            // extras: 200 plus extras of 30 and a cancelled room charged at 50 make 280.
            total += booked.contains("cancelled") ? booked["charged"].toDouble()
                                                  : booked["price"].toDouble() + extrasPrice(booked);
        }
        const AtlasPlace &city = property_.city->place();
        const QString cityName = atlas.name(city, call_.language());
        // Sent in place of the ID of a delisted property. The name, address and other details stay
        // those of the real one.
        constexpr qint64 unknownPropertyID = 1'999'999'999;
        // "nrooms" and "roomnights" include cancelled rooms: two rooms for three nights give 6,
        // even if one is cancelled. Without stored card digits, cc_required is 1, because the
        // default stands in for them.
        QVariantMap entry{
            {"id", record_.key},
            {"pincode", values_["pincode"]},
            {"created", timestamp(values_["created"])},
            {"checkin", checkin_.toString(Qt::ISODate)},
            {"checkout", checkout_.toString(Qt::ISODate)},
            {"room", rooms},
            {"nrooms", rooms.size()},
            {"roomnights", rooms.size() * checkin_.daysTo(checkout_)},
            {"totalprice", total},
            {"cc_required", int(values_.value("card_last_digits", "1111") != "")},
            {"no_show", values_["no_show"].toInt()},
            {"guestcomments", values_["comments"]},
            {"booker_firstname", values_["first_name"]},
            {"booker_lastname", values_["last_name"]},
            {"booker_email", values_["email"]},
            {"booker_cc1", values_["country"]},
            {"language_code", call_.language()},
            {"hotel_id", values_["delisted"].toBool() ? unknownPropertyID : property_.id},
            {"hotel_name", property_.name()},
            {"hotel_address", property_.address()},
            {"hotel_city", cityName},
            {"hotel_district", property_.district ? atlas.name(*property_.district, call_.language()) : ""},
            {"hotel_full_address", property_.address() + ", " + property_.postcode() + ' ' + cityName},
            {"hotel_timezone", city.timeZone},
            {"hotel_telephone", telephoneOf(property_)},
            {"hotel_email", QString("property%1@example.com").arg(property_.id)},
            {"hotel_is_veltrano_property", isSoldByVeltrano(property_)}};
        // Has to follow the general keys, since it inserts into the finished entry.
        addOptionalParts(entry, world);
        return entry;
    }

private:
    // Expects seconds since the epoch and writes them in UTC, not in the property's zone: 0 gives
    // "1970-01-01 00:00:00".
    static QString timestamp(const QVariant &seconds)
    {
        return QDateTime::fromSecsSinceEpoch(seconds.toLongLong(), Qt::UTC).toString(u"yyyy-MM-dd HH:mm:ss");
    }

    // Seconds since the epoch for a time of day at the property. "00:00" is taken as the end of
    // the day: on 5 June it gives the start of 6 June. A missing or unreadable time falls back to
    // the default hour. startOfDay also copes with zones where a clock change skips midnight.
    qint64 epoch(QDate day, const QVariant &time, int defaultHour) const
    {
        const QTime stated = QTime::fromString(time.toString(), u"HH:mm");
        if (stated == QTime(0, 0))
            return day.addDays(1).startOfDay(zone_).toSecsSinceEpoch();
        return QDateTime(day, stated.isValid() ? stated : QTime(defaultHour, 0), zone_).toSecsSinceEpoch();
    }

    // Falls back to the booker's name if the room has no guest of its own.
    QString guestName(const QVariantMap &booked) const
    {
        const QString name = booked["guest_name"].toString();
        return name.isEmpty() ? values_["first_name"].toString() + ' ' + values_["last_name"].toString() : name;
    }

    QVariantMap room(const QVariantMap &booked, qsizetype index) const
    {
        const WorldRoom type = typeOfRoom(booked, property_);
        const QString language = call_.language(), currency = property_.city->currency();
        const bool isRefundable = booked["refundable"].toBool();
        const double price = booked["price"].toDouble();
        const PaymentTime payment = paymentTimeOf(record_, booked);
        // Worked out for all rooms, but the texts and fees below use it only if the room is
        // refundable.
        const QDate lastFreeDay = lastFreeCancellationDay(booked, checkin_);
        const QString cancellation = isRefundable
            ? phrase("cancellation_free", language, {{"date", phraseForDay(lastFreeDay, language)}})
            : phrase("cancellation_none", language);
        // The name serves twice, as the policy's type and as the key of its title's phrase, so a
        // new policy needs a phrase of the same name.
        const auto policy = [&](const char *name, const QString &text) {
            return QVariantMap{{"type", name}, {"title", phrase(name, language)}, {"description", text}};
        };

        QVariantList policies{
            policy("POLICY_CANCELLATION", cancellation),
            policy("POLICY_PREPAY", prepaymentText(payment, property_, language)),
            policy("POLICY_HOTEL_MEALPLAN", phrase(mealsPhrase(WorldMeals(booked["meals"].toInt())), language))};
        // The custom policy appears only if the property has a rule of its own; otherwise there
        // are three policies.
        if (const QString rule = ownRule(property_, call_); !rule.isEmpty())
            policies += policy("POLICY_CUSTOM", rule);

        // The fees cover the time from the creation on without a gap. A refundable room costs
        // nothing until the deadline and the price of the first night from then on. Any other room
        // has a single fee, its whole price, from the moment of creation.
        const QString made = timestamp(values_["created"]), deadline = lastFreeDay.toString(Qt::ISODate) + " 23:59:59";
        QVariantList fees;
        if (isRefundable)
            fees << QVariantMap{{"currency", currency}, {"fee", 0}, {"from", made}, {"until", deadline}};
        fees << QVariantMap{{"currency", currency},
                            {"fee", isRefundable ? priceOfFirstNight(booked, int(checkin_.daysTo(checkout_))) : price},
                            {"from", isRefundable ? deadline : made},
                            {"until_forever", 1}};

        // A room without a stored block_id gets one from its type and refundability: type 12,
        // refundable, gives "12_1". The price stays the booked one after a cancellation; what was
        // charged is in cancellation_fee, and the all-zero cancel_date marks a room that is still
        // held.
        QVariantMap entry{
            {"room_reservation_id", roomReservationID(record_, index)},
            {"room_id", QString::number(type.id)},
            {"block_id", booked.value("block_id", QString("%1_%2").arg(type.id).arg(int(isRefundable)))},
            {"name", phrase(QStringLiteral("room_%1").arg(type.name), language)},
            {"checkin", checkin_.toString(Qt::ISODate)},
            {"checkout", checkout_.toString(Qt::ISODate)},
            {"guest_name", guestName(booked)},
            {"nr_guests", booked["guests"]},
            {"smoking_preference", booked.value("smoking", "0")},
            {"price", price},
            {"currencycode", currency},
            {"deposit_required", payment == PaymentTime::AtProperty ? "0" : "1"},
            {"is_lumaro_deal", values_["member_rate"].toInt()},
            {"cancel_date", booked.contains("cancelled") ? timestamp(booked["cancelled"]) : "0000-00-00 00:00:00"},
            {"is_cancelled", int(booked.contains("cancelled"))},
            {"cancellation_fee", booked.value("charged", 0)},
            {"cancellation_info", fees},
            {"cancellation_policy",
             QVariantMap{{"ruleset", QVariantList{QVariantMap{{"rule", QVariantMap{{"content", cancellation}}}}}}}},
            {"policy_translation", policies}};
        // The choice of beds is stored counting from 1, so 2 selects index 1. With 0 or no value
        // the entry has no room_desc.
        if (const int beds = booked["beds"].toInt(); beds > 0)
            entry.insert("room_desc", bedsText(type, size_t(beds) - 1, language));
        entry.insert(roomConfirmationContent(booked, int(checkin_.daysTo(checkout_)), property_, call_));
        const std::vector<WorldPhoto> photos = WorldPhoto::of(property_);
        // Takes the first photo that belongs to this room type. Without one, the three photo keys
        // are missing rather than empty.
        if (const auto photo = std::ranges::find(photos, type.id, &WorldPhoto::roomId); photo != photos.end()) {
            entry.insert({{"room_photo", photoURL(photo->id, "max300", call_)},
                          {"picture60URLs", QVariantList{photoURL(photo->id, "square60", call_)}},
                          {"pictureFullURLs", QVariantList{photoURL(photo->id, "original", call_)}}});
        }
        return entry;
    }

    // Adds what depends on flags or on the state of the stay. The arguments of add() are evaluated
    // before it looks at the flag, so each part must be computable for any reservation that gets
    // there, whether asked for or not.
    void addOptionalParts(QVariantMap &entry, World &world) const
    {
        const auto add = [&](const char *flag, const QVariantMap &part) {
            if (call_.flag(flag))
                entry.insert(part);
        };
        const QVariantMap arrival = checkinWindow(property_), departure = checkoutWindow(property_);
        const qint64 start = startOfStay(record_, world).toSecsSinceEpoch();
        const qint64 end = endOfStay(record_, world).toSecsSinceEpoch();
        add("get_created_epoch", {{"created_epoch", values_["created"]}});
        add("current_resvana_times", {{"start_epoch", start}, {"end_epoch", end}});
        // The window runs from the start of the stay to the end of check-in, and from the earliest
        // check-out to the end of the stay. 23 and 7 are the hours used if the property states no
        // readable time.
        add("checkin_checkout_data",
            {{"checkin_from_epoch", start},
             {"checkin_until_epoch", epoch(checkin_, arrival["until"], 23)},
             {"checkout_from_epoch", epoch(checkout_, departure["from"], 7)},
             {"checkout_until_epoch", end}});
        // Follows from the ID alone: odd IDs have it, even ones don't.
        add("show_hotel_has_vantro", {{"hotel_has_vantro", int(property_.id % 2)}});
        add("show_travel_purpose", {{"travel_purpose", values_["travel_purpose"]}});
        add("show_cancelled_by_hotel", {{"cancelled_by_hotel", values_["cancelled_by_hotel"].toInt()}});
        add("city_image",
            {{"city_image",
              call_.webURL(QStringLiteral("/images/city/max600/%1.jpg").arg(property_.city->place().id))}});
        add("localized_info", {{"localized_hotel_info", localizedHotelInfo(property_, world.atlas())}});
        add("uber", {{"uber", QVariantMap{{"enabled", property_.city->isCrowded()}}}});
        add("show_wayfinder_info", {{"wayfinder_info", wayfinderInfo(property_, call_)}});
        // Only stays at the member rate have perks. Those that the property declined, with a
        // hotel_response of 2, are taken out; a perk with another status stays.
        QVariantList perks = values_["member_rate"].toBool() ? memberPerks(property_) : QVariantList();
        perks.removeIf([this](const QVariant &perk) {
            constexpr int declined = 2;
            return statusOfPerk(perk.toString(), record_)["hotel_response"] == declined;
        });
        // An empty list also replaces the perks that the client remembers from a search.
        add("lumaro_freebies", {{"hotel_lumaro_freebies", perks}});
        // The flag isn't enough here: the stay must also be open to a review. One that has been
        // rated keeps its invitation as long as canBeReviewed allows it, with already_submitted
        // set.
        if (canBeReviewed(record_, world)) {
            add("show_review_invitations",
                {{"review",
                  QVariantMap{{"invitation_id", reviewInvitationOf(record_)},
                              {"url", reviewFormURL(record_, call_)},
                              {"already_submitted", values_.contains("rating")},
                              {"guest_rating", values_["rating"]}}}});
        }
        // directPaymentInfo returns an empty map if nothing is collected, and inserting that adds
        // no key.
        if (takesDirectPayment(property_) || values_["prepaid"].toBool())
            add("show_direct_payment_info", directPaymentInfo());
        // These keys depend on the stored bonus number and need no flag.
        if (const QString number = values_["bonus_number"].toString(); !number.isEmpty()) {
            entry.insert({{"bb_rewards_points", bonusPoints(priceWithoutExtras(), property_, world.atlas())},
                          {"bb_rewards_partner_id", bonusPartnerID},
                          {"bb_rewards_partner_name", bonusPartnerName},
                          {"bb_rewards_program_identifier", number}});
        }
    }

    // The basis of the bonus points. It differs from "totalprice" in two ways: extras are left
    // out, and a cancelled room counts as 0 even if it was charged.
    double priceWithoutExtras() const
    {
        double price = 0;
        for (const QVariant &each : values_["rooms"].toList()) {
            const QVariantMap booked = each.toMap();
            price += booked.contains("cancelled") ? 0 : booked["price"].toDouble();
        }
        return price;
    }

    QVariantMap directPaymentInfo() const
    {
        const CollectedPayment payment(record_);
        const double total = payment.total(), paid = payment.paid();
        // Also keeps percent_paid below from dividing by zero.
        if (total == 0)
            return {};
        const QString language = call_.language(), currency = property_.city->currency();
        QVariantList schedule = scheduleResponse(payment.parts, checkin_, currency, language);
        // Matches the schedule with the parts by index, so scheduleResponse has to return one
        // entry for each part in the same order. toMap() returns a copy, which is why the changed
        // part is written back.
        for (qsizetype index = 0; index < schedule.size(); ++index) {
            QVariantMap part = schedule[index].toMap();
            part.insert("is_paid", payment.isPaid(payment.parts[size_t(index)]));
            schedule[index] = part;
        }
        // The percentage is rounded to a whole number: 50 paid of 200 gives 25, 100 of 300 gives
        // 33.
        const QVariantMap amount{{"currency", currency},
                                 {"payment_amount", total},
                                 {"payment_amount_pretty", phraseForPrice(total, currency, language)},
                                 {"payment_amount_paid", paid},
                                 {"payment_amount_paid_pretty", phraseForPrice(paid, currency, language)},
                                 {"percent_paid", std::round(100 * paid / total)}};
        // A single part is still listed in payment_schedule, but has_schedule is 1 only from two
        // parts on.
        return {{"direct_payment_info",
                 QVariantMap{{"amount", amount},
                             {"is_fully_paid", int(paid >= total)},
                             {"payment_method", nameOfCardType(values_.value("card_type", 2).toInt())},
                             {"payment_ref", "P" + record_.key},
                             {"has_schedule", int(schedule.size() > 1)},
                             {"payment_schedule", schedule}}}};
    }

    // These refer to the caller's objects; the zone and dates are worked out once, because many
    // parts use them.
    const StoredRecord &record_;
    const QVariantMap &values_;
    const WorldProperty &property_;
    const ServerCall &call_;
    const QTimeZone zone_;
    const QDate checkin_, checkout_;
};

} // namespace

QVariantMap reservationResponse(const StoredRecord &reservation, const ServerCall &call, World &world)
{
    // A reservation whose property can't be found gives an empty map, not a fault, so callers that
    // build lists still add an entry for it.
    const WorldProperty *property = propertyOf(reservation, world);
    if (!property)
        return {};
    QVariantMap entry = ReservationEntry(reservation, *property, call).response(world);
    if (call.flag("transport_info"))
        entry["transport_info"] = transportInfo(*property, world, call.language());
    // Without a stored address, toMap() gives an empty map and the key is still present.
    if (call.flag("show_reservation_search_data"))
        entry["search_data"] = reservation.values["searched_address"].toMap();
    if (call.flag("attractions_info"))
        entry["attractions_info"] = attractionsInfo(reservation, call, world);
    if (call.flag("msg_fe_messenger_killswitch")) {
        const auto account = accountOf(call, world);
        // Without the conversation, the guest has the forms for requests.
        const bool hasConversation = !account || account->id == reservation.owner;
        entry["hotel_responsive"] = int(hasConversation && Conversations(world).areAnswered(reservation.key));
        if (account)
            entry["p2g_feature_status"] = messagingFeatureOf(account->id, world);
    }
    // Merged last, so its keys replace those of the same name set above.
    entry.insert(confirmationContent(reservation, *property, call, world));
    return entry;
}
