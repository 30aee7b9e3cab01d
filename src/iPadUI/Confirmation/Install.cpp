/*
 * Connects two confirmation routes to the same tablet screen. A reservation that already exists
 * opens in a sheet, while one just made is pushed onto the current navigation.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "iPadUI/Confirmation/ResvanaConfirmationViewController_iPad.h"
#include "iPadUI/Root/IPadViewController.h"

using TabletConfirmation = ResvanaConfirmationViewController_iPad;

static bool openTabletConfirmation(UIViewController &from, const ConfirmationRoute &route)
{
    // Each origin other than a push notification counts as reopened.
    const auto mode = route.origin == ConfirmationRoute::Origin::PushNotification
        ? TabletConfirmation::Mode::FromPushNotification
        : TabletConfirmation::Mode::Reopened;
    return presentInSheet(from, [&] { return std::make_shared<TabletConfirmation>(route.resvana, mode); });
}

static bool openNewTabletConfirmation(UIViewController &from, const NewConfirmationRoute &route)
{
    // Another screen covers it.
    if (!from.view()->window())
        return false;
    // The route's callback goes along only here; the sheet above leaves it empty.
    return pushScreen(from, [&] {
        return std::make_shared<TabletConfirmation>(route.resvana, TabletConfirmation::Mode::NewReservation,
                                                    route.finished);
    });
}

void installTabletConfirmation(FeatureRegistry &app)
{
    // Both handlers are registered for tablets only.
    app.route<ConfirmationRoute>(openTabletConfirmation, RouteDevices::Tablet);
    app.route<NewConfirmationRoute>(openNewTabletConfirmation, RouteDevices::Tablet);
}
