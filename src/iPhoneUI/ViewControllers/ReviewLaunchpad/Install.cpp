#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/CheckIn/RZRCheckinRatingViewController.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/RZNotificationCenterUserReviewHandler.h"
#include "iPhoneUI/ViewControllers/ReviewLaunchpad/RZReviewLaunchpadViewController.h"

// TODO(review writing): on a tablet, present the whole in-stay review instead.
static std::shared_ptr<UIViewController> makeCheckInRating(const CheckInRatingRoute &route)
{
    const auto screen = std::make_shared<RZRCheckinRatingViewController>(route.resvanaID);
    screen->didComplete = [screen = screen.get()](bool) { screen->dismissViewController(true); };
    auto navigation = std::make_shared<ResvanaNavigationController>(screen);
    navigation->setModalPresentationStyle(UIModalPresentationStyle::FormSheet);
    return navigation;
}

// TODO(review writing): push the whole in-stay review instead.
static std::shared_ptr<UIViewController> makeInStayRating(const InStayRatingRoute &route)
{
    auto screen = std::make_shared<RZRCheckinRatingViewController>(route.resvana->resvana_id);
    screen->didComplete = [finished = route.finished](bool) {
        if (finished)
            finished();
    };
    return screen;
}

void installReviewLaunchpad(FeatureRegistry &app)
{
    app.route<ReviewLaunchpadRoute>(pushing(
        [](const ReviewLaunchpadRoute &route) { return std::make_shared<RZReviewLaunchpadViewController>(route); }));
    app.route<CheckInRatingRoute>(presenting(makeCheckInRating));
    app.route<InStayRatingRoute>(pushing(makeInStayRating));
    const auto reviews = std::make_shared<RZNotificationCenterUserReviewHandler>();
    app.route<UserReviewWithIDRoute>([reviews](UIViewController &from, const UserReviewWithIDRoute &route) {
        return reviews->openUserReviewWithID(route.reviewID, from);
    });
    app.addCataloguePage({"Rating a stay", "Answers, buttons, the invitation, a local's tip", showRatingViews});
}
