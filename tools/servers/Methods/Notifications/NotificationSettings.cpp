/*
 * Keeps what each account wants to be notified of and works out when the free cancellation of a
 * reservation ends. An account has one record, whose values hold the choices for types and for
 * single reservations side by side. All functions read it through choicesOf, and only
 * changeNotificationSettings writes it. The defaults lie with the readers: a missing type counts
 * as on, a missing reservation number as off.
 */
#include "servers/Methods/Notifications/NotificationSettings.h"

#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/World.h"

namespace {

// The phrases are "notification_type_<type>".
const QStringList types{"messages", "checkin", "guides"};

// The account's choices, by type or, for reminders of free cancellation, by reservation number. The types are on at
// first, these reminders aren't.
StoredRecord choicesOf(qint64 accountID, World &world)
{
    const auto stored = world.table("notification_settings").ownedBy(accountID);
    // An account without a record gets a new one with its owner filled in, which isn't stored
    // until someone saves it.
    return stored.empty() ? StoredRecord{.owner = accountID, .key = {}, .values = {}} : stored.front();
}

} // namespace

QDate endOfFreeCancellation(const StoredRecord &reservation, int daysAhead, World &world)
{
    // Counted from the present day at the property, which can differ from the day elsewhere.
    const QDate earliest = timeAt(*propertyOf(reservation, world)).date().addDays(daysAhead);
    const QDate checkin = reservation.values["checkin"].toDate();
    QDate end;
    for (const QVariant &room : reservation.values["rooms"].toList()) {
        const QVariantMap values = room.toMap();
        const QDate last = lastFreeCancellationDay(values, checkin);
        // Rooms whose last day is too early are passed over instead of ending the search. If the
        // earliest day allowed is the 6th and the rooms end on the 5th, 8th and 10th, the result
        // is the 8th.
        if (values["refundable"].toBool() && !values.contains("cancelled") && last >= earliest)
            end = end.isValid() ? std::min(end, last) : last;
    }
    return end;
}

QVariantList notificationSettings(const ServerCall &call, World &world, qint64 accountID)
{
    const QVariantMap choices = choicesOf(accountID, world).values;
    QVariantList settings;
    for (const QString &type : types)
        settings << QVariantMap{{"type", type},
                                {"name", phrase("notification_type_" + type, call.language())},
                                {"enabled", choices.value(type, true)}};
    return {QVariantMap{{"title", phrase("notification_group_stay", call.language())},
                        {"desc", phrase("notification_group_stay_description", call.language())},
                        {"notifications", settings}}};
}

bool changeNotificationSettings(const QStringList &changes, World &world, qint64 accountID)
{
    StoredRecord choices = choicesOf(accountID, world);
    for (const QString &change : changes) {
        const QStringList parts = change.split("::");
        const bool isReminder =
            parts.size() == 3 && parts[0] == "free_cancellation" && Reservations(world).findOwned(parts[1], accountID);
        // Returns before anything is saved, so one unknown change discards the whole list. A
        // reservation of another account counts as unknown.
        if (!isReminder && !(parts.size() == 2 && types.contains(parts[0])))
            return false;
        // The key is the part before the last: "checkin::0" switches "checkin" off, and
        // "free_cancellation::123::1" switches the reminder for 123 on. Any last part but "1"
        // means off.
        choices.values.insert(parts[parts.size() - 2], parts.last() == "1");
    }
    world.table("notification_settings").save(choices);
    return true;
}

bool wantsNotifications(const QString &type, World &world, qint64 accountID)
{
    return choicesOf(accountID, world).values.value(type, true).toBool();
}

QVariantMap cancellationReminders(const QStringList &numbers, World &world, qint64 accountID)
{
    const QVariantMap choices = choicesOf(accountID, world).values;
    QVariantMap reminders;
    for (const QString &number : numbers) {
        if (const auto reservation = Reservations(world).findOwned(number, accountID)) {
            // Asks for at least one day ahead, so a reservation whose free cancellation ends today
            // gives -1 even if the reminder was chosen.
            const bool isPossible = endOfFreeCancellation(*reservation, 1, world).isValid();
            reminders.insert(number, isPossible ? int(choices[number].toBool()) : -1);
        }
    }
    return reminders;
}

std::vector<std::pair<StoredRecord, QDate>> dueCancellationReminders(World &world, qint64 accountID)
{
    constexpr int daysBefore = 3;
    const QVariantMap choices = choicesOf(accountID, world).values;
    std::vector<std::pair<StoredRecord, QDate>> due;
    for (const StoredRecord &reservation : Reservations(world).ofAccount(accountID)) {
        if (!choices[reservation.key].toBool())
            continue;
        // With 0 days ahead the last day itself still counts. If today is the 1st, an end on the
        // 4th is due and one on the 5th isn't.
        const QDate end = endOfFreeCancellation(reservation, 0, world);
        if (end.isValid() && Calendar::today().daysTo(end) <= daysBefore)
            due.emplace_back(reservation, end);
    }
    return due;
}
