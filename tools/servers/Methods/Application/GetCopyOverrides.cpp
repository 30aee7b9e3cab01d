#include "servers/Methods/ServerMethods.h"

// No text is being tried out.
static QVariant getCopyOverrides(const ServerCall &, World &)
{
    return QVariantMap{{"last_change", 0}, {"tags", QVariantList()}};
}
SERVER_METHOD("mobile.getCopyOverrides", getCopyOverrides);
