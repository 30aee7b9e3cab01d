/*
 * Puts a spinner into a view and waits for one breakdown to report success or failure. Either
 * report removes the spinner, and success also calls the owner back.
 */
#include "UI/Reviews/Scores/BreakdownWaiter.h"

#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"

BreakdownWaiter::BreakdownWaiter(UIView &view, const ReviewScoreBreakdown &breakdown, std::function<void()> loaded)
{
    // Nothing is added or observed in this case, and both subscriptions stay empty.
    if (!breakdown.isLoading())
        return;
    const auto spinner = std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::Gray);
    addConstrainedSubviews(view, {spinner});
    activate({spinner->centerX() == view.centerX(), spinner->centerY() == view.centerY()});
    spinner->startAnimating();

    // Observes this breakdown alone, not others that load meanwhile. The spinner goes first, so
    // the callback can fill a view that is free of it. The callback is called unchecked and must
    // not be empty.
    loadedObservation_ = NotificationCenter::observe(ReviewScoreLoadedNotification, &breakdown,
                                                     [spinner, loaded = std::move(loaded)](const Notification &) {
                                                         spinner->removeFromSuperview();
                                                         loaded();
                                                     });
    failedObservation_ =
        NotificationCenter::observe(ReviewScoreLoadFailedNotification, &breakdown,
                                    [spinner](const Notification &) { spinner->removeFromSuperview(); });
}
