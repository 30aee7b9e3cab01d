/*
 * Answers each call with success and ignores its arguments.
 */
#include "servers/Methods/ServerCall.h"

QVariant logVisitor(const ServerCall &, World &)
{
    return QVariantMap{{"success", true}};
}
