#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "iPadUI/Reviews/HotelReviewsViewController_iPad.h"

namespace {

// Attached to the screen that opened the popover, which doesn't keep itself alive.
struct ReviewsPopover
{
    std::shared_ptr<IPadPopoverViewController> controller;
};

void showInPopover(UIViewController &from, const std::shared_ptr<UIViewController> &screen,
                   const std::shared_ptr<UIView> &source)
{
    const auto popover = std::make_shared<IPadPopoverViewController>(screen);
    popover->setDoneButtonPosition(IPadPopoverViewController::DoneButtonPosition::Leading);
    popover->setPopoverContentSize(screen->preferredContentSize());
    from.attached<ReviewsPopover>().controller = popover;
    popover->presentPopoverAtView(source);
}

bool openTabletReviews(UIViewController &from, const HotelReviewsRoute &route)
{
    if (!route.hotel)
        return false;
    const auto screen = std::make_shared<HotelReviewsViewController_iPad>(route.hotel);
    if (route.sourceView && route.sourceView->window())
        showInPopover(from, screen, route.sourceView);
    else if (!screen->presentWithCloseButton(from))
        return false;
    screen->loadTillReview(route.upTo);
    return true;
}

} // namespace

void installTabletReviews(FeatureRegistry &app)
{
    app.route<HotelReviewsRoute>(openTabletReviews, RouteDevices::Tablet);
}
