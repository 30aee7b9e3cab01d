/*
 * Listens for the system's screenshot notification and answers it with an alert built from the
 * configured title and options. The owner sets the public fields before a screenshot arrives,
 * since they are read when the alert is built. Only a weak reference to the alert is kept, for
 * dismissing it later.
 */
#include "UI/Sharing/RZScreenshotSharingHelper.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UserScreenshots.h"

void RZScreenshotSharingHelper::activateListener()
{
    screenshots_ = NotificationCenter::observe(UIApplicationUserDidTakeScreenshotNotification,
                                               [this](const Notification &) { showOffer(); });
}

void RZScreenshotSharingHelper::showOffer()
{
    // An alert that is still open counts as presented, so a second screenshot doesn't stack
    // another on top.
    if (!presentingViewController || presentingViewController->presentedViewController())
        return;
    const auto offer = std::make_shared<UIAlertController>(titleString, QString(), UIAlertControllerStyle::Alert);
    for (const RZShareScreenshotViewOption &option : options) {
        const auto style = option.dismisses ? UIAlertActionStyle::Cancel : UIAlertActionStyle::Default;
        // The action copies the callback, so later changes to the options don't affect an open
        // alert.
        offer->addAction(std::make_shared<UIAlertAction>(
            option.title, style, [callback = option.callback](UIAlertAction &) { callback(); }));
    }
    offer_ = offer;
    trackStage(1, experimentTagname);
    presentingViewController->presentViewController(offer, true);
}

void RZScreenshotSharingHelper::dismissIfVisible()
{
    if (offer_ && offer_->isVisible())
        offer_->dismissViewController(true);
}
