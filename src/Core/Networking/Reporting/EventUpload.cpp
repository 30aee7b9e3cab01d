/*
 * Prepares a batch of logged events and uploads it from the main thread. The completion gets true
 * when the call succeeds and false when it fails.
 */
#include "Core/Networking/Reporting/EventUpload.h"

#include "Core/Networking/RPCManager.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "FoundationExtensions/MainThread.h"

QVariantList eventsWithToken(QVariantList data)
{
    const QString token = RequestIdentity::current().authToken;
    for (QVariant &event : data) {
        QVariantMap values = event.toMap();
        // Taken out of the event, so the fingerprint itself isn't uploaded. Events without an
        // account stay as they were.
        const QString account = values.take("account").toString();
        if (account.isEmpty())
            continue;
        // Events logged under another account must not carry the present user's token.
        if (account == accountFingerprint(token))
            values.insert("auth_token", token);
        event = values;
    }
    return data;
}

void uploadEvents(QVariantMap events, std::function<void(bool isTaken)> completion)
{
    events["data"] = eventsWithToken(events["data"].toList());
    dispatchOnMainThread([events, completion = std::move(completion)] {
        RPCManager::call(
            "mobile.skrell", {}, events, [completion](const QVariant &) { completion(true); },
            [completion](const Error &) { completion(false); })
            .detach();
    });
}
