#include "servers/Methods/ServerCall.h"

// Events of the application's log: taken in and forgotten.
QVariant skrell(const ServerCall &, World &)
{
    return QVariantMap{{"success", true}};
}
