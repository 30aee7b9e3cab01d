/*
 * Names the fault codes of the account methods and builds the fault maps that carry them. Both
 * helpers end in serverFault(), so account faults have the same form as the general ones.
 */
#pragma once

#include "servers/Methods/ServerCall.h"

enum class AccountFault {
    AlreadyExists = -3,
    InvalidArgument = 1002,
    TooManyAttempts = 1007,
    TooManyResets = 1008,
    WrongPassword = 3004,
    FacebookUnknown = 3021,
    FacebookNeedsMerge = 3022,
    FacebookExpired = 3023,
    FacebookLinkedElsewhere = 3024,
    FacebookNotLinked = 3025,
    FacebookWithoutEmail = 3027,
    UnknownUser = 3028,
    WeChatUnknown = 3029,
};

inline QVariantMap accountFault(AccountFault code, const ServerCall &call, const QString &message)
{
    /* The cast keeps the number: WrongPassword is passed on as 3004. */
    return serverFault(ServerFaultCode(code), call, message).toMap();
}

inline QVariantMap unknownAccountFault(const ServerCall &call)
{
    return accountFault(AccountFault::UnknownUser, call, QStringLiteral("no account has this e-mail address"));
}
