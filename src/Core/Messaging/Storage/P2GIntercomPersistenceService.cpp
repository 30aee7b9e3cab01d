/*
 * Keeps threads and their messages in a database file, with the message contents encrypted. Each
 * operation is queued on the one object context, and loads hand their results to the main queue. A
 * thread has one row, which holds its description, recent messages and page tokens, while its full
 * message list is kept in separate rows ordered by position. Saves and loads first need the
 * cipher: without it a save writes nothing and a load returns nothing. Failures are logged and not
 * reported to the caller.
 */
#include "Core/Messaging/Storage/P2GIntercomPersistenceService.h"

#include "Core/Tracking/EventLog.h"
#include "Platform/Storage/ObjectContext.h"
#include "Platform/Storage/StorageCipher.h"

using namespace P2GIntercomResponseParser;

namespace {

// Both saving methods share this row. Each writes the description, but insertOrUpdateThreads()
// leaves the tokens alone and insertOrUpdateMessages() leaves the recent messages alone.
class P2GManagedMessageThread : public StoredObject
{
public:
    Stored<QString> identifier{this, "identifier", Unique::Yes};
    Stored<QVariantMap> thread{this, "thread"};
    Stored<QByteArray> recentMessages{this, "recentMessages"}; // encrypted
    Stored<QString> beforeToken{this, "beforeToken"};
    Stored<QString> afterToken{this, "afterToken"};
};

// Belongs to a thread through the identifier's text. The position is the message's index in the
// saved list, starting at 0.
class P2GManagedThreadMessage : public StoredObject
{
public:
    Stored<QString> threadIdentifier{this, "threadIdentifier"};
    Stored<int> position{this, "position"};
    Stored<QByteArray> message{this, "message"}; // encrypted
};

// An empty error logs nothing, so callers can pass theirs on without checking it.
void recordIfFailed(const char *event, const Error &error)
{
    if (error)
        EventLog::skrell(event, error);
}

// Messages hold PINs, in their links and in what the property writes.
QByteArray encrypted(const StorageCipher &cipher, const QVariant &messages, Error &error)
{
    // If encryption fails the result is empty bytes, so the plain text isn't stored in its place.
    return cipher.encrypted(SqliteDatabase::columnValue(messages).toByteArray(), error).value_or(QByteArray());
}

QVariant decrypted(const StorageCipher &cipher, const QByteArray &messages)
{
    // A failed decryption is treated like empty bytes and isn't logged.
    return SqliteDatabase::fromBytes(cipher.decrypted(messages).value_or(QByteArray()));
}

P2GMessageThread threadOf(const P2GManagedMessageThread &stored)
{
    // A stored description that can't be read gives a thread with default values instead of a
    // failure.
    return P2GMessageThread(
        messageThreadUpdateInfoFromDictionary(stored.thread()).value_or(P2GMessageThreadUpdateInfo()));
}

} // namespace

// The context is made from the store, so the class must declare store_ before context_.
P2GIntercomPersistenceService::P2GIntercomPersistenceService(const QString &directory)
    : store_(ObjectStore::at(directory + "/p2g_intercom.sqlite",
                             {entity<P2GManagedMessageThread>("P2GManagedMessageThread"),
                              entity<P2GManagedThreadMessage>("P2GManagedThreadMessage")})),
      context_(store_->context())
{
}

void P2GIntercomPersistenceService::removeAll()
{
    // Captures the store itself and not the service, so the task doesn't depend on the service
    // still existing. The context is reset before its file is removed.
    context_->async([store = store_](ObjectContext &context) {
        context.reset();
        store->removeFile();
    });
}

void P2GIntercomPersistenceService::insertOrUpdateThreads(const P2GMessageThreads &threads)
{
    context_->async([=](ObjectContext &context) {
        Error error;
        const auto cipher = StorageCipher::load(error);
        if (!cipher)
            return recordIfFailed("p2g_intercom_error_saving_threads", error);
        for (const auto &[thread, messages] : threads) {
            const auto stored = context.firstOrNew<P2GManagedMessageThread>("identifier", thread.identifier, &error);
            // One thread that can't be fetched or made is skipped, and the others are still saved.
            if (!stored)
                continue;
            stored->thread = dictionaryFromThread(thread);
            QVariantList recentMessages;
            for (const auto &message : messages)
                recentMessages.append(dictionaryFromMessage(*message));
            // Replaces the stored list as a whole, so a thread that comes without messages clears
            // its recent ones.
            stored->recentMessages = encrypted(*cipher, recentMessages, error);
        }
        // An error from a single thread is logged apart from that of the save, which runs in
        // either case.
        recordIfFailed("p2g_intercom_error_saving_threads", error);
        recordIfFailed("p2g_intercom_error_saving_threads", context.save());
    });
}

void P2GIntercomPersistenceService::loadThreadsForThreadIdentifiers(
    const QStringList &identifiers, std::function<void(const P2GMessageThreads &)> completion)
{
    context_->async([=, completion = std::move(completion)](ObjectContext &context) {
        P2GMessageThreads threads;
        Error error;
        const auto cipher = StorageCipher::load(error);
        // Without a cipher the loop has nothing to go through, yet the completion still runs, with
        // an empty list.
        for (const QString &identifier : cipher ? identifiers : QStringList()) {
            const auto stored = context.first<P2GManagedMessageThread>(where("identifier") == identifier, &error);
            // Threads that aren't stored are left out, so the result can be shorter than the
            // identifiers. Callers must match by identifier and not by index.
            if (!stored)
                continue;
            P2GMessageThreadWithRecentMessages thread{threadOf(*stored), {}};
            for (const QVariant &record : decrypted(*cipher, stored->recentMessages()).toList()) {
                if (auto message = messageFromDictionary(record.toMap()))
                    thread.recentMessages.push_back(std::move(message));
            }
            threads.push_back(std::move(thread));
        }
        recordIfFailed("p2g_intercom_error_fetching_threads", error);
        DispatchQueue::main().async([=] { completion(threads); });
    });
}

// The messages must be the thread's complete list and not just a new page, because rows beyond its
// end are removed.
void P2GIntercomPersistenceService::insertOrUpdateMessages(const P2GRemoteMessages &messages,
                                                           const P2GMessageThread &thread, const QString &beforeToken,
                                                           const QString &afterToken)
{
    context_->async([=](ObjectContext &context) {
        Error error;
        const auto cipher = StorageCipher::load(error);
        if (!cipher)
            return recordIfFailed("p2g_intercom_error_saving_messages", error);
        const auto stored = context.firstOrNew<P2GManagedMessageThread>("identifier", thread.identifier, &error);
        if (!stored)
            return recordIfFailed("p2g_intercom_error_saving_messages", error);
        stored->thread = dictionaryFromThread(thread);
        stored->beforeToken = beforeToken;
        stored->afterToken = afterToken;
        // Rows are reused by position. Objects that don't change aren't written.
        const auto rows = context.fetch<P2GManagedThreadMessage>(where("threadIdentifier") == thread.identifier,
                                                                 {.orderedBy = {"position"}});
        // With five rows and three messages, rows 0 to 2 are reused and rows 3 and 4 are removed
        // below. With three rows and five messages, two rows are made.
        for (size_t index = 0; index < messages.size(); ++index) {
            const auto row = index < rows.size() ? rows[index] : context.make<P2GManagedThreadMessage>();
            row->threadIdentifier = thread.identifier;
            row->position = int(index);
            const QVariant message = dictionaryFromMessage(*messages[index]);
            // Compares the decrypted values, so the result doesn't depend on whether encrypting a
            // message twice gives the same bytes.
            if (decrypted(*cipher, row->message()) != message)
                row->message = encrypted(*cipher, message, error);
        }
        for (size_t index = messages.size(); index < rows.size(); ++index)
            context.remove(rows[index]);
        recordIfFailed("p2g_intercom_error_saving_messages", error);
        recordIfFailed("p2g_intercom_error_saving_messages", context.save());
    });
}

void P2GIntercomPersistenceService::loadMessagesAndThreadForThreadWithIdentifier(
    const QString &identifier, std::function<void(const std::optional<GetThreadResult> &)> completion)
{
    context_->async([=, completion = std::move(completion)](ObjectContext &context) {
        std::optional<GetThreadResult> result;
        Error error;
        const auto cipher = StorageCipher::load(error);
        const auto stored =
            cipher ? context.first<P2GManagedMessageThread>(where("identifier") == identifier, &error) : nullptr;
        // No result means that the thread isn't stored or couldn't be read. A thread saved only by
        // insertOrUpdateThreads() does give a result, but one without messages, as its recent ones
        // aren't used here.
        if (stored) {
            result = {threadOf(*stored), {}, stored->beforeToken(), stored->afterToken()};
            for (const auto &row : context.fetch<P2GManagedThreadMessage>(where("threadIdentifier") == identifier,
                                                                          {.orderedBy = {"position"}})) {
                // A message that can't be decrypted or parsed is dropped, and the others keep
                // their order.
                if (auto message = messageFromDictionary(decrypted(*cipher, row->message()).toMap()))
                    result->messages.push_back(std::move(message));
            }
        }
        recordIfFailed("p2g_intercom_error_fetching_thread", error);
        DispatchQueue::main().async([=] { completion(result); });
    });
}
