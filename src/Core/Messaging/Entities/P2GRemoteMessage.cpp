/*
 * Compares two messages through tuples of references to their fields. Fields missing from the
 * tuple, such as the translation and awaitingSupersedesUpdate, can differ between messages that
 * count as equal.
 */
#include "Core/Messaging/Entities/P2GRemoteMessage.h"

#include <tuple>

bool operator==(const P2GRemoteMessage &a, const P2GRemoteMessage &b)
{
    const auto content = [](const P2GRemoteMessage &message) {
        return std::tie(message.identifier, message.timestamp, message.text, message.read, message.type,
                        message.senderType, message.senderName, message.senderImageURL, message.fallbackURL,
                        message.supersedes, message.supersededBy, message.submittedRequestIdentifier,
                        message.submittedRequestStatus, message.submittedRequestStatusDescription);
    };
    return content(a) == content(b);
}
