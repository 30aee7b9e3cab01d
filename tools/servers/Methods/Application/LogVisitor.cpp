/*
 * Acknowledges the call with success and neither reads nor stores anything.
 */
#include "servers/Methods/ServerMethods.h"

static QVariant logVisitor(const ServerCall &, World &)
{
    return QVariantMap{{"success", true}};
}
SERVER_METHOD("mobile.logVisitor", logVisitor);
