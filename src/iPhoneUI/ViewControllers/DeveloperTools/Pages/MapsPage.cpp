/*
 * Shows a map of France with two annotations and the user's location, and buttons that animate it
 * to other regions.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/MKPointAnnotation.h"
#include "UI/Catalogue/CatalogueSheet.h"

void showMaps(CatalogueSheet &sheet)
{
    const auto map = std::make_shared<MKMapView>();
    map->addAnnotation(
        std::make_shared<MKPointAnnotation>(CLLocationCoordinate2D{48.8534, 2.3488}, "Paris", "2,140 properties"));
    map->addAnnotation(std::make_shared<MKPointAnnotation>(CLLocationCoordinate2D{43.2970, 5.3811}, "Marseille"));
    map->setRegion({{46.5, 2.5}, {10, 10}});
    map->setShowsUserLocation(true);

    sheet.card("Pan and zoom");
    sheet.add(map, 380);
    const auto show = [&](const QString &name, const MKCoordinateRegion &region) {
        // The button keeps its own copies of the map pointer and the region, as the outer lambda's
        // references end with this function.
        sheet.addButton(name, [map, region] { map->setRegion(region, true); });
    };
    // Centre, then span in degrees: latitudes from -45 to 85.
    show("The world", {{20, 0}, {130, 360}});
    show("Japan", {{37.5, 137.5}, {16, 18}});
    show("Lisbon", {{38.72, -9.14}, {0.3, 0.3}});
}
