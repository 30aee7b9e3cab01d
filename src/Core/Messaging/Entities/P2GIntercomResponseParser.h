#pragma once

#include "Core/Messaging/Entities/P2GMessageThread.h"

#include <QVariant>

// One page of a thread.
struct P2GGetMessagesResponse
{
    P2GRemoteMessages messages; // oldest first
    QString beforeToken;        // for the next older page; empty if there is none
    QString afterToken;         // for messages newer than this page
    P2GMessageThreadUpdateInfo threadUpdateInfo;
};

using P2GMessageThreads = std::vector<P2GMessageThreadWithRecentMessages>;

// Reads the JSON of the messaging service, which the thread store uses as its format too. Invalid content gives
// nullopt. Thread-safe.
namespace P2GIntercomResponseParser {
// One invalid message invalidates the page, so that no message is ever missing in the middle of a thread.
std::optional<P2GGetMessagesResponse> getMessagesResponseFromResponseJSON(const QVariant &json);
// An invalid recent message only ends the thread's list of them.
std::optional<P2GMessageThreads> messageThreadsFromResponseJSON(const QVariant &json);

std::optional<P2GMessageThreadUpdateInfo> messageThreadUpdateInfoFromDictionary(const QVariantMap &record);
QVariantMap dictionaryFromThread(const P2GMessageThread &thread);

// Null if a required value is missing.
std::shared_ptr<P2GRemoteMessage> messageFromDictionary(const QVariantMap &record);
QVariantMap dictionaryFromMessage(const P2GRemoteMessage &message);
} // namespace P2GIntercomResponseParser
