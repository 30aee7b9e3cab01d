/*
 * Pages through a guide's photos on the whole screen, with a page control and a button to leave.
 * The paging view and the page control keep each other in step: a tap on the control moves the
 * photos, and a swipe reported through the delegate moves the control. The photos fade in at each
 * appearance, and on phones they fade out before the screen goes.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Photos/GuideMediaPresentationViewController.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIPageControl.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double photosFadeDuration = 0.33;

static std::vector<PhotoURL> pagesOf(const QList<QUrl> &photos)
{
    std::vector<PhotoURL> pages;
    for (const QUrl &photo : photos)
        pages.push_back({.URL = photo});
    return pages;
}

GuideMediaPresentationViewController::GuideMediaPresentationViewController(const QList<QUrl> &photos)
    : photosView_(std::make_shared<PhotoPagingView>(QRectF(), pagesOf(photos))),
      pageControl_(std::make_shared<UIPageControl>())
{
    photosView_->setTrackingCategory({});
    photosView_->setAllowsZooming(false);
    photosView_->setScalePhotosToFill(true);
    photosView_->setDelegate(this);
    pageControl_->setNumberOfPages(int(photos.size()));
    // The other direction is didSwipeToPhotoAtIndex.
    pageControl_->on(ValueChanged, [this] { photosView_->setCurrentIndex(pageControl_->currentPage(), true); });
}

void GuideMediaPresentationViewController::viewDidLoad()
{
    view()->setBackgroundColor(resvanaGrayColor01());
    const auto doneButton = std::make_shared<UIButton>();
    showTranslation(*doneButton, "ios_explorer_done");
    doneButton->titleLabel()->setFont(resvanaSubtitle());
    doneButton->setTitleColor(Qt::white);
    doneButton->setBackgroundColor(QColor(0, 0, 0, 102));
    doneButton->setContentEdgeInsets({0, 12, 0, 12});
    doneButton->layer()->setBorderColor(Qt::white);
    doneButton->layer()->setBorderWidth(1.5);
    doneButton->layer()->setCornerRadius(5);
    doneButton->onTap([this] { donePressed(); });

    // The photos go in first, so that the button and the page control lie above them.
    addFillingSubview(*view(), photosView_);
    addConstrainedSubviews(*view(), {doneButton, pageControl_});
    activate({doneButton->top() == view()->top() + 20, doneButton->trailing() == view()->trailing() - 21,
              doneButton->width() >= 70, doneButton->height() == 30, pageControl_->centerX() == view()->centerX(),
              pageControl_->height() == 20, pageControl_->bottom() == view()->bottom() - 10});
}

void GuideMediaPresentationViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    // Set outside the animation, so that the fade has a starting point of 0.
    photosView_->setAlpha(0);
    UIView::animate(photosFadeDuration, [this] { photosView_->setAlpha(1); });
}

void GuideMediaPresentationViewController::didSwipeToPhotoAtIndex(int index)
{
    pageControl_->setCurrentPage(index);
}

void GuideMediaPresentationViewController::donePressed()
{
    // Tablets use the usual animated dismissal without a fade.
    if (Device::isTablet())
        return dismissViewController(true);
    // The screen is dismissed only once the fade has ended, and without an animation of its own,
    // so that the two don't follow each other.
    UIView::animate(
        photosFadeDuration, [this] { photosView_->setAlpha(0); },
        guarded(this, [this](bool) { dismissViewController(false); }));
}

bool GuideMediaPresentationViewController::accessibilityPerformEscape()
{
    donePressed();
    // True tells the system that the gesture has been handled.
    return true;
}
