/*
 * Hosts a child controller as a card above a shade and animates its own presentation and
 * dismissal. viewDidLoad builds the views without placing the card; animateTransition sizes the
 * root, calls placeCard and then slides the card in. Constraints set the card's resting place,
 * while its transform is shared by the slide and by clearKeyboard, each of which replaces it. A
 * tap on the shade, the close button and the accessibility escape all end in dismiss().
 */
#include "UI/Presentation/Panels/RZCardContainerViewController.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"
#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/Presentation/Panels/KeyboardCover.h"
#include "UI/Presentation/Popups/RZPopupConstants.h"
#include "UI/Presentation/Popups/RZPopupContent.h"

RZCardContainerViewController::RZCardContainerViewController(std::shared_ptr<UIViewController> cardController,
                                                             const RZCardContainerOptions &options)
    : cardController_(std::move(cardController)), options_(options)
{
    // The callback uses this controller, so the subscription is kept as a member to last no longer
    // than it.
    keyboardMoves_ = followKeyboard([this] { clearKeyboard(); });
}

void RZCardContainerViewController::viewDidLoad()
{
    view()->setAutoresizingMask(FlexibleSize);
    shadeView_ = std::make_shared<PopoverBackdrop>([this] { dismiss(); });
    shadeView_->setFrame(view()->bounds());
    shadeView_->setBackgroundColor(Qt::black);
    // Starts clear because animateTransition fades it in.
    shadeView_->setAlpha(0);
    view()->addSubview(shadeView_);

    // The matching didMoveToParentViewController call follows when the presentation has ended.
    addChildViewController(cardController_);
    const std::shared_ptr<UIView> card = cardController_->view();
    card->layer()->setCornerRadius(5);
    card->setClipsToBounds(true);
    addConstrainedSubviews(*view(), {card});
    if (options_.showCloseButton)
        addDismissButton();
}

void RZCardContainerViewController::addDismissButton()
{
    constexpr double side = 32;
    const std::shared_ptr<UIView> card = cardController_->view();
    // The :: is needed because the member closeButton() hides the free function.
    closeButton_ = ::closeButton(RZPopupConstants::closeButtonFont(), RZPopupConstants::viewTint());
    closeButton_->onTap([this] { dismiss(); });
    // The button is inside the card, so it moves with it during the slide and above the keyboard.
    addConstrainedSubviews(*card, {closeButton_});
    activate({
        closeButton_->leading() == card->leading() + 8,
        closeButton_->top() == card->top() + 5,
        closeButton_->width() == side,
        closeButton_->height() == side,
    });
}

// Needs the root view at its final size. It runs for the presentation and again after a size
// change.
void RZCardContainerViewController::placeCard()
{
    const std::shared_ptr<UIView> card = cardController_->view(), &root = view();
    const UIEdgeInsets &insets = options_.cardEdgeInsets;
    const QSizeF available = inset(root->bounds(), insets).size();
    // The new size may need the other set of vertical constraints, and both at once would
    // conflict.
    deactivate(cardConstraints_);
    cardConstraints_ = {
        card->left() == root->left() + insets.left,
        card->right() == root->right() - insets.right,
    };
    // Without a fixed height, the card is measured at the available width, as low as its content
    // allows.
    const double height = options_.cardHeight > 0
        ? options_.cardHeight
        : card->systemLayoutSizeFitting({available.width(), 0}, UILayoutPriorityRequired).height();
    // In a root 800 high with insets of 30, 740 are available: a card of 400 is centred, and one
    // of 900 is pinned to both insets. A card that measures 0 also fills the space.
    if (height > 0 && height <= available.height()) {
        cardConstraints_.push_back(card->centerY() == root->centerY());
        cardConstraints_.push_back(card->top() >= root->top() + insets.top);
        if (options_.cardHeight > 0)
            cardConstraints_.push_back(card->height() == height);
    } else {
        cardConstraints_.push_back(card->top() == root->top() + insets.top);
        cardConstraints_.push_back(card->bottom() == root->bottom() - insets.bottom);
    }
    activate(cardConstraints_);
    // Laid out at once because the slide and the keyboard shift read the card's geometry next.
    root->layoutIfNeeded();
}

void RZCardContainerViewController::viewWillTransitionToSize(const QSizeF &size,
                                                             UIViewControllerTransitionCoordinator &coordinator)
{
    UIViewController::viewWillTransitionToSize(size, coordinator);
    // placeCard reads the root's bounds, not `size`, so it runs with the transition. The keyboard
    // shift depends on the new place and comes second.
    coordinator.animateAlongsideTransition(guarded(this, [this](const auto &) {
        placeCard();
        clearKeyboard();
    }));
}

// Looks through a navigation controller to its top screen, so a card with several screens follows
// the current one. Null if that is no RZPopupContent.
static const RZPopupContent *popupContent(UIViewController &controller)
{
    if (const auto *navigation = dynamic_cast<UINavigationController *>(&controller))
        return dynamic_cast<const RZPopupContent *>(navigation->topViewController().get());
    return dynamic_cast<const RZPopupContent *>(&controller);
}

void RZCardContainerViewController::clearKeyboard()
{
    UIView &card = *cardController_->view();
    const RZPopupContent *content = popupContent(*cardController_);
    const UIView *input = content ? content->activeInputView() : nullptr;
    // Sets the shift from scratch, as heightCoveredByKeyboard leaves out the present one. Without
    // an active input the card returns to its resting place.
    card.setTransform(QTransform::fromTranslate(0, input ? -heightCoveredByKeyboard(*input, card) : 0));
}

// Presentation and dismissal

bool RZCardContainerViewController::accessibilityPerformEscape()
{
    dismiss();
    return true;
}

double RZCardContainerViewController::transitionDuration(const UIViewControllerContextTransitioning &context) const
{
    return isComing(context) ? options_.animateInDuration : options_.animateOutDuration;
}

void RZCardContainerViewController::animateTransition(
    const std::shared_ptr<UIViewControllerContextTransitioning> &context)
{
    UIView &card = *cardController_->view();
    const bool isPresenting = isComing(*context);
    UIViewAnimation movement = context->movement();
    if (isPresenting) {
        // The root needs its size and its place in the container before the card can be measured.
        view()->setFrame(context->containerView()->bounds());
        context->containerView()->addSubview(view());
        placeCard();
        movement.springDamping = 0.8;
        movement.springVelocity = 5;
    }
    // Moves the card's top edge exactly to the bottom of the root. With a root of 800 and a card
    // of 300 centred at 400, the shift is 550, which takes the top from 250 to 800.
    const QTransform belowScreen =
        QTransform::fromTranslate(0, view()->bounds().height() - card.center().y() + card.bounds().height() / 2);
    if (isPresenting)
        card.setTransform(belowScreen);
    // The completion holds the context, which keeps it alive until the transition has been
    // reported as complete.
    UIView::animate(
        movement,
        [&] {
            shadeView_->setAlpha(isPresenting ? options_.shadeAlpha : 0);
            card.setTransform(isPresenting ? QTransform() : belowScreen);
        },
        [this, context, isPresenting](bool) {
            if (isPresenting)
                cardController_->didMoveToParentViewController(this);
            context->completeTransition(!context->transitionWasCancelled());
        });
}

// Checks only the direct parent. For a screen inside a card's navigation controller, pass that
// navigation controller.
RZCardContainerViewController *cardContainerViewController(const UIViewController &controller)
{
    return dynamic_cast<RZCardContainerViewController *>(controller.parentViewController());
}
