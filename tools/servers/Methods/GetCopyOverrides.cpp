#include "servers/Methods/ServerCall.h"

// There are no copy experiments.
QVariant getCopyOverrides(const ServerCall &, World &)
{
    return QVariantMap{{"last_change", 0}, {"tags", QVariantList()}};
}
