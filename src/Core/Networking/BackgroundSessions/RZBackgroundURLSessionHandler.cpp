/*
 * Sets the flag before the overridable steps, so they can read it, and recreates the session
 * before awaiting its events.
 */
#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionHandler.h"

void RZBackgroundURLSessionHandler::handleEventsForURLSession(const QString &sessionID,
                                                              std::function<void()> completion)
{
    isInBackground_ = true;
    setupSessionWithIdentifier(sessionID);
    handleEventsWithCompletionHandler(std::move(completion));
}
