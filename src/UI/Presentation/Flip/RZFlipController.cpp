#include "UI/Presentation/Flip/RZFlipController.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Flip/RZSceneSwitchItem.h"

RZFlipController::RZFlipController() : flipButton_(std::make_shared<UIButton>()) {}

void RZFlipController::setViewControllers(std::shared_ptr<UIViewController> front,
                                          std::shared_ptr<UIViewController> back)
{
    Q_ASSERT(!isViewLoaded());
    front_ = std::move(front);
    back_ = std::move(back);
}

void RZFlipController::viewDidLoad()
{
    addFlipButton();
    attachFront();
}

void RZFlipController::addFlipButton()
{
    constexpr double height = 40;
    flipButton_->titleLabel()->setFont(resvanaHeader2());
    flipButton_->setTitleColor(Qt::white);
    flipButton_->setTitleColor(resvanaNavyBlueColor04(), StateHighlighted);
    flipButton_->setBackgroundColor(resvanaNavyBlueColor());
    flipButton_->setContentEdgeInsets({0, height / 2, 0, height / 2});
    flipButton_->layer()->setCornerRadius(height / 2);
    flipButton_->layer()->setShadowOpacity(0.3);
    flipButton_->layer()->setShadowOffset({0, 2});
    flipButton_->onTap(guarded(this, [this] { switchToViewController(*back_, true); }));
    addConstrainedSubviews(*view(), {flipButton_});
    activate({flipButton_->centerX() == view()->centerX(),
              flipButton_->bottom() == view()->bottom() - (buttonAreaHeight - height) / 2,
              flipButton_->height() == height});
}

void RZFlipController::updateFlipButton()
{
    flipButton_->setTitle(dynamic_cast<RZSceneSwitchItem &>(*back_).switchActionTitle());
}

void RZFlipController::switchToViewController(const UIViewController &controller, bool animated)
{
    if (&controller != back_.get())
        return;
    std::swap(front_, back_);
    isFlipped_ = !isFlipped_;
    if (!isViewLoaded())
        return;
    view()->endEditing();
    const UIViewTransition direction = isFlipped_ ? UIViewTransition::FlipFromRight : UIViewTransition::FlipFromLeft;
    const bool isOnScreen = isVisibleOrAppearing();
    if (isOnScreen)
        back_->setAppearance(false, animated);
    UIView::transition(view(), animated ? 0.5 : 0, direction, [this] {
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
    front_->view()->setFrame(view()->bounds());
    front_->view()->setAutoresizingMask(FlexibleSize);
    view()->insertSubview(front_->view(), 0);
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
    for (UIViewController *parent = controller.parentViewController(); parent;
         parent = parent->parentViewController()) {
        if (auto *const flip = dynamic_cast<RZFlipController *>(parent))
            return flip;
    }
    return nullptr;
}
