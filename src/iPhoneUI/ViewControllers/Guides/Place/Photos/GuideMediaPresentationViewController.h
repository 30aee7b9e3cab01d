/*
 * Declares the full-screen photo viewer, which is its own paging view's delegate.
 */
#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/PhotoStrips/PhotoPagingView.h"

class UIPageControl;

// Photos of a guide on the whole screen, one for each page.
class GuideMediaPresentationViewController : public UIViewController, public PhotoPagingViewDelegate
{
public:
    explicit GuideMediaPresentationViewController(const QList<QUrl> &photos);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    bool prefersStatusBarHidden() const override { return true; }
    bool accessibilityPerformEscape() override;

private:
    // Private, as it is reached through the delegate interface.
    void didSwipeToPhotoAtIndex(int index) override;
    void donePressed();

    // Both exist from construction on, so the constructor can connect them before viewDidLoad adds
    // them to the view.
    const std::shared_ptr<PhotoPagingView> photosView_;
    const std::shared_ptr<UIPageControl> pageControl_;
};
