/*
 * Checks that the tries of one message don't count against the next one in the queue.
 */
#include "Core/Messaging/Entities/P2GLocalMessage.h"
#include "Core/Messaging/Threads/P2GLocalEntitySendQueue.h"
#include "Platform/Foundation/Clock.h"

#include <gtest/gtest.h>

// The server can have a message although its response was lost.
TEST(P2GLocalEntitySendQueueTests, RetriesNextMessageInFullAfterServerConfirmedOneThatWaited)
{
    // Retries wait for the clock, so the test holds it and moves it on by itself.
    Clock::hold();
    int tries = 0;
    const auto failing = [&tries] {
        auto message = std::make_shared<P2GLocalMessage>("Hello");
        // Fails at once and counts the tries of both messages together.
        message->sendCallback = [&tries](const P2GLocalEntity::SendCompletion &done) {
            ++tries;
            done(Error("TestDomain", 1));
        };
        return message;
    };
    const auto first = failing(), second = failing();
    const auto queue = std::make_shared<P2GLocalEntitySendQueue>();
    queue->appendEntity(first);
    queue->appendEntity(second);
    queue->startSending();
    // The first message has failed once and waits for its retry.
    queue->removeConfirmedEntity(first->uuid);
    Clock::advance(5);
    // One try of the first message and all three of the second.
    EXPECT_EQ(tries, 1 + 3);
    EXPECT_TRUE(second->sendFailed);
}
