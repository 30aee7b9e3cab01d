#pragma once

#include "Core/Support/LoadingToken.h"
#include "ReactiveValues/RVExpression.h"

#include <QString>

// Runs an action once a condition is true, showing the loading sheet until then. Main thread only. Not used yet.
class RZQueuedAction
{
public:
    static RZQueuedAction &instance();

    // Replaces a pending action. If the user closes the sheet, the action is dropped and `closed` runs instead.
    void when(const RVExpression<bool> &condition, std::function<void()> action, const QString &waitingMessage,
              std::function<void()> closed = {});

private:
    Subscription waiting_;
    LoadingToken loading_;
};
