/*
 * Connects the map screen to its route and adds a catalogue page with sample parts. The screen is
 * built inside the route's function, from the values that the route carries.
 */
#include "Core/DataModel/Search/RZSearchOptions.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Maps/Controls/ScaleView.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/PropertyMap/HotelMapViewController.h"

static void showPropertyMapParts(CatalogueSheet &sheet)
{
    const auto hotel = std::make_shared<Hotel>();
    hotel->name = "Casa do Miradouro";
    hotel->location = {38.722, -9.145};
    // A score of 9.3 is above the formatter's upper limit of 9, so the sample bubble shows its
    // strongest praise below the name.
    hotel->locationReviewScore = 9.3f;
    hotel->locationReviewCount = 412;

    HotelMapManager &manager = sheet.attached<HotelMapManager>();
    manager.setMapInteractionAllowed(true);
    manager.mapView()->setRegion({hotel->location, {0.01, 0.01}});
    manager.setHotelPinAnnotation(std::make_shared<RZBasicHotelAnnotation>(hotel));
    sheet.card("Tap the pin");
    sheet.add(manager.mapView(), 300);

    const auto scale = std::make_shared<ScaleView>(QRectF());
    scale->setDistancePerPixel(0.01);
    sheet.card("Scale bar");
    sheet.add(scale, 40);
}

void installUIPropertyMap(FeatureRegistry &app)
{
    app.route<HotelMapRoute>(pushing([](const HotelMapRoute &route) {
        const auto screen = std::make_shared<HotelMapViewController>(route.hotel, route.searchOptions);
        // This has to happen before the screen is returned, while its view is still unloaded.
        // False does not force the bar to appear for a sold-out hotel.
        if (route.hidesBottomBar)
            screen->hideBottomBar();
        return screen;
    }));
    app.addCataloguePage({"Property map", "The location bubble and the scale bar", showPropertyMapParts});
}
