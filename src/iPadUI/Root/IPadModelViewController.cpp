/*
 * Runs a navigation stack in a sheet and tells a delegate how its closing proceeds. When
 * actionClose() is used, the delegate first hears that the sheet will close, then that the
 * dismissal has begun, and at last that it is done.
 */
#include "iPadUI/Root/IPadModelViewController.h"

#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Presentation/NavigationBarStyle.h"
#include "iPadUI/Root/IPadViewController.h"
#include "iPadUI/Root/SheetFlipTransition.h"

IPadModelViewController::IPadModelViewController(const std::shared_ptr<UIViewController> &root)
    : UINavigationController(root), backButton_(std::make_shared<UIBarButtonItem>(QString()))
{
    setBackButtonTitle("back");
    setModalPresentationStyle(UIModalPresentationStyle::PageSheet);
    setResvanaStyle(*navigationBar());
    backButton_->setAction(guarded(this, [this] { actionClose(); }));
    setLeadsBack(*backButton_->view());
    // Only the root gets this button; screens pushed later aren't given it here.
    navigationItem(*root).setLeftBarButtonItem(backButton_);
}

void IPadModelViewController::setBackButtonTitle(TranslationTagArgument title)
{
    showTranslation(*backButton_, title);
}

void IPadModelViewController::actionClose()
{
    // A second tap during the animation would otherwise notify the delegate twice.
    if (isBeingDismissed())
        return;
    // Has to come before the dismissal, since cancelled() resets the dates only while the sheet
    // isn't being dismissed yet.
    cancelled();
    // The captured pointer keeps the sheet alive until the delegate has been told.
    dismissViewController(true, [this, keptAlive = shared_from_this()] {
        if (modelDelegate_)
            modelDelegate_->modelViewControllerDidDismiss(*this);
    });
}

std::shared_ptr<UIViewController> IPadModelViewController::popViewController(bool animated)
{
    if (visibleViewController() != rootViewController())
        return UINavigationController::popViewController(animated);
    // Skips cancelled(), so the dates aren't reset and the delegate hears only of the dismissal
    // itself. The root is returned although it stays on the stack.
    dismissViewController(true);
    return rootViewController();
}

void IPadModelViewController::cancelled()
{
    if (modelDelegate_)
        modelDelegate_->modelViewControllerWillClose(*this);
    // While the sheet is being dismissed, a new search may have begun.
    auto *screen = dynamic_cast<IPadViewController *>(rootViewController().get());
    if (screen && !isBeingDismissed())
        screen->resetDates();
}

void IPadModelViewController::viewWillDisappear(bool animated)
{
    // A view also disappears when another screen covers it, which mustn't be reported as a
    // dismissal.
    if (isBeingDismissed() && modelDelegate_)
        modelDelegate_->willDismissModelViewController(*this);
    UINavigationController::viewWillDisappear(animated);
}

bool IPadModelViewController::accessibilityPerformEscape()
{
    // With 3 screens on the stack, Escape is left to the navigation controller; with the root
    // alone, it closes the sheet.
    if (viewControllers().size() > 1)
        return UINavigationController::accessibilityPerformEscape();
    actionClose();
    return true;
}

IPadModelViewController::Animator IPadModelViewController::animationControllerForPresentedController(const Controller &,
                                                                                                     const Controller &,
                                                                                                     const Controller &)
{
    return std::make_shared<SheetFlipTransition>(true);
}

IPadModelViewController::Animator IPadModelViewController::animationControllerForDismissedController(const Controller &)
{
    return std::make_shared<SheetFlipTransition>(false);
}
