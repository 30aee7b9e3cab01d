#include "servers/Methods/ServerMethods.h"

// Accepts and discards event log uploads.
static QVariant skrell(const ServerCall &, World &)
{
    return QVariantMap{{"success", true}};
}
SERVER_METHOD("mobile.skrell", skrell);
