/*
 * Turns a handler's asynchronous completion into a return value, so that tests can compare results
 * directly.
 */
#pragma once

#include "Core/Notifications/Dispatch/PushNotificationAndFetchHandler.h"
#include "Platform/URLLoading/TestServer.h"

// Passes the handler a push that arrives in the background, and waits for the result.
inline UIBackgroundFetchResult resultOfPush(PushNotificationAndFetchHandler &handler, const QVariantMap &payload,
                                            const QString &action = {}, const QString &typedText = {})
{
    // A list rather than a single value, because a completion must be called exactly once and a
    // second call would otherwise go unnoticed. If none arrives, the test fails and Failed is
    // returned.
    std::vector<UIBackgroundFetchResult> results;
    handler.handleBackgroundNotification(
        {.payload = payload, .state = UIApplicationState::Background, .action = action, .typedText = typedText},
        [&](UIBackgroundFetchResult result) { results.push_back(result); });
    EXPECT_TRUE(waitFor([&] { return !results.empty(); })) << qPrintable(action);
    EXPECT_EQ(results.size(), 1);
    return results.empty() ? UIBackgroundFetchResult::Failed : results[0];
}
