/*
 * Moves a user about near the reserved property by changing the position of the device, and reads
 * the route from the overlays of the map. Positions are counted from the property of the stored
 * reservation, so the confirmation must have been opened first.
 */
#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Networking/ServerFiles.h"
#include "Journeys/Reserving/ConfirmationJourney.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/Maps/MKPolyline.h"
#include "Platform/Positioning/DevicePosition.h"
#include "Platform/Views/UIViewController.h"
#include "UI/ViewUtilities/ViewTree.h"

// A user with a reservation, on foot near the property.
class WalkingJourney : public ConfirmationJourney
{
protected:
    void openConfirmation()
    {
        const qint64 hotelID = mostPopularPropertyIn("Madrid").id;
        // The reservation below uses the same property, so its confirmation can offer this map.
        makeOfflineMap(servers().world(), hotelID);
        ConfirmationJourney::openConfirmation({}, {{"hotel_id", hotelID}});
    }

    // In degrees from the property.
    void standAt(double north, double east)
    {
        // The degrees are simply added: 0.005 to the north is about 550 metres, while the same
        // number to the east is less, except at the equator.
        const CLLocationCoordinate2D &hotel = stored()->hotel->location;
        walkTo({hotel.latitude + north, hotel.longitude + east});
    }
    void walkTo(const CLLocationCoordinate2D &place)
    {
        DevicePosition::change([&](DevicePosition &device) {
            device.authorization = CLAuthorizationStatus::AuthorizedWhenInUse;
            device.coordinate = place;
        });
        driver.settle();
    }

    MKMapView &map() const
    {
        MKMapView *const map = subviewOfClass<MKMapView>(*RZUI::shared().visibleScreen()->view(), true);
        // A missing map throws, so routeOnMap() returns null only for a map without a route.
        return map ? *map : throw std::runtime_error("There is no map.");
    }
    // Null while there is none.
    std::shared_ptr<MKPolyline> routeOnMap() const
    {
        for (const auto &overlay : map().overlays()) {
            if (const auto line = std::dynamic_pointer_cast<MKPolyline>(overlay))
                return line;
        }
        return nullptr;
    }
    std::shared_ptr<MKPolyline> waitForRouteOtherThan(const std::shared_ptr<MKPolyline> &previous)
    {
        // Compares pointers and not points, so a new line along the same streets counts as another
        // route. With null, the first route ends the wait.
        driver.waitUntil([&] { return routeOnMap() && routeOnMap() != previous; });
        driver.settle();
        return routeOnMap();
    }
    void waitForMap()
    {
        driver.waitFor(heading("Walking directions"));
        driver.waitFor(button("Zoom out"));
        // Comes after the waits for the heading and the button, since map() throws while no map is
        // on the screen.
        driver.waitUntil([this] { return !map().isDrawing(); });
    }
};
