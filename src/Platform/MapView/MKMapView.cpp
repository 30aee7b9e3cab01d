/*
 * Keeps a stack of views in step with one camera, which motion_ holds. Programmatic changes, user
 * input and location tracking all go through motion_, whose listener calls cameraMoved() to update
 * the layers, the annotation views and the callout. The last requested rectangle is stored apart
 * from the camera, so that it can wait until the view has a size and be fitted again after a
 * resize; movement by the user or by tracking discards it. Selection ties an annotation to its
 * view and callout, and the delegate may change the map during its callbacks, so state is checked
 * again after them.
 */
#include "Platform/MapView/MKMapView.h"

#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/MapView/MapAnnotationsView.h"
#include "Platform/MapView/MapCallout.h"
#include "Platform/MapView/MapCompass.h"
#include "Platform/MapView/MapGround.h"
#include "Platform/MapView/MapMotion.h"
#include "Platform/MapView/MapScaleBar.h"
#include "Platform/MapView/MapUserTracker.h"
#include "Platform/MapView/Overlays/MKTileOverlayRenderer.h"
#include "Platform/MapView/Overlays/MapOverlayView.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/Gestures/MousePointer.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIAccessibility.h"

#include <cmath>

// The subviews are made and stacked before motion_, whose listener updates them, and fit() comes
// last, when everything that cameraMoved() touches exists.
MKMapView::MKMapView(const QRectF &frame)
    : UIView(frame), ground_(std::make_shared<MapGround>(bounds())),
      overlays_(std::make_shared<MapOverlayView>(bounds())), annotations_(std::make_shared<MapAnnotationsView>(*this)),
      scaleBar_(std::make_shared<MapScaleBar>()), compass_(std::make_shared<MapCompass>())
{
    setClipsToBounds(true);
    setAccessibilityTraits(TraitMap);
    // Added from back to front, so the scale bar and the compass stay above the annotations.
    addSubview(ground_);
    addSubview(overlays_);
    addSubview(annotations_);
    addSubview(scaleBar_);
    addSubview(compass_);
    setShowsScale(false);
    setShowsCompass(false);
    motion_ =
        std::make_unique<MapMotion>(*this,
                                    MapMotion::Listener{
                                        .willMove =
                                            [this](bool animated) {
                                                if (delegate_)
                                                    delegate_->mapViewRegionWillChange(*this, animated);
                                            },
                                        .didMove =
                                            [this](bool animated) {
                                                if (delegate_)
                                                    delegate_->mapViewRegionDidChange(*this, animated);
                                            },
                                        .moved = [this] { cameraMoved(); },
                                        .userMoved = [this] { requestedRect_.reset(); },
                                        .dragged = [this] { setUserTrackingMode(MKUserTrackingMode::None, false); },
                                    });
    userTracker_ = std::make_unique<MapUserTracker>(
        *this, [this](const CLLocationCoordinate2D &center, double heading, bool animated) {
            // Otherwise the next resize would return to the area requested before tracking.
            requestedRect_.reset();
            // Only the centre and the heading are replaced, so tracking keeps the zoom.
            MapCamera camera = motion_->target();
            camera.center = MKMapPointForCoordinate(center);
            camera.heading = heading;
            motion_->setCamera(camera, animated);
        });
    ground_->onLoad([this](const Error &error) {
        if (delegate_ && error)
            delegate_->mapViewDidFailLoadingMap(*this, error);
        else if (delegate_)
            delegate_->mapViewDidFinishLoadingMap(*this);
    });
    ground_->onStep([this](double factor) { zoomBy(factor); });
    const auto tapped = std::make_shared<UITapGestureRecognizer>();
    tapped->addAction([this, recognizer = tapped.get()] { tap(recognizer->locationIn(this)); });
    // The views under the finger, such as the controls in a callout, must still get their touches.
    tapped->setCancelsTouchesInView(false);
    addGestureRecognizer(tapped);
    fit();
}

// Defined here because the header only declares the classes that the unique pointers own, and
// deleting them needs the full types.
MKMapView::~MKMapView() = default;

void MKMapView::layoutSubviews()
{
    const QRectF room = inset(bounds(), 10, 10);
    scaleBar_->setFrame({room.topLeft(), scaleBar_->bounds().size()});
    // Aligned to the right: in a view 320 wide the room ends at x = 310, so a compass 40 wide
    // begins at 270.
    compass_->setFrame({room.topRight() - compass_->bounds().topRight(), compass_->bounds().size()});
    annotations_->announceAddedViews();
    if (callout_) // the text size may have changed
        callout_->follow(bounds());
}

// Options

MKMapType MKMapView::mapType() const
{
    return ground_->mapType();
}

void MKMapView::setMapType(MKMapType type)
{
    ground_->setMapType(type);
}

void MKMapView::setShowsPointsOfInterest(bool shows)
{
    ground_->setShowsPointsOfInterest(shows);
}

void MKMapView::setShowsScale(bool shows)
{
    scaleBar_->setHidden(!shows);
}

void MKMapView::setScaleUsesMiles(bool usesMiles)
{
    scaleBar_->setUsesMiles(usesMiles);
}

void MKMapView::setShowsCompass(bool shows)
{
    compass_->setHidden(!shows);
}

bool MKMapView::isScrollEnabled() const
{
    return motion_->isScrollEnabled();
}

void MKMapView::setScrollEnabled(bool enabled)
{
    motion_->setScrollEnabled(enabled);
}

bool MKMapView::isZoomEnabled() const
{
    return motion_->isZoomEnabled();
}

void MKMapView::setZoomEnabled(bool enabled)
{
    motion_->setZoomEnabled(enabled);
}

void MKMapView::setLimits(const MapLimits &limits)
{
    // Everything but the limits stays as it is. Since fitted() reads the limits back from this
    // camera, later requests obey them as well.
    MapCamera camera = motion_->camera();
    camera.limits = limits;
    motion_->resize(camera);
}

// Visible region

MapCamera MKMapView::fitted(const MKMapRect &rect, const UIEdgeInsets &padding) const
{
    // Starts afresh and takes over only the limits, so neither the current centre nor the heading
    // affects the result.
    MapCamera camera;
    camera.limits = motion_->camera().limits;
    camera.size = bounds().isEmpty() ? QSizeF(320, 460) : bounds().size();
    return camera.fitting(rect, padding);
}

void MKMapView::fit()
{
    // An empty view has nothing to fit yet. A frame that only moves keeps its size, and must not
    // disturb the camera.
    if (bounds().isEmpty() || bounds().size() == motion_->camera().size)
        return;
    // Fitted from the original rectangle rather than from what is visible now, so that turning a
    // device to landscape and back doesn't widen the area each time.
    if (requestedRect_) {
        motion_->resize(fitted(requestedRect_->first, requestedRect_->second));
    } else {
        MapCamera camera = motion_->camera();
        camera.size = bounds().size();
        motion_->resize(camera);
    }
}

void MKMapView::setBounds(const QRectF &bounds)
{
    UIView::setBounds(bounds);
    // Null until the constructor has made it. The constructor calls fit() itself at the end.
    if (motion_)
        fit();
}

void MKMapView::setFrame(const QRectF &frame)
{
    UIView::setFrame(frame);
    if (motion_)
        fit();
}

MKMapRect MKMapView::visibleMapRect() const
{
    // Before the view has a size, the requested area counts as visible, so that a region set early
    // can be read back. It isn't yet widened to the view's proportions.
    return bounds().isEmpty() && requestedRect_ ? requestedRect_->first : motion_->camera().visibleRect();
}

void MKMapView::setVisibleMapRect(const MKMapRect &rect, const UIEdgeInsets &padding, bool animated)
{
    // Remembered even if the view is empty; fit() then applies it as soon as there is a size.
    requestedRect_ = {rect, padding};
    if (!bounds().isEmpty())
        motion_->setCamera(fitted(rect, padding), animated);
}

MKCoordinateRegion MKMapView::region() const
{
    return regionForMapRect(visibleMapRect());
}

void MKMapView::setRegion(const MKCoordinateRegion &region, bool animated)
{
    setVisibleMapRect(mapRectForRegion(region), {}, animated);
}

MKCoordinateRegion MKMapView::regionThatFits(const MKCoordinateRegion &region) const
{
    return regionForMapRect(mapRectThatFits(mapRectForRegion(region)));
}

MKMapRect MKMapView::mapRectThatFits(const MKMapRect &rect, const UIEdgeInsets &padding) const
{
    return fitted(rect, padding).visibleRect();
}

MKCoordinateRegion MKMapView::regionForRect(const QRectF &rect) const
{
    const MapCamera &camera = motion_->camera();
    return regionForMapRect(MKMapRectSpanning(camera.placeAt(rect.topLeft()), camera.placeAt(rect.bottomRight())));
}

CLLocationCoordinate2D MKMapView::centerCoordinate() const
{
    return coordinateAtPoint(bounds().center());
}

void MKMapView::setCenterCoordinate(const CLLocationCoordinate2D &coordinate, bool animated)
{
    MapCamera camera = motion_->camera();
    // The rectangle is fitted below without any heading, so it is measured without one too.
    camera.heading = 0;
    MKMapRect rect = bounds().isEmpty() ? visibleMapRect() : camera.visibleRect();
    const MKMapPoint center = MKMapPointForCoordinate(coordinate);
    // Moves the rectangle and keeps its size, and with it the zoom: a width of 200 around x = 1000
    // begins at 900.
    rect.x = center.x - rect.width / 2;
    rect.y = center.y - rect.height / 2;
    setVisibleMapRect(rect, {}, animated);
}

QPointF MKMapView::pointForCoordinate(const CLLocationCoordinate2D &coordinate) const
{
    return motion_->camera().pointFor(MKMapPointForCoordinate(coordinate));
}

CLLocationCoordinate2D MKMapView::coordinateAtPoint(const QPointF &point) const
{
    return MKCoordinateForMapPoint(motion_->camera().placeAt(point));
}

void MKMapView::zoomBy(double factor)
{
    motion_->zoomBy(factor, bounds().center());
}

bool MKMapView::isDrawing() const
{
    return ground_->isDrawing();
}

// A mouse wheel zooms; two fingers on a trackpad pan.
bool MKMapView::scrollBy(const QPointF &delta, bool animated)
{
    // The animated flag tells the wheel from the trackpad, and each needs its own permission.
    // False means that the map hasn't used the movement.
    if (animated ? !isZoomEnabled() : !isScrollEnabled())
        return false;
    if (!animated && std::abs(delta.y()) > bounds().height()) // such as the Home key
        return false;
    if (animated) {
        // The pointer's position may be unknown, and then the middle of the view stays in place.
        const auto &mouse = MousePointer::shared().position;
        const QPointF point = mouse ? convertPointFrom(*mouse, nullptr) : bounds().center();
        // A movement of -100 doubles the scale and one of 100 halves it. As the factors multiply,
        // scrolling forth and back by the same amount cancels out.
        motion_->zoomBy(std::exp2(-delta.y() / 100), point);
    } else {
        // Panning ends tracking, as a drag does, or else the next location would pull the map
        // back. Zooming with the wheel leaves tracking on.
        setUserTrackingMode(MKUserTrackingMode::None, false);
        motion_->step(motion_->camera().moved(-delta));
    }
    return true;
}

bool MKMapView::zoomBy(double factor, const QPointF &point)
{
    if (!isZoomEnabled())
        return false;
    motion_->step(motion_->camera().zoomed(factor, point));
    return true;
}

void MKMapView::touchesBegan(const UITouches &, const UIEvent &)
{
    motion_->hold();
}

// A camera that faces north and covers at least as much.
static MapCamera northward(MapCamera camera)
{
    // Only a turned camera needs more room. One that already faces north keeps the exact size of
    // the view.
    if (const double heading = std::exchange(camera.heading, 0); heading != 0) {
        // A square as wide as the view's diagonal covers the view at every angle: 300 by 400
        // points become 500 by 500. The size also stays the same while the map turns.
        const double diagonal = std::ceil(std::hypot(camera.size.width(), camera.size.height()));
        camera.size = {diagonal, diagonal};
    }
    return camera;
}

// Must run after every change of the camera, since nothing else moves the layers. Annotation views
// and the callout are placed point by point instead of being turned with the ground, so they stay
// upright.
void MKMapView::cameraMoved()
{
    // What is painted faces north; its layers are turned.
    const MapCamera painted = northward(motion_->camera());
    // The layers turn against the heading: at 90 degrees they turn a quarter to the left, which
    // brings east to the top.
    const QTransform turn = QTransform().rotate(-motion_->camera().heading);
    for (const std::shared_ptr<UIView> &layer : std::initializer_list<std::shared_ptr<UIView>>{ground_, overlays_}) {
        // Bounds and centre are set instead of the frame, which isn't dependable once a view has a
        // rotation. A layer larger than the map sticks out evenly on all sides, and the map clips
        // it.
        layer->setBounds({QPointF(), painted.size});
        layer->setCenter(bounds().center());
        layer->setTransform(turn);
    }
    compass_->setTransform(turn);
    ground_->setCamera(painted);
    overlays_->setMapRect(painted.visibleRect());
    // Dividing by the scale turns metres per map point into metres per screen point: 0.15 at a
    // scale of 0.1 gives 1.5. The latitude matters because the projection stretches the land
    // towards the poles.
    scaleBar_->setMetersPerPoint(MKMetersPerMapPointAtLatitude(centerCoordinate().latitude) / motion_->camera().scale);
    // Comes before the callout, which follows the view of its annotation.
    annotations_->placeViews();
    if (callout_)
        callout_->follow(bounds());
}

// Annotations

MKMapView::Annotations MKMapView::annotations() const
{
    return annotations_->annotations();
}

void MKMapView::addAnnotations(const Annotations &annotations)
{
    for (const auto &annotation : annotations)
        addAnnotation(annotation);
}

void MKMapView::addAnnotation(const std::shared_ptr<MKAnnotation> &annotation)
{
    // Adding an annotation twice has no effect, so showAnnotations() can pass on its whole list.
    if (!annotation || annotations_->contains(annotation.get()))
        return;
    // The callback holds a plain pointer, used for comparison only, so it doesn't keep the
    // annotation alive.
    annotations_->addAnnotation(annotation, [this, annotation = annotation.get()] {
        // Both checks are needed: an annotation without a title can be selected while there is no
        // callout.
        if (callout_ && selected_.get() == annotation) {
            callout_->showTexts();
            callout_->follow(bounds());
        }
    });
}

// The smallest rectangle around the annotations, which may cross the antimeridian, but at least 1 km wide and high.
static MKMapRect rectAround(const MKMapView::Annotations &annotations)
{
    // The list must not be empty, as the first and last elements are read below. showAnnotations()
    // checks that.
    std::vector<double> xs, ys;
    for (const auto &annotation : annotations) {
        const MKMapPoint point = MKMapPointForCoordinate(annotation->coordinate());
        xs.push_back(point.x);
        ys.push_back(point.y);
    }
    // Sorted, so that the differences between neighbours are the gaps. The starting values below
    // stand for the gap across the edge of the world.
    std::ranges::sort(xs);
    // The rectangle begins east of the widest gap.
    double left = xs.front(), width = xs.back() - xs.front();
    for (size_t i = 1; i < xs.size(); ++i) {
        // If the world were 360 wide, places at 10 and 350 would start with a width of 340. The
        // gap between them is 340 too, so going around takes only 20, and the rectangle runs from
        // 350 to 370, past the edge.
        if (const double around = MKMapSizeWorld - (xs[i] - xs[i - 1]); around < width) {
            left = xs[i];
            width = around;
        }
    }
    const auto [top, bottom] = std::ranges::minmax(ys);
    // One kilometre in map points, at the latitude of the rectangle's middle.
    const double smallest =
        1000 / MKMetersPerMapPointAtLatitude(MKCoordinateForMapPoint({left, (top + bottom) / 2}).latitude);
    // Whatever is missing is shared between both sides: places 400 m apart get another 300 m at
    // each end. A single annotation, with no extent at all, gets the whole kilometre.
    const double extraWidth = std::max(0.0, smallest - width), extraHeight = std::max(0.0, smallest - (bottom - top));
    return {left - extraWidth / 2, top - extraHeight / 2, width + extraWidth, bottom - top + extraHeight};
}

void MKMapView::showAnnotations(const Annotations &annotations, bool animated)
{
    constexpr UIEdgeInsets roomForPins{50, 30, 30, 30};
    addAnnotations(annotations);
    // An empty list leaves the map where it is.
    if (!annotations.empty())
        setVisibleMapRect(rectAround(annotations), roomForPins, animated);
}

void MKMapView::removeAnnotations(const Annotations &annotations)
{
    for (const auto &annotation : annotations)
        removeAnnotation(annotation);
}

void MKMapView::removeAnnotation(const std::shared_ptr<MKAnnotation> &annotation)
{
    // Comes first, while the annotation still has its view, so that the callout goes and the
    // delegate hears of it.
    deselectAnnotation(annotation, false);
    annotations_->removeAnnotation(annotation.get());
}

std::shared_ptr<MKAnnotationView> MKMapView::viewForAnnotation(const MKAnnotation *annotation) const
{
    return annotations_->viewForAnnotation(annotation);
}

std::shared_ptr<MKAnnotationView> MKMapView::dequeueReusableAnnotationView(const QString &identifier)
{
    return annotations_->dequeueReusableView(identifier);
}

void MKMapView::tap(const QPointF &point)
{
    // The hit view may be deep inside an annotation view or the callout, so this climbs to the
    // nearest one that matters, or to the map itself.
    UIView *view = hitTest(point);
    while (view && view != this && view != callout_.get() && !dynamic_cast<MKAnnotationView *>(view))
        view = view->superview();
    // Taps inside the callout keep the selection. Without the second check, a tap that hits
    // nothing would match a missing callout, as both are null.
    if (view == callout_.get() && callout_)
        return;
    // The map itself fails this cast, so a tap on the ground deselects, as does one on a disabled
    // view.
    const auto *touched = dynamic_cast<MKAnnotationView *>(view);
    if (touched && touched->isEnabled())
        selectAnnotation(touched->annotation(), true);
    else
        deselectAnnotation(selected_, true);
}

// The annotation is taken by value because the caller may pass a reference into a view or a list
// that the delegate changes during the callbacks.
void MKMapView::selectAnnotation(std::shared_ptr<MKAnnotation> annotation, bool animated)
{
    if (annotation == selected_ || !annotations_->contains(annotation.get()))
        return;
    deselectAnnotation(selected_, animated);
    if (!annotations_->contains(annotation.get())) // the delegate has just removed it
        return;
    // An annotation that gets no view stays selected all the same, but without a callout or a call
    // to the delegate.
    selected_ = annotation;
    const auto view = annotations_->placeView(annotation.get());
    if (!view)
        return;
    annotations_->bringSubviewToFront(view.get());
    view->setSelected(true, animated);
    if (view->canShowCallout() && !annotation->title().isEmpty())
        showCallout(*view, animated);
    // Told last, when the callout is already up, so the delegate can deselect again and find
    // everything in place.
    if (delegate_)
        delegate_->mapViewDidSelectAnnotationView(*this, *view);
    // Tested again, because callout_ is empty if the delegate has deselected the annotation.
    if (callout_) // the delegate may have given the view another image
        callout_->follow(bounds());
}

void MKMapView::deselectAnnotation(const std::shared_ptr<MKAnnotation> &annotation, bool animated)
{
    // Only the selected annotation can be deselected, so callers needn't check first.
    if (!annotation || annotation != selected_)
        return;
    // Has to come before selected_ is cleared: some callers pass selected_ itself, and the
    // reference is null from then on.
    const auto view = viewForAnnotation(annotation.get());
    selected_ = nullptr;
    hideCallout(animated);
    if (!view)
        return;
    // Selection brought the view to the front, so its place among the others has to be restored.
    annotations_->putInOrder(view);
    view->setSelected(false, animated);
    if (delegate_)
        delegate_->mapViewDidDeselectAnnotationView(*this, *view);
}

void MKMapView::showCallout(MKAnnotationView &view, bool animated)
{
    // Placed before it is added, so it never shows up at a wrong position.
    callout_ = std::make_shared<MapCallout>(view);
    callout_->follow(bounds());
    addSubview(callout_);
    if (animated) {
        // The starting value must apply at once, even inside a surrounding animation, or there
        // would be nothing to fade from.
        performWithoutAnimation([this] { callout_->setAlpha(0); });
        animate(0.2, [this] { callout_->setAlpha(1); });
    }
    accessibilityScreenChanged(callout_.get());

    // Pan the map so that the callout is fully visible.
    const QRectF frame = callout_->frame(), room = inset(bounds(), 8, 8);
    // Each term is the overhang at one edge, or zero. With room from 8 to 312, a callout that
    // begins at -12 moves the map 20 to the right, and one that ends at 330 moves it 18 to the
    // left.
    const QPointF delta(std::max(0.0, room.left() - frame.left()) - std::max(0.0, frame.right() - room.right()),
                        std::max(0.0, room.top() - frame.top()));
    // A callout that already fits leaves the camera alone, which spares the delegate a needless
    // change of region.
    if (!delta.isNull())
        motion_->setCamera(motion_->camera().moved(delta), animated);
}

void MKMapView::hideCallout(bool animated)
{
    // Detached at once, so that another callout can be shown while this one fades out. The
    // animation's closures keep it alive until it is removed.
    const auto callout = std::exchange(callout_, nullptr);
    if (!callout)
        return;
    // While fading it is still in the view tree, but must no longer take taps or be read out.
    callout->setUserInteractionEnabled(false);
    callout->setAccessibilityElementsHidden(true);
    animate(
        animated ? 0.2 : 0, [callout] { callout->setAlpha(0); }, [callout](bool) { callout->removeFromSuperview(); });
}

// Overlays

MKMapView::Overlays MKMapView::overlays() const
{
    return overlays_->overlays();
}

void MKMapView::addOverlay(const std::shared_ptr<MKOverlay> &overlay)
{
    if (!overlay || overlays_->contains(overlay.get()))
        return;
    // Without a delegate the overlay is still added, with a null renderer.
    const auto renderer = delegate_ ? delegate_->mapViewRendererForOverlay(*this, overlay) : nullptr;
    // The count is taken after the delegate's call, so the overlay goes on top even if the
    // delegate has added others meanwhile.
    overlays_->insertOverlay(overlay, renderer, overlays().size());
    updateTileOverlay();
}

void MKMapView::removeOverlay(const std::shared_ptr<MKOverlay> &overlay)
{
    overlays_->removeOverlay(overlay.get());
    updateTileOverlay();
}

// The ground takes a single tile overlay, so the last one added wins. When it is removed, the one
// before it takes over, or null if none is left.
void MKMapView::updateTileOverlay()
{
    std::shared_ptr<MKTileOverlayRenderer> renderer;
    for (const auto &overlay : overlays()) {
        if (const auto tiles = std::dynamic_pointer_cast<MKTileOverlayRenderer>(rendererForOverlay(overlay.get())))
            renderer = tiles;
    }
    // Compares the previous renderer with the new one, so that adding or removing a plain overlay
    // doesn't make the ground change its tiles.
    if (std::exchange(tileOverlay_, renderer) != renderer)
        ground_->setTileOverlay(renderer);
}

void MKMapView::removeOverlays(const Overlays &overlays)
{
    for (const auto &overlay : overlays)
        removeOverlay(overlay);
}

std::shared_ptr<MKOverlayRenderer> MKMapView::rendererForOverlay(const MKOverlay *overlay) const
{
    return overlays_->rendererForOverlay(overlay);
}

// User location

void MKMapView::setShowsUserLocation(bool shows)
{
    // Locations come back through the callback given to the tracker in the constructor, which
    // moves the camera.
    userTracker_->setRunning(shows);
}

const std::shared_ptr<MKUserLocation> &MKMapView::userLocation() const
{
    return userTracker_->location();
}

MKUserTrackingMode MKMapView::userTrackingMode() const
{
    return userTracker_->mode();
}

void MKMapView::setUserTrackingMode(MKUserTrackingMode mode, bool animated)
{
    userTracker_->setMode(mode, animated);
}
