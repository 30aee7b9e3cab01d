#pragma once

#include "ReactiveValues/RVExpression.h"

#include <QString>

// Runs an action as soon as a condition holds. Until then the loading sheet tells the user what the application waits
// for. Main thread.
class RZQueuedAction
{
public:
    static RZQueuedAction &instance();

    // Takes the place of an action that still waits. When the user closes the sheet the action is given up, and
    // `closed` runs instead.
    void when(const RVExpression<bool> &condition, std::function<void()> action, const QString &waitingMessage,
              std::function<void()> closed = {});

private:
    Subscription waiting_;
};
