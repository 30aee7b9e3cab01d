/*
 * Registers two routes to the same review screen. The check-in route is limited to tablets and
 * shows the screen in a form sheet with a Done button, while the in-stay route pushes it and also
 * passes route.resvana.
 */
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReviewRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/InStayReview/RZRInStayReviewViewController.h"

static std::shared_ptr<UIViewController> makeTabletRating(const CheckInRatingRoute &route)
{
    const auto screen = std::make_shared<RZRInStayReviewViewController>(route.resvanaID);
    // Captures a raw pointer, since a shared_ptr kept in the screen's own callback would make the
    // screen own itself.
    screen->showDoneButton([screen = screen.get()] { screen->dismissViewController(true); });
    return inFormSheet(screen);
}

void installInStayReview(FeatureRegistry &app)
{
    app.route<CheckInRatingRoute>(presenting(makeTabletRating), RouteDevices::Tablet);
    app.route<InStayRatingRoute>(pushing([](const InStayRatingRoute &route) {
        return std::make_shared<RZRInStayReviewViewController>(route.resvana->resvana_id, route.resvana);
    }));
}
