/*
 * Keeps pairs of session and handler IDs as records in a database file. The methods queue a block
 * on the object context and return at once. Lookups copy plain strings out of the records and hand
 * those to the main queue, so no record leaves the context's queue.
 */
#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionMappingStore.h"

#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/ObjectContext.h"

namespace {

// The conditions in the queries below use the quoted names, so the two must be changed together.
struct RZBGURLSessionHandlerRel : StoredObject
{
    Stored<QString> handlerID{this, "handlerID"};
    Stored<QString> sessionID{this, "sessionID"};
};

} // namespace

RZBackgroundURLSessionMappingStore::RZBackgroundURLSessionMappingStore()
    : context_(ObjectStore::at(AppFolders::documents() + "/URLSessionManager.sqlite",
                               {entity<RZBGURLSessionHandlerRel>("RZBGURLSessionHandlerRel")})
                   ->context())
{
}

void RZBackgroundURLSessionMappingStore::addSessionID(const QString &sessionID, const QString &handlerID)
{
    context_->async([=](ObjectContext &context) {
        // Doesn't look for an existing record of the pair. Removal deletes all that match.
        const auto record = context.make<RZBGURLSessionHandlerRel>();
        record->handlerID = handlerID;
        record->sessionID = sessionID;
        logIfFailed("Registering a background session", context.save());
    });
}

void RZBackgroundURLSessionMappingStore::removeSessionID(const QString &sessionID, const QString &handlerID)
{
    context_->async([=](ObjectContext &context) {
        // Both IDs must match, so a handler can't remove the session of another one.
        context.removeAll<RZBGURLSessionHandlerRel>(where("sessionID") == sessionID && where("handlerID") == handlerID);
        logIfFailed("Unregistering a background session", context.save());
    });
}

void RZBackgroundURLSessionMappingStore::sessionsForHandlerID(const QString &handlerID,
                                                              std::function<void(const QStringList &)> completion) const
{
    context_->async([=](ObjectContext &context) {
        QStringList sessions;
        for (const auto &record : context.fetch<RZBGURLSessionHandlerRel>(where("handlerID") == handlerID))
            sessions += record->sessionID();
        DispatchQueue::main().async([=] { completion(sessions); });
    });
}

void RZBackgroundURLSessionMappingStore::handlerForSessionID(const QString &sessionID,
                                                             std::function<void(const QString &)> completion) const
{
    context_->async([=](ObjectContext &context) {
        // If several handlers registered the session, one record decides.
        const auto record = context.first<RZBGURLSessionHandlerRel>(where("sessionID") == sessionID);
        // A missing record becomes an empty string, so the completion runs in either case.
        const QString handlerID = record ? record->handlerID() : QString();
        DispatchQueue::main().async([=] { completion(handlerID); });
    });
}
