#include "Core/Support/RZQueuedAction.h"

#include "Core/Support/ApplicationServices.h"

RZQueuedAction &RZQueuedAction::instance()
{
    static auto *instance = new RZQueuedAction;
    return *instance;
}

void RZQueuedAction::when(const RVExpression<bool> &condition, std::function<void()> action,
                          const QString &waitingMessage, std::function<void()> closed)
{
    const bool wasWaiting = bool(waiting_);
    waiting_.end();
    if (condition.isClean() && condition.value()) {
        if (wasWaiting)
            ApplicationServices::shared().hideLoading();
        action();
        return;
    }
    ApplicationServices::shared().showLoading(waitingMessage, [this, closed = std::move(closed)] {
        waiting_.end();
        if (closed)
            closed();
    });
    waiting_ = condition.doChange([this, action = std::move(action)](bool holds) {
        if (!holds)
            return;
        const auto run = action; // outlives the observation that ends here
        waiting_.end();
        ApplicationServices::shared().hideLoading();
        run();
    });
}
