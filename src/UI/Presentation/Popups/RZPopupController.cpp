/*
 * Shows a content controller in a white popup over a dark shade, slides it in from below the
 * screen and shifts it up for the keyboard. The vertical position hangs on the constant of
 * centerYConstraint_, which moveToCenter() and moveBelowScreen() set for transitions, keyboard
 * moves and size changes. Both lay out at once, so a surrounding animation picks up the change.
 * The buttons are built from the content's actions when the view has loaded, and a tap is traced
 * back through each action's associated button.
 */
#include "UI/Presentation/Popups/RZPopupController.h"

#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"
#include "Platform/Views/Presentation/UIPresentationController.h"
#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "UI/Presentation/Popups/RZPopupConstants.h"
#include "UI/Presentation/Popups/RZPopupTitleBar.h"
#include "UI/Presentation/Popups/RZPopupView.h"

using Constants = RZPopupConstants;

namespace {

// The title is short, so the touch area includes the surrounding space.
class ActionButton : public UIButton
{
public:
    explicit ActionButton(const RZPopupAction &action) : UIButton(UIButtonType::System)
    {
        setContentEdgeInsets({-1, 0, -1, 0});
        setTitle(action.title());
    }
    bool pointInside(const QPointF &point, const UIEvent *) const override
    {
        // The negative inset adds 16 / 2 = 8 points, so the areas of two buttons 16 apart meet
        // without overlapping.
        return inset(bounds(), 0, -Constants::spacingBetweenButtons / 2).contains(point);
    }
};

// Detects dismissal even when the popup was covered by another controller.
class PopupPresentation : public UIPresentationController
{
public:
    PopupPresentation(const std::shared_ptr<UIViewController> &presented,
                      const std::shared_ptr<UIViewController> &presenting, std::function<void()> gone)
        : UIPresentationController(presented, presenting), gone_(std::move(gone))
    {
    }
    void dismissalTransitionDidEnd(bool completed) override
    {
        // A cancelled dismissal leaves the popup on screen, so it doesn't count as gone.
        if (completed)
            gone_();
    }

private:
    const std::function<void()> gone_;
};

} // namespace

// `content` is kept as a plain reference and must live as long as this controller. If it is the
// view controller itself, viewController_ sees to that.
RZPopupController::RZPopupController(std::shared_ptr<UIViewController> viewController, RZPopupContent &content)
    : viewController_(std::move(viewController)), content_(content)
{
    addChildViewController(viewController_);
    titleChanges_ = viewController_->observe("title", [this] {
        if (popupView_)
            popupView_->titleBar()->setTitle(viewController_->title());
    });
    keyboardMoves_ = followKeyboard([this] { moveToCenter(); });
}

void RZPopupController::loadView()
{
    const auto root = std::make_shared<UIView>(UIScreen::main().bounds());
    root->setAutoresizingMask(FlexibleSize);
    setView(root);

    shadeView_ = std::make_shared<PopoverBackdrop>([this] { dismiss(); });
    shadeView_->setFrame(root->bounds());
    shadeView_->setBackgroundColor(Qt::black);
    // Invisible until animateTransition() fades it in to 0.4.
    shadeView_->setAlpha(0);
    root->addSubview(shadeView_);

    popupView_ = std::make_shared<RZPopupView>(viewController_->view());
    popupView_->setBackgroundColor(Qt::white);
    addConstrainedSubviews(*root, {popupView_});

    // The minimum size beats wishes at the default low priority of 250 but yields to stronger
    // ones.
    constexpr float weakerThanContent = 260;
    // Centring gives way to the required distance from the top, so a tall popup stays at 20
    // instead of being pushed off the screen by the keyboard shift.
    centerYConstraint_ = (popupView_->centerY() == root->centerY()).withPriority(UILayoutPriorityDefaultHigh - 1);
    activate({
        (popupView_->width() >= Constants::popupMinSize.width()).withPriority(weakerThanContent),
        (popupView_->height() >= Constants::popupMinSize.height()).withPriority(weakerThanContent),
        popupView_->width() <= root->width() - 2 * Constants::popupMinXPaddingFromEdge,
        popupView_->height() <= root->height() - 2 * Constants::popupMinYPaddingFromEdge,
        popupView_->top() >= root->top() + Constants::popupMinYPaddingFromEdge,
        popupView_->centerX() == root->centerX(),
        centerYConstraint_,
    });
}

RZPopupView &RZPopupController::popupView()
{
    // Loads the view if necessary, because popupView_ is null until loadView() has run.
    view();
    return *popupView_;
}

void RZPopupController::viewDidLoad()
{
    // The observer reports only later changes, so the initial title is set here.
    popupView_->titleBar()->setTitle(viewController_->title());
    popupView_->titleBar()->setCloseButtonHandler([this] { dismiss(); });
    addActionButtons();
    viewController_->didMoveToParentViewController(this);
}

void RZPopupController::viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator)
{
    UIViewController::viewWillTransitionToSize(size, coordinator);
    coordinator.animateAlongsideTransition(guarded(this, [this](const auto &) { moveToCenter(); }));
}

// Actions

void RZPopupController::addActionButtons()
{
    for (const auto &action : content_.popupActions()) {
        const auto button = std::make_shared<ActionButton>(*action);
        // Captures a raw pointer: the button owns this handler, and a shared pointer would keep
        // the button alive through itself.
        button->onTap([this, button = button.get()] { actionButtonTapped(*button); });
        popupView_->addActionButton(button, action.get() == content_.preferredPopupAction());
        action->setAssociatedButton(button);
    }
}

void RZPopupController::actionButtonTapped(const UIButton &button)
{
    // A copy, so the actions survive a handler that replaces the content's list.
    const auto actions = content_.popupActions();
    const auto action = std::ranges::find(actions, &button, &RZPopupAction::associatedButton);
    // No match is left if the actions were replaced after the buttons had been built. The tap is
    // then ignored.
    if (action == actions.end())
        return;
    if ((*action)->dismissOnSelect())
        close((*action)->handler());
    else if (const auto &handler = (*action)->handler())
        handler();
}

// Presentation and dismissal

std::shared_ptr<UIPresentationController>
RZPopupController::presentationControllerForPresentedViewController(const Controller &presented,
                                                                    const Controller &presenting, const Controller &)
{
    return std::make_shared<PopupPresentation>(presented, presenting, [this] {
        // Calls a copy, which stays valid even if the handler replaces itself or releases this
        // controller.
        if (const auto handler = didDismissHandler_)
            handler();
    });
}

double RZPopupController::transitionDuration(const UIViewControllerContextTransitioning &) const
{
    return Constants::animationDuration;
}

void RZPopupController::animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    const bool isPresenting = isComing(*context);
    UIViewAnimation movement = context->movement();
    if (isPresenting) {
        view()->setFrame(context->containerView()->bounds());
        context->containerView()->addSubview(view());
        // The popup needs its real height before moveBelowScreen() can use it. Both steps stay
        // outside the animation, so they set its starting position.
        view()->layoutIfNeeded();
        moveBelowScreen();
        movement.springDamping = Constants::presentAnimationSpringDamping;
        movement.springVelocity = Constants::presentAnimationInitialSpringVelocity;
    }
    // A cancelled transition is reported as not completed, so the dismiss handler isn't run for
    // it.
    UIView::animate(
        movement,
        [&] {
            shadeView_->setAlpha(isPresenting ? Constants::shadeViewAlpha : 0);
            isPresenting ? moveToCenter() : moveBelowScreen();
        },
        [context](bool) { context->completeTransition(!context->transitionWasCancelled()); });
}

void RZPopupController::moveBelowScreen()
{
    // The constant counts from the view's centre. For a popup 300 high in a view 800 high it is
    // 950, which puts the centre at 1350 and the top edge at 1200, past the bottom of the view.
    centerYConstraint_->setConstant(view()->bounds().height() + popupView_->bounds().height() / 2);
    view()->layoutIfNeeded();
}

// Centres the popup, shifted up by the keyboard overlap.
void RZPopupController::moveToCenter()
{
    const QRectF keyboard = UIKeyboard::shared().frame();
    const double bottom = view()->bounds().bottom();
    const double free = keyboard.isEmpty() ? bottom : view()->convertRectFrom(keyboard, nullptr).top();
    // With a view 800 high and the keyboard's top at 500, the shift is 500 - 800 = -300. The upper
    // bound of 0 keeps the popup from sinking below the centre when the keyboard starts beneath
    // the view.
    centerYConstraint_->setConstant(std::min(0.0, free - bottom));
    view()->layoutIfNeeded();
}
