/*
 * Connects the feature to the app: it registers the route to the booking screen and a catalogue
 * page with sample rows.
 */
#include "Core/Reserving/Instant/InstantEligibility.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/InstantReservation/RZBookInstantlyViewController.h"

void installInstantReservation(FeatureRegistry &app)
{
    app.route<InstantReservationRoute>(pushing([](const InstantReservationRoute &route) {
        // A stay that can't be booked instantly gives no screen. The route must carry a stay,
        // because it is dereferenced here.
        return canBookInstantly(*route.stay) ? std::make_shared<RZBookInstantlyViewController>(route) : nullptr;
    }));
    app.addCataloguePage({"Instant reservation", "Rows that the screen doesn't use", showInstantReservationRows});
}
