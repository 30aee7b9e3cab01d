/*
 * Stores the notifications and the unconfirmed deletions in one encrypted dictionary, tagged with
 * the account they belong to. Every operation is put on the same queue, which gives loads, saves
 * and removals their order. Results go back to the main queue.
 */
#include "Core/Notifications/Center/NotificationsPersistence.h"

#include "Core/Notifications/Center/NotificationsParsing.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/EncryptedDictionary.h"
#include "Core/Tracking/EventLog.h"

using namespace NotificationsParsing;

namespace {

EncryptedDictionary storedNotifications()
{
    return {"NotificationsModel", "notifications"};
}

// Identifies the account by a fingerprint of its token, so that the token itself isn't written to
// the storage.
QString currentAccount()
{
    return accountFingerprint(RequestIdentity::current().authToken);
}

QVariantList listOf(const NotificationRecords &notifications)
{
    QVariantList list;
    for (const NotificationRecord &notification : notifications)
        list << dictionaryFromNotification(notification);
    return list;
}

NotificationRecords notificationsIn(const QVariant &list)
{
    NotificationRecords notifications;
    for (const QVariant &entry : list.toList()) {
        if (auto notification = notificationFromDictionary(entry.toMap()))
            notifications.push_back(std::move(*notification));
    }
    return notifications;
}

} // namespace

void NotificationsPersistence::load(std::function<void(const Contents &)> completion) const
{
    // The account is read here, when the call is made, and not when the block runs. Otherwise a
    // sign-in or sign-out in between would tie the contents to the wrong account.
    queue_.async([completion = std::move(completion), account = currentAccount()] {
        Error error;
        QVariantMap stored = storedNotifications().read(&error);
        if (error)
            EventLog::skrell("NotificationsPersistence", error);
        // Contents of another account are dropped from the copy in memory, so that both lists come
        // out empty. The storage itself stays as it is until the next save or removal.
        if (stored["account"] != account)
            stored.clear();
        const Contents contents{notificationsIn(stored["notifications"]), notificationsIn(stored["deleted"])};
        DispatchQueue::main().async([=] { completion(contents); });
    });
}

void NotificationsPersistence::save(const Contents &contents) const
{
    queue_.async([contents, account = currentAccount()] {
        const Error error = storedNotifications().modify([&](QVariantMap &stored) {
            stored = {{"account", account},
                      {"notifications", listOf(contents.notifications)},
                      {"deleted", listOf(contents.deleted)}};
        });
        logIfFailed("Saving the notifications", error);
    });
}

void NotificationsPersistence::removeAll() const
{
    queue_.async([] { storedNotifications().removeAll(); });
}

void NotificationsPersistence::afterSaving(std::function<void()> completion) const
{
    // Does no work of its own: its turn on the queue comes after the earlier calls, and that is
    // the signal.
    queue_.async([completion = std::move(completion)] { DispatchQueue::main().async(completion); });
}
