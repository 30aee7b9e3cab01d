/*
 * Opens a form by pushing or presenting it, and closes it by working out from the form itself
 * which of the two took place. Closing therefore needs no object of this class, only the form.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/RZUserProfileViewControllerPresenter.h"

#include "Platform/Foundation/Device.h"
#include "UI/Presentation/ResvanaNavigationController.h"

void RZUserProfileViewControllerPresenter::presentViewControllerForDataSource(
    const std::shared_ptr<UIViewController> &form)
{
    // A tablet whose screen has no navigation controller falls through to the modal branch as
    // well.
    if (UINavigationController *navigation = navigationController(screen_); navigation && Device::isTablet())
        navigation->pushViewController(form, true);
    else
        screen_.presentViewController(std::make_shared<ResvanaNavigationController>(form), true);
}

void RZUserProfileViewControllerPresenter::dismissViewControllerForDataSource(UIViewController &form)
{
    UINavigationController *navigation = navigationController(form);
    if (!navigation)
        return;
    const auto &stack = navigation->viewControllers();
    const auto place = std::ranges::find(stack, &form, &std::shared_ptr<UIViewController>::get);
    // The first place is ruled out because nothing lies before it to pop to; a form at the root of
    // its own navigation controller goes on to be dismissed instead. With a stack of {profile,
    // form} the pop goes to profile.
    if (place != stack.begin() && place != stack.end()) {
        // Popping to the screen before the form also removes whatever was pushed on top of the
        // form.
        navigation->popToViewController(*std::prev(place), true);
        return;
    }
    // The form itself would close only a screen that has opened above it.
    const auto presenter = form.presentingViewController();
    (presenter ? *presenter : form).dismissViewController(true);
}
