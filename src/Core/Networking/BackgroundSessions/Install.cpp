#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionManager.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/URLLoading/URLSession.h"

void installCoreBackgroundSessions(Lifecycle &app)
{
    // A desktop doesn't wake the application for a session, so unfinished sessions are resumed at launch.
    app.on(LaunchPhase::Refresh, [] {
        for (const QString &sessionID : URLSession::backgroundIdentifiers())
            RZBackgroundURLSessionManager::shared()->handleEventsForURLSession(sessionID, [] {});
    });
}
