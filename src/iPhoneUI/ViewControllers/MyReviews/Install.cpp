/*
 * Registers the review screens with the app: the list and a review known by its identifiers are
 * pushed, while a review that is already loaded is presented in a form sheet. The menu entry uses
 * the same factory as the list's route, so both follow the same experiment.
 */
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/MyReviews/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/MyReviews/Contributions/RZMyReviewsVariantViewController.h"
#include "iPhoneUI/ViewControllers/MyReviews/Detail/RZRUserReviewDetailViewController.h"

static std::shared_ptr<UIViewController> createMyReviewsViewController()
{
    // Asked each time the screen is made; 0 gives the plain list, anything else the variant.
    if (trackVariant("ugc_my_reviews_contribution_stats") != 0)
        return std::make_shared<RZMyReviewsVariantViewController>();
    return std::make_shared<RZMyReviewsViewController>();
}

static std::shared_ptr<UIViewController> makeLoadedReview(const LoadedUserReviewRoute &route)
{
    // The route must carry a review. The screen keeps its own copy of it.
    const auto screen = std::make_shared<RZRUserReviewDetailViewController>(*route.review);
    // As the first screen in its sheet it has nothing to go back to, so it needs a button to close
    // it.
    addDismissButton(*screen);
    return inFormSheet(screen);
}

void installMyReviews(FeatureRegistry &app)
{
    app.route<MyReviewsRoute>(pushing([](const auto &) { return createMyReviewsViewController(); }));
    app.route<UserReviewRoute>(pushing([](const UserReviewRoute &route) {
        return std::make_shared<RZRUserReviewDetailViewController>(route.reviewInvitationID, route.resvanaID);
    }));
    app.route<LoadedUserReviewRoute>(presenting(makeLoadedReview));
    app.addMenuEntry({.order = 350,
                      .identifier = "my-reviews",
                      .title = "reviews_ios_review_sidebar"_tag,
                      .icon = IconGlyph::comments,
                      .make = createMyReviewsViewController});
    app.addCataloguePage({"My reviews", "The scoreboard, the lists and a review", showMyReviews});
}
