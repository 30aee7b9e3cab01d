#pragma once

#include "Core/Messaging/Entities/P2GIntercomResponseParser.h"
#include "Platform/Storage/ObjectStore.h"

#include <functional>

// Keeps what the messaging service returned last, so that the inbox and threads open before any download. Messages are
// encrypted, and all is removed when the account session ends. Completions run on the main thread.
class P2GIntercomPersistenceService
{
public:
    explicit P2GIntercomPersistenceService(const QString &directory);

    void removeAll();

    struct GetThreadResult
    {
        P2GMessageThread thread;
        P2GRemoteMessages messages; // oldest first
        QString beforeToken;
        QString afterToken;
    };

    // Leaves the threads' complete message lists unchanged.
    void insertOrUpdateThreads(const P2GMessageThreads &threads);
    void loadThreadsForThreadIdentifiers(const QStringList &identifiers,
                                         std::function<void(const P2GMessageThreads &)> completion);

    // Replaces the thread's complete message list and its tokens.
    void insertOrUpdateMessages(const P2GRemoteMessages &messages, const P2GMessageThread &thread,
                                const QString &beforeToken, const QString &afterToken);
    // Passes nullopt for a thread that isn't stored.
    void loadMessagesAndThreadForThreadWithIdentifier(
        const QString &identifier, std::function<void(const std::optional<GetThreadResult> &)> completion);

private:
    const std::shared_ptr<ObjectStore> store_;
    const std::shared_ptr<ObjectContext> context_;
};
