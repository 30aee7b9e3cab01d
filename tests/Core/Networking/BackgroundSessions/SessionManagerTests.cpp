/*
 * Checks that session IDs registered through one manager are still known to a later one, which
 * hands URL session events to a handler by them. The first manager and handler go out of scope
 * before the second pair is made, so only stored registrations can link the two.
 */
#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionManager.h"
#include "Platform/URLLoading/TestServer.h"

namespace {

struct UploadHandler : RZBackgroundURLSessionHandler
{
    static constexpr const char *handlerIdentifier = "UploadHandler";
    void setupSessionWithIdentifier(const QString &sessionID) override { reconnected += sessionID; }
    QStringList reconnected;
};

std::shared_ptr<RZBackgroundURLSessionManager> managerWithUploads()
{
    const auto manager = std::make_shared<RZBackgroundURLSessionManager>();
    manager->addHandlerClass<UploadHandler>();
    return manager;
}

} // namespace

TEST(SessionManagerTests, RoutesRegisteredSessionsAfterRestartAndAlwaysCompletes)
{
    // Pasted into an SQL condition, these quotes would make it true for every row, and
    // unregistering this ID would remove "kept" as well.
    const QString quoted = "a' OR '1'='1";
    {
        const auto handler = managerWithUploads()->handlerInstanceByClass<UploadHandler>();
        for (const QString &session : QStringList{"kept", quoted, quoted})
            handler->registerSessionID(session);
        // One removal must undo both registrations of the ID.
        handler->unregisterSessionID(quoted);
        std::optional<QStringList> sessions;
        handler->registeredSessionIDs([&](const QStringList &found) { sessions = found; });
        ASSERT_TRUE(waitFor([&] { return sessions.has_value(); }));
        EXPECT_EQ(sessions, QStringList("kept"));
        EXPECT_FALSE(handler->isInBackground());
    }

    const auto manager = managerWithUploads();
    int completions = 0;
    // Only "kept" still has a handler, but the completion has to run for all three, so completions
    // reaches 3 while reconnected holds one ID.
    for (const QString &session : QStringList{"kept", quoted, "unknown"})
        manager->handleEventsForURLSession(session, [&] { ++completions; });
    ASSERT_TRUE(waitFor([&] { return completions == 3; }));
    const auto handler = manager->handlerInstanceByClass<UploadHandler>();
    EXPECT_EQ(handler->reconnected, QStringList("kept"));
    EXPECT_TRUE(handler->isInBackground());
    EXPECT_EQ(manager->handlerInstanceByID("OtherHandler"), nullptr);
}
