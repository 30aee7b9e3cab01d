/*
 * Keeps the open transactions as a stack linked through outer_, and counts the running animations
 * of those with a completion. The count lives in a shared Ending, because animations can end after
 * the transaction is destroyed. The completion runs once the scope has closed and the count is 0.
 */
#include "Platform/Layers/Animation/CATransaction.h"

#include "Platform/Foundation/Clock.h"

struct CATransaction::Ending
{
    std::function<void(bool)> completion;
    int running = 0;
    bool finished = true;
    bool closed = false;

    void endIfDone()
    {
        // Without closed, an animation that ends inside the scope could trigger the completion
        // while others may still be added.
        if (closed && running == 0) {
            if (auto completion = std::exchange(this->completion, nullptr))
                completion(finished);
        }
    }
};

static CATransaction *innermost = nullptr;

CATransaction::CATransaction() : outer_(std::exchange(innermost, this)) {}

CATransaction::~CATransaction()
{
    innermost = outer_;
    if (!ending_)
        return;
    ending_->closed = true;
    // Even without animations, the completion runs asynchronously.
    if (ending_->running == 0)
        Clock::after(0, [ending = ending_] { ending->endIfDone(); }).release();
}

CATransaction *CATransaction::current()
{
    return innermost;
}

void CATransaction::setCompletion(std::function<void(bool)> completion)
{
    if (!ending_)
        ending_ = std::make_shared<Ending>();
    ending_->completion = std::move(completion);
}

std::function<void(bool)> CATransaction::trackAnimation()
{
    // Animations started before setCompletion() aren't counted, so it must be called first.
    if (!ending_)
        return {};
    ++ending_->running;
    return [ending = ending_](bool finished) {
        --ending->running;
        ending->finished &= finished;
        ending->endIfDone();
    };
}
