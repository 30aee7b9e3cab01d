#pragma once

#include "Core/Wayfinding/Routing/MapGraph.h"
#include "Core/Wayfinding/Routing/WalkingRoute.h"

class MKMapView;
class MKOverlay;
class MKOverlayRenderer;
class RZCompletedResvana;

// The walking route on an offline map. It starts where the user is, and is replaced when the user leaves it.
class WalkingDirections : public Object, public RouteUpdateDelegate
{
public:
    // Receives the walking time or what is happening. Empty for nothing.
    using ShowText = std::function<void(const QString &)>;

    // Routes begin only inside the area.
    WalkingDirections(std::shared_ptr<RZCompletedResvana> resvana, std::shared_ptr<MKMapView> map,
                      const MKMapRect &area, ShowText showText);
    static std::shared_ptr<MKOverlayRenderer> rendererFor(const std::shared_ptr<MKOverlay> &line);

    // Loads the paths, or offers their download.
    void loadPaths();
    void planRouteToHotel();
    void userDidMove();

    void graphCreated() override { planRouteToHotel(); }
    void graphFailed() override;
    void routeCompleted(const std::vector<CLLocationCoordinate2D> &route) override;
    void noRouteFound() override;

private:
    void offerDownload();
    std::optional<CLLocationCoordinate2D> userLocationOnMap() const;
    void clearRoute();
    void fadeIn(const std::shared_ptr<MKOverlayRenderer> &line);

    const std::shared_ptr<RZCompletedResvana> resvana_;
    const std::shared_ptr<MKMapView> map_;
    const MKMapRect area_;
    const ShowText showText_;
    std::shared_ptr<MapGraph> graph_;
    std::optional<CLLocationCoordinate2D> routeStart_; // of the last request
    std::optional<WalkingRoute> route_;
    std::shared_ptr<MKOverlay> line_;
    int retryAttempts_ = 0;
    bool hasShownRoute_ = false;
    Subscription fade_, message_;
};
