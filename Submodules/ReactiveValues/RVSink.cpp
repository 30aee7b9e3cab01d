/*
 * Connects a sink to one input at a time and acts at once if that input is clean, otherwise when
 * it settles.
 */
#include "ReactiveValues/RVSink.h"

RVSink::~RVSink()
{
    disconnect();
}

void RVSink::connect(std::shared_ptr<RVNode> input)
{
    if (input == input_)
        return;
    disconnect();
    input_ = std::move(input);
    isNewInput_ = true;
    input_->addObserver(*this);
    // addObserver has already called willBecomeDirty if the input is dirty.
    if (!isWaiting_)
        settle();
}

void RVSink::disconnect()
{
    if (const auto input = std::exchange(input_, nullptr))
        input->removeObserver(*this);
    isWaiting_ = false;
}

Subscription RVSink::untilEnded()
{
    self_ = shared_from_this();
    return Subscription([this] {
        // The local copy keeps the sink alive through disconnect().
        const auto self = std::exchange(self_, nullptr);
        disconnect();
    });
}

void RVSink::willBecomeDirty(RVNode &)
{
    isWaiting_ = true;
    inputWillChange();
}

void RVSink::didBecomeClean(RVNode &)
{
    isWaiting_ = false;
    settle();
}

void RVSink::settle()
{
    inputSettled(std::exchange(isNewInput_, false));
}
