#pragma once

#include "ReactiveValues/RVValueNode.h"

template <class T>
class RVExpression;

// An observer's subscription to one input expression. Unsubscribes when destroyed.
template <class T>
class RVInput
{
public:
    RVInput() = default;
    RVInput(const RVInput &) = delete;
    RVInput &operator=(const RVInput &) = delete;
    ~RVInput() { leave(); }

    void follow(RVObserver &observer, const RVExpression<T> &expression)
    {
        observer_ = &observer;
        node_ = expression.node();
        node_->addObserver(observer);
    }
    // True when the observer was still waiting for the input to become clean.
    bool leave()
    {
        const auto node = std::exchange(node_, nullptr);
        return node && node->removeObserver(*observer_);
    }

    const T &value() const { return node_->value(); }
    const RVNode *node() const { return node_.get(); }

private:
    RVObserver *observer_ = nullptr;
    std::shared_ptr<RVValueNode<T>> node_;
};
