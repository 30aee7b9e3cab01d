/*
 * Connects the reservation routes to their screens and decides how each one appears. The manage
 * screen is pushed, or presented in a stack of its own when it has a popover anchor or there is no
 * stack to push onto. The check-in and check-out times are presented, while changing dates and
 * cancelling are pushed. installManageScreens registers all four routes and has to run before any
 * of them is opened.
 */
#include "Platform/Views/Presentation/UIPopoverPresentationController.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Manage/Cancelling/RZCancelResvanaViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Changes/RZChangeCheckInOutTimesViewController.h"
#include "iPhoneUI/ViewControllers/Manage/Changes/RZChangeDatesViewController.h"
#include "iPhoneUI/ViewControllers/Manage/RZManageResvanaViewController.h"

static std::shared_ptr<UIViewController> inOwnStack(const std::shared_ptr<UIViewController> &screen,
                                                    const std::shared_ptr<UIView> &popoverAnchor = {})
{
    auto navigation = std::make_shared<ResvanaNavigationController>(screen);
    // The style is set before the popover controller is used below, since that controller belongs
    // to popover presentation. Without an anchor the stack becomes a form sheet and needs no
    // further setup.
    navigation->setModalPresentationStyle(popoverAnchor ? UIModalPresentationStyle::Popover
                                                        : UIModalPresentationStyle::FormSheet);
    if (popoverAnchor) {
        // The popover is sized by the navigation controller, so the inner screen's size has to be
        // handed on.
        navigation->setPreferredContentSize(screen->preferredContentSize());
        UIPopoverPresentationController &popover = *navigation->popoverPresentationController();
        popover.setSourceView(popoverAnchor);
        // Beside the anchor, because the reservation is shown above it.
        popover.setPermittedArrowDirections(popoverAnchor->isRightToLeft() ? UIPopoverArrowDirectionLeft
                                                                           : UIPopoverArrowDirectionRight);
    }
    return navigation;
}

static bool openManageScreen(UIViewController &from, const ManageReservationRoute &route)
{
    const auto screen = std::make_shared<RZManageResvanaViewController>(route.resvana);
    // Both callbacks are set before the screen is shown, so a change made there can be reported
    // from the start.
    screen->didChangeResvana = route.changed;
    screen->didCancelResvana = route.cancelled;
    // An anchor takes precedence: even a caller inside a navigation stack gets a popover then.
    if (!route.popoverAnchor && navigationController(from))
        return pushScreen(from, [&] { return screen; });
    // Only the presented screen needs this, as a pushed one can be left with the back button.
    screen->addDoneButton();
    return presentScreen(from, [&] { return inOwnStack(screen, route.popoverAnchor); });
}

static std::shared_ptr<UIViewController> makeTimesScreen(const CheckInOutTimesRoute &route)
{
    const auto screen = std::make_shared<RZChangeCheckInOutTimesViewController>(route.manager, route.roomReservationId,
                                                                                route.changeInfo);
    // The screen is the root of a new stack and so has no back button.
    screen->addDoneButton();
    return inOwnStack(screen);
}

void installManageScreens(FeatureRegistry &app)
{
    app.route<ManageReservationRoute>(openManageScreen);
    app.route<CheckInOutTimesRoute>(presenting(makeTimesScreen));
    app.route<ChangeReservationDatesRoute>(pushing([](const ChangeReservationDatesRoute &route) {
        return std::make_shared<RZChangeDatesViewController>(route.manager);
    }));
    app.route<CancelReservationRoute>(pushing([](const CancelReservationRoute &route) {
        return std::make_shared<RZCancelResvanaViewController>(route.manager, route.cancelled);
    }));
}
