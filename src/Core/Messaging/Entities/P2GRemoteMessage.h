#pragma once

#include "Core/Messaging/Entities/P2GEntity.h"
#include "Core/Messaging/Entities/SubmittedRequestStatus.h"

#include <memory>
#include <vector>

// A message that the server holds. Its holders share one instance, so what came from the server never changes in place:
// the thread replaces the message.
struct P2GRemoteMessage : P2GMessage
{
    QString identifier;
    bool read = false;
    QString clientUUID; // of the local message that it confirms
    QString supersedes;
    QString supersededBy;
    std::optional<SubmittedRequestStatus> submittedRequestStatus;
    QString submittedRequestStatusDescription;
    // The guest has answered the request in this message, and the message that replaces it hasn't arrived.
    bool awaitingSupersedesUpdate = false;

    // Compares what the server sends, except for the client's UUID.
    friend bool operator==(const P2GRemoteMessage &a, const P2GRemoteMessage &b);
};

using P2GRemoteMessages = std::vector<std::shared_ptr<P2GRemoteMessage>>;
