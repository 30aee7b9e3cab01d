/*
 * Shows the offline map around a reserved hotel, with the user's position and the walk to the
 * hotel. A saved map is opened at once, a missing one after its download; the file is read in the
 * background, and showMap() then builds the map, the panel and the directions on the main queue.
 * Until then map_ is null, so the lifecycle methods check it, whereas the buttons exist only once
 * there is a map. Visibility and the application's state decide whether the screen stays on and
 * the position is shown.
 */
#include "iPhoneUI/ViewControllers/Wayfinder/OfflineMap/OfflineMapViewController.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/GuideTiles/MBTilesOverlay.h"
#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Localization/UnitText.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Tracking/Attribution/ReservationEvents.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Wayfinding/Package/OfflineMapDownloader.h"
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/MKUserLocation.h"
#include "Platform/MapView/MapCamera.h"
#include "Platform/MapView/Overlays/MKTileOverlayRenderer.h"
#include "Platform/Power/ScreenWakeLock.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Wayfinding/OfflineMapDownloads.h"
#include "iPhoneUI/ViewControllers/Wayfinder/OfflineMap/OfflineMapInfoViewController.h"
#include "iPhoneUI/ViewControllers/Wayfinder/OfflineMap/WalkingDirections.h"

namespace {

// Since the application started. Until then, the map follows the user when the application becomes active, such as
// after the system has asked for the location.
struct TrackingMemory
{
    // Set when a screen with a map is destroyed or the application goes to the background with
    // one. Nothing here sets it back.
    bool hasLeftMap = false;
};

} // namespace

OfflineMapViewController::OfflineMapViewController(std::shared_ptr<RZCompletedResvana> resvana)
    : resvana_(std::move(resvana))
{
}

OfflineMapViewController::~OfflineMapViewController()
{
    // A screen that closes before its map was opened doesn't count. An earlier true is kept.
    singleton<TrackingMemory>().hasLeftMap |= map_ != nullptr;
}

void OfflineMapViewController::viewDidLoad()
{
    UIViewController::viewDidLoad();
    showTranslation(*this, "pb_wayfinder_title");
    setEdgesForExtendedLayout({});
    view()->setBackgroundColor(Qt::white);
    const UINavigationController *const navigation = navigationController(*this);
    // The first screen of a navigation controller has no back button, so it needs another way to
    // close.
    if (navigation && navigation->viewControllers().front().get() == this)
        navigationItem(*this).setRightBarButtonItem(std::make_shared<UIBarButtonItem>(
            UIBarButtonSystemItem::Done, guarded(this, [this] { dismissViewController(true); })));
    logEvent("pb_wayfinder_view");

    if (OfflineMapStore::hasSavedMapForHotelId(resvana_->hotel->hotel_id))
        openMap();
    else
        downloadOfflineMap(resvana_, {}, guarded(this, [this](bool) {
                               // The map is useful even if its paths are missing.
                               if (OfflineMapStore::hasSavedMapForHotelId(resvana_->hotel->hotel_id))
                                   openMap();
                               else
                                   popOrDismiss(*this);
                           }));
}

void OfflineMapViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Wayfinder");
    ResvanaLocationManager::sharedLocationManager()->start();
    const UIApplicationState state = UIApplication::shared().state();
    // If the application isn't active yet, applicationDidBecomeActive() takes the lock later.
    if (state == UIApplicationState::Active)
        wakeLock_ = keepScreenOn(title());
    // The application may have returned from the background while another screen covered the map.
    if (map_ && state != UIApplicationState::Background)
        map_->setShowsUserLocation(true);
    // Observed only from appearing to disappearing, so a covered map neither keeps the screen on
    // nor starts to follow the user.
    stateChanges_.on(UIApplicationDidBecomeActiveNotification, [this] { applicationDidBecomeActive(); });
    stateChanges_.on(UIApplicationWillResignActiveNotification, [this] { wakeLock_.end(); });
    stateChanges_.on(UIApplicationDidEnterBackgroundNotification, [this] { applicationDidEnterBackground(); });
}

void OfflineMapViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Needed here as well, because the handler that ends the lock on resigning is removed next.
    wakeLock_.end();
    stateChanges_.clear();
}

void OfflineMapViewController::applicationDidBecomeActive()
{
    wakeLock_ = keepScreenOn(title());
    if (!map_)
        return;
    map_->setShowsUserLocation(true);
    const auto &user = map_->userLocation();
    // A system dialog merely makes the application inactive and leaves the flag alone, so
    // following can start after it. A return from the background finds the flag set and doesn't
    // start it.
    if (!singleton<TrackingMemory>().hasLeftMap && user && isOnMap(user->coordinate()))
        map_->setUserTrackingMode(MKUserTrackingMode::Follow, true);
}

void OfflineMapViewController::applicationDidEnterBackground()
{
    if (!map_)
        return;
    singleton<TrackingMemory>().hasLeftMap = true;
    // Tracking ends while the position is still shown. On the return, applicationDidBecomeActive()
    // shows the position again but leaves tracking off.
    map_->setUserTrackingMode(MKUserTrackingMode::None, false);
    map_->setShowsUserLocation(false);
}

void OfflineMapViewController::logEvent(const QString &event, const QVariantMap &data) const
{
    skrellForReservation(event, resvana_->resvana_id, resvana_->hotel->city_id, data);
}

// Map

void OfflineMapViewController::openMap()
{
    // Guarded because the user can leave the screen while the file is being opened. A null overlay
    // means that the file can't be used as a map.
    const auto opened = guarded(
        this, [this](const std::shared_ptr<MBTilesOverlay> &tiles) { tiles ? showMap(tiles) : mapIsCorrupt(); });
    DispatchQueue::background().async(
        [opened, file = OfflineMapStore::getSavePathForHotelId(resvana_->hotel->hotel_id)] {
            // The capture is evaluated when this inner function is created, so openMap() still
            // runs in the background. Just the finished overlay goes to the main queue, where
            // views may be changed.
            DispatchQueue::main().async([opened, tiles = OfflineMapStore::openMap(file)] { opened(tiles); });
        });
}

void OfflineMapViewController::mapIsCorrupt()
{
    logEvent("pb_wayfinder_map_data_corrupt", {{"UFI", resvana_->hotel->hotel_id}});
    // Without this, the next visit would find the same file and fail again instead of downloading
    // a new one.
    OfflineMapStore::removeSavedMapForHotelId(resvana_->hotel->hotel_id);
    showMessage(translatedStringForTag("generic_error_message"));
    // Leaves the message on the screen for a second before closing.
    closing_ = DispatchQueue::main().after(1, [this] { popOrDismiss(*this); });
}

void OfflineMapViewController::showMap(const std::shared_ptr<MBTilesOverlay> &tiles)
{
    // Kept for isOnMap(), which decides whether the user can be followed.
    area_ = tiles->area();
    map_ = std::make_shared<MKMapView>();
    info_ = std::make_shared<OfflineMapInfoViewController>(resvana_);
    layOutMap();

    tiles->setCanReplaceMapContent(true);
    // Set after layOutMap(), because the tracking callback changes locationButton_, and before the
    // overlay and the annotation are added, because the delegate supplies what draws them.
    map_->setDelegate(this);
    map_->addOverlay(tiles);
    // A tile is shown at the next zoom level and, enlarged, at the one after that.
    map_->setLimits(
        {.area = area_, .farthestZoom = tiles->minimumLevel() + 1.0, .closestZoom = tiles->maximumLevel() + 2.0});
    // Starts with the whole area, as far as the limits allow. With tiles for the levels 10 to 16,
    // these are the levels 11 and 18.
    map_->setVisibleMapRect(area_);
    map_->addAnnotation(std::make_shared<MKPointAnnotation>(resvana_->hotel->location, resvana_->hotel->name));
    map_->setShowsUserLocation(true);

    // Holds the panel itself and not this, so the directions can set a text without depending on
    // the screen.
    const auto showText = [info = info_](const QString &text) { info->setInfoText(text); };
    directions_ = std::make_shared<WalkingDirections>(resvana_, map_, area_, showText);
    directions_->loadPaths();
}

std::shared_ptr<MKAnnotationView>
OfflineMapViewController::mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation)
{
    // Null keeps the map's own mark for the user; the hotel is the other annotation added here.
    if (annotation == map.userLocation())
        return nullptr;
    const auto pin = map.reusableAnnotationView(annotation, "hotel");
    const UIImage image = UIImage::named("pin_hotel");
    pin->setImage(image);
    // Moves the image up by half its height, so that its lower edge marks the place and not its
    // centre: an image 40 high moves up by 20.
    pin->setCenterOffset({0, -image.size().height() / 2});
    return pin;
}

std::shared_ptr<MKOverlayRenderer>
OfflineMapViewController::mapViewRendererForOverlay(MKMapView &, const std::shared_ptr<MKOverlay> &overlay)
{
    // Overlays other than tiles are left to WalkingDirections, which supplies their renderers.
    if (const auto tiles = std::dynamic_pointer_cast<MKTileOverlay>(overlay))
        return std::make_shared<MKTileOverlayRenderer>(tiles);
    return WalkingDirections::rendererFor(overlay);
}

void OfflineMapViewController::mapViewDidUpdateUserLocation(MKMapView &, const MKUserLocation &user)
{
    info_->locationManagerDidUpdateToLocation(user.coordinate());
    // The position is switched on before the directions are made, so an update must not rely on
    // them.
    if (directions_)
        directions_->userDidMove();
}

void OfflineMapViewController::mapViewDidChangeUserTrackingMode(MKMapView &, MKUserTrackingMode mode)
{
    // The map also calls this when it changes the mode itself, such as when the user drags the map
    // away while it follows. Both following modes share one image, but the event tells them apart.
    const bool isFollowing = mode != MKUserTrackingMode::None;
    locationButton_->setImage(
        UIImage::named(isFollowing ? "wayfinder_location_button_lines" : "wayfinder_location_button"));
    const QString name = !isFollowing        ? "TrackingModeNone"
        : mode == MKUserTrackingMode::Follow ? "TrackingModeFollow"
                                             : "TrackingModeFollowWithHeading";
    logEvent("pb_wayfinder_user_change_tracking_mode", {{"trackingMode", name}});
}

// Buttons

void OfflineMapViewController::zoomBy(double factor, const QString &event)
{
    map_->zoomBy(factor);
    logEvent(event);
}

void OfflineMapViewController::locationButtonTapped(const QString &event, MKUserTrackingMode mode)
{
    logEvent(event);
    const bool isFocused = focusOnUser(mode);
    // The single tap is the one that comes with None, so it alone plans a route, and only from a
    // position on the map.
    if (isFocused && mode == MKUserTrackingMode::None)
        directions_->planRouteToHotel();
}

bool OfflineMapViewController::isOnMap(const CLLocationCoordinate2D &place) const
{
    // The area is in map points, so the coordinate is converted first.
    return MKMapRectContainsPoint(area_, MKMapPointForCoordinate(place));
}

// Checks the permission, then whether a position is known, then whether it lies on the map. The
// first check that fails shows a message and returns false, with the map and its tracking mode
// unchanged.
bool OfflineMapViewController::focusOnUser(MKUserTrackingMode mode)
{
    if (!ResvanaLocationManager::locationServicesAllowed()) {
        showMessage(translatedStringForTag("wayfinder_location_denied"),
                    translatedStringForTag("location_services_disabled_title"));
        return false;
    }
    const auto &user = map_->userLocation();
    if (!user) {
        showMessage({}, translatedStringForTag("location_not_accurate_title"));
        logEvent("pb_wayfinder_location_not_accurate");
        return false;
    }
    const CLLocationCoordinate2D place = user->coordinate();
    if (!isOnMap(place)) {
        // Measured to the hotel, not to the edge of the map, and turned from metres into
        // kilometres. The message and the event get the same text.
        const QString distance = distanceString(true, metersBetween(place, resvana_->hotel->location) / 1000);
        showMessage(localizedPbWayfinderTooFarAway(distance));
        logEvent("pb_wayfinder_too_far_away", {{"distance", distance}});
        return false;
    }
    if (mode == MKUserTrackingMode::FollowWithHeading)
        map_->setRegion({place, {0, 0}}, true); // as close as possible
    map_->setUserTrackingMode(mode, true);
    // Without tracking, the map wouldn't move to the user by itself, so it is centred once. The
    // following modes do this on their own.
    if (mode == MKUserTrackingMode::None)
        map_->setCenterCoordinate(place, true);
    return true;
}
