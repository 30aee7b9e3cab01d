#pragma once

#include "Platform/Foundation/Error.h"

inline const QString RZLoginErrorDomain = QStringLiteral("RZLoginErrorDomain");
// In the details of FacebookEmailHasAccount.
inline const QString RZLoginErrorFacebookEmailKey = QStringLiteral("RZLoginErrorFacebookEmailKey");

enum class LoginError {
    Other = 1,
    TooManyAttempts,
    AuthenticationFailed,
    FacebookEmailHasAccount, // the account's password is needed to link the two
    Cancelled,               // by the user, a newer request or a change of account; show nothing
    MissingCredentials,
    MethodUnavailable,
    SignedOut,
};

inline Error loginError(LoginError code, const QVariantMap &details = {})
{
    return {RZLoginErrorDomain, int(code), details};
}

inline bool isLoginError(const Error &error, LoginError code)
{
    return error.is(RZLoginErrorDomain, int(code));
}

// The error to show for a failed "mobile.login" call. Its details hold the cause under "underlyingError".
Error loginErrorForFailure(const Error &cause);
// What to tell the user about a failed login.
QString loginFailureText(const Error &error);
// Gives the server's Facebook errors a translated message.
Error withFacebookMessage(const Error &error);
Error generalFBError();
// Offline, connection lost or timed out.
bool isConnectionProblem(const Error &error);
