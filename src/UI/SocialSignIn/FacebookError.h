#pragma once

#include "Platform/Foundation/Error.h"

// Facebook's own errors, with Facebook's codes. An error with a message is one of which the user must be told.
inline const QString FacebookErrorDomain = QStringLiteral("FacebookErrorDomain");

enum class FacebookErrorCategory {
    Invalid,
    Retry,
    ReopenSession,
    Permissions,
    Server,
    Throttling,
    UserCancelled,
    BadRequest,
    Other,
};

// Of any error with which a Facebook operation can end.
FacebookErrorCategory facebookErrorCategory(const Error &error);
// The category's name in the event log.
QString facebookErrorType(FacebookErrorCategory category);
