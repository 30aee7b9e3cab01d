/*
 * Connects the review routes to their screens: the launchpad is pushed, the check-in rating is
 * presented in a form sheet, and a review known by its ID goes through a handler that loads it
 * first.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CheckIn/RZRCheckinRatingViewController.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/RZNotificationCenterUserReviewHandler.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/RZReviewLaunchpadViewController.h"

static std::shared_ptr<UIViewController> makeCheckInRating(const CheckInRatingRoute &route)
{
    const auto screen = std::make_shared<RZRCheckinRatingViewController>(route.resvanaID);
    // The screen owns this callback, so it captures a plain pointer; a shared one would keep the
    // screen alive. It closes whether or not a rating was given.
    screen->didComplete = [screen = screen.get()](bool) { screen->dismissViewController(true); };
    return inFormSheet(screen);
}

void installReviewLaunchpad(FeatureRegistry &app)
{
    app.route<ReviewLaunchpadRoute>(pushing(
        [](const ReviewLaunchpadRoute &route) { return std::make_shared<RZReviewLaunchpadViewController>(route); }));
    app.route<CheckInRatingRoute>(presenting(makeCheckInRating));
    // The route's closure keeps this one handler, which can therefore refuse a second review while
    // the first is loading.
    const auto reviews = std::make_shared<RZNotificationCenterUserReviewHandler>();
    app.route<UserReviewWithIDRoute>([reviews](UIViewController &from, const UserReviewWithIDRoute &route) {
        return reviews->openUserReviewWithID(route.reviewID, from);
    });
    app.addCataloguePage({"Rating a stay", "Answers, buttons, the invitation, a local's tip", showRatingViews});
}
