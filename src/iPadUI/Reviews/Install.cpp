/*
 * Registers the tablet's handler for the reviews route, which presents the screen and reports
 * whether that worked; a route without a hotel is refused.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "iPadUI/Reviews/HotelReviewsViewController_iPad.h"

static bool openTabletReviews(UIViewController &from, const HotelReviewsRoute &route)
{
    if (!route.hotel)
        return false;
    const auto screen = std::make_shared<HotelReviewsViewController_iPad>(route.hotel);
    if (!screen->presentWithCloseButton(from))
        return false;
    // Loading starts only once the screen has been presented.
    screen->loadTillReview(route.upTo);
    return true;
}

void installTabletReviews(FeatureRegistry &app)
{
    app.route<HotelReviewsRoute>(openTabletReviews, RouteDevices::Tablet);
}
