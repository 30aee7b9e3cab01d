#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/MapView/Overlays/MapOverlayView.h"
#include "UI/MapSnapshots/RZMapSnaphot.h"
#include "UI/MapSnapshots/RZMapSnapshotViewDelegate.h"

class MapReloadControl;
class UIActivityIndicatorView;
class UIImageView;

// A map that can't be panned or zoomed: a snapshot with annotations and overlays on it. Cheaper than a live map, and
// safe inside scrolling content.
class RZMapSnapshotView : public UIView
{
public:
    explicit RZMapSnapshotView(const QRectF &frame = {});

    // Set it before adding annotations and overlays.
    void setDelegate(Weak<RZMapSnapshotViewDelegate> delegate) { delegate_ = std::move(delegate); }

    const MKCoordinateRegion &region() const { return region_; }
    void setRegion(const MKCoordinateRegion &region);
    // The margins inside which the region must fit.
    void setRegionInsets(const UIEdgeInsets &insets);
    // Shown while there is no snapshot.
    void setPlaceholderImage(const UIImage &image);

    const std::shared_ptr<const RZMapSnaphot> &snapshot() const { return snapshot_; }
    // Several calls in one pass of the main loop cause one request.
    void setNeedsUpdateSnaphot();

    std::vector<std::shared_ptr<MKAnnotation>> annotations() const;
    void addAnnotation(const std::shared_ptr<MKAnnotation> &annotation);
    void removeAnnotation(const std::shared_ptr<MKAnnotation> &annotation);

    MapOverlayView::Overlays overlays() const { return overlayView_->overlays(); }
    void addOverlay(const std::shared_ptr<MKOverlay> &overlay);
    void insertOverlay(const std::shared_ptr<MKOverlay> &overlay, size_t index);
    void removeOverlay(const std::shared_ptr<MKOverlay> &overlay) { overlayView_->removeOverlay(overlay.get()); }

    void layoutSubviews() override;

private:
    struct Pin
    {
        std::shared_ptr<MKAnnotation> annotation;
        std::shared_ptr<MKAnnotationView> view;
        Subscription moves;
    };

    void updateSnapshot();
    void showState();
    void place(const Pin &pin);

    const std::shared_ptr<UIImageView> imageView_;
    const std::shared_ptr<MapOverlayView> overlayView_ = std::make_shared<MapOverlayView>();
    const std::shared_ptr<UIView> annotationsView_ = std::make_shared<UIView>();
    const std::shared_ptr<UIView> fadeView_ = std::make_shared<UIView>();
    const std::shared_ptr<UIActivityIndicatorView> activityIndicator_;
    const std::shared_ptr<MapReloadControl> errorView_;

    Weak<RZMapSnapshotViewDelegate> delegate_;
    MKCoordinateRegion region_;
    UIEdgeInsets regionInsets_;
    UIImage placeholderImage_;
    std::vector<Pin> pins_;

    QSizeF size_; // of the last request
    bool needsUpdateSnapshot_ = false;
    RequestHandle call_;
    std::shared_ptr<const RZMapSnaphot> snapshot_;
    Error error_;
};
