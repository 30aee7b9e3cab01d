/*
 * Lists the notifications of an account, creates reminders when they fall due and pushes them. A
 * call of notifications() first adds what the application asks for and what is due, then applies
 * changes and marks, and builds lists and counts last, so that the response shows the result of
 * the whole call. A record holds little more than an action, a reservation number and dates;
 * notificationResponse makes the texts at each reading, and notificationsOf leaves out what no
 * longer fits the reservation. Refusals and the watches for a new day are state of the world,
 * while the dates already reminded of are kept in the reservations.
 */
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/Methods/Notifications/NotificationSettings.h"
#include "servers/Methods/Notifications/Pushes.h"
#include "servers/Methods/Payment/Cards.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/Reservations/CollectedPayment.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

// A notification is a record of its account. Its values:
//   "action": what opening it does; "bn": the reservation that it is about; "created" (seconds)
//   optional: "args", which replace those of the action; "viewed", "clicked"; "incomplete", without texts;
//   "free_until": the day in a reminder that free cancellation ends; "payment_due": the day of an announced payment;
//   "arrival": the day of arrival in a question for the hour

namespace {

// Set by refuseNotifications and obeyed by notifications(). The control fills the fields by
// position, so their order must match its arguments.
struct NotificationRefusals
{
    bool isUnsupported = false, refusesUpdates = false, hasNoSettings = false;
};

QVariantList recommendedSights(const WorldGuide &guide, const ServerCall &call)
{
    constexpr int count = 3;
    QVariantList sights;
    // Takes the landmarks in the guide's order and stops after three. A guide with fewer gives a
    // shorter list.
    for (const GuidePlace *sight : guide.places(GuidePlace::Landmark)) {
        if (sights.size() == count)
            break;
        sights += QVariantMap{{"id", QString::number(sight->id)},
                              {"title", sight->name},
                              {"text", sight->street},
                              {"image", call.webURL(u'/' + guidePhotoPath(sight->photoIds().first(), false))},
                              {"tags", QStringList{phrase("guide_" + sight->subject, call.language())}}};
    }
    return sights;
}

// Reservation and property can be missing, in which case the arguments that depend on them are
// left out.
QVariantMap argumentsOf(const QVariantMap &notification, const std::optional<StoredRecord> &reservation,
                        const WorldProperty *property, const ServerCall &call, World &world)
{
    const QString action = notification["action"].toString();
    QVariantMap arguments;
    if (reservation)
        arguments = {{"hres_id", reservation->key}, {"pincode", reservation->values["pincode"]}};
    // The first room stands for the whole stay.
    if (reservation && action == "cico-action")
        arguments.insert("rres_id", roomReservationID(*reservation, 0));
    if (reservation && action == "helpful-vote")
        arguments.insert("review_id", reservation->key);
    if (property && action == "review-posted")
        arguments.insert("hotel_id", property->id);
    if (property && action == "travel-guide")
        arguments.insert("ufi", property->city->place().id);
    if (action == "open-url")
        arguments.insert("url", call.webURL("/general." + call.language() + ".html?tmpl=docs/about"));
    if (action == "recommendation") {
        // Without a property or a guide for its city the list is empty, and so is the icon, which
        // is the first sight's picture.
        const WorldGuide *guide = property ? world.guide(property->city->place().id) : nullptr;
        const QVariantList sights = guide ? recommendedSights(*guide, call) : QVariantList();
        arguments.insert({{"title", phrase("notification_recommendation_title", call.language())},
                          {"text", phrase("notification_recommendation_text", call.language())},
                          {"icon", sights.value(0).toMap()["image"]},
                          {"landmarks", sights}});
    }
    // Comes last, so that stored arguments replace derived ones. The notification about a
    // downloaded guide relies on this: it has no reservation and brings its own "ufi".
    arguments.insert(notification["args"].toMap());
    return arguments;
}

// The city that it names, or that of its reservation. May be null.
const AtlasPlace *cityOf(const StoredRecord &notification, World &world)
{
    const qint64 ufi = notification.values["args"].toMap()["ufi"].toLongLong();
    if (const AtlasPlace *named = world.atlas().find(PlaceKind::City, ufi))
        return named;
    const auto reservation = Reservations(world).find(notification.values["bn"].toString());
    return reservation ? &propertyOf(*reservation, world)->city->place() : nullptr;
}

// What we still charge for the stay on that day. Nothing if it is cancelled, or if the property charges the guest.
double upcomingPayment(const StoredRecord &reservation, QDate day, World &world)
{
    const CollectedPayment payment(reservation);
    // Only a part that is due on exactly this day counts. Asking for today doesn't find one that
    // was due yesterday.
    const auto part = std::ranges::find(payment.parts, day, &PaymentPlan::Part::due);
    if (part == payment.parts.end() || payment.isPaid(*part) || !hasHeldRoom(reservation))
        return 0;
    return takesDirectPayment(*propertyOf(reservation, world)) ? part->amount : 0;
}

// Makes the entry for both the list and the push. Reservation, property and city are looked up at
// each call, so names and amounts follow later changes.
QVariantMap notificationResponse(const StoredRecord &notification, const ServerCall &call, World &world)
{
    const auto reservation = Reservations(world).find(notification.values["bn"].toString());
    const WorldProperty *property = reservation ? propertyOf(*reservation, world) : nullptr;
    const QString action = notification.values["action"].toString();
    QVariantMap response{
        {"id", QString::number(notification.id)},
        {"timestamp", notification.values["created"]},
        {"clicked", int(notification.values["clicked"].toBool())},
        {"viewed", int(notification.values["viewed"].toBool())},
        {"action",
         QVariantMap{{"id", action}, {"args", argumentsOf(notification.values, reservation, property, call, world)}}}};
    // The response then has neither title nor body.
    if (notification.values["incomplete"].toBool())
        return response;
    // The action names its phrases: "travel-guide" leads to "notification_travel_guide_title" and
    // "notification_travel_guide_text". A new action needs both.
    const QString tag = "notification_" + QString(action).replace('-', '_');
    const AtlasPlace *city = cityOf(notification, world);
    const PhraseValues names{{"property", property ? property->name() : QString()},
                             {"city", city ? world.atlas().name(*city, call.language()) : QString()}};
    // All reminders have the action "open-confirmation", so the date that a record carries tells
    // them apart. Each kind returns before the general texts of that action are used.
    if (const QDate end = notification.values["free_until"].toDate(); end.isValid()) {
        const QString day = phraseForDay(end, call.language());
        response.insert({{"title", phrase("notification_free_cancellation", call.language(), names)},
                         {"body", phrase("cancellation_free", call.language(), {{"date", day}})}});
        return response;
    }
    if (const QDate due = notification.values["payment_due"].toDate(); due.isValid()) {
        // The amount isn't stored. It is worked out again for the due day, so it follows changes
        // of the reservation.
        const double amount = upcomingPayment(*reservation, due, world);
        const QString price = phraseForPrice(amount, property->city->currency(), call.language());
        const QString day = phraseForDay(due, call.language());
        response.insert(
            {{"title", phrase("notification_payment_title", call.language(), names)},
             {"body", phrase("notification_payment_text", call.language(), {{"price", price}, {"date", day}})}});
        return response;
    }
    if (notification.values.contains("arrival")) {
        response.insert({{"title", phrase("notification_cico_action_title", call.language())},
                         {"body", phrase("message_reminder", call.language(), names)}});
        return response;
    }
    response.insert("title", phrase(tag + "_title", call.language(), names));
    response.insert("body", phrase(tag + "_text", call.language(), names));
    return response;
}

// Fills the table with examples for the two demo accounts, tied to an upcoming, a current and a
// rated past stay of each.
void seedNotifications(StoredTable &table, World &world)
{
    for (const qint64 account : {DemoAccount::Plain, DemoAccount::Member}) {
        StoredRecord upcoming, current, past;
        for (const StoredRecord &stay : Reservations(world).ofAccount(account)) {
            // A later stay in the list replaces an earlier one of the same kind. One that begins
            // today is current, and one that ends today is already past.
            if (stay.values["checkin"].toDate() > Calendar::today())
                upcoming = stay;
            else if (checkoutOf(stay) > Calendar::today())
                current = stay;
            else if (stay.values.contains("rating"))
                past = stay;
        }
        const auto add = [&](const QString &action, const StoredRecord &stay, qint64 created,
                             const QVariantMap &marks = {}) {
            // A kind of stay that the account lacks leaves an empty record, so its notifications
            // are skipped. Only "open-url" does without a stay.
            if (stay.key.isEmpty() && action != "open-url")
                return;
            QVariantMap values{{"action", action}, {"bn", stay.key}, {"created", created}};
            values.insert(marks);
            table.save({.owner = account, .key = {}, .values = values});
        };
        const auto hoursAgo = [](int hours) { return Calendar::now().addSecs(-3600 * hours).toSecsSinceEpoch(); };
        const auto daysAfterPastStay = [&](int days) {
            return checkoutOf(past).addDays(days).startOfDay(Qt::UTC).toSecsSinceEpoch();
        };
        const QVariantMap viewed{{"viewed", true}}, opened{{"viewed", true}, {"clicked", true}};
        add("open-confirmation", upcoming, upcoming.values["created"].toLongLong());
        add("cico-action", upcoming, hoursAgo(3));
        add("recommendation", current, hoursAgo(8));
        add("rate-checkin", current, hoursAgo(20), viewed);
        add("travel-guide", upcoming, hoursAgo(2 * 24), viewed);
        add("open-resvana-actions", upcoming, hoursAgo(4 * 24), viewed);
        add("open-url", {}, hoursAgo(6 * 24), opened);
        add("upload-photos", past, daysAfterPastStay(1), opened);
        add("review-posted", past, daysAfterPastStay(3), opened);
        add("helpful-vote", past, daysAfterPastStay(20), viewed);
        // Has no texts in the response, and unviewedCount passes over it.
        add("open-confirmation", upcoming, hoursAgo(24), {{"incomplete", true}});
    }
}

// The functions here reach the table only through this one, so the examples are passed along
// whichever of them comes first.
StoredTable notificationTable(World &world)
{
    return world.table("notifications", seedNotifications);
}

// Without the question when the guest will arrive, once the stay has begun or is cancelled, and without reminders of
// free cancellation that has ended or now ends on another day, of payments that aren't due any more, or of an arrival
// whose hour is known or that is now on another day.
std::vector<StoredRecord> notificationsOf(qint64 accountID, World &world)
{
    std::vector<StoredRecord> notifications = notificationTable(world).ownedBy(accountID);
    // Removes them from this copy only. The records stay in the table, so a notification shows
    // again if the reservation changes back.
    std::erase_if(notifications, [&](const StoredRecord &each) {
        const auto stay = Reservations(world).find(each.values["bn"].toString());
        // What has no reservation, such as a downloaded guide, can't be outdated.
        if (!stay)
            return false;
        // The last day itself still counts. If the record says the 10th and the end is now the
        // 8th, this one goes, and the 8th gets a reminder of its own from sendReminders.
        if (each.values.contains("free_until"))
            return endOfFreeCancellation(*stay, 0, world) != each.values["free_until"].toDate();
        if (each.values.contains("payment_due"))
            return upcomingPayment(*stay, each.values["payment_due"].toDate(), world) == 0;
        const QDate checkin = stay->values["checkin"].toDate();
        const bool isReminder = each.values.contains("arrival");
        // Concerns only the reminder on the day before. The general question, "cico-action", stays
        // even if the hour is known.
        if (isReminder && (each.values["arrival"].toDate() != checkin || isArrivalKnown(*stay, world)))
            return true;
        // On the day of check-in both still show, from the next day on neither does. A stay
        // without a room that is still held loses them at once.
        return (isReminder || each.values["action"] == "cico-action")
            && (!hasHeldRoom(*stay) || checkin < Calendar::today());
    });
    return notifications;
}

// Counts what notificationsOf leaves, so that the badge doesn't include entries that the list
// hides.
int unviewedCount(qint64 accountID, World &world)
{
    return int(std::ranges::count_if(notificationsOf(accountID, world), [](const StoredRecord &each) {
        return !each.values["viewed"].toBool() && !each.values["incomplete"].toBool();
    }));
}

void mark(const ServerCall &call, World &world, qint64 accountID)
{
    StoredTable table = notificationTable(world);
    const QStringList clicked = call.list("mark_notifications_as_clicked");
    const QStringList viewed = call.list("mark_notifications_as_viewed");
    const QStringList deleted = call.list("delete_notifications");
    // Only the account's own records are gone through, so an ID of another account has no effect.
    // They are copies, so a mark lasts only through the save below.
    for (StoredRecord &notification : table.ownedBy(accountID)) {
        const QString id = QString::number(notification.id);
        // Deleting goes before marking. Without the jump to the next record, the save below would
        // follow the removal.
        if (deleted.contains(id)) {
            table.remove(notification.id);
            continue;
        }
        if (clicked.contains(id))
            notification.values["clicked"] = true;
        if (viewed.contains(id))
            notification.values["viewed"] = true;
        table.save(notification);
    }
}

// The application asks for a notification when it has downloaded a guide. It replaces an earlier one about that guide.
void addRequested(const ServerCall &call, World &world, qint64 accountID)
{
    StoredTable table = notificationTable(world);
    for (const QVariant &entry : call.value("add_notifications").toList()) {
        const QVariantMap added = entry.toMap();
        const qint64 ufi = added["ufi"].toLongLong();
        // Skips requests of another type, for a city without a guide, or for an account that has
        // switched guides off.
        if (added["type"] != "travel_guide_downloaded" || !world.guide(ufi)
            || !wantsNotifications("guides", world, accountID))
            continue;
        for (const StoredRecord &earlier : table.ownedBy(accountID)) {
            // An earlier notification names its city in its arguments or through its reservation.
            // cityOf knows both ways, so one about an upcoming stay in that city is replaced too.
            const AtlasPlace *city = earlier.values["action"] == "travel-guide" ? cityOf(earlier, world) : nullptr;
            if (city && city->id == ufi)
                table.remove(earlier.id);
        }
        // Saved without send(), so it appears in the list but causes no push.
        table.save({.owner = accountID,
                    .key = {},
                    .values = {{"action", "travel-guide"},
                               {"args", QVariantMap{{"ufi", ufi}}},
                               {"created", added["created"].toLongLong()}}});
    }
}

// Saves the notification and sends its push. Returns the push's payload.
QVariantMap send(StoredRecord notification, const ServerCall &call, World &world)
{
    // Saved first, because the response carries the ID that the table assigns, and because the
    // badge below is counted from the table and should include this notification.
    notification.id = notificationTable(world).save(notification);
    const QVariantMap response = notificationResponse(notification, call, world);
    const QVariantMap system{{"alert", QVariantMap{{"title", response["title"]}, {"body", response["body"]}}},
                             {"badge", unviewedCount(notification.owner, world)},
                             {"category", "notifications"}};
    const QVariantMap payload{
        {"aps", system}, {"data", QVariantMap{{"id", response["id"]}}}, {"notification", response}};
    sendPush(notification.owner, payload, world);
    return payload;
}

void sendReminders(const ServerCall &call, World &world, qint64 accountID)
{
    // Once for each date. The reservation keeps those of each reason in a list.
    const auto remind = [&](StoredRecord &reservation, const char *remembered, const char *reason, QDate date) {
        // The same text serves as the remembered entry and as the date in the notification.
        const QString day = date.toString(Qt::ISODate);
        const QStringList days = reservation.values[remembered].toStringList();
        // If the date moves, the new day gets its own reminder. If it moves back to a day already
        // in the list, there is none.
        if (days.contains(day))
            return;
        reservation.values[remembered] = days + QStringList{day};
        // Remembered before sending, so that a call that follows the push doesn't create the
        // reminder again.
        Reservations(world).save(reservation);
        // The reason becomes the key of the date, by which notificationResponse chooses the texts
        // and notificationsOf checks whether the reminder still holds.
        send({.owner = accountID,
              .key = {},
              .values = {{"action", "open-confirmation"},
                         {"bn", reservation.key},
                         {reason, day},
                         {"created", Calendar::now().toSecsSinceEpoch()}}},
             call, world);
    };
    for (auto &[reservation, end] : dueCancellationReminders(world, accountID))
        remind(reservation, "reminded", "free_until", end);
    // The reservations are read again here, after the loop above has saved some of them. Older
    // copies would overwrite the days that it has just added to "reminded".
    for (StoredRecord &reservation : Reservations(world).ofAccount(accountID)) {
        const QDate tomorrow = Calendar::today().addDays(1);
        // Today is included for the case that no call came yesterday. If the payment was announced
        // then, the remembered day prevents a second push.
        for (const QDate day : {Calendar::today(), tomorrow}) {
            if (upcomingPayment(reservation, day, world) > 0)
                remind(reservation, "announced", "payment_due", day);
        }
        // Of the reminders in this loop only the question for the hour depends on a setting.
        // Payments are announced whatever the account has chosen for the types.
        if (reservation.values["checkin"].toDate() == tomorrow && hasHeldRoom(reservation)
            && !isArrivalKnown(reservation, world) && wantsNotifications("checkin", world, accountID))
            remind(reservation, "asked", "arrival", tomorrow);
    }
}

struct ReminderWatches
{
    // By the call's "auth_token", so another call of the same session replaces its watch instead
    // of adding one that would remind twice.
    std::map<QString, Subscription> bySession;
};

// Each argument adds its part to the response.
QVariant notifications(const ServerCall &call, World &world)
{
    const auto account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    const NotificationRefusals &refusals = world.state<NotificationRefusals>();
    // Both steps come before the lists and counts below, so new notifications are already in this
    // response.
    addRequested(call, world, account->id);
    sendReminders(call, world, account->id);
    // A window can stay open for days. This call has its language, and a token that ends with the session.
    const auto remind = [call, &world] {
        // Looks the account up at the time of the reminder, because the token may have ended since
        // the call.
        if (const auto reminded = accountOf(call, world))
            sendReminders(call, world, reminded->id);
    };
    // Not at midnight, because a push can make a sound.
    const auto dayFromNine = [] { return Calendar::now().toTimeZone(Calendar::zone()).addSecs(-9 * 3600).date(); };
    // Taking nine hours off the time moves the change of the day: at 8:59 the function still gives
    // the day before, at 9:00 the new one.
    world.state<ReminderWatches>().bySession[call.text("auth_token")] = Calendar::observeDay(dayFromNine, remind);
    QVariantMap response;
    const QStringList changes = call.list("set_notifications_settings");
    if (!changes.isEmpty() || call.has("mark_notifications_as_clicked") || call.has("mark_notifications_as_viewed")
        || call.has("delete_notifications")) {
        // A refusal leaves the settings untouched, and one unknown change prevents the marks too.
        // An empty list of changes succeeds, so a call that only marks or deletes gets through.
        const bool isUpdated = !refusals.refusesUpdates && changeNotificationSettings(changes, world, account->id);
        if (isUpdated)
            mark(call, world, account->id);
        response.insert("update_status", isUpdated ? "ok" : "failed");
    }
    if (call.flag("all_notification")) {
        response.insert("not_supported", refusals.isUnsupported);
        QVariantList list;
        for (const StoredRecord &notification : notificationsOf(account->id, world))
            list << notificationResponse(notification, call, world);
        // When notifications are refused as unsupported, the response has the flag but no list,
        // which differs from an empty list.
        if (!refusals.isUnsupported)
            response.insert("notifications", list);
    }
    if (call.flag("badge_count"))
        response.insert("badge_count", unviewedCount(account->id, world));
    if (call.flag("notifications_settings") && !refusals.hasNoSettings)
        response.insert("notifications_settings", notificationSettings(call, world, account->id));
    if (call.has("hres_free_cancellation_optin"))
        response.insert("hres_free_cancellation_optin",
                        cancellationReminders(call.list("hres_free_cancellation_optin"), world, account->id));
    return response;
}
SERVER_METHOD("mobile.notifications", notifications);

// Adds a notification and sends its push. Arguments: the "email" of an account, the "action", and optionally the number
// of a reservation, "bn", the action's "args" and the "languagecode".
QVariant notify(const ServerCall &call, World &world)
{
    const auto account = Accounts(world).findByEmail(call.text("email"));
    if (!account || !call.has("action"))
        return serverFault(ServerFaultCode::NotFound, call, "unknown account or no action");
    // Without "bn" or "args" the values are empty, which the readers take for no reservation and
    // no replaced arguments. The payload is returned, so the caller sees what was pushed.
    return send({.owner = account->id,
                 .key = {},
                 .values = {{"action", call.text("action")},
                            {"bn", call.text("bn")},
                            {"args", call.value("args")},
                            {"created", Calendar::now().toSecsSinceEpoch()}}},
                call, world);
}
SERVER_CONTROL("notify", notify);

// Each of "not_supported", "updates" and "settings" is refused from now on if it is 1.
QVariant refuseNotifications(const ServerCall &call, World &world)
{
    // Sets all three at once, so an earlier refusal ends unless its argument is given again.
    world.state<NotificationRefusals>() = {call.flag("not_supported"), call.flag("updates"), call.flag("settings")};
    return QVariantMap{{"ok", 1}};
}
SERVER_CONTROL("refuseNotifications", refuseNotifications);

} // namespace
