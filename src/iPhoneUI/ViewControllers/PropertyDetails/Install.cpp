/*
 * Connects three property detail routes to their screens and adds a catalogue page. The route
 * handlers make a new controller from the data in the route and leave showing it to the pushing
 * wrapper.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/PropertyDetailRoutes.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZHotelBusinessFacilitiesController.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZHotelBusinessSummaryController.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/RZHotelFacilitiesListViewController.h"

void installPropertyDetails(FeatureRegistry &app)
{
    // The handlers capture nothing, so the registry can keep them after this function returns. An
    // empty title is fine here: the controller then uses a general one.
    app.route<HotelFacilitiesRoute>(pushing([](const HotelFacilitiesRoute &route) {
        return std::make_shared<RZHotelFacilitiesListViewController>(route.hotel, route.stay, route.title);
    }));
    app.route<BusinessSummaryRoute>(pushing([](const BusinessSummaryRoute &route) {
        return std::make_shared<RZHotelBusinessSummaryController>(route.hotel);
    }));
    app.route<BusinessFacilitiesRoute>(pushing([](const BusinessFacilitiesRoute &route) {
        return std::make_shared<RZHotelBusinessFacilitiesController>(route.hotel);
    }));
    app.addCataloguePage({"Business travel", "Rows for business travellers", showBusinessTravelRows});
}
