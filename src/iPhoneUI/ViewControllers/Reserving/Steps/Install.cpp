/*
 * Connects the phone's reservation form to the feature registry, with a route that passes each
 * request on to ReservationFormOpener and a catalogue page for the room cell.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/ReservationFormOpener.h"

void installPhoneFormSteps(FeatureRegistry &app)
{
    app.route<ReservationFormRoute>([](UIViewController &from, const ReservationFormRoute &route) {
        ReservationFormOpener::open(from, route);
        return true;
    });
    app.addCataloguePage({"Room details", "A selected room with its guest and preferences", showRoomDetailsCell});
}
