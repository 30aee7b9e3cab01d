/*
 * Wraps a screen in its own navigation stack under a header and sizes it against the view of the
 * controller that presents it. The constructor builds the stack and header, and viewDidLoad joins
 * their views. When presentation starts, the animator callback links the stack to the source's
 * navigation controller and works out the margins, which fitContent measures again after a size
 * change. Keyboard moves only change the transform.
 */
#include "UI/Presentation/Panels/RZModalPresentationViewController.h"

#include "Platform/Containers/EnclosingController.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/Presentation/Panels/KeyboardCover.h"
#include "UI/Presentation/Panels/RZModalPresentationNavigationController.h"
#include "UI/Presentation/Transitions/RZModalPopupAnimatedTransitionDismiss.h"
#include "UI/Presentation/Transitions/RZModalPopupAnimatedTransitionPresent.h"
#include "UI/ViewUtilities/FrameArithmetic.h"
#include "UI/ViewUtilities/ViewTree.h"

using HeaderStyle = RZModalPresentationHeaderStyle;

RZModalPresentationViewController::RZModalPresentationViewController(const std::shared_ptr<UIViewController> &root,
                                                                     HeaderStyle headerViewStyle)
    : originalViewController_(root),
      rootViewController_(std::make_shared<RZModalPresentationNavigationController>(root)),
      headerView_(std::make_shared<RZModalPresentationHeaderView>(headerViewStyle))
{
    headerView_->setTitle(root->title());
    headerView_->setHidden(headerViewStyle == HeaderStyle::None);
    headerView_->setOnCloseAction([this] { close(); });
    // The title is observed on the wrapped screen, so a title set after construction still reaches
    // the header.
    titleChanges_ = root->observe("title", [this] { headerView_->setTitle(originalViewController_->title()); });
    keyboardMoves_ = followKeyboard([this] { clearKeyboard(); });
    addChildViewController(rootViewController_);
}

void RZModalPresentationViewController::viewDidLoad()
{
    const std::shared_ptr<UIView> root = view(), content = rootViewController_->view();
    root->setAutoresizingMask(FlexibleSize);
    addConstrainedSubviews(*root, {content, headerView_});
    for (const auto &part : root->subviews())
        activate({part->left() == root->left(), part->right() == root->right()});
    // Only AboveContent starts the content at the header's bottom edge. With other styles it
    // starts at the top, so a hidden header takes no room.
    const bool isBelowHeader = headerViewStyle() == HeaderStyle::AboveContent;
    activate({
        headerView_->top() == root->top(),
        headerView_->height() == RZModalPresentationHeaderView::standardHeight,
        content->top() == (isBelowHeader ? headerView_->bottom() : root->top()),
        content->bottom() == root->bottom(),
    });
    // Completes the containment begun in the constructor, now that the child's view is in place.
    rootViewController_->didMoveToParentViewController(this);
}

// Layout

QSizeF RZModalPresentationViewController::marginSizeForPresentingController(UIViewController &presenting)
{
    if (!autoAdjustsMarginHeight_)
        return marginSize_;
    const QSizeF available = presenting.view()->bounds().size();
    UIView &content = *originalViewController_->view();
    // The width has to be set before layout, because wrapping affects the height measured below.
    // With 400 available and a side margin of 20, the content is laid out 360 wide.
    setWidth(content, available.width() - 2 * marginSize_.width());
    content.layoutIfNeeded();
    const double preferred = originalViewController_->preferredContentSize().height();
    double height = preferred != 0 ? preferred : content.bounds().height();
    if (headerViewStyle() == HeaderStyle::AboveContent)
        height += RZModalPresentationHeaderView::standardHeight;
    // Splits the free height between top and bottom but keeps at least the configured margin. With
    // no header added, 1000 available and 500 of content give 250, while 960 of content gives 20,
    // which the default raises to 50.
    return {marginSize_.width(), std::max(marginSize_.height(), std::ceil((available.height() - height) / 2))};
}

void RZModalPresentationViewController::viewWillTransitionToSize(const QSizeF &size,
                                                                 UIViewControllerTransitionCoordinator &coordinator)
{
    UIViewController::viewWillTransitionToSize(size, coordinator);
    coordinator.animateAlongsideTransition(guarded(this, [this](const auto &) { fitContent(); }));
}

void RZModalPresentationViewController::fitContent()
{
    const auto presenter = presentingViewController();
    if (!presenter)
        return;
    const QSizeF margin = marginSizeForPresentingController(*presenter);
    const QRectF place = inset(presenter->view()->frame(), margin.width(), margin.height());
    // Sets bounds and centre, not the frame, because clearKeyboard may have left a translation on
    // the view.
    view()->setBounds({{}, place.size()});
    view()->setCenter(place.center());
    clearKeyboard();
}

void RZModalPresentationViewController::clearKeyboard()
{
    UIView &screen = *view();
    double way = 0;
    if (const UIView *field = findFirstResponder(screen)) {
        // Keep the whole screen visible if it fits, and otherwise at least the active input.
        const double spaceAbove = screen.center().y() - screen.bounds().height() / 2;
        // With 200 of the screen covered, 80 of the field covered and 50 free above, the shift is
        // max(80, min(200, 50)) = 80.
        way = std::max(heightCoveredByKeyboard(*field, screen),
                       std::min(heightCoveredByKeyboard(screen, screen), spaceAbove));
    }
    // Without an active input the shift is 0, which returns the view to its place.
    screen.setTransform(QTransform::fromTranslate(0, -way));
}

// Presentation and dismissal

RZModalPresentationViewController::Animator
RZModalPresentationViewController::animationControllerForPresentedController(const Controller &,
                                                                             const Controller &presenting,
                                                                             const Controller &source)
{
    // From here on, pushes can leave the modal. If the source has no navigation controller, they
    // stay inside it.
    rootViewController_->setParentNavigationController(navigationController(*source));
    auto transition = std::make_shared<RZModalPopupAnimatedTransitionPresent>();
    transition->setMarginSize(marginSizeForPresentingController(*presenting));
    transition->shadeView()->addGestureRecognizer(
        std::make_shared<UITapGestureRecognizer>(guarded(this, [this] { close(); })));
    return transition;
}

RZModalPresentationViewController::Animator
RZModalPresentationViewController::animationControllerForDismissedController(const Controller &)
{
    return std::make_shared<RZModalPopupAnimatedTransitionDismiss>();
}

RZModalPresentationViewController *
RZModalPresentationViewController::containingModelPresentationViewController(const UIViewController &controller)
{
    return enclosingController<RZModalPresentationViewController>(controller);
}

void RZModalPresentationViewController::dismissViewController(const UIViewController &controller, bool animated,
                                                              Dismissed completion)
{
    auto *const screen = containingModelPresentationViewController(controller);
    // Presenter and parent stack are looked up before dismissal, which ends the presenting
    // relationship.
    const auto presenter = screen ? screen->presentingViewController() : nullptr;
    const auto below = screen ? screen->rootViewController()->parentNavigationController() : nullptr;
    const auto complete = [below, completion = std::move(completion)] {
        if (completion)
            completion(below);
    };
    // With nothing to dismiss, the completion runs before this function returns.
    if (presenter)
        presenter->dismissViewController(animated, complete);
    else
        complete();
}
