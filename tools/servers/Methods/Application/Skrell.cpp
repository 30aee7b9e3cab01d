#include "servers/Methods/History/HotelHistory.h"
#include "servers/Methods/ServerMethods.h"

// An upload of the event log: parallel lists with one element for each event.
static QVariant skrell(const ServerCall &call, World &world)
{
    const QVariantList messages = call.value("message").toList(), data = call.value("data").toList(), timestamps = call.value("timestamp").toList();
    for (qsizetype i = 0; i < messages.size(); ++i)
        applyCloudEvent(messages[i].toString(), data.value(i).toMap(), timestamps.value(i).toLongLong(), world);
    return QVariantMap{{"success", true}};
}
SERVER_METHOD("mobile.skrell", skrell);
