/*
 * Keeps unsent messages and read counts in one object store and PINs in an encrypted dictionary.
 * Except for setUserIdentifier, each public method queues a block on context_, and the loads post
 * their result from there to the main queue. Blocks that depend on the user copy userIdentifier_
 * when the method is called, so setUserIdentifier has to come first; until then the user is 0. The
 * blocks capture values and not this object.
 */
#include "Core/Messaging/Storage/P2GPersistenceService.h"

#include "Core/Support/Storage/EncryptedDictionary.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Storage/Encrypted.h"
#include "Platform/Storage/ObjectContext.h"

#include <QFileInfo>

namespace {

// One row for each message. Rows are found and deleted by uuid alone, without regard to the user,
// while loading goes by user and thread.
class P2GStoredLocalMessage : public StoredObject
{
public:
    Stored<QString> uuid{this, "uuid", Unique::Yes};
    Stored<qint64> userId{this, "userId"};
    // The thread identifier. It is encrypted, so storedOf compares it after reading and not in the
    // query.
    Encrypted<QString> resvanaId{this, "resvanaId"};
    Encrypted<QString> text{this, "text"};
    Stored<QDateTime> creationTimestamp{this, "creationTimestamp"};
    Stored<QString> errorDomain{this, "errorDomain"};
    Stored<int> errorCode{this, "errorCode"};
    Stored<bool> sendFailed{this, "sendFailed"};
};

// No attribute is unique here. That a user has one row for a thread rests on
// replaceLocalReadCount, which looks for a row before it makes one.
class P2GStoredReadCount : public StoredObject
{
public:
    Stored<qint64> userId{this, "userId"};
    Encrypted<QString> resvanaId{this, "resvanaId"};
    Stored<int> readCount{this, "readCount"};
};

// What is stored of a thread, for one user.
template <class T>
std::vector<std::shared_ptr<T>> storedOf(ObjectContext &context, qint64 user, const QString &thread,
                                         const FetchOptions &options = {})
{
    // The query narrows by user only, so a call goes through all the user's rows of this type,
    // whatever the thread. Dropping the other threads afterwards keeps the order that the options
    // asked for.
    auto stored = context.fetch<T>(where("userId") == user, options);
    std::erase_if(stored, [&](const auto &each) { return each->resvanaId() != thread; });
    return stored;
}

// PINs by reservation number, for each user.
EncryptedDictionary storedPincodes()
{
    // The outer key is the user identifier in decimal, the inner one the reservation number:
    // {"42": {"1001": "1234"}} holds one PIN of user 42.
    return {"P2G", "pincodes"};
}

// Unsent messages are lost if the file disappears.
void recordFileSize(const QString &path)
{
    // The key tells a first start from a loss. It is set at the end of every call, so a missing
    // file goes unreported the first time and is an event from the second call on.
    const QString createdKey = QStringLiteral("p2g_database_file_was_created");
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    if (const QFileInfo file(path); file.exists())
        EventLog::skrell("p2g_persistence_file_size", {{"file_size", file.size()}});
    else if (storage.objectForKey(createdKey).toBool())
        EventLog::skrell("p2g_persistence_file_does_not_exist");
    storage.storeObject(true, createdKey);
}

// Runs inside the context's blocks. A failure is logged and goes no further, so callers of the
// public methods don't learn of it.
void save(ObjectContext &context)
{
    logIfFailed("Saving messages", context.save());
}

} // namespace

// path_ is declared before context_ in the class and so is initialized first, which the store
// needs. Swapping the declarations would pass it an unconstructed string.
P2GPersistenceService::P2GPersistenceService(const QString &directory)
    : path_(directory + "/p2g.sqlite"),
      context_(ObjectStore::at(
                   path_, {entity<P2GStoredLocalMessage>("localMessage"), entity<P2GStoredReadCount>("localReadCount")})
                   ->context())
{
}

void P2GPersistenceService::setUserIdentifier(qint64 userIdentifier)
{
    // Blocks queued earlier keep the identifier they captured, so a change of user doesn't
    // redirect them.
    userIdentifier_ = userIdentifier;
    recordFileSize(path_);
}

void P2GPersistenceService::replaceResvanaNumbersAndPincodes(const Pairs &pairs)
{
    context_->async([=, user = QString::number(userIdentifier_)](ObjectContext &) {
        // The user's map is replaced as a whole: a reservation missing from the pairs loses its
        // PIN, and no pairs leave an empty map. If a number occurs twice, the later PIN stays.
        // Other users' entries are untouched.
        QVariantMap pincodes;
        for (const P2GResvanaNumberPinPair &pair : pairs)
            pincodes.insert(pair.resvanaNumber, pair.pinCode);
        logIfFailed("Saving the authorisations of message threads",
                    storedPincodes().modify([&](QVariantMap &users) { users[user] = pincodes; }));
    });
}

void P2GPersistenceService::removeResvanaNumbersAndPincodes()
{
    // Clears the PINs of all users, not just the current one. Messages and read counts stay.
    context_->async([](ObjectContext &) { storedPincodes().removeAll(); });
}

void P2GPersistenceService::loadResvanaNumbersAndPincodes(std::function<void(const Pairs &)> completion)
{
    context_->async([=, user = QString::number(userIdentifier_)](ObjectContext &) {
        Error error;
        // A user without an entry yields an empty list. After an error the completion runs as
        // well, and isn't told of it.
        const QVariantMap pincodes = storedPincodes().read(&error).value(user).toMap();
        logIfFailed("Reading the authorisations of message threads", error);
        Pairs pairs;
        for (const auto &[number, pin] : pincodes.asKeyValueRange())
            pairs.push_back({number, pin.toString()});
        DispatchQueue::main().async([=] { completion(pairs); });
    });
}

void P2GPersistenceService::insertOrUpdateLocalMessages(const P2GLocalMessages &messages,
                                                        const QString &threadIdentifier)
{
    // The messages belong to the main thread, so copy them.
    std::vector<P2GLocalMessage> copies;
    for (const auto &message : messages) {
        copies.push_back(*message);
        // The callback isn't stored, and whatever it captured would otherwise travel with the copy
        // to the context's block.
        copies.back().sendCallback = nullptr;
    }
    context_->async([=, user = userIdentifier_](ObjectContext &context) {
        for (const P2GLocalMessage &message : copies) {
            const QString uuid = message.uuid.toString();
            // If reading fails, a new object may replace the stored one, because all attributes are set here.
            auto stored = context.first<P2GStoredLocalMessage>(where("uuid") == uuid);
            // Storing a message again updates its row, for example when a send has failed since.
            if (!stored)
                stored = context.make<P2GStoredLocalMessage>();
            stored->uuid = uuid;
            stored->userId = user;
            stored->resvanaId = threadIdentifier;
            stored->text = message.text;
            stored->creationTimestamp = message.timestamp;
            stored->errorDomain = message.sendError.domain();
            stored->errorCode = message.sendError.code();
            stored->sendFailed = message.sendFailed;
        }
        save(context);
    });
}

void P2GPersistenceService::deleteLocalMessages(const P2GLocalMessages &messages)
{
    // Only the identifiers are taken, before the block is queued, so the block doesn't touch the
    // message objects.
    QStringList uuids;
    for (const auto &message : messages)
        uuids.append(message->uuid.toString());
    context_->async([=](ObjectContext &context) {
        for (const QString &uuid : uuids)
            context.removeAll<P2GStoredLocalMessage>(where("uuid") == uuid);
        save(context);
    });
}

void P2GPersistenceService::loadAllLocalMessagesForResvanaWithIdentifier(
    const QString &threadIdentifier, std::function<void(const P2GLocalMessages &)> completion)
{
    context_->async([=, user = userIdentifier_, completion = std::move(completion)](ObjectContext &context) {
        P2GLocalMessages messages;
        for (const auto &stored :
             storedOf<P2GStoredLocalMessage>(context, user, threadIdentifier, {.orderedBy = {"creationTimestamp"}})) {
            // The stored uuid must replace the new object's own, because deletion and the match
            // with the server's copy go by it. sendCallback isn't stored, so it isn't set here.
            const auto message = std::make_shared<P2GLocalMessage>(stored->text());
            message->uuid = QUuid(stored->uuid());
            message->timestamp = stored->creationTimestamp();
            message->sendFailed = stored->sendFailed();
            // An empty domain stands for no error, and sendError then keeps its initial value.
            if (!stored->errorDomain().isEmpty())
                message->sendError = Error(stored->errorDomain(), stored->errorCode());
            messages.push_back(message);
        }
        DispatchQueue::main().async([=] { completion(messages); });
    });
}

void P2GPersistenceService::replaceLocalReadCount(int count, const QString &threadIdentifier)
{
    context_->async([=, user = userIdentifier_](ObjectContext &context) {
        const auto earlier = storedOf<P2GStoredReadCount>(context, user, threadIdentifier);
        // The first row found is reused; user and thread are written again because a new row has
        // neither.
        const auto stored = earlier.empty() ? context.make<P2GStoredReadCount>() : earlier.front();
        stored->userId = user;
        stored->resvanaId = threadIdentifier;
        stored->readCount = count;
        save(context);
    });
}

void P2GPersistenceService::deleteLocalReadCountForResvanaWithIdentifier(const QString &threadIdentifier)
{
    context_->async([=, user = userIdentifier_](ObjectContext &context) {
        // Removes every matching row, and does nothing but save if there is none.
        for (const auto &stored : storedOf<P2GStoredReadCount>(context, user, threadIdentifier))
            context.remove(stored);
        save(context);
    });
}

void P2GPersistenceService::loadLocalReadCounts(std::function<void(const QHash<QString, int> &)> completion)
{
    context_->async([=, user = userIdentifier_, completion = std::move(completion)](ObjectContext &context) {
        QHash<QString, int> counts;
        // Threads without a row are absent from the hash, which differs from a stored count of 0.
        for (const auto &stored : context.fetch<P2GStoredReadCount>(where("userId") == user))
            counts.insert(stored->resvanaId(), stored->readCount());
        DispatchQueue::main().async([=] { completion(counts); });
    });
}
