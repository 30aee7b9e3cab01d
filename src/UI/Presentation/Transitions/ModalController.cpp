/*
 * Passes rotation questions on to the presenting screen, which stays visible behind the modal, and
 * offers closing and keyboard tracking to subclasses.
 */
#include "UI/Presentation/Transitions/ModalController.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"

unsigned ModalController::supportedInterfaceOrientations() const
{
    const auto below = presentingViewController();
    return below ? below->supportedInterfaceOrientations() : UIViewController::supportedInterfaceOrientations();
}

bool ModalController::shouldAutorotate() const
{
    const auto below = presentingViewController();
    return !below || below->shouldAutorotate();
}

void ModalController::close(std::function<void()> completion)
{
    const auto below = presentingViewController();
    // Without a presenter, or once a dismissal is running, nothing happens and the completion is
    // not passed on.
    if (below && !isBeingDismissed())
        below->dismissViewController(true, std::move(completion));
}

// The handler holds a plain pointer to the controller, so the returned subscription must not
// outlive it.
Subscription ModalController::followKeyboard(std::function<void()> adjustLayout)
{
    const auto move = [this, adjustLayout = std::move(adjustLayout)](const Notification &keyboard) {
        if (isVisibleOrAppearing())
            UIView::animate(keyboardAnimation(keyboard.info), adjustLayout);
    };
    return NotificationCenter::observe(UIKeyboardWillChangeFrameNotification, move);
}
