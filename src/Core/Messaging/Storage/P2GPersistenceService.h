#pragma once

#include "Core/Messaging/Entities/P2GLocalMessage.h"
#include "Core/Messaging/Entities/P2GResvanaNumberPinPair.h"
#include "Platform/Storage/ObjectStore.h"

#include <QHash>

// Keeps unsent messages and read counts that the server doesn't know, which their user finds again at the next sign-in,
// and the authorisations of threads until the user signs out. Texts and PINs are encrypted. Completions run on the main
// thread.
class P2GPersistenceService
{
public:
    explicit P2GPersistenceService(const QString &directory);
    // Selects whose data later calls read and write.
    void setUserIdentifier(qint64 userIdentifier);

    using Pairs = std::vector<P2GResvanaNumberPinPair>;
    void replaceResvanaNumbersAndPincodes(const Pairs &pairs);
    void removeResvanaNumbersAndPincodes();
    void loadResvanaNumbersAndPincodes(std::function<void(const Pairs &)> completion);

    void insertOrUpdateLocalMessages(const P2GLocalMessages &messages, const QString &threadIdentifier);
    void deleteLocalMessages(const P2GLocalMessages &messages);
    // Oldest first.
    void loadAllLocalMessagesForResvanaWithIdentifier(const QString &threadIdentifier,
                                                      std::function<void(const P2GLocalMessages &)> completion);

    void replaceLocalReadCount(int count, const QString &threadIdentifier);
    void deleteLocalReadCountForResvanaWithIdentifier(const QString &threadIdentifier);
    // By thread.
    void loadLocalReadCounts(std::function<void(const QHash<QString, int> &)> completion);

private:
    const QString path_;
    std::shared_ptr<ObjectContext> context_;
    qint64 userIdentifier_ = 0;
};
