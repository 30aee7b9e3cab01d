#include "servers/Methods/ServerCall.h"

// Accepts and discards event log uploads.
QVariant skrell(const ServerCall &, World &)
{
    return QVariantMap{{"success", true}};
}
