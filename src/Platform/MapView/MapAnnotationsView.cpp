/*
 * Keeps a mark for each added annotation and gives it a view only while it is near the visible
 * part or selected. Additions, changes of an annotation and movements of the map all end in
 * place(), which creates, moves or recycles the view. Recycled views with an identifier wait in
 * idleViews_ for dequeueReusableView(), and new ones wait in addedViews_ until
 * announceAddedViews() reports them to the delegate.
 */
#include "Platform/MapView/MapAnnotationsView.h"

#include "Platform/MapView/MKMapView.h"
#include "Platform/MapView/MKPinAnnotationView.h"
#include "Platform/MapView/MKUserLocation.h"
#include "Platform/MapView/UserLocationView.h"
#include "Platform/Views/UIScreen.h"

MapAnnotationsView::MapAnnotationsView(MKMapView &map) : UIView(map.bounds()), map_(map)
{
    setAutoresizingMask(FlexibleSize);
}

MapAnnotationsView::Annotations MapAnnotationsView::annotations() const
{
    Annotations annotations;
    for (const Mark &mark : marks_)
        annotations.push_back(mark.annotation);
    return annotations;
}

// Compares addresses. The result stays valid while other marks come and go, because marks_ is a
// list.
MapAnnotationsView::Mark *MapAnnotationsView::markOf(const MKAnnotation *annotation)
{
    const auto mark = std::ranges::find(marks_, annotation, [](const Mark &mark) { return mark.annotation.get(); });
    return mark == marks_.end() ? nullptr : &*mark;
}

void MapAnnotationsView::addAnnotation(const std::shared_ptr<MKAnnotation> &annotation, std::function<void()> changed)
{
    // Holds the raw pointer and looks the mark up again, so the closure doesn't own the
    // annotation. The view is placed first, so `changed` finds it at its new position.
    const auto update = [this, annotation = annotation.get(), changed = std::move(changed)] {
        placeView(annotation);
        changed();
    };
    marks_.push_back({annotation,
                      nullptr,
                      {annotation->observe("coordinate", update), annotation->observe("title", update),
                       annotation->observe("subtitle", update)}});
    place(marks_.back());
}

void MapAnnotationsView::removeAnnotation(const MKAnnotation *annotation)
{
    if (Mark *const mark = markOf(annotation)) {
        recycleView(*mark);
        marks_.remove_if([mark](const Mark &other) { return &other == mark; });
    }
}

void MapAnnotationsView::placeViews()
{
    for (Mark &mark : marks_)
        place(mark);
}

std::shared_ptr<MKAnnotationView> MapAnnotationsView::placeView(const MKAnnotation *annotation)
{
    Mark *const mark = markOf(annotation);
    if (mark)
        place(*mark);
    return mark ? mark->view : nullptr;
}

std::shared_ptr<MKAnnotationView> MapAnnotationsView::viewForAnnotation(const MKAnnotation *annotation)
{
    const Mark *const mark = markOf(annotation);
    return mark ? mark->view : nullptr;
}

void MapAnnotationsView::place(Mark &mark)
{
    const QRectF &seen = map_.bounds();
    // Without a size, nothing can be judged as on or off screen, so views are left as they are.
    if (seen.isEmpty())
        return;
    const QPointF point = map_.pointForCoordinate(mark.annotation->coordinate());
    constexpr double largestView = 60;
    // The margin keeps views whose middle is outside but whose edge may still show: a map 400 wide
    // keeps points from -60 to 460. The selected annotation keeps its view at any distance.
    if (!inset(seen, -largestView, -largestView).contains(point) && mark.annotation != map_.selectedAnnotation()) {
        recycleView(mark);
        return;
    }
    if (!mark.view) {
        mark.view = makeView(mark.annotation);
        putInOrder(mark.view);
        addedViews_.push_back(mark.view);
        map_.setNeedsLayout();
    }
    mark.view->setCenter(UIScreen::main().aligned(point) + mark.view->centerOffset());
}

void MapAnnotationsView::scrollIntoView(const QRectF &rect)
{
    if (!bounds().contains(rect.center()))
        map_.setCenterCoordinate(map_.coordinateAtPoint(rect.center()));
    UIView::scrollIntoView(rect & bounds());
}

void MapAnnotationsView::announceAddedViews()
{
    // Emptied before the call, so views added by the delegate in response wait for the next
    // announcement.
    const auto views = std::exchange(addedViews_, {});
    if (map_.delegate() && !views.empty())
        map_.delegate()->mapViewDidAddAnnotationViews(map_, views);
}

void MapAnnotationsView::putInOrder(const std::shared_ptr<MKAnnotationView> &view)
{
    // Taken out first, so that it isn't compared with itself and the index counts only the others.
    view->removeFromSuperview();
    const auto order = [](const UIView &each) {
        const auto &pin = static_cast<const MKAnnotationView &>(each);
        // Later subviews are in front, hence the negated latitude: 40 gives -40, which sorts after
        // the -50 of latitude 50. The cast requires all subviews to be annotation views.
        return std::pair(pin.zPriority(), -pin.annotation()->coordinate().latitude);
    };
    const auto inFront =
        std::ranges::find_if(subviews(), [&](const auto &other) { return order(*other) > order(*view); });
    insertSubview(view, size_t(inFront - subviews().begin()));
}

void MapAnnotationsView::recycleView(Mark &mark)
{
    const auto view = std::exchange(mark.view, nullptr);
    if (!view)
        return;
    view->removeFromSuperview();
    // A view that goes before it was announced must not be reported.
    std::erase(addedViews_, view);
    if (!view->reuseIdentifier().isEmpty())
        idleViews_.push_back(view);
}

std::shared_ptr<MKAnnotationView> MapAnnotationsView::makeView(const std::shared_ptr<MKAnnotation> &annotation) const
{
    if (auto view = map_.delegate() ? map_.delegate()->mapViewViewForAnnotation(map_, annotation) : nullptr)
        return view;
    if (annotation == map_.userLocation())
        return std::make_shared<UserLocationView>(annotation);
    const auto view = std::make_shared<MKPinAnnotationView>(annotation, QString());
    view->setCanShowCallout(true);
    return view;
}

std::shared_ptr<MKAnnotationView> MapAnnotationsView::dequeueReusableView(const QString &identifier)
{
    const auto found =
        std::ranges::find(idleViews_, identifier, [](const auto &view) { return view->reuseIdentifier(); });
    if (found == idleViews_.end())
        return nullptr;
    const auto view = *found;
    idleViews_.erase(found);
    view->prepareForReuse();
    return view;
}
