#pragma once

#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionMappingStore.h"
#include "Platform/Foundation/Object.h"

// Owns background sessions, and reconnects to them after a restart. A subclass declares a constant `handlerIdentifier`,
// and is created by RZBackgroundURLSessionManager. Main thread only.
class RZBackgroundURLSessionHandler : public Object
{
public:
    void handleEventsForURLSession(const QString &sessionID, std::function<void()> completion);
    // True once the events of an earlier run's session have been routed to this handler.
    bool isInBackground() const { return isInBackground_; }

    void registerSessionID(const QString &sessionID) { sessions_->addSessionID(sessionID, handlerID_); }
    void unregisterSessionID(const QString &sessionID) { sessions_->removeSessionID(sessionID, handlerID_); }
    void registeredSessionIDs(std::function<void(const QStringList &)> completion) const
    {
        sessions_->sessionsForHandlerID(handlerID_, std::move(completion));
    }

protected:
    // Recreates the session, with this handler as its delegate.
    virtual void setupSessionWithIdentifier(const QString &) {}
    // Calls the completion when the session has delivered all its events.
    virtual void handleEventsWithCompletionHandler(std::function<void()> completion) { completion(); }

private:
    friend class RZBackgroundURLSessionManager;

    QString handlerID_;
    std::shared_ptr<RZBackgroundURLSessionMappingStore> sessions_;
    bool isInBackground_ = false;
};
