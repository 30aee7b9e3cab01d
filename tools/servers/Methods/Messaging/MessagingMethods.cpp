/*
 * Serves the calls with which a guest writes to a property, looks up what can be requested, and
 * sends, accepts or cancels requests, along with control calls that act for the property. Guest
 * calls go through the account, so a reservation that isn't its own is refused; control calls find
 * one by its number alone. The record from Conversations::of() is a copy: methods that change it
 * save it themselves, while new messages and requests of guests are handed to PropertyStaff.
 */
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Messaging/PropertyStaff.h"
#include "servers/Methods/Messaging/RequestTexts.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldProperty.h"
#include "servers/World/WorldRoom.h"

#include <QJsonDocument>

namespace {

const QVariantMap success{{"status", "success"}};

QVariantMap refused(const QString &message)
{
    return {{"status", "error"}, {"message", message}};
}

// The caller's reservation.
std::optional<StoredRecord> ownReservation(const ServerCall &call, const char *argument, World &world)
{
    const auto account = accountOf(call, world);
    // Empty both without a valid account and for a reservation that isn't the account's;
    // refusedReservation() tells the two apart.
    return account ? Reservations(world).findOwned(call.text(argument), account->id) : std::nullopt;
}

// For a call without ownReservation().
QVariant refusedReservation(const ServerCall &call, World &world)
{
    // Checks the account again, as the empty result doesn't say why. Calls with a valid
    // reservation but missing content end here too and get the same message.
    return accountOf(call, world) ? refused("No such transaction") : invalidTokenFault(call);
}

QVariant getMessengerThreadAuthorizations(const ServerCall &call, World &world)
{
    const auto account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    QVariantList pairs;
    // Number and PIN are what the messaging service expects as a thread's "id" and "auth".
    for (const StoredRecord &reservation : Reservations(world).ofAccount(account->id))
        pairs << QVariantMap{{"bn", reservation.key}, {"pincode", reservation.values["pincode"]}};
    return QVariantMap{{"status", "success"}, {"data", pairs}};
}
SERVER_METHOD("mobile.getMessengerThreadAuthorizations", getMessengerThreadAuthorizations);

QVariant concierge(const ServerCall &call, World &world)
{
    const auto reservation = ownReservation(call, "send_msg_hres_id", world);
    if (!reservation || call.text("send_msg_content").isEmpty())
        return refusedReservation(call, world);
    const StoredRecord conversation = Conversations(world).of(*reservation);
    if (conversation.values["readonly"].toBool())
        return refused("This conversation is closed");
    const QString uuid = call.text("uuid");
    // A message sent again with the same uuid is refused instead of stored twice. Requests leave
    // their uuid in their messages too, so it must differ from those as well; an empty one isn't
    // compared.
    for (const QVariant &message : conversation.values["messages"].toList()) {
        if (!uuid.isEmpty() && message.toMap()["client_uuid"] == uuid)
            return QVariantMap{{"status", "error"}, {"error", "Message with this uuid exists"}};
    }
    PropertyStaff(*reservation, call, world).takeMessage(call.text("send_msg_content"), uuid);
    return success;
}
SERVER_METHOD("mobile.concierge", concierge);

QVariantMap choice(const QString &id, const QString &description)
{
    return {{"id", id}, {"description", description}};
}

QVariantMap stayOptions(const StoredRecord &reservation, const WorldProperty &property, const QString &language)
{
    QVariantMap options;
    // Only those that haven't passed yet. From 24 on, they belong to the next day.
    const auto addHours = [&](const QString &type, QDate day, int first, int last, const QVariantMap &usual) {
        // The earliest choice is the hour after the current one. With checkout hours from 8 to 15,
        // a result of 14 from hourAt() leaves only 15; with 15, first becomes 16 and the option is
        // left out.
        first = std::max(first, hourAt(property, day) + 1);
        if (first > last)
            return;
        QVariantList hours;
        for (int hour = first; hour <= last; ++hour)
            hours << choice(QString::number(hour), textOfHour(hour, language));
        // The default is the start of the usual window unless that has passed. If the window
        // starts at 14 and the first choice is 12, it is 14; if the first choice is 17, it is 17.
        options[type] = QVariantMap{{"name", phrase("request_" + type, language)},
                                    {"options", hours},
                                    {"default", QString::number(std::max(first, firstHourOf(usual)))}};
    };
    addHours("checkin_time", reservation.values["checkin"].toDate(), 10, 25, checkinWindow(property));
    addHours("checkout_time", checkoutOf(reservation), 8, 15, checkoutWindow(property));
    // Parking is offered as long as a night is left, and has to be reserved if it isn't free.
    if (property.has(WorldFacility::parking) && nightsLeft(reservation, property) > 0) {
        const bool isFree = property.has(WorldFacility::freeParking);
        options["parking_place"] = QVariantMap{{"name", phrase("request_parking_place", language)},
                                               {"is_free", isFree},
                                               {"reservation_needed", !isFree},
                                               {"quantity_min", 1},
                                               {"quantity_max", 3},
                                               {"comments", phrase("request_parking_comments", language)}};
    }
    return options;
}

QVariantList roomOptions(const StoredRecord &reservation, const WorldProperty &property, const QString &language)
{
    // Bed requests concern nights to come, so without one no rooms are listed at all.
    if (nightsLeft(reservation, property) == 0)
        return {};
    const auto beds = [&](const char *name, std::initializer_list<const char *> choices) {
        QVariantList descriptions;
        // The ID of a choice doubles as the tag of its phrase.
        for (const char *each : choices)
            descriptions << choice(each, phrase(each, language));
        return QVariantMap{{"name", phrase(name, language)}, {"options", descriptions}};
    };
    const QVariantMap options{{"extra_bed", beds("request_extra_bed", {"extra_bed_adult", "extra_bed_child", "cot"})},
                              {"bed_preference", beds("request_bed_preference", {"one_large_bed", "two_single_beds"})}};
    QVariantList rooms;
    const QVariantList booked = reservation.values["rooms"].toList();
    // The index counts cancelled rooms too, because roomReservationID() takes the position in the
    // booking, whereas the number in the name counts the listed rooms. If the second of three
    // rooms is cancelled, the indexes 0 and 2 are shown as "1." and "2.".
    for (qsizetype index = 0; index < booked.size(); ++index) {
        const QVariantMap room = booked[index].toMap();
        if (room.contains("cancelled"))
            continue;
        const WorldRoom type = typeOfRoom(room, property);
        // A hostel room type for one person is taken as a bed in a dormitory: it is listed, but
        // without bed options.
        const bool isDormitory = property.kind == PropertyKind::Hostel && type.persons == 1;
        const QString name = phrase(QStringLiteral("room_%1").arg(type.name), language);
        rooms << QVariantMap{{"id", roomReservationID(reservation, index)},
                             {"name", QStringLiteral("%1. %2").arg(rooms.size() + 1).arg(name)},
                             {"available_options", isDormitory ? QVariantMap() : options}};
    }
    return rooms;
}

QVariantList submittedRequests(const StoredRecord &conversation, const StoredRecord &reservation,
                               const QString &language, World &world)
{
    const QString currency = propertyOf(reservation, world)->city->currency();
    QVariantList submitted;
    for (const QVariant &each : conversation.values["requests"].toList()) {
        QVariantMap request = each.toMap();
        const QString status = request["status"].toString();
        // Without an offer that can't be accepted any more, the guest can ask again.
        if (status == "waiting_for_guest_response" && !liesAhead(request, reservation, world))
            continue;
        // The texts go into a copy for the answer, so the stored request doesn't depend on the
        // language of a call.
        request.insert({{"status_localized_short", phrase("status_" + status, language)},
                        {"status_localized_long", phrase("request_" + status, language)}});
        // A price replaces the stored question by a text with the amount; an offer without one
        // keeps the question that answerRequest() stored.
        if (const double price = request["price"].toDouble(); price > 0)
            request["approve_question"] = textOfCharge(request, price, currency, language);
        submitted << request;
    }
    return submitted;
}

QVariant getRequestOptions(const ServerCall &call, World &world)
{
    const auto reservation = ownReservation(call, "bn", world);
    if (!reservation)
        return refusedReservation(call, world);
    const QString language = call.language();
    const WorldProperty &property = *propertyOf(*reservation, world);
    // Starts and stores the conversation if there is none yet, even though this call only reads.
    const StoredRecord conversation = Conversations(world).of(*reservation);
    const QVariantMap data{{"available_options", stayOptions(*reservation, property, language)},
                           {"room_reservations", roomOptions(*reservation, property, language)},
                           {"submitted_requests", submittedRequests(conversation, *reservation, language, world)}};
    return QVariantMap{{"status", "success"}, {"data", data}};
}
SERVER_METHOD("mobile.getRequestOptions", getRequestOptions);

QVariant sendRequest(const ServerCall &call, World &world)
{
    const auto reservation = ownReservation(call, "bn", world);
    // Text that isn't a JSON object gives an empty map, so the missing type leads to the refusal
    // below.
    QVariantMap request = QJsonDocument::fromJson(call.text("request_data").toUtf8()).toVariant().toMap();
    if (!reservation || request["type"].toString().isEmpty())
        return refusedReservation(call, world);
    const StoredRecord conversation = Conversations(world).of(*reservation);
    for (const QVariant &earlier : conversation.values["requests"].toList()) {
        if (earlier.toMap()["uuid"] == request["uuid"])
            return QVariantMap{{"status", "error"}, {"data", QVariantMap{{"message", "uuid already in use"}}}};
    }
    // Replaces any rooms named in the JSON. It comes before liesAhead() and takeRequest(), so that
    // both get the complete request; withdrawRequestsForRoom() goes by these IDs.
    request["rres_ids"] = call.list("room_reservations");
    if (!liesAhead(request, *reservation, world))
        return refused("The stay is cancelled or over");
    PropertyStaff(*reservation, call, world).takeRequest(request);
    return success;
}
SERVER_METHOD("mobile.sendRequest", sendRequest);

// Requests are unique across conversations; see Conversations::addRequest().
QVariant changeOwnRequest(const ServerCall &call, World &world, const QString &expectedStatus, const QString &status)
{
    const auto account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    const qint64 id = call.integer("request_id");
    for (const StoredRecord &reservation : Reservations(world).ofAccount(account->id)) {
        // The ID contains the reservation number: 123403 / 100 = 1234. This finds the reservation
        // without opening the conversations of the others.
        if (id / 100 != reservation.key.toLongLong())
            continue;
        Conversations conversations(world);
        StoredRecord conversation = conversations.of(reservation);
        QVariantList requests = conversation.values["requests"].toList();
        const QVariantMap *request = Conversations::entryWithID(requests, QString::number(id));
        // An unknown ID and a request in another state end in the same refusal. An empty
        // expectedStatus accepts any state.
        if (!request || (!expectedStatus.isEmpty() && request->value("status") != expectedStatus))
            break;
        // Accepting a charge is bound to a stay that lies ahead; declining and cancelling remain
        // possible later.
        if (status == "approved_charge" && !liesAhead(*request, reservation, world))
            return refused("The stay is cancelled or over");
        Conversations::changeRequest(conversation, id, "Guest", status);
        // Saved before confirmCharge(), which isn't given this copy and so couldn't find the
        // approval in the table otherwise.
        conversations.save(conversation);
        if (status == "approved_charge")
            PropertyStaff(reservation, call, world).confirmCharge();
        return success;
    }
    return refused("No such request");
}

QVariant approveRequestCharge(const ServerCall &call, World &world)
{
    // Only an open offer can be answered. A second answer is refused, because the first has
    // already changed the status.
    return changeOwnRequest(call, world, "waiting_for_guest_response",
                            call.flag("response") ? "approved_charge" : "declined_by_guest");
}
SERVER_METHOD("mobile.approveRequestCharge", approveRequestCharge);

QVariant cancelRequest(const ServerCall &call, World &world)
{
    // The empty status lets the guest withdraw a request at any stage, also an approved one.
    return changeOwnRequest(call, world, {}, "stopped_by_guest");
}
SERVER_METHOD("mobile.cancelRequest", cancelRequest);

// As the property writes, with a push. Arguments: "bn", and "text" or the tag of a "phrase"; "values" change the
// conversation, see Conversations.h.
QVariant writeAsProperty(const ServerCall &call, World &world)
{
    const auto reservation = Reservations(world).find(call.text("bn"));
    if (!reservation)
        return serverFault(ServerFaultCode::NotFound, call, "unknown reservation");
    Conversations conversations(world);
    StoredRecord conversation = conversations.of(*reservation);
    // Whole values are replaced, so "messages" among them would take the place of the entire list.
    // This comes first, so that a new message continues from the result.
    conversation.values.insert(call.value("values").toMap());
    if (call.has("text") || call.has("phrase")) {
        const char *name = call.has("text") ? "text" : "phrase";
        const QVariantMap message = Conversations::addMessage(conversation, "Hotel", {{name, call.text(name)}});
        PropertyStaff(*reservation, call, world).pushMessage(conversation, message);
    }
    // Also reached without a message, so that a call can change just the values.
    conversations.save(conversation);
    return success;
}
SERVER_CONTROL("writeAsProperty", writeAsProperty);

// The property answers a request or, without a "request_id", offers something, with a push. Arguments: "bn", "status";
// for an offer its "text", and for a charge optionally the "price".
QVariant answerRequest(const ServerCall &call, World &world)
{
    const auto reservation = Reservations(world).find(call.text("bn"));
    if (!reservation)
        return serverFault(ServerFaultCode::NotFound, call, "unknown reservation");
    Conversations conversations(world);
    StoredRecord conversation = conversations.of(*reservation);
    if (call.has("request_id")) {
        const qint64 id = call.integer("request_id");
        const QString status = call.text("status");
        // An empty result means that the record is unchanged, so returning without save() loses
        // nothing.
        if (Conversations::changeRequest(conversation, id, "Hotel", status, call.number("price")).isEmpty())
            return serverFault(ServerFaultCode::NotFound, call, "unknown request");
    } else {
        // The text serves twice: as the message, and as the question that submittedRequests()
        // passes on, since the request has no price.
        Conversations::addRequest(
            conversation, "Hotel",
            {{"type", "other"}, {"status", call.text("status")}, {"approve_question", call.text("text")}},
            {{"text", call.text("text")}});
    }
    conversations.save(conversation);
    // Both branches append their message at the end, so the last one is the one to push.
    PropertyStaff(*reservation, call, world)
        .pushMessage(conversation, conversation.values["messages"].toList().last().toMap());
    return success;
}
SERVER_CONTROL("answerRequest", answerRequest);

// From now on properties answer messages and requests by themselves. Argument: after how many "seconds"; 0 turns it
// off.
QVariant answerAutomatically(const ServerCall &call, World &world)
{
    PropertyStaff::setReplyDelay(call.number("seconds"), world);
    return success;
}
SERVER_CONTROL("answerAutomatically", answerAutomatically);

} // namespace
