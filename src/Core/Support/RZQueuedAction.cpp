#include "Core/Support/RZQueuedAction.h"

#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/Singletons.h"

RZQueuedAction &RZQueuedAction::instance()
{
    return singleton([] { return RZQueuedAction(); });
}

void RZQueuedAction::when(const RVExpression<bool> &condition, std::function<void()> action,
                          const QString &waitingMessage, std::function<void()> closed)
{
    waiting_.end();
    if (condition.isClean() && condition.value()) {
        loading_.hide();
        action();
        return;
    }
    loading_ = ApplicationServices::shared().showLoading(waitingMessage, [this, closed = std::move(closed)] {
        waiting_.end();
        if (closed)
            closed();
    });
    waiting_ = condition.doChange([this, action = std::move(action)](bool holds) {
        if (!holds)
            return;
        const auto run = action; // outlives the observation that ends here
        waiting_.end();
        loading_.hide();
        run();
    });
}
