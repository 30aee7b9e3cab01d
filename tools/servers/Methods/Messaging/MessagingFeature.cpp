/*
 * Keeps for an account whether messaging with properties is enabled and whether it was before. The
 * server method optionally stores a change and then answers with the current state, which it reads
 * back through messagingFeatureOf(); an account without a record has both flags set.
 */
#include "servers/Methods/Messaging/MessagingFeature.h"

#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

QVariantMap messagingFeatureOf(qint64 accountID, World &world)
{
    const auto stored = world.table("messaging_features").findByKey(QString::number(accountID));
    return stored ? stored->values : QVariantMap{{"is_enabled", true}, {"was_enabled", true}};
}

// With a "disabled_timestamp", "UPDATE" records that the user had the feature.
static QVariant getP2GFeatureStatus(const ServerCall &call, World &world)
{
    const auto account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    if (const QString action = call.text("action"); !action.isEmpty()) {
        StoredTable table = world.table("messaging_features");
        const QString key = QString::number(account->id);
        StoredRecord feature =
            table.findByKey(key).value_or(StoredRecord{.owner = account->id, .key = key, .values = {}});
        const bool isUpdate = action == "UPDATE";
        // Replaces both flags: "UPDATE" with the timestamp gives disabled but enabled before,
        // "UPDATE" alone sets both, and another action clears both.
        feature.values = {{"is_enabled", isUpdate && !call.has("disabled_timestamp")}, {"was_enabled", isUpdate}};
        table.save(feature);
    }
    return QVariantMap{{"status", "success"}, {"data", messagingFeatureOf(account->id, world)}};
}
SERVER_METHOD("mobile.getP2GFeatureStatus", getP2GFeatureStatus);
