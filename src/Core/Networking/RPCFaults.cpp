/*
 * Recognizes errors inside response contents and converts them to Error objects.
 * errorFromResponse() finds the fault with faultIn() and its text with messageOf(), while
 * errorForInvalidResponse() uses faultIn() to tell explained failures from unexplained ones. An
 * empty Error means that nothing was found.
 */
#include "Core/Networking/RPCFaults.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "Kernio/RZKParcel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"

namespace {

// A fault is either under the "fault" key or is the entire response.
QVariant faultIn(const QVariantMap &payload)
{
    if (const QVariant fault = payload.value("fault"); !isNullValue(fault))
        return fault;
    // An ordinary response may also have a message and a code, so one unknown key is enough to
    // rule out a fault: {message, code} is one, {message, code, hotels} is not.
    static const QSet<QString> known{"message", "code", "errors", "show_message", "fb_email", "user_messge"};
    const QStringList keys = payload.keys();
    const bool isFault = payload.contains("message") && payload.contains("code")
        && std::ranges::all_of(keys, [](const QString &key) { return known.contains(key); });
    return isFault ? QVariant(payload) : QVariant();
}

QString messageOf(const QVariantMap &fault, const QString &methodName)
{
    // The first of these keys that holds a string wins. "message" is tried after them and loses
    // its method prefix: "resvanas.getHotels:No rooms" becomes "No rooms".
    for (const char *key : {"show_message", "user_messge", "string"}) {
        if (const auto message = objectForKey<QString>(fault, key))
            return *message;
    }
    if (const auto message = objectForKey<QString>(fault, "message"))
        return QString(*message).remove(methodName + ':');
    return translatedStringForTag("undefined_rpc_error");
}

} // namespace

Error errorFromResponse(const QVariant &payload, const QString &methodName)
{
    const QVariantMap entries = payload.toMap();
    const QVariant found = faultIn(entries);
    if (isNullValue(found)) {
        // Looks like a fault but has other keys too, so it is logged and then treated as a
        // success.
        if (entries.contains("message") && entries.contains("code"))
            EventLog::skrell("Suspicious response", SkrellType::Error,
                             {{"call", methodName}, {"keys", QStringList(entries.keys())}});
        return {};
    }
    // A fault of another type, such as plain text, has no entries to read a code or message from.
    if (found.typeId() != QMetaType::QVariantMap)
        return badResponseError();
    const QVariantMap fault = found.toMap();
    QVariantMap details{{"message", messageOf(fault, methodName)}};
    if (fault.value("errors").typeId() == QMetaType::QVariantList) {
        QVariantList errors;
        for (const QVariantMap &error : arrayOfDictsForKey(fault, "errors"))
            errors.append(error);
        details.insert("RPCErrorsList", errors);
    }
    if (const auto email = objectForKey<QString>(fault, "fb_email"))
        details.insert("RPCErrorFacebookEmail", *email);
    // A fault without a numeric code gets the bad response code but keeps its message.
    return {RPCErrorDomain, numberValue<int>(fault.value("code")).value_or(RPCErrorCodeBadResponse), details};
}

std::vector<Error> errorsFromXYResponse(const QVariant &payload)
{
    std::vector<Error> errors;
    for (const QVariant &entry : payload.toMap().value("errors").toList()) {
        const QVariantMap error = entry.toMap();
        // Entries that lack either key are skipped.
        if (error.contains("status") && error.contains("text"))
            errors.push_back(errorWithResvanaCode(intForKey(error, "status"), stringForKey(error, "text")));
    }
    return errors;
}

void reportRefusedToken(const Error &error)
{
    // Posts from the main queue, so observers run there and not on the caller's thread.
    if (isRefusedToken(error))
        DispatchQueue::main().async([] { NotificationCenter::post(AuthTokenRefusedNotification); });
}

Error errorForInvalidResponse(const RZKParcel &parcel)
{
    // A status of 400 or more counts here only if the content has no fault: a 404 with a fault
    // gives an empty Error, which leaves the details to errorFromResponse(). Null content is an
    // error whatever the status.
    const bool isRefusal = parcel.response.status >= 400 && isNullValue(faultIn(parcel.content.toMap()));
    return isNullValue(parcel.content) || isRefusal ? badResponseError() : Error();
}
