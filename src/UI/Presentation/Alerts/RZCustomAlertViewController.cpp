/*
 * Connects the alert's view, its actions and its animations. Actions are only collected at first;
 * viewWillAppear() turns them into buttons, and a tap closes the alert before the action's handler
 * runs. For the transition the controller supplies its own presentation controller and animators,
 * both made with the current style.
 */
#include "UI/Presentation/Alerts/RZCustomAlertViewController.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/RZCustomAlertDismissingAnimationController.h"
#include "UI/Presentation/Alerts/RZCustomAlertPresentationController.h"
#include "UI/Presentation/Alerts/RZCustomAlertPresentingAnimationController.h"
#include "UI/Presentation/Alerts/RZCustomAlertView.h"

RZCustomAlertViewController::RZCustomAlertViewController(const QString &message)
    : alertView_(std::make_shared<RZCustomAlertView>())
{
    alertView_->messageLabel()->setText(message);
    // Passes no completion, so no action runs.
    alertView_->closeButton()->onTap([this] { close(); });
}

void RZCustomAlertViewController::loadView()
{
    setView(alertView_);
}

void RZCustomAlertViewController::setCustomView(const std::shared_ptr<UIView> &view)
{
    // Keeps an image at its own size in the middle instead of stretching it.
    if (view)
        view->setContentMode(UIViewContentMode::Center);
    alertView_->setCustomView(view);
}

void RZCustomAlertViewController::show()
{
    // The presenting controller also needs portrait orientation and a light status bar.
    const auto below = std::make_shared<RZCustomAlertViewController>();
    // This second alert serves only as the presenter, so its empty box must not be seen.
    below->view()->setHidden(true);
    showInAlertWindow(sharedPointerTo(*this), below);
}

void RZCustomAlertViewController::viewWillAppear(bool)
{
    // Rebuilt at each appearance, so an action added while the alert is visible has no button
    // until the next one.
    std::vector<std::shared_ptr<UIButton>> buttons;
    for (const auto &action : actions_)
        buttons.push_back(buttonFor(action));
    alertView_->setActionButtons(std::move(buttons));
}

std::shared_ptr<UIButton> RZCustomAlertViewController::buttonFor(const std::shared_ptr<RZCustomAlertAction> &action)
{
    auto button = std::make_shared<UIButton>(UIButtonType::System);
    button->setTintColor(resvanaBrightBlueColor());
    button->setTitle(action->title());
    const bool isMain = action->style() == RZCustomAlertActionStyle::Main;
    button->titleLabel()->setFont(isMain ? resvanaTitle() : resvanaSubtitle());
    // Takes over a state set before the button existed; later changes arrive through
    // setActionButton().
    button->setEnabled(action->isEnabled());
    button->onTap([this, action] {
        // The completion captures the action but not the controller, so the handler doesn't need
        // the alert to be still alive.
        close([action] {
            if (const auto &handler = action->handler())
                handler(*action);
        });
    });
    // The action holds the button weakly. The button's tap handler owns the action, so a strong
    // pointer would make a cycle.
    action->setActionButton(button);
    return button;
}

std::shared_ptr<UIPresentationController> RZCustomAlertViewController::presentationControllerForPresentedViewController(
    const Controller &presented, const Controller &presenting, const Controller &)
{
    return std::make_shared<RZCustomAlertPresentationController>(presented, presenting);
}

RZCustomAlertViewController::Animator
RZCustomAlertViewController::animationControllerForPresentedController(const Controller &, const Controller &,
                                                                       const Controller &)
{
    return std::make_shared<RZCustomAlertPresentingAnimationController>(transitionStyle_);
}

RZCustomAlertViewController::Animator
RZCustomAlertViewController::animationControllerForDismissedController(const Controller &)
{
    // The style is read when the dismissal starts, so a change made while the alert is visible
    // affects the exit.
    return std::make_shared<RZCustomAlertDismissingAnimationController>(transitionStyle_);
}
