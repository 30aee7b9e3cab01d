#pragma once

#include "Gallery/FullScreen/RZGSwipeDismissal.h"
#include "Gallery/RZGAuxiliaryView.h"
#include "Gallery/RZGGalleryViewController.h"
#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"

// Shows one zoomable image at a time, under an overlay that a tap toggles and zooming hides. The navigation bar is
// transparent while it is shown. "auxiliaryViewHidden" is observable.
class RZGFullScreenGalleryViewController : public RZGGalleryViewController, public UIGestureRecognizerDelegate
{
public:
    explicit RZGFullScreenGalleryViewController(RZGImages images = {}, std::shared_ptr<RZGImage> selectedImage = {});
    const Fields &fields() const override;

    // The background while the overlay is hidden.
    void setFullscreenBackgroundColor(const QColor &color) { fullscreenBackgroundColor_ = color; }
    const std::shared_ptr<RZGAuxiliaryView> &auxiliaryView() const { return auxiliaryView_; }
    void setAuxiliaryView(std::shared_ptr<RZGAuxiliaryView> overlay);
    bool isAuxiliaryViewHidden() const { return auxiliaryViewHidden_; }
    void setAuxiliaryViewHidden(bool hidden, bool animated = false);

    // The scroll position in pages, and the page at the centre of the screen.
    double pagePosition();
    int currentPage();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override;
    bool prefersStatusBarHidden() const override { return true; }

    Animator dismissalTransition() override;
    std::shared_ptr<UIViewControllerInteractiveTransitioning> dismissalInteraction() override;
    QRectF transitioningRectForTransition(const RZGAnimatedTransition &transition) override;
    void beginTransition(const RZGAnimatedTransition &transition) override;
    void animateTransition(const RZGAnimatedTransition &transition) override;
    void endTransition(const RZGAnimatedTransition &transition) override;

    bool gestureRecognizerShouldRequireFailureOf(UIGestureRecognizer &, UIGestureRecognizer &other) override;
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &,
                                                      const IndexPath &) override;
    void collectionViewDidEndDisplayingCell(UICollectionView &, UICollectionViewCell &, const IndexPath &path) override;
    void scrollViewWillBeginDragging(UIScrollView &) override { fadeGuestInfoView(0); }
    void scrollViewDidEndDragging(UIScrollView &, bool willDecelerate) override;
    void scrollViewDidEndDecelerating(UIScrollView &) override { didSettleOnPage(); }
    void scrollViewDidEndScrollingAnimation(UIScrollView &) override { didSettleOnPage(); }

protected:
    std::shared_ptr<RZGGalleryView> makeGalleryView() override;
    std::shared_ptr<RZGImageCell> makeCell() const override;
    bool hasPicture(RZGImage &image) const override { return !image.fullScreen().isNull(); }
    void forceDownload(RZGImage &image) const override { image.loadFullScreenImage(true); }

    // Selects the page and scrolls to it. Does nothing if there is no such page.
    void goToPage(int page);
    // Adds the view that names a guest photo's author to the overlay.
    void setGuestInfoView(std::shared_ptr<UIView> view);
    // Fills that view for the selected image. False if its author is unknown.
    virtual bool updateGuestInfo() { return false; }
    void setNavigationBarAlpha(double alpha);

private:
    void handleTap();
    void setHiddenByZoom(bool hidden);
    void selectPage(int page);
    void didSettleOnPage();
    void fadeGuestInfoView(double alpha);
    void setBackdropAlpha(double alpha);

    RZGSwipeDismissal swipeDismissal_{*this};
    std::shared_ptr<RZGAuxiliaryView> auxiliaryView_;
    std::shared_ptr<UIView> guestInfoView_;
    std::shared_ptr<UITapGestureRecognizer> tap_;
    Subscriptions zoomObservations_;
    QColor fullscreenBackgroundColor_ = Qt::black;
    bool auxiliaryViewHidden_ = false;
    bool hiddenByZoom_ = false;
};
