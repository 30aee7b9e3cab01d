#pragma once

#include "Core/Reviews/ReviewScoreBreakdown.h"
#include "Platform/Foundation/Subscription.h"

class UIView;

// Shows a spinner in the middle of a view while a breakdown is loading.
class BreakdownWaiter
{
public:
    // `loaded` runs when the scores arrive, and not at all if they fail or are already there.
    BreakdownWaiter(UIView &view, const ReviewScoreBreakdown &breakdown, std::function<void()> loaded);

private:
    Subscription loadedObservation_, failedObservation_;
};
