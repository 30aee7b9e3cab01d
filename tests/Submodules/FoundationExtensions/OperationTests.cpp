/*
 * Exercises operations and their queues: order, dependencies, cancellation, groups, produced
 * operations and cancel callbacks. Work may run on another thread, so a test waits before it reads
 * results, by passing true to addOperations(), by waitUntilFinished(), by a semaphore or by
 * processing events. Results reach the tests through captured locals, observers or the queue's
 * delegate, so those locals have to outlive the operations.
 */
#include "FoundationExtensions/CancelBlock.h"
#include "FoundationExtensions/RZBlockOperation.h"
#include "FoundationExtensions/RZGroupOperation.h"
#include "FoundationExtensions/RZOperationQueue.h"
#include "Platform/Foundation/DispatchQueue.h"

#include <QCoreApplication>

#include <gtest/gtest.h>

#include <semaphore>

namespace {

using State = RZOperation::State;

// Finishes at once with a single error; the code tells which operation of a group it came from.
std::shared_ptr<RZOperation> failingWith(int code)
{
    return std::make_shared<RZBlockOperation>(
        [code](const RZBlockOperation::Finish &finish) { finish({Error("Test", code)}); });
}

} // namespace

TEST(OperationTests, RunsInOrderAfterDependencies)
{
    std::mutex mutex;
    std::string ran;
    const auto letter = [&](char name) {
        return RZBlockOperation::blockOperationWithBlock([&, name](RZOperation &) {
            std::lock_guard guard(mutex);
            ran += name;
        });
    };
    const auto queue = std::make_shared<RZOperationQueue>();
    queue->setMaxConcurrentOperationCount(1);
    const RZOperations operations{letter('a'), letter('b'), letter('c'), letter('d')};
    // With one operation at a time, 'a' is held back until 'c' is done. 'b' therefore runs first,
    // then 'c', which frees 'a' ahead of 'd'.
    operations[0]->addDependency(operations[2]);
    queue->addOperations(operations, true);
    EXPECT_EQ(ran, "bcad");
    queue->addOperations(operations, true); // they have been processed
    EXPECT_EQ(ran, "bcad");
}

TEST(OperationTests, CancelledPendingOperationNeverRuns)
{
    int runs = 0;
    int finishes = 0;
    const auto queue = std::make_shared<RZOperationQueue>();
    // Keeps both operations pending, so that the first can be cancelled before it has a chance to
    // start.
    queue->setSuspended(true);
    const RZOperations operations{RZBlockOperation::blockOperationWithBlock([&](RZOperation &) { ++runs; }),
                                  RZBlockOperation::blockOperationWithBlock([&](RZOperation &) { ++runs; })};
    for (const auto &operation : operations)
        operation->addObserver({.didStart = {}, .didProduce = {}, .didFinish = [&](auto &, auto &) { ++finishes; }});
    // Cancelling before the operation is queued leaves its state at Initialized; it becomes
    // Cancelled once it is in the queue and cancelled there.
    operations[0]->cancel();
    EXPECT_EQ(operations[0]->state(), State::Initialized);
    queue->addOperations(operations, false);
    queue->cancelOperations([&](RZOperation &operation) { return &operation == operations[0].get(); });
    EXPECT_EQ(operations[0]->state(), State::Cancelled);
    queue->setSuspended(false);
    operations[1]->waitUntilFinished();
    EXPECT_EQ(runs, 1);
    // The cancelled operation neither ran nor called didFinish, so both counts come from the
    // second one.
    EXPECT_EQ(finishes, 1);
}

TEST(OperationTests, CancelledRunningOperationSkipsFinishCallback)
{
    std::binary_semaphore started(0);
    RZBlockOperation::Finish finish;
    int finishes = 0;
    // Returns without finishing, which leaves the operation executing. finish is stored before the
    // semaphore is released, so the test thread can use it after acquire().
    const auto operation = std::make_shared<RZBlockOperation>([&](const RZBlockOperation::Finish &continuation) {
        finish = continuation;
        started.release();
    });
    const auto queue = std::make_shared<RZOperationQueue>();
    operation->addObserver({.didStart = {}, .didProduce = {}, .didFinish = [&](auto &, auto &) { ++finishes; }});
    queue->addOperation(operation);
    started.acquire();
    EXPECT_TRUE(operation->isExecuting());
    operation->cancel();
    // Finishing after cancellation is ignored: the state stays Cancelled, the error is dropped and
    // the observer isn't called.
    finish({Error("Test", 1)});
    EXPECT_EQ(operation->state(), State::Cancelled);
    EXPECT_TRUE(operation->errors().empty());
    EXPECT_EQ(finishes, 0);
}

TEST(OperationTests, GroupFinishesAfterChildrenWithErrorsInOrder)
{
    // Keeps the errors that the queue passes on when an operation finishes; here that operation is
    // the group.
    struct Listener : Object, RZOperationQueueDelegate
    {
        void operationQueueOperationDidFinish(RZOperationQueue &, RZOperation &, const RZErrors &errors) override
        {
            heard = errors;
        }
        RZErrors heard;
    };
    // Errors must follow the order of the members, 1 before 3, even when members may run side by
    // side and finish in another order.
    for (const bool serial : {false, true}) {
        const auto listener = std::make_shared<Listener>();
        const auto queue = std::make_shared<RZOperationQueue>();
        queue->setDelegate(listener);
        const auto fine = RZBlockOperation::blockOperationWithBlock([](RZOperation &) {});
        queue->addOperations(
            {std::make_shared<RZGroupOperation>(RZOperations{failingWith(1), fine, failingWith(3)}, serial)}, true);
        EXPECT_EQ(listener->heard, (RZErrors{Error("Test", 1), Error("Test", 3)}));
    }

    int runs = 0;
    const RZOperations members{RZBlockOperation::blockOperationWithBlock([&](RZOperation &) { ++runs; })};
    const auto group = std::make_shared<RZGroupOperation>(members, true);
    // The group was never queued, yet cancelling it reaches its members.
    group->cancel();
    EXPECT_TRUE(members[0]->isCancelled());
    EXPECT_EQ(runs, 0);
}

TEST(OperationTests, OperationsCanProduceOperationsAndRunOnMainThread)
{
    struct Producing : RZOperation
    {
        explicit Producing(std::shared_ptr<RZOperation> next) : next(std::move(next)) {}
        void execute() override
        {
            // Passes next on before finishing. The test doesn't queue next itself, so it runs only
            // if the queue takes up what was produced.
            produceOperation(next);
            finish();
        }
        std::shared_ptr<RZOperation> next;
    };
    bool wasOnMain = false;
    // The trailing true asks for the block to run on the main thread.
    const auto next = RZBlockOperation::blockOperationWithBlock(
        [&](RZOperation &) { wasOnMain = DispatchQueue::main().isCurrent(); }, true);
    const auto queue = std::make_shared<RZOperationQueue>();
    queue->addOperation(std::make_shared<Producing>(next));
    // next needs this very thread, so the loop has to process events; a blocking wait would keep
    // it from ever running.
    while (!next->isFinished())
        QCoreApplication::processEvents();
    EXPECT_TRUE(wasOnMain);
}

TEST(OperationTests, ACancelBlockRunsOnce)
{
    int cancels = 0;
    const auto call = CancelBlock::onCancel([&] { ++cancels; });
    call->cancel();
    call->cancel();
    EXPECT_EQ(cancels, 1);
}
