/*
 * Places the map controller inside another screen as a child and slides it in from below and out
 * again. One controller is created on first use and kept, so showing it again means removing it
 * from its parent, giving it the new country and adding it back. Appearance calls are forwarded by
 * hand, and each begin needs its matching end.
 */
#include "iPhoneUI/ViewControllers/CitiesOnMap/RZCitiesOnMapViewControllerPresenter.h"

#include "Platform/Foundation/Device.h"
#include "iPhoneUI/ViewControllers/CitiesOnMap/CitiesOnMapViewController.h"

static constexpr double slideDuration = 0.5;

void RZCitiesOnMapViewControllerPresenter::showMapViewOfCitiesInCountry(const std::shared_ptr<const Country> &country)
{
    UIViewController *const screen = presentingViewController_.get();
    if (!screen)
        return;
    // Ends an earlier presentation at once. This also clears isLeaving_, so the completion of a
    // slide still running won't remove the map that is shown next.
    hideMapViewOfCitiesInCountry(false);
    if (!mapVC_) {
        mapVC_ = std::make_shared<CitiesOnMapViewController>();
        if (Device::isTablet())
            mapVC_->setPreferredContentSize({320, 460});
    }
    mapVC_->setDelegate(delegate_);
    // Must precede beginAppearanceTransition, which leads to viewWillAppear, where the country is
    // read.
    mapVC_->setCountry(country);

    const auto map = mapVC_->view();
    screen->addChildViewController(mapVC_);
    mapVC_->beginAppearanceTransition(true, true);
    // After an earlier slide out the view is still shifted down, and a frame is only meaningful
    // without a transform.
    map->setTransform({});
    map->setFrame(inset(screen->view()->bounds(), {.top = screen->topLayoutGuide()->length()}));
    map->setAutoresizingMask(FlexibleSize);
    map->setAccessibilityViewIsModal(true);
    screen->view()->addSubview(map);
    mapVC_->didMoveToParentViewController(screen);

    const QTransform below = QTransform::fromTranslate(0, screen->view()->bounds().height());
    UIView::performWithoutAnimation([&] { map->setTransform(below); });
    UIView::animate(
        slideDuration, [map] { map->setTransform({}); },
        [controller = mapVC_](bool) { controller->endAppearanceTransition(); });
}

void RZCitiesOnMapViewControllerPresenter::hideMapViewOfCitiesInCountry(bool animated)
{
    // Does nothing if the map isn't shown, or if it is already sliding out and a second slide is
    // requested. A call without animation still goes through and cuts the slide short.
    if (!mapVC_ || !mapVC_->parentViewController() || (isLeaving_ && animated))
        return;
    mapVC_->beginAppearanceTransition(false, animated);
    if (!animated)
        return removeMap();
    isLeaving_ = true;
    const QTransform below = QTransform::fromTranslate(0, mapVC_->parentViewController()->view()->bounds().height());
    UIView::animate(
        slideDuration, [&] { mapVC_->view()->setTransform(below); }, guarded(this, [this](bool) {
            // It may have been presented again in the meantime.
            if (isLeaving_)
                removeMap();
        }));
}

void RZCitiesOnMapViewControllerPresenter::removeMap()
{
    isLeaving_ = false;
    mapVC_->willMoveToParentViewController(nullptr);
    mapVC_->view()->removeFromSuperview();
    mapVC_->removeFromParentViewController();
    mapVC_->endAppearanceTransition();
}
