#include "servers/Methods/ServerCall.h"

// No text is being tried out.
QVariant getCopyOverrides(const ServerCall &, World &)
{
    return QVariantMap{{"last_change", 0}, {"tags", QVariantList()}};
}
