/*
 * Fills the table with sample conversations for the reservations of three demo accounts. The days
 * until check-in select what is said; reservations on other days get no record here. The
 * conversations are built with the static methods of Conversations, which mostly stamp the current
 * time, so setTimes() then moves messages and requests into the past. After that, last_read is
 * worked out from the final number of messages and the record is saved.
 */
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Messaging/Conversations.h"
#include "servers/Methods/Messaging/PropertyStaff.h"
#include "servers/Methods/Reservations/Reservations.h"

#include <ranges>

namespace {

// Spreads the messages after the welcome over the days before the last one.
void setTimes(StoredRecord &conversation, const QDateTime &last)
{
    constexpr double pause = 47 * 60;
    QVariantList messages = conversation.values["messages"].toList(),
                 requests = conversation.values["requests"].toList();
    // The last message falls on the given time, and the n - 1 messages after the welcome have n -
    // 2 pauses between them. With four messages, the second is dated 2 * 2820 = 5640 seconds
    // before the last.
    double time = double(last.toSecsSinceEpoch()) - pause * double(messages.size() - 2);
    // The first message must be the welcome, which keeps the time at which the reservation was
    // created.
    for (QVariant &message : messages | std::views::drop(1)) {
        QVariantMap values = message.toMap();
        values["time"] = time;
        // The message without "supersedes" is the one that made the request, so it dates the
        // creation; the newest one ends up as the last change.
        if (QVariantMap *request = Conversations::entryWithID(requests, values["request_id"].toString())) {
            if (!values.contains("supersedes"))
                request->insert("created", time);
            request->insert("last_change", time);
        }
        message = values;
        time += pause;
    }
    conversation.values.insert({{"messages", messages}, {"requests", requests}});
}

void say(StoredRecord &conversation, const char *sender, const QString &phrase, const QString &language = {})
{
    QVariantMap message{{"phrase", phrase}};
    if (!language.isEmpty())
        message["language"] = language;
    Conversations::addMessage(conversation, sender, message);
}

void ask(StoredRecord &conversation, const QString &topic, const QString &language = {})
{
    say(conversation, "Guest", "ask_" + topic);
    // Only the answer can have a language of its own.
    say(conversation, "Hotel", "answer_" + topic, language);
}

// Three pages long.
void talkAboutEverything(StoredRecord &conversation)
{
    // 14 topics with three messages each, the closing reply and the welcome make 44 messages,
    // which getMessages() delivers as 20, 20 and 4.
    const QStringList topics{"early",   "airport", "parking",    "wifi",    "breakfast", "quiet", "towels",
                             "fitness", "pool",    "restaurant", "luggage", "invoice",   "pets",  "late"};
    for (qsizetype index = 0; index < topics.size(); ++index) {
        ask(conversation, topics[index]);
        say(conversation, "Guest", QStringLiteral("thanks_%1").arg(index % 3 + 1));
    }
    say(conversation, "Hotel", "reply_thanks");
}

void makeRequests(StoredRecord &conversation)
{
    // Rows without a price are answered directly; with one, the property first makes an offer. The
    // last row has no answer, so its request stays at "waiting_for_guest_response" with a price of
    // 25.
    const struct
    {
        const char *type, *parameter;
        QVariant choice;
        double price; // that the property asks for, or 0
        const char *sender = nullptr, *answer = nullptr;
    } requests[] = {
        {"bed_preference", "configuration_id", "one_large_bed", 0, "Hotel", "declined_by_hotel"},
        {"bed_preference", "configuration_id", "two_single_beds", 0, "Hotel", "approved_free"},
        {"parking_place", "quantity", 2, 0, "Guest", "stopped_by_guest"},
        {"parking_place", "quantity", 1, 30, "Guest", "approved_charge"},
        {"extra_bed", "option_id", "extra_bed_adult", 60, "Guest", "declined_by_guest"},
        {"extra_bed", "option_id", "extra_bed_child", 0, "Hotel", "subject_of_availability_charge"},
        {"checkout_time", "checkout", 13, 0, "Hotel", "subject_of_availability_free"},
        {"checkin_time", "checkin", 10, 25},
    };
    for (const auto &[type, parameter, choice, price, sender, answer] : requests) {
        const QVariantMap asked{{"type", type}, {"parameters", QVariantMap{{parameter, choice}}}};
        QVariantMap request = asked;
        request["status"] = "in_progress";
        const qint64 id =
            Conversations::addRequest(conversation, "Guest", request, {{"asked", asked}})["id"].toLongLong();
        // The parking place for 30 goes from "in_progress" through "waiting_for_guest_response" to
        // "approved_charge", with a message for each step.
        if (price > 0)
            Conversations::changeRequest(conversation, id, "Hotel", "waiting_for_guest_response", price);
        if (answer)
            Conversations::changeRequest(conversation, id, sender, answer);
    }
}

} // namespace

// One conversation of each kind, by the days until check-in; see seedDemoReservations().
void seedDemoConversations(StoredTable &table, World &world)
{
    for (const qint64 account : {DemoAccount::Plain, DemoAccount::Member, DemoAccount::Business}) {
        for (const StoredRecord &reservation : Reservations(world).ofAccount(account)) {
            StoredRecord conversation{.owner = account, .key = reservation.key, .values = {}};
            // Added without the check for a held room in Conversations::of(), so a cancelled
            // reservation also has the welcome that setTimes() expects.
            Conversations::addWelcome(conversation, reservation);
            int hoursAgo = 1, unread = 0;
            // Negative after check-in: -1 means that it was yesterday.
            switch (Calendar::today().daysTo(reservation.values["checkin"].toDate())) {
            case -1:
                talkAboutEverything(conversation);
                unread = 1;
                break;
            case 12:
                makeRequests(conversation);
                hoursAgo = 5;
                unread = 1;
                break;
            case 45: // the property writes in its own language
                for (const char *topic : {"airport", "restaurant"})
                    ask(conversation, topic, languageOf(*propertyOf(reservation, world)));
                say(conversation, "Hotel", "message_contact");
                say(conversation, "System", "message_reminder");
                // Of a type that the application doesn't know.
                Conversations::addMessage(conversation, "Hotel",
                                          {{"phrase", "message_voucher"}, {"type", "Voucher_1"}});
                hoursAgo = 30;
                break;
            case 70:
                say(conversation, "Guest", "ask_parking");
                conversation.values["non_responsive"] = true;
                hoursAgo = 100;
                break;
            case 30:
            case 90: // cancelled
                ask(conversation, "late");
                conversation.values.insert({{"readonly", true}, {"no_phone", true}});
                hoursAgo = 200;
                break;
            case -9:
                ask(conversation, "luggage");
                say(conversation, "Guest", "thanks_2");
                conversation.values.insert({{"readonly", true}, {"old", true}});
                hoursAgo = 150;
                break;
            // Goes on with the next reservation without saving; Conversations::of() starts a
            // conversation when one is needed.
            default: continue;
            }
            setTimes(conversation, Calendar::now().addSecs(-3600 * hoursAgo));
            // Message IDs count from 1 without gaps, so the number of messages is also the newest
            // ID. With 44 messages and one unread, the guest has read up to "43".
            conversation.values["last_read"] =
                QString::number(conversation.values["messages"].toList().size() - unread);
            table.save(conversation);
        }
    }
}
