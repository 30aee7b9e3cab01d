#include "servers/Methods/Notifications/Pushes.h"

#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

static StoredTable devices(World &world)
{
    return world.table("devices");
}

void sendPush(qint64 accountID, const QVariantMap &payload, World &world)
{
    for (const StoredRecord &device : devices(world).ownedBy(accountID))
        world.deliverPush(device.key, payload);
}

// The device belongs to the account that is signed in on it, if any.
static QVariant updateDeviceInfo(const ServerCall &call, World &world)
{
    const QString token = call.text("device_token").remove(0, QStringLiteral("ota").size());
    if (!token.isEmpty()) {
        StoredTable table = devices(world);
        StoredRecord device = table.findByKey(token).value_or(StoredRecord{.key = token, .values = {}});
        const auto account = accountOf(call, world);
        device.owner = account ? account->id : 0;
        table.save(device);
    }
    return QVariantMap{{"message", "ok"}};
}
SERVER_METHOD("mobile.updateDeviceInfo", updateDeviceInfo);

static QVariant pushReception(const ServerCall &call, World &)
{
    return QVariantMap{{"message", call.has("id") && call.has("update_status") ? "ok" : "unknown push"}};
}
SERVER_METHOD("mobile.pushReception", pushReception);

// Arguments: the "email" of an account and the "payload".
static QVariant push(const ServerCall &call, World &world)
{
    const auto account = Accounts(world).findByEmail(call.text("email"));
    if (!account)
        return serverFault(ServerFaultCode::NotFound, call, "unknown account");
    sendPush(account->id, call.value("payload").toMap(), world);
    return QVariantMap{{"ok", 1}};
}
SERVER_CONTROL("push", push);
