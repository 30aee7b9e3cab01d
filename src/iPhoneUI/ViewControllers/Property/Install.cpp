/*
 * Connects the routes to the property's page with the screens that they push, and adds the page's
 * rows to the catalogue.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/PropertyPage/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Property/HotelViewController.h"

void installPropertyPage(FeatureRegistry &app)
{
    app.route<HotelRoute>(pushing(makeHotelPage));
    app.route<HotelWithIDRoute>(pushing([](const HotelWithIDRoute &route) {
        auto page = std::make_shared<HotelViewController>(Resvana::currentResvana());
        // Only the ID is known here, so the page is made before its property has arrived.
        page->loadHotelWithId(route.hotelID);
        page->setFollowUp(route.followUp);
        return page;
    }));
    app.addCataloguePage({"Property page", "Rows and views of the page", showPropertyPageRows});
}
