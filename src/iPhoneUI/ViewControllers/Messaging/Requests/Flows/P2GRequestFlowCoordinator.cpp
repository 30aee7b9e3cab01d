/*
 * Puts each step of a flow on the screen as a picker, pushed onto a navigation controller that the
 * flow shares with its creator.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/Flows/P2GRequestFlowCoordinator.h"

P2GRequestFlowCoordinator::P2GRequestFlowCoordinator(std::shared_ptr<UINavigationController> navigationController,
                                                     P2GRequestFlowHandlers handlers)
    : handlers_(std::move(handlers)), navigationController_(std::move(navigationController))
{
}

void P2GRequestFlowCoordinator::showStep(P2GRequestPickerStep step, const std::function<void(int)> &pick,
                                         const std::function<void()> &cancel, bool animated)
{
    const auto picker = std::make_shared<P2GRequestSinglePickerViewController>(std::move(step));
    // Refers to the picker without owning it. A shared pointer here would make the picker keep
    // itself alive through its own handlers.
    const auto isOnTop = [this, &picker = *picker] {
        return navigationController_->topViewController().get() == &picker;
    };
    // The handlers are copied into the closure, since the references passed to this method may not
    // outlive the call.
    picker->setPickHandler(guarded(this, [=](int index) {
        if (isOnTop())
            pick(index);
    }));
    picker->setCancelHandler(guarded(this, [=] {
        if (isOnTop())
            cancel();
    }));
    navigationController_->pushViewController(picker, animated);
}
