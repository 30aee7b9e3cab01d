/*
 * Translates failures of the server and the connection into login errors and texts for the user.
 * loginErrorForFailure() tries the causes in order: connection, Facebook, then the other server
 * codes, with a generic message as the last resort. loginFailureText() picks the text for an error
 * and sends raw URL errors through the same mapping first.
 */
#include "Core/Account/AccountError.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Platform/URLLoading/URLError.h"

static QString facebookMessage(const Error &error)
{
    // Codes are compared only within RPCErrorDomain, since the same number in another domain means
    // something else. An empty result tells the callers that the error isn't one of these.
    switch (error.domain() == RPCErrorDomain ? error.code() : 0) {
    case RPCErrorCodeFacebookUnknown: return translatedStringForTag("facebook_error_unknown");
    case RPCErrorCodeFacebookAuthenticate: return translatedStringForTag("facebook_authenticate");
    case RPCErrorCodeFacebookAlreadyConnectedToDifferentAccount:
        return translatedStringForTag("facebook_already_connected_to_diff_account");
    case RPCErrorCodeFacebookEmailDidntAllowEmail: return translatedStringForTag("facebook_user_didnt_allow_email");
    default: return {};
    }
}

Error loginErrorForFailure(const Error &cause)
{
    const auto error = [&](LoginError code, const QString &message, QVariantMap details = {}) {
        // Inserting into the given details replaces equal keys, so the message and the cause set
        // here win.
        details.insert({{"message", message}, {"underlyingError", QVariant::fromValue(cause)}});
        return loginError(code, details);
    };
    if (isConnectionProblem(cause))
        return error(LoginError::Other, translatedStringForTag("no_internet_message"));
    // The Facebook codes without a fixed text, such as RPCErrorCodeFacebookCustom, give an empty
    // message here and go on to the switch below.
    if (const QString message = facebookMessage(cause); !message.isEmpty())
        return error(LoginError::Other, message);

    switch (cause.domain() == RPCErrorDomain ? cause.code() : 0) {
    case RPCErrorCodeTooManyRequests:
    case RPCErrorCodeTooManyParalellRequests:
        return error(LoginError::TooManyAttempts, translatedStringForTag("login_failed_too_many_calls"));
    case RPCErrorCodeAuthStatusFailed:
    case RPCErrorCodeAuthStatusUserUnknown:
        return error(LoginError::AuthenticationFailed, translatedStringForTag("login_failed_message"));
    case RPCErrorCodeFacebookAccountsMustBeMerged:
        // Passes no text, but hands on the email from the server's details, which the caller needs
        // for linking the accounts.
        return error(LoginError::FacebookEmailHasAccount, {},
                     {{RZLoginErrorFacebookEmailKey, cause.details()["RPCErrorFacebookEmail"]}});
    case RPCErrorCodeFacebookCustom:
    // For these codes the text comes from the cause itself and is shown untranslated.
    case RPCErrorCodeWechatCustom: return error(LoginError::Other, cause.message());
    default: return error(LoginError::Other, translatedStringForTag("generic_error_message"));
    }
}

QString loginFailureText(const Error &error)
{
    // A timeout, for example, becomes the text for "no_internet_message", and a URL error that
    // isn't a connection problem becomes the generic one.
    if (error.domain() == URLError::domain()) // its own message is for developers
        return loginErrorForFailure(error).message();
    if (const QString message = error.message(); !message.isEmpty())
        return message;
    return translatedStringForTag(isLoginError(error, LoginError::MethodUnavailable) ? "sign_in_method_unavailable"_tag
                                                                                     : "generic_error_message"_tag);
}

Error withFacebookMessage(const Error &error)
{
    // Domain, code and the other details are kept, so callers can still tell errors apart; an
    // error without a Facebook message comes back with its details unchanged.
    QVariantMap details = error.details();
    if (const QString message = facebookMessage(error); !message.isEmpty())
        details["message"] = message;
    return {error.domain(), error.code(), details};
}

Error generalFBError()
{
    return {"fb_general_error", -1};
}

bool isConnectionProblem(const Error &error)
{
    // Takes the code only from URLError's domain, so that an equal number from elsewhere isn't
    // mistaken for a lost connection.
    const int code = error.domain() == URLError::domain() ? error.code() : 0;
    return code == URLError::NotConnectedToInternet || code == URLError::ConnectionLost || code == URLError::TimedOut;
}
