/*
 * Drives a view's height through one constraint, whose constant switches between the two heights
 * when the view is toggled or setCollapsed() is called. It also follows changes of the expanded
 * height.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/RZCollapseController.h"

RZCollapseController::RZCollapseController(const std::shared_ptr<RZCollapseView> &view)
    : view_(view), height_(view->height() == view->expandHeight())
{
    height_->setActive(true);
    expandHeightChanges_ = view->observe("expandHeight", [this] { adaptHeight(); });
    view->setToggle(guarded(this, [this] { setCollapsed(!isCollapsed(), true); }));
}

void RZCollapseController::adaptHeight()
{
    if (view_)
        height_->setConstant(collapsed_ ? view_->collapseHeight() : view_->expandHeight());
}

void RZCollapseController::setCollapsed(bool collapsed, bool animated)
{
    constexpr double duration = 0.2;
    if (std::exchange(collapsed_, collapsed) == collapsed || !view_)
        return;
    if (collapsed)
        view_->startCollapse(animated, duration);
    else
        view_->startExpand(animated, duration);

    UIView *around = view_->superview();
    if (!animated || !around)
        return adaptHeight();
    // Settles pending layout first, so that the animation covers just the height change.
    around->layoutIfNeeded();
    adaptHeight();
    UIView::animate(duration, [around] { around->layoutIfNeeded(); });
}
