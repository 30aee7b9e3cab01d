/*
 * Keeps a walking route from the user to the hotel on an offline map. loadPaths() opens the stored
 * graph or offers its download; once the graph is ready, it calls back and planRouteToHotel()
 * requests a route, which ends in routeCompleted() or noRouteFound(). After that, userDidMove()
 * compares each position with the route and either updates the remaining distance or requests
 * another route. At most one request is under way at a time, since planning stops early while the
 * graph is busy.
 */
#include "iPhoneUI/ViewControllers/Wayfinder/OfflineMap/WalkingDirections.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Guides/Places/GuideDistances.h"
#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Tracking/Attribution/ReservationEvents.h"
#include "Core/Wayfinding/Package/OfflineMapDownloader.h"
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/MKUserLocation.h"
#include "Platform/MapView/Overlays/MKPolylineRenderer.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Wayfinding/OfflineMapDownloads.h"

// In metres. Farther away, the user isn't walking along the route any more.
static constexpr double strayed = 50;

WalkingDirections::WalkingDirections(std::shared_ptr<RZCompletedResvana> resvana, std::shared_ptr<MKMapView> map,
                                     const MKMapRect &area, ShowText showText)
    : resvana_(std::move(resvana)), map_(std::move(map)), area_(area), showText_(std::move(showText))
{
}

// The cast isn't checked, so the overlay must be a polyline. The colour is about half transparent
// and leaves the streets below visible.
std::shared_ptr<MKOverlayRenderer> WalkingDirections::rendererFor(const std::shared_ptr<MKOverlay> &line)
{
    const auto renderer = std::make_shared<MKPolylineRenderer>(std::static_pointer_cast<MKPolyline>(line));
    renderer->setStrokeColor(QColor(0, 0, 255, 128));
    renderer->setLineWidth(3);
    return renderer;
}

void WalkingDirections::loadPaths()
{
    const qint64 hotelID = resvana_->hotel->hotel_id;
    if (!OfflineMapStore::hasSavedJSONForHotelId(hotelID))
        return offerDownload();
    // A new graph starts with the full number of retries. It reports to this object, and
    // graphCreated() then plans the first route.
    retryAttempts_ = 0;
    graph_ = std::make_shared<MapGraph>(OfflineMapStore::getJSONSavePathForHotelId(hotelID), this);
}

void WalkingDirections::offerDownload()
{
    const auto download = [this] {
        downloadOfflineMap(resvana_, {.jsonOnly = true}, guarded(this, [this](bool isStored) {
                               if (isStored)
                                   loadPaths();
                           }));
    };
    showMessage(localizedPbWayfinderRoutingAvailableInformation(city(*resvana_->hotel)->string()),
                translatedStringForTag("pb_wayfinder_routing_available"),
                translatedStringForTag("pb_wayfinder_no_thanks"), {translatedStringForTag("action_download")},
                guarded(this, [download](int button) {
                    // With any other answer nothing is loaded, and the offer comes back only with
                    // the next call of loadPaths().
                    if (button == 1)
                        download();
                }));
}

void WalkingDirections::graphFailed()
{
    // Without this, loadPaths() would find the same unusable file again instead of offering the
    // download. With graph_ null, planRouteToHotel() and userDidMove() do nothing.
    OfflineMapStore::removeSavedJSONForHotelId(resvana_->hotel->hotel_id);
    graph_ = nullptr;
    offerDownload();
}

// Empty if the position is unknown or outside the area. Callers treat both alike.
std::optional<CLLocationCoordinate2D> WalkingDirections::userLocationOnMap() const
{
    const auto &user = map_->userLocation();
    if (!user || !MKMapRectContainsPoint(area_, MKMapPointForCoordinate(user->coordinate())))
        return {};
    return user->coordinate();
}

void WalkingDirections::planRouteToHotel()
{
    // Checked before clearRoute(), so a call that can't lead to a request leaves the current line
    // in place.
    if (!graph_ || graph_->isBusy())
        return;
    clearRoute();
    routeStart_ = userLocationOnMap();
    if (!routeStart_) {
        retryAttempts_ = 0;
        return showText_({});
    }
    // Otherwise the timer of an earlier failure could blank the text that is set next.
    message_.end();
    showText_(translatedStringForTag("pb_wayfinder_routing_finding_closest_route"));
    graph_->routeFrom(*routeStart_, resvana_->hotel->location);
}

void WalkingDirections::userDidMove()
{
    const auto user = userLocationOnMap();
    if (!user || !graph_ || !graph_->isReady() || graph_->isBusy())
        return;
    // There was no route from routeStart_, so asking again makes sense only from elsewhere: 30 m
    // away nothing happens, 60 m away a new request starts.
    if (!route_) {
        if (!routeStart_ || metersBetween(*routeStart_, *user) > strayed)
            planRouteToHotel();
        return;
    }
    // The same limit applies to the distance from the line. At 20 m the text shows what remains,
    // at 70 m the route is replaced.
    if (const auto [fromRoute, remaining] = route_->progressAt(*user); fromRoute > strayed)
        planRouteToHotel();
    else
        showText_(textForDistance(remaining, {.useShortText = true}));
}

// The route must have at least one point, since front() is read for the full length.
// planRouteToHotel() has already removed the previous line.
void WalkingDirections::routeCompleted(const std::vector<CLLocationCoordinate2D> &route)
{
    retryAttempts_ = 0;
    route_.emplace(route);
    line_ = std::make_shared<MKPolyline>(mapPointsAlong(route));
    map_->addOverlay(line_);
    fadeIn(map_->rendererForOverlay(line_.get()));
    // Later routes replace one that the user has left while walking.
    if (!std::exchange(hasShownRoute_, true))
        map_->setVisibleMapRect(line_->boundingMapRect(), {60, 40, 40, 40}, true);
    showText_(textForDistance(route_->progressAt(route.front()).remaining, {.useShortText = true}));
}

void WalkingDirections::fadeIn(const std::shared_ptr<MKOverlayRenderer> &line)
{
    line->setAlpha(0);
    fade_ = Clock::eachFrame([this, line, began = Clock::now()] {
        constexpr double duration = 0.4;
        const double part = (Clock::now() - began) / duration;
        line->setAlpha(std::min(part, 1.0));
        if (part >= 1)
            fade_.end();
    });
}

void WalkingDirections::clearRoute()
{
    // Ended first, so that the animation doesn't go on changing the renderer of a removed line.
    fade_.end();
    route_.reset();
    map_->removeOverlay(std::exchange(line_, nullptr));
}

void WalkingDirections::noRouteFound()
{
    constexpr int mostRetries = 50;
    // Failures 1 to 50 each start another request, and the 51st is reported. The count then stays
    // at 50, so a further failure is reported at once, until a route is found, the paths are
    // reloaded or planning finds the user off the map.
    if (retryAttempts_ < mostRetries) {
        ++retryAttempts_;
        planRouteToHotel();
        return;
    }
    const Hotel &hotel = *resvana_->hotel;
    QVariantMap data{
        {"hotel_lat", hotel.location.latitude}, {"hotel_lon", hotel.location.longitude}, {"hotel_id", hotel.hotel_id}};
    if (const auto &user = map_->userLocation())
        data.insert(
            {{"user_location_lat", user->coordinate().latitude}, {"user_location_lon", user->coordinate().longitude}});
    skrellForReservation("pb_wayfinder_routing_no_route_found", resvana_->resvana_id, hotel.city_id, data);
    showText_(translatedStringForTag("pb_wayfinder_routing_no_route_found"));
    message_ = Clock::after(3, [this] { showText_({}); });
}
