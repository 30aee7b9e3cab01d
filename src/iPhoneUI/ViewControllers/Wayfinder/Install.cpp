/*
 * Connects the wayfinding routes with the code that opens them, and adds the route planning page
 * to the catalogue. A handler gets the screen it starts from and the route's data; it then shows a
 * sheet, starts the route planner, or pushes or presents a new screen.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/TravelRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Wayfinder/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Wayfinder/DestinationMap/RZDestOSMapViewController.h"
#include "iPhoneUI/ViewControllers/Wayfinder/OfflineMap/OfflineMapViewController.h"
#include "iPhoneUI/ViewControllers/Wayfinder/PropertyMap/RZHotelMapViewController.h"
#include "iPhoneUI/ViewControllers/Wayfinder/RoutePlanning/PlanRouteController.h"
#include "iPhoneUI/ViewControllers/Wayfinder/WayfinderHelper.h"

void installWayfinder(FeatureRegistry &app)
{
    app.route<WayfinderChoiceRoute>([](UIViewController &from, const WayfinderChoiceRoute &route) {
        // There may be no sheet to show; the handler returns true even then.
        if (const auto sheet = WayfinderHelper::actionSheetForResvana(route.resvana, route.chosen))
            sheet->showInView(*from.view());
        return true;
    });
    app.route<OfflineMapRoute>([](UIViewController &from, const OfflineMapRoute &route) {
        // Shared by both ways of opening. A pushed map joins the existing navigation controller,
        // while a presented one gets its own, where it is the first screen and therefore adds a
        // Done button.
        const auto make = [&] { return std::make_shared<OfflineMapViewController>(route.resvana); };
        if (route.isPushed)
            return pushScreen(from, make);
        return presentScreen(from, [&] { return std::make_shared<ResvanaNavigationController>(make()); });
    });
    app.route<PlanRouteRoute>([](UIViewController &from, const PlanRouteRoute &route) {
        const PlanRouteController planner(route.hotel, from, route.eventLogKey);
        route.showsOnlyLocation ? planner.showLocationWithCompletion() : planner.planRouteWithCompletion();
        return true;
    });
    // The wrapper does the pushing, so the function inside it just builds the screen.
    app.route<ReservedPropertyMapRoute>(pushing([](const ReservedPropertyMapRoute &route) {
        return std::make_shared<RZHotelMapViewController>(route.resvana);
    }));
    app.route<DestinationMapRoute>(pushing(
        [](const DestinationMapRoute &route) { return std::make_shared<RZDestOSMapViewController>(route.resvana); }));
    app.addCataloguePage({"Route planning", "Choosing where a route starts", showRoutePlanning});
}
