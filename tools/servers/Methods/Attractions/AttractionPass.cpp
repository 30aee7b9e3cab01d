/*
 * Sells an attraction pass for a reservation and describes it. Both purchase methods bring a card
 * in the same format to buyPass(), which asks attractionsInfo() whether a pass is on offer, checks
 * the card and stores it in the reservation. That stored card is the only sign that a pass was
 * bought: attractionsInfo() reads it to choose between an offer and the finished pass.
 */
#include "servers/Methods/Attractions/AttractionPass.h"

#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/Reserving/Refusals.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldCity.h"
#include "servers/World/WorldRandom.h"

namespace {

// A code for each guest.
QVariantList passCodes(const StoredRecord &reservation, const QString &language)
{
    // Guests are numbered across the rooms: rooms for 2 and 1 give the codes of guests 1 to 3.
    int guests = 0;
    for (const QVariant &room : reservation.values["rooms"].toList())
        guests += room.toMap()["guests"].toInt();
    QVariantList codes;
    for (int guest = 1; guest <= guests; ++guest) {
        // Codes aren't stored but worked out for each answer from the reservation's id and the
        // guest's number, so both have to stay the same for a pass that was sold.
        const quint64 secret = WorldRandom::seed(quint64(reservation.id), quint64(guest));
        codes +=
            QVariantMap{{"pass_code", QStringLiteral("%1-%2-%3").arg(reservation.key).arg(guest).arg(secret, 0, 36)},
                        {"pass_type", phrase("pass_guest", language, {{"number", QString::number(guest)}})}};
    }
    return codes;
}

// The reason serves twice: as the key of the translated phrase and, untranslated, as the system
// message.
QVariant passRefusal(const char *reason, const ServerCall &call)
{
    return QVariantMap{
        {"success", false}, {"display_message", phrase(reason, call.language())}, {"system_message", reason}};
}

// Null if the card can be charged. The card is in the format of a profile's cards.
const char *problemOf(const QVariantMap &card, const ServerCall &call, World &world)
{
    if (card.isEmpty())
        return "pass_card_unknown";
    // The requested refusal stands first in the condition, so it is asked for whatever the card's
    // type.
    if (takeRequestedRefusal(call, world) || !isChargeableCardType(card["cc_type_id"].toInt()))
        return "pass_card_declined";
    return isValidOn(Calendar::today(), card) ? nullptr : "pass_card_expired";
}

// Buying again returns the same pass and charges nothing.
QVariant buyPass(const ServerCall &call, World &world, const QVariantMap &card)
{
    auto reservation = Reservations(world).find(call.text("bn"), call.text("pincode"));
    if (!reservation)
        return wrongPinFault(call);
    // Three outcomes follow: an empty map means no pass for this reservation,
    // "allow_pass_creation" true means one can be bought, and false means it was bought already.
    const QVariantMap offered = attractionsInfo(*reservation, call, world);
    if (offered.isEmpty())
        return passRefusal("pass_not_sold", call);
    // Returns before the card is looked at, so repeating a purchase works even with a card that
    // has since expired.
    if (!offered["allow_pass_creation"].toBool())
        return QVariantMap{{"success", true}, {"data", offered}};
    if (const char *problem = problemOf(card, call, world))
        return passRefusal(problem, call);
    // problemOf() has ruled out an empty card, which would leave the reservation looking unsold.
    reservation->values["attraction_pass"] = card;
    Reservations(world).save(*reservation);
    // Asked again because the stored card changes the answer from the offer to the pass with its
    // codes.
    return QVariantMap{{"success", true}, {"data", attractionsInfo(*reservation, call, world)}};
}

QVariant buyWithStoredCard(const ServerCall &call, World &world)
{
    const auto account = accountOf(call, world);
    return account ? buyPass(call, world, account->card(call.integer("cc_id"))) : invalidTokenFault(call);
}
SERVER_METHOD("mobile.attractionsGeneratePassWithStoredCC", buyWithStoredCard);

QVariant buyWithCard(const ServerCall &call, World &world)
{
    const QString number = call.text("cc_number").remove(u' ');
    const QDate expiry = QDate::fromString(call.text("cc_expiry"), u"yyyy-MM");
    // The security code is checked for its length only and isn't passed on.
    if (!hasValidCheckDigit(number) || !expiry.isValid() || call.text("cc_cvc").size() < 3)
        return passRefusal("pass_card_invalid", call);
    // Only the type, the last four digits and the expiry month go on from here, so the full number
    // never reaches the reservation.
    return buyPass(call, world,
                   {{"cc_type_id", chargeableCardType(number)},
                    {"last_digits", number.right(4)},
                    {"cc_expire_year", expiry.year()},
                    {"cc_expire_month", expiry.month()}});
}
SERVER_METHOD("mobile.attractionsGeneratePassWithCC", buyWithCard);

} // namespace

QVariantMap attractionsInfo(const StoredRecord &reservation, const ServerCall &call, World &world)
{
    const WorldProperty *property = propertyOf(reservation, world);
    // The guide is sought only if the property was found; without either there is no pass.
    const WorldGuide *guide = property ? world.guide(property->city->place().id) : nullptr;
    if (!guide || !GuideFacts::of(*guide).sellsPass)
        return {};
    const QTimeZone zone(property->city->place().timeZone.toUtf8());
    const QDate checkin = reservation.values["checkin"].toDate();
    const QDate checkout = checkoutOf(reservation);
    const QVariantMap card = reservation.values["attraction_pass"].toMap();
    // The conditions for an offer apply only before the purchase. A pass that was bought is still
    // shown after the stay.
    if (card.isEmpty()) {
        // The day of checkout still counts, so a pass can be bought until that day ends.
        const bool isOffered = hasHeldRoom(reservation) && checkout >= Calendar::today();
        return isOffered ? QVariantMap{{"allow_pass_creation", true}} : QVariantMap();
    }
    // Days begin in the city's time zone, not the server's. The pass includes the day of checkout:
    // a stay from 3 to 5 May is valid from the start of 3 May to the start of 6 May.
    return {{"allow_pass_creation", false},
            {"pass_info",
             QVariantMap{{"card_type", nameOfCardType(card["cc_type_id"].toInt())},
                         {"last_4", card["last_digits"]},
                         {"pass_codes", passCodes(reservation, call.language())},
                         {"start_epoch", checkin.startOfDay(zone).toSecsSinceEpoch()},
                         {"end_epoch", checkout.addDays(1).startOfDay(zone).toSecsSinceEpoch()}}}};
}
