/*
 * Builds the extra keys that a confirmation adds to a reservation's response. One function covers
 * a single booked room, the other the whole stay; both return a map that the caller merges into
 * its own entry, so a key from here replaces one of the same name there. Flags of the call pick
 * the parts, except that the part about a home depends on the property alone. The helpers turn the
 * stored values into sentences, guest counts and items in the call's language.
 */
#include "servers/Methods/Reservations/ConfirmationContent.h"

#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Messaging/RequestTexts.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PlaceResponses.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/ServerCall.h"
#include "servers/World/World.h"

namespace {

// "addons" holds pairs such as "10233:80;10234:0". An ID ends in the last digit of its type.
QVariantList bookedAddons(const QVariantMap &booked, int nights, const QString &currency, const QString &language)
{
    QVariantList addons;
    for (const QString &pair : booked["addons"].toString().split(u';', Qt::SkipEmptyParts)) {
        if (!pair.contains(u':'))
            continue;
        // In "10233:80" the ID 10233 ends in 3, and this digit is compared with the last one of
        // ExtraBed. An ID with another ending is shown as a baby cot.
        const bool isBed = pair.section(u':', 0, 0).toLongLong() % 10 == OfferAddon::ExtraBed % 10;
        // The stored price covers the whole stay: 80 for 4 nights gives 20 per unit. With 0
        // nights, std::max makes the divisor 1.
        const double price = pair.section(u':', 1).toDouble();
        addons << QVariantMap{{"name", phrase(isBed ? "extra_bed" : "baby_cot", language)},
                              {"nights", nights},
                              {"persons", 1},
                              {"quantity", 1},
                              {"price", price},
                              {"price_per_unit", price / std::max(nights, 1)},
                              {"currencycode", currency}};
    }
    return addons;
}

QVariantList importantSentences(const StoredRecord &reservation, const WorldProperty &property, const ServerCall &call,
                                World &world)
{
    enum SentenceID { General = 2, KeyCollection = 4, Payment = 8 };
    // Decides the shape of the list: maps with a sentence_id and a phrase, or the bare texts.
    const bool withCodes = call.flag("show_hotel_important_info_with_codes");
    QVariantList sentences;
    const auto add = [&](SentenceID id, const QString &text) {
        sentences << (withCodes ? QVariant(QVariantMap{{"sentence_id", int(id)}, {"phrase", text}}) : text);
    };
    // The general sentence changes once the arrival is known or, failing that, from the day after
    // check-in by the property's date. On the check-in day itself, an unknown arrival still gets
    // importantText.
    const bool isAnnounced =
        isArrivalKnown(reservation, world) || timeAt(property).date() > reservation.values["checkin"].toDate();
    const char *announced = property.isHome() ? "important_announced_home" : "important_announced";
    add(General, isAnnounced ? phrase(announced, call.language()) : importantText(property, call.language()));
    if (property.isHome())
        add(KeyCollection, phrase("key_collection", call.language()));
    if (takesOnlyCash(property))
        add(Payment, phrase("cash_only", call.language()));
    return sentences;
}

// Empty if all rooms are cancelled.
QString guestsText(const QVariantMap &reservation, const QString &language)
{
    // Cancelled rooms add nobody: with rooms for 2 and 3 guests, the second one cancelled, the
    // count is 2.
    int guests = 0;
    for (const QVariant &room : reservation["rooms"].toList())
        guests += room.toMap().contains("cancelled") ? 0 : room.toMap()["guests"].toInt();
    if (guests == 0)
        return {};
    const QStringList ages = reservation["child_ages"].toStringList();
    const QString count = QString::number(guests);
    return ages.isEmpty() ? count
                          : phrase("injected_guests_children", language, {{"count", count}, {"ages", ages.join(", ")}});
}

QVariantList injectedItems(const StoredRecord &reservation, const WorldProperty &property, const QString &language,
                           World &world)
{
    QVariantList items;
    // Without guests no room is held, so the summary items and the note on city tax are left out.
    // The station below is added all the same.
    if (const QString guests = guestsText(reservation.values, language); !guests.isEmpty()) {
        const auto addToSummary = [&](int placement, const char *title, const QString &content) {
            items << QVariantMap{{"location", "summary"},
                                 {"placment", placement},
                                 {"title", phrase(title, language)},
                                 {"content", content}};
        };
        addToSummary(1, "injected_guests", guests);
        const Conversations conversations(world);
        // Stored one higher than the hour it means, so that 0 or a missing value can stand for no
        // statement: 15 is shown as hour 14.
        const int stated = reservation.values["hour_of_arrival"].toInt();
        // An agreed hour goes before the stated one, so at most one check-in time is shown.
        if (const std::optional<int> agreed = conversations.agreedHour("checkin", reservation))
            addToSummary(3, "request_checkin_time", textOfHour(*agreed, language));
        // If the hour is in the conversation, the guest finds and changes it there.
        else if (stated > 0 && conversations.requested("checkin_time", reservation).isEmpty())
            addToSummary(3, "request_checkin_time", textOfHour(stated - 1, language));
        if (const std::optional<int> agreed = conversations.agreedHour("checkout", reservation))
            addToSummary(4, "request_checkout_time", textOfHour(*agreed, language));
        if (const QString comments = reservation.values["comments"].toString(); !comments.isEmpty())
            addToSummary(5, "injected_comments", comments);
        items << QVariantMap{{"location", "summary_after_total_price"},
                             {"title", phrase("city_tax_title", language)},
                             {"content", phrase("injected_not_included", language)}};
    }

    if (const std::optional<Landmark> station = stationNear(property, world)) {
        // Rounded to tens: 352 metres become 35.2, then 35, then 350.
        const QString metres = QString::number(qRound(station->metresAway / 10) * 10);
        items << QVariantMap{
            {"location", "after_address"},
            {"icon_unicode", QString(QChar(0xB124))},
            {"text",
             phrase("injected_station", language, {{"name", stationName(*station, language)}, {"metres", metres}})}};
    }
    return items;
}

} // namespace

QVariantMap roomConfirmationContent(const QVariantMap &booked, int nights, const WorldProperty &property,
                                    const ServerCall &call)
{
    QVariantMap content;
    // The tax is worked out from the property and the nights and handed over next to the room's
    // price, not added to it here.
    if (call.flag("show_extra_charges")) {
        const double tax = cityTaxOfStay(property, nights);
        content["extra_charges_breakdown"] =
            chargesBreakdown(booked["price"].toDouble(), tax, property, call.language());
    }
    if (call.flag("show_addons"))
        content["addons"] = bookedAddons(booked, nights, property.city->currency(), call.language());
    return content;
}

QVariantMap confirmationContent(const StoredRecord &reservation, const WorldProperty &property, const ServerCall &call,
                                World &world)
{
    const QString language = call.language();
    QVariantMap content;
    // Either flag is enough to get the sentences; importantSentences reads the second one again to
    // choose their shape.
    if (call.flag("show_hotel_important_info") || call.flag("show_hotel_important_info_with_codes"))
        content["hotel_important_information"] = importantSentences(reservation, property, call, world);
    if (property.isHome()) {
        content["resvana_home"] = QVariantMap{
            {"group", groupOfHome(property)},
            {"segment", 1},
            {"keycollection_key_location", phrase("key_location", language, {{"address", property.address()}})}};
    }
    if (call.flag("confirmation_content_injection"))
        content["confirmation_content_injection"] = injectedItems(reservation, property, language, world);
    // The flag, a stored "modified" and a held room are all needed, so a fully cancelled
    // reservation gets no message about its change. The stored value goes out unconverted as
    // modification_epoch.
    if (call.flag("modification_content_injection") && reservation.values.contains("modified")
        && hasHeldRoom(reservation)) {
        content["modification_content_injection"] =
            QVariantMap{{"modification_epoch", reservation.values["modified"]},
                        {"modification_text", phrase("modified_title", language)},
                        {"modification_text_2", phrase("modified_text", language)}};
    }
    return content;
}
