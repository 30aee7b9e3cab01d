/*
 * Plays the property's side of a conversation: it stores what the guest writes or requests, picks
 * a suitable answer and delivers it after a delay as a stored message and a push. takeMessage and
 * takeRequest save the guest's entry first and then hand over to replyToMessage or answerRequest,
 * which prepare a step for answerLater. When the delay is over, that step works on the reservation
 * and conversation as they are then, not on the copies from the time of asking. The delay is state
 * of the world, so it applies to the staff of every property, and while it is 0 nothing is
 * answered.
 */
#include "servers/Methods/Messaging/PropertyStaff.h"

#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Messaging/ThreadResponse.h"
#include "servers/Methods/Notifications/NotificationSettings.h"
#include "servers/Methods/Notifications/Pushes.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/World.h"

#include <QFile>
#include <QJsonDocument>
#include <QLocale>

namespace {

struct StaffState
{
    // In seconds. Until setReplyDelay raises it, answerLater drops its step at once.
    double replyDelay = 0;
};

// The first topic with a word in the text wins, so the order in topics.json decides when several
// match. A topic that needs facilities counts as offered if the property has at least one of them.
QString replyTo(const QString &text, const WorldProperty &property)
{
    // Read once, at the first message that needs it, and kept for the whole run.
    static const QVariantList topics = [] {
        QFile file(":/servers/Methods/Messaging/topics.json");
        if (!file.open(QIODevice::ReadOnly))
            qFatal("Can't read the topics of messages");
        return QJsonDocument::fromJson(file.readAll()).toVariant().toList();
    }();
    // The text is in lower case with a space at either end. A listed word with spaces around it
    // therefore also matches as the first or last word, one without spaces matches inside longer
    // words too, and one with capital letters can't match.
    const auto mentions = [text = ' ' + text.toLower() + ' '](const QVariant &word) {
        return text.contains(word.toString());
    };
    for (const QVariant &each : topics) {
        const QVariantMap topic = each.toMap();
        if (std::ranges::none_of(topic["words"].toList(), mentions))
            continue;
        const QVariantList needed = topic["facilities"].toList();
        const bool isOffered = needed.isEmpty()
            || std::ranges::any_of(needed, [&](const QVariant &facility) { return property.has(facility.toInt()); });
        return isOffered ? "answer_" + topic["topic"].toString() : "answer_not_available";
    }
    // Thanks count only if no topic has matched. These are fragments: "thank" also finds "Thanks"
    // and "thankful".
    const QStringList thanks{"thank", "danke", "gracias", "merci", "شكر", "תודה", "ありがとう", "谢", "謝"};
    return std::ranges::any_of(thanks, mentions) ? "reply_thanks" : "reply_other";
}

// For what is left of the stay, in the property's currency.
double priceOf(const QVariantMap &request, const StoredRecord &reservation, const WorldProperty &property)
{
    const QString type = request["type"].toString();
    const QVariantMap parameters = request["parameters"].toMap();
    const int nights = nightsLeft(reservation, property);
    // A perk needs both: a reservation at the member rate, and a property that has it among its
    // perks.
    const auto isPerk = [&](const char *perk) {
        return reservation.values["member_rate"].toBool() && memberPerks(property).contains(perk);
    };
    // The prices of a property are in euros and become the city's currency here. A result of 0
    // matters to the callers: it means approval without asking the guest.
    const auto price = [&](double euros, bool isFree) { return isFree ? 0 : property.city->priceTag(euros); };
    if (type == "checkin_time") {
        // Arriving at the first usual hour or later is free. If the window begins at 15, a wish
        // for 15 or 18 costs nothing, while 13 costs as much as a late check-out.
        const bool isUsual = parameters["checkin"].toInt() >= firstHourOf(checkinWindow(property));
        return price(property.lateCheckOutPrice, isUsual || isPerk("b_lumaro_perks_widget_early"));
    }
    if (type == "checkout_time") {
        const QVariantMap window = checkoutWindow(property);
        // An hour before the window is raised to its first one, so leaving early is free. If the
        // window begins at 7, a wish for 5 is treated as 7.
        const bool isUsual = isWithinWindow(std::max(parameters["checkout"].toInt(), firstHourOf(window)), window);
        return price(property.lateCheckOutPrice, isUsual || isPerk("b_ext_deals_lumaro_freebie_cta"));
    }
    if (type == "parking_place") {
        const bool isFree = property.has(WorldFacility::freeParking) || isPerk("b_lumaro_perks_widget_parking");
        // Per night and per place: at a price of 10, two places for the three nights that are left
        // cost 60.
        return price(property.parkingPrice, isFree) * nights * parameters["quantity"].toInt();
    }
    // Only an extra bed that isn't a cot has a price here. Every other type that gets this far
    // yields 0, also "meals", which answerRequest treats on its own.
    return price(property.extraBedPrice(), type != "extra_bed" || parameters["option_id"] == "cot") * nights;
}

} // namespace

QString languageOf(const WorldProperty &property)
{
    const QLocale::Territory country = QLocale::codeToTerritory(property.city->place().countryCode.toUpper());
    // The name has the form "de_DE", of which the part before the underscore is the language.
    return QLocale(QLocale::AnyLanguage, country).name().section('_', 0, 0);
}

void PropertyStaff::setReplyDelay(double seconds, World &world)
{
    world.state<StaffState>().replyDelay = seconds;
}

double PropertyStaff::replyDelay(World &world)
{
    return world.state<StaffState>().replyDelay;
}

void PropertyStaff::takeMessage(const QString &text, const QString &uuid, const QString &answer) const
{
    if (reservation_.owner == 0)
        return;
    Conversations conversations(world_);
    StoredRecord conversation = conversations.of(reservation_);
    Conversations::addMessage(conversation, "Guest", {{"text", text}, {"client_uuid", uuid}});
    // The reply's step loads the conversation again, so the guest's message must be stored by
    // then.
    conversations.save(conversation);
    replyToMessage(text, answer);
}

void PropertyStaff::takeRequest(QVariantMap request) const
{
    if (reservation_.owner == 0)
        return;
    Conversations conversations(world_);
    StoredRecord conversation = conversations.of(reservation_);
    // Another wish takes back the former one, if the guest hasn't accepted its price yet.
    for (const QVariant &each : conversation.values["requests"].toList()) {
        const QVariantMap earlier = each.toMap();
        // A request in progress has no offer yet, but if it is going to cost something, the guest
        // hasn't agreed to it either. One that is free stays and still gets its approval.
        const bool isUnaccepted = earlier["status"] == "waiting_for_guest_response"
            || (earlier["status"] == "in_progress"
                && priceOf(earlier, reservation_, *propertyOf(reservation_, world_)) > 0);
        // Wishes are for different rooms only if both name some and the lists differ. If either
        // names none, the new one replaces the earlier one of its type.
        const QVariantList rooms = earlier["rres_ids"].toList(), wanted = request["rres_ids"].toList();
        const bool isForOtherRoom = !rooms.isEmpty() && !wanted.isEmpty() && rooms != wanted;
        // The loop runs over its own copy of the list, so the conversation can change meanwhile.
        // Nothing is stored before the save below, which writes the withdrawals together with the
        // new request.
        if (earlier["type"] == request["type"] && isUnaccepted && !isForOtherRoom)
            Conversations::changeRequest(conversation, earlier["id"].toLongLong(), "Guest", "stopped_by_guest");
    }
    // ThreadResponse::textOf words a wish from a map of this form at each reading, so that it can
    // appear in any language.
    const QVariantMap asked{{"type", request["type"]}, {"parameters", request["parameters"]}};
    // Replaces a status that the caller may have given. The nights are those left at the moment of
    // asking.
    request.insert(
        {{"status", "in_progress"}, {"nights", nightsLeft(reservation_, *propertyOf(reservation_, world_))}});
    // The returned request has the ID by which answerRequest finds it again after the delay.
    request = Conversations::addRequest(conversation, "Guest", request, {{"asked", asked}});
    conversations.save(conversation);
    answerRequest(request);
}

// Runs the step after the delay, then saves the conversation and pushes the message. The step gets
// a freshly loaded conversation and has to make its change in that one.
void PropertyStaff::answerLater(const std::function<QVariantMap(StoredRecord &)> &answer) const
{
    const double delay = replyDelay(world_);
    if (delay <= 0)
        return;
    // The copy of the staff keeps the reservation and the call for the time after the caller has
    // returned. The world is only referred to and must outlive the timer.
    Clock::after(delay, [staff = *this, answer] {
        // The stay may have been cancelled, or the world reset.
        const auto reservation = Reservations(staff.world_).find(staff.reservation_.key);
        if (!reservation)
            return;
        Conversations conversations(staff.world_);
        StoredRecord conversation = conversations.of(*reservation);
        // Checked after the delay, so a conversation that was closed in the meantime gets no
        // answer.
        if (conversation.values["readonly"].toBool() || conversation.values["non_responsive"].toBool())
            return;
        const QVariantMap message = answer(conversation);
        // Leaves without saving, so whatever the step changed before it returned an empty message
        // is lost.
        if (message.isEmpty())
            return;
        // Saved before the push, so that a device that asks for the thread at once finds the
        // message in it.
        conversations.save(conversation);
        PropertyStaff(*reservation, staff.call_, staff.world_).pushMessage(conversation, message);
    }).release();
}

void PropertyStaff::replyToMessage(const QString &text, const QString &answer) const
{
    const WorldProperty &property = *propertyOf(reservation_, world_);
    QString phrase = answer.isEmpty() ? replyTo(text, property) : answer;
    // General replies look forward to the stay. Guests also write about their arrival on their way.
    const QDateTime start = startOfStay(reservation_, world_);
    // The time until which the phrase fits: a general reply until the stay starts, the answer
    // about arrival for 16 hours more, and any other until the stay ends. For a start at 15:00,
    // the answer about arrival is given until 7:00 the next morning.
    const QDateTime end = phrase.startsWith("reply_") ? start
        : phrase == "answer_arrival"                  ? start.addSecs(16 * 3600)
                                                      : endOfStay(reservation_, world_);
    if (end <= Calendar::now())
        phrase = "reply_after_stay"; // stored messages have this name, although it also fits during the stay
    // The reference leads to the property itself, not to a variable of this method. It is used
    // after the delay, so the property has to exist until then.
    answerLater([phrase, &property](auto &conversation) {
        QVariantMap reply{{"phrase", phrase}};
        const QVariantList messages = conversation.values["messages"].toList();
        const auto replies = std::ranges::count_if(
            messages, [](const QVariant &message) { return message.toMap()["sender"] == "Hotel"; });
        // Without a welcome, which a cancelled reservation lacks, the first reply mustn't be the foreign one.
        if (replies > 0 && replies % 3 == 0)
            reply["language"] = languageOf(property);
        return Conversations::addMessage(conversation, "Hotel", reply);
    });
}

void PropertyStaff::answerRequest(const QVariantMap &request) const
{
    const WorldProperty &property = *propertyOf(reservation_, world_);
    const double price = priceOf(request, reservation_, property);
    // Only the third case leaves the decision to the guest. The order matters: "other" and "meals"
    // are settled by type, before the price is looked at.
    const QString status = request["type"] == "other" ? "open_answer"
        : request["type"] == "meals"                  ? "approved_charge" // the guest has seen the prices
        : price > 0                                   ? "waiting_for_guest_response"
                                                      : "approved_free";
    // Status and price are settled now, but the request is looked up again after the delay. If the
    // guest has stopped or replaced it by then, the empty map makes answerLater do nothing.
    answerLater([=, id = request["id"].toLongLong()](StoredRecord &conversation) {
        QVariantList requests = conversation.values["requests"].toList();
        const QVariantMap *latest = Conversations::entryWithID(requests, QString::number(id));
        const bool isTakenBack = !latest || latest->value("status") != "in_progress";
        return isTakenBack ? QVariantMap() : Conversations::changeRequest(conversation, id, "Hotel", status, price);
    });
}

void PropertyStaff::confirmCharge() const
{
    answerLater([](StoredRecord &conversation) {
        return Conversations::addMessage(conversation, "Hotel", {{"phrase", "reply_charge_accepted"}});
    });
}

void PropertyStaff::pushMessage(const StoredRecord &conversation, const QVariantMap &message) const
{
    if (reservation_.owner == 0 || !wantsNotifications("messages", world_, reservation_.owner))
        return;
    const ThreadResponse response(reservation_, conversation, call_, world_);
    const QVariantMap thread = response.thread();
    const QVariantMap sent = response.message(message);
    // Asks the finished response, not the stored message: ThreadResponse leaves out the status of
    // an offer whose time is over, and such a message mustn't arrive as a question.
    const bool isQuestion = sent["message"].toMap()["status"] == "waiting_for_guest_response";
    const QVariantMap alert{{"title", thread["hotel_info"].toMap()["name"]}, {"body", response.textOf(message)}};
    sendPush(reservation_.owner,
             {{"aps", QVariantMap{{"alert", alert}, {"category", isQuestion ? "p2gquestion" : "p2gmsg"}}},
              {"thread", thread},
              {"message", sent}},
             world_);
}
