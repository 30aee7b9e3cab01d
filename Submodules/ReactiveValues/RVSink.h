#pragma once

#include "Platform/Foundation/Subscription.h"
#include "ReactiveValues/RVNode.h"

// The end of an expression chain: acts whenever its input becomes clean.
class RVSink : public RVObserver
{
public:
    ~RVSink() override;

    void disconnect();
    // The subscription keeps the sink alive.
    Subscription untilEnded();

    void willBecomeDirty(RVNode &input) override;
    void didBecomeClean(RVNode &input) override;
    void didChange(RVNode &) override {}

protected:
    void connect(std::shared_ptr<RVNode> input);
    const std::shared_ptr<RVNode> &input() const { return input_; }

    virtual void inputWillChange() {}
    virtual void inputSettled(bool isNewInput) = 0;

private:
    void settle();

    std::shared_ptr<RVNode> input_;
    std::shared_ptr<RVObserver> self_;
    bool isWaiting_ = false;
    bool isNewInput_ = false;
};
