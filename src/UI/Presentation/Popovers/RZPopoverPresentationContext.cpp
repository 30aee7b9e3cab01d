/*
 * Holds a popover's content and settings and creates the popover itself only when it is first
 * asked for. Later calls return that same popover.
 */
#include "UI/Presentation/Popovers/RZPopoverPresentationContext.h"

#include "Platform/Views/UIViewController.h"

std::shared_ptr<RZPopoverPresentationContext>
RZPopoverPresentationContext::make(const QString &identifier, const std::shared_ptr<UIViewController> &viewController,
                                   const QVariantMap &userInfo)
{
    if (identifier.isNull() || !viewController)
        return nullptr;
    // The constructor is private, so make_shared could not call it.
    return std::shared_ptr<RZPopoverPresentationContext>(
        new RZPopoverPresentationContext(identifier, viewController, userInfo));
}

const std::shared_ptr<IPadPopoverViewController> &RZPopoverPresentationContext::popoverController()
{
    if (!popoverController_) {
        const QSizeF preferred = viewController_->preferredContentSize();
        // An incomplete size is dropped as a whole: 400 by 0 becomes 320 by 480.
        const bool hasSize = preferred.width() > 0 && preferred.height() != 0;
        popoverController_ = std::make_shared<IPadPopoverViewController>(viewController_);
        popoverController_->setPopoverContentSize(hasSize ? preferred : QSizeF(320, 480));
        // Read only at creation, so a position set later does not reach an existing popover.
        popoverController_->setDoneButtonPosition(doneButtonPosition_);
    }
    return popoverController_;
}

void RZPopoverPresentationContext::dismissPopoverAnimated(bool animated)
{
    // The check also covers a popover that was not created yet.
    if (isPopoverVisible())
        popoverController_->dismissPopoverAnimated(animated);
}
