/*
 * Shows an annotation's image at an offset from its place, and passes taps on callout accessories
 * and activation by screen readers on to the map. The map isn't stored but looked up among the
 * superviews each time, so the answer is right even after the view has moved.
 */
#include "Platform/MapView/MKAnnotationView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/MapView/MKMapView.h"

MKAnnotationView::MKAnnotationView(const std::shared_ptr<MKAnnotation> &annotation, const QString &reuseIdentifier)
    : annotation_(annotation), reuseIdentifier_(reuseIdentifier)
{
}

MKMapView *MKAnnotationView::enclosingMapView() const
{
    UIView *around = superview();
    while (around && !dynamic_cast<MKMapView *>(around))
        around = around->superview();
    // The loop ends at a map or at null, so the cast needs no further check.
    return static_cast<MKMapView *>(around);
}

void MKAnnotationView::setAnnotation(const std::shared_ptr<MKAnnotation> &annotation)
{
    annotation_ = annotation;
}

void MKAnnotationView::setImage(const UIImage &image)
{
    if (!imageView_) {
        imageView_ = std::make_shared<UIImageView>();
        imageView_->setAutoresizingMask(FlexibleSize);
        // At the back, so that custom subviews stay in front of the image.
        insertSubview(imageView_, 0);
    }
    imageView_->setImage(image);
    setBounds(QRectF(QPointF(), image.size()));
    imageView_->setFrame(bounds());
}

UIImage MKAnnotationView::image() const
{
    return imageView_ ? imageView_->image() : UIImage();
}

void MKAnnotationView::setCenterOffset(const QPointF &offset)
{
    // Takes the old offset out first, so repeated calls don't add up: from a centre of (100, 90),
    // changing the offset from (0, -10) to (0, -20) gives (100, 80).
    setCenter(center() + offset - centerOffset_);
    centerOffset_ = offset;
}

void MKAnnotationView::setAccessory(std::shared_ptr<UIView> &place, const std::shared_ptr<UIView> &view)
{
    if (place == view)
        return;
    place = view;
    auto *const control = dynamic_cast<UIControl *>(view.get());
    if (!control)
        return;
    // The map is looked up at the time of the tap, as the view may be added to one only later.
    control->onTap(guarded(this, [this, control] {
        MKMapView *const map = enclosingMapView();
        if (map && map->delegate())
            map->delegate()->mapViewCalloutAccessoryControlTapped(*map, *this, *control);
    }));
}

bool MKAnnotationView::pointInside(const QPointF &point, const UIEvent *) const
{
    return touchArea(bounds()).contains(point);
}

bool MKAnnotationView::accessibilityActivate()
{
    MKMapView *const map = enclosingMapView();
    if (!map || !enabled_)
        return UIView::accessibilityActivate();
    map->selectAnnotation(annotation_, true);
    return true;
}

unsigned MKAnnotationView::defaultAccessibilityTraits() const
{
    return (enabled_ ? TraitButton : TraitStaticText) | (selected_ ? TraitSelected : TraitNone);
}
