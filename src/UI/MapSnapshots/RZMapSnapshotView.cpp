/*
 * Keeps a map image, its overlays and its pins in step with a region and a size. Setters and size
 * changes mark the snapshot as outdated, and one queued update then makes the request. The
 * completion stores the image or the error, showState() derives what is visible from them, and the
 * layout pass that follows places the pins.
 */
#include "UI/MapSnapshots/RZMapSnapshotView.h"

#include "FoundationExtensions/Sequences.h"
#include "Platform/Controls/UIActivityIndicatorView.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/MapView/MKPinAnnotationView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/MapSnapshots/MapReloadControl.h"

RZMapSnapshotView::RZMapSnapshotView(const QRectF &frame)
    : UIView(frame), imageView_(std::make_shared<UIImageView>()),
      activityIndicator_(std::make_shared<UIActivityIndicatorView>(UIActivityIndicatorViewStyle::WhiteLarge)),
      errorView_(std::make_shared<MapReloadControl>()), size_(frame.size())
{
    setClipsToBounds(true);
    fadeView_->setBackgroundColor(colorWithHexColor(0xBBCFEA, 0.61f));
    errorView_->onTap([this] { setNeedsUpdateSnaphot(); });

    // The order of adding is the stacking order: overlays cover the image, pins cover the
    // overlays, and the fade dims all three.
    addSubview(imageView_);
    addSubview(overlayView_);
    addSubview(annotationsView_);
    addSubview(fadeView_);
    addConstrainedSubviews(*this, {activityIndicator_, errorView_});
    activate({activityIndicator_->centerX() == centerX(), activityIndicator_->centerY() == centerY(),
              errorView_->centerX() == centerX(), errorView_->centerY() == centerY(), errorView_->width() == width()});
    showState();
}

void RZMapSnapshotView::layoutSubviews()
{
    imageView_->setFrame(bounds());
    overlayView_->setFrame(bounds());
    annotationsView_->setFrame(bounds());
    fadeView_->setFrame(bounds());
    // The exchange yields the previous size, so a pass with unchanged bounds makes no request.
    // This matters because showState() asks for layout after an update, and an unconditional
    // request here would repeat forever.
    if (std::exchange(size_, bounds().size()) != bounds().size())
        setNeedsUpdateSnaphot();
    // Runs on each pass, since a new snapshot or a moved annotation only asks for layout.
    for (const Pin &pin : pins_)
        place(pin);
}

// The snapshot

void RZMapSnapshotView::setRegion(const MKCoordinateRegion &region)
{
    if (std::exchange(region_, region) != region)
        setNeedsUpdateSnaphot();
}

void RZMapSnapshotView::setRegionInsets(const UIEdgeInsets &insets)
{
    if (std::exchange(regionInsets_, insets) != insets)
        setNeedsUpdateSnaphot();
}

void RZMapSnapshotView::setPlaceholderImage(const UIImage &image)
{
    placeholderImage_ = image;
    showState();
}

void RZMapSnapshotView::setNeedsUpdateSnaphot()
{
    // True means that an update is already queued. It will read the latest region, insets and
    // size, so nothing more is needed.
    if (std::exchange(needsUpdateSnapshot_, true))
        return;
    call_.cancel();
    DispatchQueue::main().async(guarded(this, [this] { updateSnapshot(); }));
}

void RZMapSnapshotView::updateSnapshot()
{
    // Cleared first, so that a change from here on queues another update.
    needsUpdateSnapshot_ = false;
    // A view without a size makes no request. The layout pass that gives it one will queue an
    // update.
    if (!size_.isEmpty()) {
        call_ =
            RZMapSnaphot::getSnapshot(region_, size_, regionInsets_, [this](const auto &snapshot, const Error &error) {
                // A failure replaces the earlier snapshot with null, so the placeholder comes
                // back. Until the completion runs, the earlier snapshot stays visible.
                snapshot_ = snapshot;
                error_ = error;
                showState();
            });
    }
    showState();
}

void RZMapSnapshotView::showState()
{
    imageView_->setImage(snapshot_ ? UIImage(snapshot_->image()) : placeholderImage_);
    overlayView_->setMapRect(snapshot_ ? snapshot_->mapRect() : MKMapRect());
    overlayView_->setHidden(!snapshot_);
    annotationsView_->setHidden(!snapshot_);
    fadeView_->setHidden(bool(snapshot_));
    // The error of the last attempt stays stored during a retry, so a running call has to hide it.
    errorView_->setHidden(!error_ || call_);
    if (call_)
        activityIndicator_->startAnimating();
    else
        activityIndicator_->stopAnimating();
    setNeedsLayout();
}

// Annotations

std::vector<std::shared_ptr<MKAnnotation>> RZMapSnapshotView::annotations() const
{
    return mapped(pins_, &Pin::annotation);
}

void RZMapSnapshotView::addAnnotation(const std::shared_ptr<MKAnnotation> &annotation)
{
    // Ignores null and an annotation that is already present, compared by pointer.
    if (!annotation || std::ranges::find(pins_, annotation, &Pin::annotation) != pins_.end())
        return;
    auto view = delegate_ ? delegate_->mapSnapshotViewViewForAnnotation(*this, annotation) : nullptr;
    if (!view)
        view = std::make_shared<MKPinAnnotationView>(annotation, QString());
    annotationsView_->addSubview(view);
    const auto moved = [this] {
        setNeedsLayout();
        overlayView_->setNeedsRedraw();
    };
    // The subscription is stored with its pin, so both are dropped together.
    pins_.push_back({annotation, view, annotation->observe("coordinate", moved)});
    setNeedsLayout();
}

void RZMapSnapshotView::removeAnnotation(const std::shared_ptr<MKAnnotation> &annotation)
{
    const auto pin = std::ranges::find(pins_, annotation, &Pin::annotation);
    if (pin == pins_.end())
        return;
    // Detached before the erase, which invalidates the iterator.
    pin->view->removeFromSuperview();
    pins_.erase(pin);
}

void RZMapSnapshotView::place(const Pin &pin)
{
    if (!snapshot_)
        return;
    // The image may be larger than the view, so its points are scaled. In a view 250 wide with an
    // image 500 wide, x = 300 becomes 150.
    const QPointF inImage = snapshot_->pointForCoordinate(pin.annotation->coordinate());
    const QPointF inView(inImage.x() * bounds().width() / snapshot_->size().width(),
                         inImage.y() * bounds().height() / snapshot_->size().height());
    // The offset lets a part other than the view's middle, such as the tip of a pin, mark the
    // place.
    pin.view->setCenter(inView + pin.view->centerOffset());
}

// Overlays

void RZMapSnapshotView::addOverlay(const std::shared_ptr<MKOverlay> &overlay)
{
    // The check for duplicates is here and not in insertOverlay().
    if (!overlayView_->contains(overlay.get()))
        insertOverlay(overlay, overlays().size());
}

void RZMapSnapshotView::insertOverlay(const std::shared_ptr<MKOverlay> &overlay, size_t index)
{
    const auto renderer = delegate_ ? delegate_->mapSnapshotViewRendererForOverlay(*this, overlay) : nullptr;
    overlayView_->insertOverlay(overlay, renderer, index);
}
