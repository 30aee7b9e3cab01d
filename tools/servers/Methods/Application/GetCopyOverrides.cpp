#include "servers/Methods/ServerMethods.h"

// There are no copy experiments.
static QVariant getCopyOverrides(const ServerCall &, World &)
{
    return QVariantMap{{"last_change", 0}, {"tags", QVariantList()}};
}
SERVER_METHOD("mobile.getCopyOverrides", getCopyOverrides);
