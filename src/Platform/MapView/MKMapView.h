#pragma once

#include "Platform/MapView/MKAnnotation.h"
#include "Platform/MapView/MKMapViewDelegate.h"
#include "Platform/Maps/MKMapType.h"
#include "Platform/Views/UIView.h"

#include <optional>

class MKTileOverlayRenderer;
class MKUserLocation;
class MapAnnotationsView;
class MapCallout;
class MapCompass;
class MapGround;
class MapMotion;
class MapOverlayView;
class MapScaleBar;
class MapUserTracker;
struct MapCamera;
struct MapLimits;

// A world map with panning, zooming, annotations and overlays.
class MKMapView : public UIView
{
public:
    using Annotations = std::vector<std::shared_ptr<MKAnnotation>>;
    using Overlays = std::vector<std::shared_ptr<MKOverlay>>;

    explicit MKMapView(const QRectF &frame = {});
    ~MKMapView() override;

    MKMapViewDelegate *delegate() const { return delegate_.get(); }
    void setDelegate(Weak<MKMapViewDelegate> delegate) { delegate_ = std::move(delegate); }

    // Options
    MKMapType mapType() const;
    void setMapType(MKMapType type);
    void setShowsPointsOfInterest(bool shows);
    void setShowsScale(bool shows);
    void setScaleUsesMiles(bool usesMiles);
    void setShowsCompass(bool shows);
    // These restrict the user only.
    bool isScrollEnabled() const;
    void setScrollEnabled(bool enabled);
    bool isZoomEnabled() const;
    void setZoomEnabled(bool enabled);
    // These restrict everything, and move a map that shows more.
    void setLimits(const MapLimits &limits);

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
    // The rectangle that setVisibleMapRect() would actually show.
    MKMapRect mapRectThatFits(const MKMapRect &rect, const UIEdgeInsets &padding = {}) const;
    // The region under a rectangle in this view's coordinates.
    MKCoordinateRegion regionForRect(const QRectF &rect) const;
    QPointF pointForCoordinate(const CLLocationCoordinate2D &coordinate) const;
    CLLocationCoordinate2D coordinateAtPoint(const QPointF &point) const;
    // Zooms around the middle, animated. A factor of 2 is one zoom level.
    void zoomBy(double factor);
    // Whether land and labels are still being rendered.
    bool isDrawing() const;

    // Annotations
    Annotations annotations() const;
    void addAnnotation(const std::shared_ptr<MKAnnotation> &annotation);
    void addAnnotations(const Annotations &annotations);
    // Adds those that are missing, and moves the map so that it shows all of them.
    void showAnnotations(const Annotations &annotations, bool animated);
    void removeAnnotation(const std::shared_ptr<MKAnnotation> &annotation);
    void removeAnnotations(const Annotations &annotations);
    // Null while the annotation is off screen.
    std::shared_ptr<MKAnnotationView> viewForAnnotation(const MKAnnotation *annotation) const;
    // A recycled view, or null if there is none with this identifier.
    std::shared_ptr<MKAnnotationView> dequeueReusableAnnotationView(const QString &identifier);
    // A recycled view set to the annotation, or else a new one. Use each identifier with one class only.
    template <class View = MKAnnotationView>
    std::shared_ptr<View> reusableAnnotationView(const std::shared_ptr<MKAnnotation> &annotation,
                                                 const QString &identifier)
    {
        const auto view = std::static_pointer_cast<View>(dequeueReusableAnnotationView(identifier));
        if (!view)
            return std::make_shared<View>(annotation, identifier);
        view->setAnnotation(annotation);
        return view;
    }
    std::shared_ptr<MKAnnotation> selectedAnnotation() const { return selected_; }
    void selectAnnotation(std::shared_ptr<MKAnnotation> annotation, bool animated);
    void deselectAnnotation(const std::shared_ptr<MKAnnotation> &annotation, bool animated);

    // Overlays, drawn in the order of adding, between the ground and the annotations. A tile overlay supplies the
    // ground with the tiles that the map service doesn't deliver; its renderer is an MKTileOverlayRenderer.
    Overlays overlays() const;
    void addOverlay(const std::shared_ptr<MKOverlay> &overlay);
    void removeOverlay(const std::shared_ptr<MKOverlay> &overlay);
    void removeOverlays(const Overlays &overlays);
    std::shared_ptr<MKOverlayRenderer> rendererForOverlay(const MKOverlay *overlay) const;

    void setShowsUserLocation(bool shows);
    // Null until the device's location is known.
    const std::shared_ptr<MKUserLocation> &userLocation() const;
    // Lasts until the user drags the map, which then keeps its heading.
    MKUserTrackingMode userTrackingMode() const;
    void setUserTrackingMode(MKUserTrackingMode mode, bool animated);

    void setBounds(const QRectF &bounds) override;
    void setFrame(const QRectF &frame) override;
    // Subclasses must call it.
    void layoutSubviews() override;
    bool scrollBy(const QPointF &delta, bool animated) override;
    bool zoomBy(double factor, const QPointF &point) override;
    // Touches on a map aren't forwarded to its superview.
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesMoved(const UITouches &, const UIEvent &) override {}
    void touchesEnded(const UITouches &, const UIEvent &) override {}
    void touchesCancelled(const UITouches &, const UIEvent &) override {}

private:
    MapCamera fitted(const MKMapRect &rect, const UIEdgeInsets &padding) const;
    void fit();
    void cameraMoved();
    void tap(const QPointF &point);
    void showCallout(MKAnnotationView &view, bool animated);
    void hideCallout(bool animated);
    void updateTileOverlay();

    Weak<MKMapViewDelegate> delegate_;
    std::shared_ptr<MapGround> ground_;
    std::shared_ptr<MapOverlayView> overlays_;
    std::shared_ptr<MKTileOverlayRenderer> tileOverlay_;
    std::shared_ptr<MapAnnotationsView> annotations_;
    std::shared_ptr<MapScaleBar> scaleBar_;
    std::shared_ptr<MapCompass> compass_;
    std::unique_ptr<MapMotion> motion_;
    // The last requested area, which stays visible when the view is resized.
    std::optional<std::pair<MKMapRect, UIEdgeInsets>> requestedRect_{{MKMapRectWorld, {}}};

    std::shared_ptr<MKAnnotation> selected_;
    std::shared_ptr<MapCallout> callout_;
    std::unique_ptr<MapUserTracker> userTracker_;
};
