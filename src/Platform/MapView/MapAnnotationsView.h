#pragma once

#include "Platform/MapView/MKAnnotation.h"
#include "Platform/Views/UIView.h"

#include <array>
#include <list>

class MKAnnotationView;
class MKMapView;

// The annotations of a map. Only those on the screen have views.
class MapAnnotationsView : public UIView
{
public:
    using Annotations = std::vector<std::shared_ptr<MKAnnotation>>;

    explicit MapAnnotationsView(MKMapView &map);

    Annotations annotations() const;
    bool contains(const MKAnnotation *annotation) { return markOf(annotation) != nullptr; }
    // `changed` is called when the annotation's location or texts have changed.
    void addAnnotation(const std::shared_ptr<MKAnnotation> &annotation, std::function<void()> changed);
    void removeAnnotation(const MKAnnotation *annotation);

    // Places all views after a movement of the map.
    void placeViews();
    // Creates the view if the annotation is on the screen or selected.
    std::shared_ptr<MKAnnotationView> placeView(const MKAnnotation *annotation);
    // Null while the annotation is off screen.
    std::shared_ptr<MKAnnotationView> viewForAnnotation(const MKAnnotation *annotation);
    std::shared_ptr<MKAnnotationView> dequeueReusableView(const QString &identifier);
    // Views with a higher priority are drawn on top, and with the same priority those further south.
    void putInOrder(const std::shared_ptr<MKAnnotationView> &view);
    // Tells the map's delegate about new views.
    void announceAddedViews();
    // Moves the map to an annotation that is only just off screen.
    void scrollIntoView(const QRectF &rect) override;

private:
    struct Mark
    {
        std::shared_ptr<MKAnnotation> annotation;
        std::shared_ptr<MKAnnotationView> view; // null while off screen
        std::array<Subscription, 3> changes;
    };

    Mark *markOf(const MKAnnotation *annotation);
    void place(Mark &mark);
    void recycleView(Mark &mark);
    std::shared_ptr<MKAnnotationView> makeView(const std::shared_ptr<MKAnnotation> &annotation) const;

    MKMapView &map_;
    std::list<Mark> marks_;
    std::vector<std::shared_ptr<MKAnnotationView>> idleViews_;
    std::vector<std::shared_ptr<MKAnnotationView>> addedViews_; // not yet announced
};
