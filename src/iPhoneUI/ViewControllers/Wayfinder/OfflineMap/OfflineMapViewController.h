/*
 * Declares a screen that is also the delegate of a map view, so questions about pins and overlays
 * and news of the user's position arrive at its own overrides. The map is made later than the
 * screen: map_ is null until then, and code that can run earlier has to allow for that.
 */
#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/MapView/MKMapViewDelegate.h"
#include "Platform/Maps/MapGeometry.h"
#include "Platform/Views/UIViewController.h"

class MBTilesOverlay;
class OfflineMapInfoViewController;
class RZCompletedResvana;
class UIButton;
class WalkingDirections;

// The streets around a reserved property, with the way there. Works without a connection once the map is stored.
class OfflineMapViewController : public UIViewController, public MKMapViewDelegate
{
public:
    explicit OfflineMapViewController(std::shared_ptr<RZCompletedResvana> resvana);
    ~OfflineMapViewController() override;

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

    std::shared_ptr<MKAnnotationView>
    mapViewViewForAnnotation(MKMapView &map, const std::shared_ptr<MKAnnotation> &annotation) override;
    // Tiles must not be passed to WalkingDirections::rendererFor(), which casts whatever it gets
    // to a polyline.
    std::shared_ptr<MKOverlayRenderer> mapViewRendererForOverlay(MKMapView &,
                                                                 const std::shared_ptr<MKOverlay> &overlay) override;
    // WalkingDirections doesn't watch the position itself. It learns of a new one only through its
    // userDidMove().
    void mapViewDidUpdateUserLocation(MKMapView &, const MKUserLocation &user) override;
    void mapViewDidChangeUserTrackingMode(MKMapView &, MKUserTrackingMode mode) override;

private:
    // OfflineMapLayout.cpp
    void layOutMap();
    std::shared_ptr<UIButton> makeLocationButton();
    std::shared_ptr<UIView> makeZoomButtons();

    void openMap();
    void showMap(const std::shared_ptr<MBTilesOverlay> &tiles);
    void mapIsCorrupt();
    void applicationDidBecomeActive();
    void applicationDidEnterBackground();

    void zoomBy(double factor, const QString &event);
    void locationButtonTapped(const QString &event, MKUserTrackingMode mode);
    // Returns false if that isn't possible, and says why.
    bool focusOnUser(MKUserTrackingMode mode);
    bool isOnMap(const CLLocationCoordinate2D &place) const;
    void logEvent(const QString &event, const QVariantMap &data = {}) const;

    const std::shared_ptr<RZCompletedResvana> resvana_;
    std::shared_ptr<MKMapView> map_; // null until it is loaded
    // In map points, not in degrees. Coordinates must go through MKMapPointForCoordinate() before
    // they are compared with it.
    MKMapRect area_;
    std::shared_ptr<OfflineMapInfoViewController> info_;
    std::shared_ptr<UIButton> locationButton_;
    // Holds a shared pointer to its map, which therefore lives at least as long as this object.
    std::shared_ptr<WalkingDirections> directions_;
    Subscription wakeLock_, closing_;
    Subscriptions stateChanges_; // of the application, while the screen is visible
};
