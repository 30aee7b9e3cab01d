#pragma once

#include <QStringList>

#include <functional>
#include <memory>

class ObjectContext;

// Remembers across restarts which handler owns which background session. Operations run in order on the store's queue,
// and completions on the main queue. If the file can't be opened, lookups find nothing.
class RZBackgroundURLSessionMappingStore
{
public:
    RZBackgroundURLSessionMappingStore();

    void addSessionID(const QString &sessionID, const QString &handlerID);
    void removeSessionID(const QString &sessionID, const QString &handlerID);
    void sessionsForHandlerID(const QString &handlerID, std::function<void(const QStringList &)> completion) const;
    // Completes with an empty string if the session is unknown.
    void handlerForSessionID(const QString &sessionID, std::function<void(const QString &)> completion) const;

private:
    std::shared_ptr<ObjectContext> context_;
};
