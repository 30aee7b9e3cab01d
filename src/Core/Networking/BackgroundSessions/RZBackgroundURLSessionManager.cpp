/*
 * Finds the handler ID stored for a session, turns it into a handler and passes the events on. A
 * handler is made from its registered factory when first needed and then kept, so later sessions
 * with that ID reach the same object.
 */
#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionManager.h"

#include "Platform/Foundation/Singletons.h"
#include "Platform/Foundation/Weak.h"

const std::shared_ptr<RZBackgroundURLSessionManager> &RZBackgroundURLSessionManager::shared()
{
    return singleton([] { return std::make_shared<RZBackgroundURLSessionManager>(); });
}

std::shared_ptr<RZBackgroundURLSessionHandler>
RZBackgroundURLSessionManager::handlerInstanceByID(const QString &handlerID)
{
    const auto found = handlers_.find(handlerID);
    if (found == handlers_.end())
        return nullptr;
    auto &[make, instance] = found->second;
    if (!instance) {
        instance = make();
        // The ID and the store are set after construction, so a handler's constructor can't
        // register sessions yet.
        instance->handlerID_ = handlerID;
        instance->sessions_ = mappingStore_;
    }
    return instance;
}

void RZBackgroundURLSessionManager::handleEventsForURLSession(const QString &sessionID,
                                                              std::function<void()> completion)
{
    mappingStore_->handlerForSessionID(sessionID,
                                       guarded(this, [this, sessionID, completion](const QString &handlerID) {
                                           // An unknown session or a class that wasn't added gives
                                           // null. The caller is still told that the events are
                                           // done.
                                           if (const auto handler = handlerInstanceByID(handlerID))
                                               handler->handleEventsForURLSession(sessionID, completion);
                                           else
                                               completion();
                                       }));
}
