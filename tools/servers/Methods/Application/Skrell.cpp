#include "servers/Methods/ServerMethods.h"

// Events of the application's log: taken in and forgotten.
static QVariant skrell(const ServerCall &, World &)
{
    return QVariantMap{{"success", true}};
}
SERVER_METHOD("mobile.skrell", skrell);
