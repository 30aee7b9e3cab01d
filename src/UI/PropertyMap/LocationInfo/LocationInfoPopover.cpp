/*
 * Shows the bubble as a second annotation for the pin's hotel. Selecting the pin adds it, the map
 * asks for its view, and the report of added views starts the pan and the spring animation.
 * Deselecting fades it out and then removes it.
 */
#include "UI/PropertyMap/LocationInfo/LocationInfoPopover.h"

#include "UI/PropertyMap/LocationInfo/RZHotelInfoAnnotationView.h"
#include "UI/PropertyMap/PropertyPinImage.h"

void LocationInfoPopover::setPin(const std::shared_ptr<RZBasicHotelAnnotation> &pin)
{
    map_.removeAnnotation(pin_);
    pin_ = pin;
    map_.addAnnotation(pin_);
}

std::shared_ptr<MKAnnotationView>
LocationInfoPopover::viewForAnnotation(const std::shared_ptr<MKAnnotation> &annotation)
{
    if (annotation != pin_ && annotation != bubble_)
        return nullptr;
    // Both views need the image height. For an image 40 high, the pin's center moves up by 20, so
    // its foot marks the coordinate, and the bubble's tip moves up by 40, to the top of the pin.
    const UIImage image = propertyPinImage(*pin_->hotel());
    if (annotation == pin_) {
        const auto view = map_.reusableAnnotationView(annotation, "HotelPinAnnotationView");
        view->setImage(image);
        view->setCenterOffset({0, -image.size().height() / 2});
        view->setAccessibilityLabel(pin_->hotel()->localizedName());
        return view;
    }
    const auto view = map_.reusableAnnotationView<RZHotelInfoAnnotationView>(annotation, "RZHotelInfoAnnotationView");
    view->setOuterInset({40, 90});
    view->setTipOffset({0, -image.size().height()});
    // A reused view may still be transparent from the fade in didDeselect.
    view->setAlpha(1);
    return view;
}

void LocationInfoPopover::didSelect(const MKAnnotationView &view)
{
    if (view.annotation() != pin_ || bubble_)
        return;
    bubble_ = std::make_shared<RZBasicHotelAnnotation>(pin_->hotel());
    // Set before the annotation is added, so that it is ready however soon the map reports the
    // view.
    isAppearing_ = true;
    map_.addAnnotation(bubble_);
}

void LocationInfoPopover::didAddAnnotationViews(const std::vector<std::shared_ptr<MKAnnotationView>> &views)
{
    // The flag is cleared last, so a batch without the bubble leaves it set for a later one.
    const auto view = std::dynamic_pointer_cast<RZHotelInfoAnnotationView>(map_.viewForAnnotation(bubble_.get()));
    // The map also adds the view when the user pans it back into sight, which must not move the map.
    if (!view || std::ranges::find(views, view) == views.end() || !std::exchange(isAppearing_, false))
        return;
    // The frame is measured before the transform below shrinks it.
    if (!map_.bounds().contains(view->frame()))
        panToShow(view->alignmentFrame());
    UIView::performWithoutAnimation([&] {
        view->setAlpha(0);
        view->setTransform(QTransform::fromScale(0.5, 0.5));
    });
    const UIViewAnimation spring{
        .duration = 0.5, .curve = CAMediaTimingFunction::easeOut(), .springDamping = 0.7, .springVelocity = 0.5};
    UIView::animate(spring, [&] {
        view->setAlpha(1);
        view->setTransform({});
    });
}

void LocationInfoPopover::panToShow(const QRectF &frame)
{
    const QRectF bounds = map_.bounds();
    const double pastRight = std::max(0.0, frame.right() - bounds.right());
    const double pastBottom = frame.bottom() - bounds.bottom();
    // Left wins over right, and bottom over top. In a map of 320 by 480, a frame from -30 to 200
    // across and -20 to 100 down gives a shift of (-30, -20).
    const QPointF shift(frame.left() < 0 ? frame.left() : pastRight,
                        pastBottom > 0 ? pastBottom : std::min(0.0, frame.top()));
    map_.setRegion(map_.regionForRect(bounds.translated(shift)), true);
}

void LocationInfoPopover::didDeselect(const MKAnnotationView &view)
{
    if (view.annotation() != pin_ || !bubble_)
        return;
    // Clearing bubble_ at once lets a new selection create its own bubble during the fade. The
    // completion holds the old one.
    const auto bubble = std::exchange(bubble_, nullptr);
    const auto bubbleView = map_.viewForAnnotation(bubble.get());
    // Without a view there is nothing to fade, so the annotation goes at once.
    if (!bubbleView) {
        map_.removeAnnotation(bubble);
        return;
    }
    UIView::animate(
        0.3, [&] { bubbleView->setAlpha(0); }, guarded(this, [this, bubble](bool) { map_.removeAnnotation(bubble); }));
}
