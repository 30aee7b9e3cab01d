/*
 * Registers the tablet's reservation form as a route and opens it in a sheet.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "iPadUI/Reserving/RZResvanaProcessViewController.h"

static bool openTabletForm(UIViewController &from, const ReservationFormRoute &route)
{
    // The form needs a hotel and at least one room block; otherwise nothing is presented and the
    // result is false.
    if (!route.stay || !route.stay->hotel() || route.stay->roomBlocks().empty())
        return false;
    // Held weakly, since the opening screen may be gone by the time the callback runs.
    const auto reloadHotel = [opener = Weak<IPadViewController>(enclosingTabletScreen(from))] {
        if (opener)
            opener->reloadHotels();
    };
    return presentInSheet(from, [&] {
        const ResvanaOrder order{
            .path = ResvanaOrder::Path::TabletForm, .stay = route.stay, .trackingContext = route.trackingContext};
        return std::make_shared<RZResvanaProcessViewController>(order, reloadHotel);
    });
}

void installTabletReserving(FeatureRegistry &app)
{
    app.route<ReservationFormRoute>(openTabletForm, RouteDevices::Tablet);
}
