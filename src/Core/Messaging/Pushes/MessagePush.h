#pragma once

#include "Core/Messaging/Entities/P2GIntercomResponseParser.h"

// What a push about a message says.
struct MessagePush
{
    static MessagePush fromPayload(const QVariantMap &payload);

    QString threadIdentifier; // empty if the push isn't about a thread
    QString messageIdentifier;
    std::optional<qint64> requestIdentifier;
    QString alertBody;
    // The thread and the message as they are now, if the push has them.
    std::optional<P2GMessageThreadUpdateInfo> threadUpdateInfo;
    std::shared_ptr<P2GRemoteMessage> message;
};
