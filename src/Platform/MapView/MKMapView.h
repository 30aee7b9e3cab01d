#pragma once

#include "Platform/MapView/MKAnnotation.h"
#include "Platform/MapView/MKMapViewDelegate.h"
#include "Platform/Positioning/CLLocationManagerDelegate.h"
#include "Platform/Views/UIView.h"

#include <array>
#include <list>

class CLLocationManager;
class MKUserLocation;
class MapCallout;
class MapGround;
class MapMotion;
struct MapCamera;

// A world map with panning, zooming and annotations.
class MKMapView : public UIView, public CLLocationManagerDelegate
{
public:
    using Annotations = std::vector<std::shared_ptr<MKAnnotation>>;

    explicit MKMapView(const QRectF &frame = {});
    ~MKMapView() override;

    MKMapViewDelegate *delegate() const { return delegate_.get(); }
    void setDelegate(Weak<MKMapViewDelegate> delegate) { delegate_ = std::move(delegate); }

    // Visible region
    MKCoordinateRegion region() const;
    void setRegion(const MKCoordinateRegion &region, bool animated = false);
    // The region that setRegion() would actually show.
    MKCoordinateRegion regionThatFits(const MKCoordinateRegion &region) const;
    CLLocationCoordinate2D centerCoordinate() const;
    void setCenterCoordinate(const CLLocationCoordinate2D &coordinate, bool animated = false);
    MKMapRect visibleMapRect() const;
    // Fits the whole rectangle inside the padding.
    void setVisibleMapRect(const MKMapRect &rect, const UIEdgeInsets &padding = {}, bool animated = false);
    QPointF pointForCoordinate(const CLLocationCoordinate2D &coordinate) const;
    CLLocationCoordinate2D coordinateAtPoint(const QPointF &point) const;
    // Whether land and labels are still being rendered.
    bool isDrawing() const;

    // Annotations
    Annotations annotations() const;
    void addAnnotation(const std::shared_ptr<MKAnnotation> &annotation);
    void addAnnotations(const Annotations &annotations);
    void removeAnnotation(const std::shared_ptr<MKAnnotation> &annotation);
    void removeAnnotations(const Annotations &annotations);
    // Null while the annotation is off screen.
    std::shared_ptr<MKAnnotationView> viewForAnnotation(const MKAnnotation *annotation) const;
    // A recycled view, or null if there is none with this identifier.
    std::shared_ptr<MKAnnotationView> dequeueReusableAnnotationView(const QString &identifier);
    std::shared_ptr<MKAnnotation> selectedAnnotation() const { return selected_; }
    void selectAnnotation(std::shared_ptr<MKAnnotation> annotation, bool animated);
    void deselectAnnotation(const std::shared_ptr<MKAnnotation> &annotation, bool animated);

    bool showsUserLocation() const { return bool(locationManager_); }
    void setShowsUserLocation(bool shows);
    // Null until the device's location is known.
    const std::shared_ptr<MKUserLocation> &userLocation() const { return userLocation_; }

    void setBounds(const QRectF &bounds) override;
    void setFrame(const QRectF &frame) override;
    bool scrollBy(const QPointF &delta, bool animated) override;
    // Touches on a map aren't forwarded to its superview.
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesMoved(const UITouches &, const UIEvent &) override {}
    void touchesEnded(const UITouches &, const UIEvent &) override {}
    void touchesCancelled(const UITouches &, const UIEvent &) override {}
    void locationManagerDidUpdateLocations(CLLocationManager &, const std::vector<CLLocation> &locations) override;

private:
    struct Mark
    {
        std::shared_ptr<MKAnnotation> annotation;
        std::shared_ptr<MKAnnotationView> view; // null while off screen
        std::array<Subscription, 3> changes;
    };

    MapCamera fitted(const MKMapRect &rect, const UIEdgeInsets &padding) const;
    void fit();
    void cameraMoved();
    void place(Mark &mark);
    void insertView(const std::shared_ptr<MKAnnotationView> &view);
    void recycleView(Mark &mark);
    std::shared_ptr<MKAnnotationView> makeView(const std::shared_ptr<MKAnnotation> &annotation);
    Mark *markOf(const MKAnnotation *annotation);
    void tap(const QPointF &point);
    void showCallout(MKAnnotationView &view, bool animated);
    void hideCallout(bool animated);

    Weak<MKMapViewDelegate> delegate_;
    std::shared_ptr<MapGround> ground_;
    std::shared_ptr<UIView> views_; // contains the annotation views
    std::unique_ptr<MapMotion> motion_;
    // The last requested area, which stays visible when the view is resized.
    std::optional<std::pair<MKMapRect, UIEdgeInsets>> requestedRect_;

    std::list<Mark> marks_;
    std::vector<std::shared_ptr<MKAnnotationView>> idleViews_;
    std::shared_ptr<MKAnnotation> selected_;
    std::shared_ptr<MapCallout> callout_;
    std::shared_ptr<CLLocationManager> locationManager_;
    std::shared_ptr<MKUserLocation> userLocation_;
};
