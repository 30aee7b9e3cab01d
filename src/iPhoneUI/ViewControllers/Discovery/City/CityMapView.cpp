/*
 * Draws a still map of one city, with a curved line from the user's position if that is known and
 * far enough away. The constructor makes the view its own delegate, adds the pin and chooses the
 * region. The two delegate methods then supply the pin's view and the line's renderer.
 */
#include "iPhoneUI/ViewControllers/Discovery/City/CityMapView.h"

#include "Core/Locating/ResvanaLocationManager.h"
#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/MapView/MapCamera.h"
#include "Platform/MapView/Overlays/MKPolylineRenderer.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/CitiesOnMap/CityAnnotation.h"

#include <cmath>

// A curve that rises to the north of the straight line, like the path of a plane.
static std::shared_ptr<MKPolyline> arcBetween(const CLLocationCoordinate2D &from, const CLLocationCoordinate2D &to)
{
    constexpr int steps = 48;
    constexpr double rise = 0.22;
    const std::vector<MKMapPoint> ends = mapPointsAlong({from, to});
    const double dx = ends[1].x - ends[0].x, dy = ends[1].y - ends[0].y;
    const double height = rise * std::hypot(dx, dy);
    std::vector<MKMapPoint> points;
    for (int step = 0; step <= steps; ++step) {
        // The lift is a parabola: 0 at both ends and the full height halfway, as 4 * 0.5 * 0.5 is
        // 1. For ends 1000 apart that is 220. Map points count downwards from the north, so
        // subtracting it bends the line north, and max() stops it at the map's upper edge.
        const double share = double(step) / steps, lift = 4 * share * (1 - share) * height;
        points.push_back({ends[0].x + share * dx, std::max(0.0, ends[0].y + share * dy - lift)});
    }
    return std::make_shared<MKPolyline>(std::move(points));
}

CityMapView::CityMapView(const std::shared_ptr<const City> &city)
{
    constexpr double surroundings = 60'000, nearby = 30'000; // metres
    setDelegate(this);
    setIsAccessibilityElement(false);
    setRegionInsets({36, 44, 20, 44}); // room for the pin and the name under it
    addAnnotation(std::make_shared<CityAnnotation>(city, city->countryCode().name()));
    const auto &user = ResvanaLocationManager::sharedLocationManager()->currentLocation();
    // Within 30 km an arc would say little, so the map shows 60 km around the city, as it does
    // without a position.
    if (!user || metersBetween(user->coordinate, city->coordinate()) < nearby) {
        setRegion(MKCoordinateRegionMakeWithDistance(city->coordinate(), surroundings, surroundings));
        return;
    }
    const auto arc = arcBetween(user->coordinate, city->coordinate());
    setRegion(regionForMapRect(arc->boundingMapRect()));
    addOverlay(arc);
}

std::shared_ptr<MKAnnotationView>
CityMapView::mapSnapshotViewViewForAnnotation(RZMapSnapshotView &, const std::shared_ptr<MKAnnotation> &annotation)
{
    constexpr double size = 30, tip = 10.5; // the tip is this far below the icon's centre
    auto pin = std::make_shared<MKAnnotationView>(annotation, "city");
    pin->setImage(
        imageFromIcon(*labelWithCustomFont(resvanaFontWithSize(size), "ricon-map-pin", resvanaOrangeColor())));
    pin->setCenterOffset({0, -tip});
    return pin;
}

std::shared_ptr<MKOverlayRenderer>
CityMapView::mapSnapshotViewRendererForOverlay(RZMapSnapshotView &, const std::shared_ptr<MKOverlay> &overlay)
{
    // The static cast relies on the arc being the one overlay added; another kind of overlay would
    // need a check here.
    auto renderer = std::make_shared<MKPolylineRenderer>(std::static_pointer_cast<MKPolyline>(overlay));
    renderer->setStrokeColor(resvanaNavyBlueColor());
    renderer->setLineWidth(3);
    return renderer;
}
