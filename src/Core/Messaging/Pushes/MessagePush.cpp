/*
 * Reads the payload of a push into identifiers, the alert text and, if they can be parsed, the
 * thread and message themselves. Notifications that the application sends use the same keys, so
 * they can be read here too.
 */
#include "Core/Messaging/Pushes/MessagePush.h"

#include "Core/Support/TypedValues.h"
#include "Kernio/RZKPostOffice.h"

using namespace P2GIntercomResponseParser;

MessagePush MessagePush::fromPayload(const QVariantMap &received)
{
    // Every field below is read from this processed copy, not from the received payload.
    const QVariantMap payload = RZKPostOffice::withoutDirectionOverrides(received).toMap();
    MessagePush push{.threadIdentifier = stringForKey(payload, "thread_id"),
                     .messageIdentifier = stringForKey(payload, "message_id"),
                     .threadUpdateInfo = messageThreadUpdateInfoFromDictionary(dictionaryForKey(payload, "thread")),
                     .message = messageFromDictionary(dictionaryForKey(payload, "message"))};
    // The identifiers inside the parsed thread and message win over "thread_id" and "message_id",
    // which remain in use when there is nothing parsed.
    if (push.threadUpdateInfo)
        push.threadIdentifier = push.threadUpdateInfo->identifier;
    if (push.message) {
        push.messageIdentifier = push.message->identifier;
        push.requestIdentifier = push.message->submittedRequestIdentifier;
    }
    const QVariantMap system = dictionaryForKey(payload, "aps");
    // The alert can be plain text or a dictionary: "Hi" and a dictionary whose "body" is "Hi" give
    // the same result.
    push.alertBody = system["alert"].typeId() == QMetaType::QString
        ? stringForKey(system, "alert")
        : stringForKey(dictionaryForKey(system, "alert"), "body");
    return push;
}
