/*
 * Sorts errors of Facebook operations into categories and names these for the event log.
 * Cancellations and network errors are recognised first, because the numeric codes below have
 * their meaning only in Facebook's own domain.
 */
#include "UI/SocialSignIn/FacebookError.h"

#include "Core/Account/AccountError.h"
#include "Platform/URLLoading/URLError.h"

FacebookErrorCategory facebookErrorCategory(const Error &error)
{
    using enum FacebookErrorCategory;
    if (isLoginError(error, LoginError::Cancelled))
        return UserCancelled;
    if (error.domain() == URLError::domain())
        return Retry;
    // In a foreign domain the code isn't looked at: a real error is Other, and the absence of an
    // error is Invalid.
    if (error.domain() != FacebookErrorDomain)
        return error ? Other : Invalid;
    const int code = error.code();
    if (code == 1 || code == 2)
        return Server;
    if (code == 4 || code == 17 || code == 341)
        return Throttling;
    // The range excludes its end: 299 is still Permissions, while 300 falls through to Other.
    if (code == 10 || (code >= 200 && code < 300))
        return Permissions;
    if (code == 102 || code == 190)
        return ReopenSession;
    return code == 100 ? BadRequest : Other;
}

QString facebookErrorType(FacebookErrorCategory category)
{
    using enum FacebookErrorCategory;
    switch (category) {
    case Invalid: return "invalid_error";
    case Retry: return "retry_operation";
    case ReopenSession: return "reopen_session";
    case Permissions: return "permisions";
    case Server: return "server";
    case Throttling: return "throttling";
    case UserCancelled: return "user_cancelled";
    case BadRequest: return "bad_request";
    case Other: return "other_error";
    }
    // Reached only by a value that isn't one of the enumerators, such as one made by a cast.
    return "unknown_error";
}
