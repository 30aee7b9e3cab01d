/*
 * Shows a property's photos full screen, with a pager for the large photo and a strip of
 * thumbnails. A tap in the strip sets the pager's index, a swipe in the pager runs
 * showCurrentPhoto(), and a tap on the large photo flips the controls. The pager's index is what
 * currentPhotoIndex() reports; the controller stores no index of its own.
 */
#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/PhotoStrips/PhotoPagingView.h"
#include "UI/PhotoStrips/PhotoThumbnailsView.h"
#include "iPadUI/Property/PhotoViewer/FullScreenPhotoViewControllerDelegate.h"

class Hotel;
class RZHotelRoomPhotoDetailsView;

// The tablet's viewer of a property's photos: a pager above a strip of thumbnails. Present it modally.
class FullScreenPhotoViewController : public UIViewController,
                                      public PhotoPagingViewDelegate,
                                      public PhotoThumbnailsViewDelegate
{
public:
    // `startIndex` refers to thumbnailsOf(). Without such a photo the viewer starts at the first.
    FullScreenPhotoViewController(std::shared_ptr<const Hotel> hotel, int startIndex,
                                  Weak<FullScreenPhotoViewControllerDelegate> delegate);

    static std::vector<PhotoURL> thumbnailsOf(const Hotel &hotel);
    int currentPhotoIndex() const { return thePhotoView_->currentIndex(); }

    void viewDidLoad() override;
    void viewDidAppear(bool animated) override;
    bool prefersStatusBarHidden() const override { return true; }
    bool accessibilityPerformEscape() override;

private:
    void arrange();
    std::shared_ptr<UIView> makeTopBar();
    void showCurrentPhoto();
    void setControlsHidden(bool hidden);
    void actionClose();
    void backToRoomsSelection();

    // The strip's index goes to the pager unchanged, so both must hold the same photos in the same
    // order.
    void didSelectHotelPhotoView(UIView &, int index) override { thePhotoView_->setCurrentIndex(index); }
    void didSwipeToPhotoAtIndex(int) override { showCurrentPhoto(); }
    void didTapPhotoAtIndex(int) override { setControlsHidden(!controlsHidden_); }

    const std::shared_ptr<const Hotel> theHotel_;
    // Weak, so an open viewer doesn't keep its delegate alive.
    const Weak<FullScreenPhotoViewControllerDelegate> delegate_;
    // Created with the controller rather than in viewDidLoad(), so currentPhotoIndex() has a pager
    // to ask even before the view has loaded.
    const std::shared_ptr<PhotoPagingView> thePhotoView_ = std::make_shared<PhotoPagingView>();
    const std::shared_ptr<PhotoThumbnailsView> photoThumbnailsView_ = std::make_shared<PhotoThumbnailsView>();
    const std::shared_ptr<PhotoIndexBadge> theIndexLabel_ = std::make_shared<PhotoIndexBadge>();
    const std::shared_ptr<RZHotelRoomPhotoDetailsView> detailsView_;
    bool controlsHidden_ = false;
    Subscription controlTimer_;
};
