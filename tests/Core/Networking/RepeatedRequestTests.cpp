/*
 * Checks when a repeated request is sent again: after its interval, when the connection returns,
 * or when it was started anew while running. The request calls back into the fixture, which
 * records each attempt in sent, and the test decides when and how an attempt ends.
 */
#include "Core/Networking/RepeatedRequest.h"
#include "Core/Support/ApplicationDouble.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"

#include <gtest/gtest.h>

class RepeatedRequestTests : public testing::Test
{
protected:
    // Stays in progress until the test calls finish.
    struct Sending : CancellableRequest
    {
        explicit Sending(RepeatedRequest::Completion completion) : completion(std::move(completion)) {}
        void cancel() override { ADD_FAILURE() << "The server may have received it already"; }
        bool inProgress() const override { return completion != nullptr; }
        // Empties the completion before calling it, so that the request already counts as finished
        // if the callback starts another.
        void finish(const Error &error) { std::exchange(completion, nullptr)(error); }

        RepeatedRequest::Completion completion;
    };

    RepeatedRequestTests()
    {
        ApplicationServices::plugIn(application);
        Clock::hold();
    }
    void setOnline(bool isOnline)
    {
        application->isOnline = isOnline;
        NotificationCenter::post(kConnectionStatusNotification);
    }

    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();
    std::vector<std::shared_ptr<Sending>> sent;
    // Declared after sent, which its callback fills, so it is destroyed first.
    RepeatedRequest request{60, [this](const RepeatedRequest::Completion &completion) {
                                return RequestHandle(sent.emplace_back(std::make_shared<Sending>(completion)));
                            }};
};

TEST_F(RepeatedRequestTests, RepeatsAfterIntervalOrWhenConnectionReturns)
{
    const Error lost("URLError", 1);
    request.start();
    sent.back()->finish(lost);
    Clock::advance(59);
    EXPECT_EQ(sent.size(), 1);
    Clock::advance(1);
    ASSERT_EQ(sent.size(), 2);

    sent.back()->finish(lost);
    // Ten intervals pass offline without an attempt, then the returning connection triggers one
    // without waiting.
    setOnline(false);
    Clock::advance(600);
    EXPECT_EQ(sent.size(), 2);
    setOnline(true);
    ASSERT_EQ(sent.size(), 3);

    // Success ends the repetition, whatever the connection or the clock does.
    sent.back()->finish({});
    setOnline(false);
    setOnline(true);
    Clock::advance(600);
    EXPECT_EQ(sent.size(), 3);
}

TEST_F(RepeatedRequestTests, SendsChangeOnceAfterRunningRequest)
{
    request.start();
    // Two more starts during a running request are merged into one further attempt.
    request.start();
    request.start();
    EXPECT_EQ(sent.size(), 1);
    sent.back()->finish({});
    ASSERT_EQ(sent.size(), 2);
    sent.back()->finish({});
    EXPECT_EQ(sent.size(), 2);
}
