/*
 * Holds two screens, attaches one at a time and flips between them. The shown screen is front_ and
 * the hidden one back_; viewDidLoad() attaches the first, and a tap on the button passes the
 * second to switchToViewController(). That method exchanges the two pointers first and then the
 * views, so detachBack() removes the screen that was in front. Both screens must be set before the
 * view loads.
 */
#include "UI/Presentation/Flip/RZFlipController.h"

#include "Platform/Containers/EnclosingController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/Presentation/Flip/RZSceneSwitchItem.h"

RZFlipController::RZFlipController()
    : contentView_(std::make_shared<UIView>()), flipButton_(std::make_shared<UIButton>(UIButtonType::System))
{
    // The hidden screen is looked up at the time of the tap, so the same handler flips in both
    // directions.
    flipButton_->onTap(guarded(this, [this] { switchToViewController(*back_, true); }));
}

void RZFlipController::setViewControllers(std::shared_ptr<UIViewController> front,
                                          std::shared_ptr<UIViewController> back)
{
    Q_ASSERT(!isViewLoaded());
    front_ = std::move(front);
    back_ = std::move(back);
}

void RZFlipController::viewDidLoad()
{
    attachFront();
}

void RZFlipController::updateFlipButton()
{
    // The button names the screen it leads to, hence the hidden one. The reference cast throws if
    // that screen isn't an RZSceneSwitchItem.
    flipButton_->setTitle(dynamic_cast<RZSceneSwitchItem &>(*back_).switchActionTitle());
}

void RZFlipController::switchToViewController(const UIViewController &controller, bool animated)
{
    if (&controller != back_.get())
        return;
    // From here on, front_ is the incoming screen and back_ the outgoing one, though the views
    // haven't changed yet. Before the view is loaded the swap is all that is needed, as
    // viewDidLoad() attaches whatever is in front.
    std::swap(front_, back_);
    isFlipped_ = !isFlipped_;
    if (!isViewLoaded())
        return;
    view()->endEditing();
    // The flag has already been toggled, so the first switch flips from the right and the way back
    // from the left.
    const UIViewTransition direction = isFlipped_ ? UIViewTransition::FlipFromRight : UIViewTransition::FlipFromLeft;
    const bool isOnScreen = isVisibleOrAppearing();
    // The outgoing screen is told before its view is removed, and the incoming one only after the
    // transition call below has been made. Neither is told while this controller is off screen.
    if (isOnScreen)
        back_->setAppearance(false, animated);
    UIView::transition(contentView_, animated ? 0.5 : 0, direction, [this] {
        detachBack();
        attachFront();
        view()->layoutIfNeeded();
    });
    if (isOnScreen)
        front_->setAppearance(true, animated);
    setNeedsStatusBarAppearanceUpdate();
    accessibilityScreenChanged(front_->view().get());
}

void RZFlipController::attachFront()
{
    addChildViewController(front_);
    front_->view()->setFrame(contentView_->bounds());
    front_->view()->setAutoresizingMask(FlexibleSize);
    contentView_->addSubview(front_->view());
    front_->didMoveToParentViewController(this);
    updateFlipButton();
}

void RZFlipController::detachBack()
{
    back_->willMoveToParentViewController(nullptr);
    back_->view()->removeFromSuperview();
    back_->removeFromParentViewController();
}

RZFlipController *sceneSwitchController(const UIViewController &controller)
{
    return enclosingController<RZFlipController>(controller);
}
