/*
 * Turns a failed profile update into an editor error. An RPC error is searched for the server
 * arguments it names, and the matching keys are logged and put into an InvalidFields error;
 * without a match the result is Unknown. The cause is kept in the details.
 */
#include "Core/Account/Editing/ProfileEditorError.h"

#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"

static Error editorError(ProfileEditorError code, const Error &cause, QVariantMap details = {})
{
    if (cause)
        details.insert({{"message", cause.message()}, {"underlyingError", QVariant::fromValue(cause)}});
    return {RZUserProfileEditorErrorDomain, int(code), details};
}

static bool namesArgument(const Error &fault, const QString &argument)
{
    const QVariant errors = fault.details().value("RPCErrorsList");
    // Without a list of errors, the message text is searched, so "Invalid ZIP" names "zip". With a
    // list, an entry's field must match exactly.
    if (!errors.isValid())
        return fault.message().contains(argument, Qt::CaseInsensitive);
    return std::ranges::any_of(errors.toList(),
                               [&](const QVariant &entry) { return entry.toMap().value("field") == argument; });
}

Error unknownProfileEditorError(const Error &cause)
{
    return editorError(ProfileEditorError::Unknown, cause);
}

Error profileEditorErrorFor(const Error &cause, const ArgumentsByKey &arguments)
{
    // Errors of other domains name no arguments, and return before any event is tracked.
    if (cause.domain() != RPCErrorDomain)
        return unknownProfileEditorError(cause);

    QStringList keys;
    for (const auto &[key, argument] : arguments) {
        // No break here: one error can name several arguments, and keys that share an argument are
        // all reported.
        if (namesArgument(cause, argument))
            keys += key;
    }
    const QString event =
        keys.isEmpty() ? "ios_profile_fields_error_other" : "ios_profile_fields_error_failed_server_side_validation";
    EventLog::skrell(event, cause, keys.isEmpty() ? QVariantMap() : QVariantMap{{"keyPaths", keys}});
    GoogleAnalyticsHelper::trackEvent(event, "Edit Profile", keys.join(','));
    if (keys.isEmpty())
        return unknownProfileEditorError(cause);
    return editorError(ProfileEditorError::InvalidFields, cause, {{RZUserProfileEditorInvalidFieldsKey, keys}});
}
