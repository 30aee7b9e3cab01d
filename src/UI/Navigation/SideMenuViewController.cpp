/*
 * Swaps top-level screens in one container and slides a menu over them. Two values describe the
 * menu: isOpen_ is the state it settles in, and openness_ is the position drawn, which a drag
 * changes by itself. Likewise, selected_ is the chosen screen and shown_ the one in the view, so a
 * choice made before the view loads takes effect in loadView(). Taps on the list or the shade and
 * finished swipes end in setMenuOpen().
 */
#include "UI/Navigation/SideMenuViewController.h"

#include "Platform/Containers/ChildExchange.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/Gestures/UIPanGestureRecognizer.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/SideMenuInteraction.h"
#include "UI/Navigation/SideMenuItem.h"
#include "UI/Navigation/SideMenuList.h"

void SideMenuViewController::loadView()
{
    const auto view = std::make_shared<UIView>();
    openingSwipe_ = std::make_shared<UIScreenEdgePanGestureRecognizer>([this] { follow(*openingSwipe_); });
    openingSwipe_->setDelegate(this);
    view->addGestureRecognizer(openingSwipe_);

    menu_ = std::make_shared<UIView>();
    menu_->setAutoresizingMask(FlexibleSize);
    menu_->setAccessibilityViewIsModal(true);
    menu_->setHidden(true);
    view->addSubview(menu_);
    const auto closingSwipe = std::make_shared<UIPanGestureRecognizer>();
    // Captures a raw pointer, because a shared one held by the recognizer's own action would keep
    // the recognizer alive forever.
    closingSwipe->addAction([this, swipe = closingSwipe.get()] { follow(*swipe); });
    menu_->addGestureRecognizer(closingSwipe);

    shade_ = std::make_shared<PopoverBackdrop>([this] { setMenuOpen(false, true); });
    shade_->setBackgroundColor(Qt::black);
    menu_->addSubview(shade_);
    panel_ = makePanel();
    menu_->addSubview(panel_);
    // Must come before show(), which reads the bounds of view().
    setView(view);
    listControllers();
    show(selected_);
}

std::shared_ptr<UIView> SideMenuViewController::makePanel()
{
    auto panel = std::make_shared<UIView>();
    panel->setBackgroundColor(resvanaNavyBlueColor()); // extends under the status bar
    name_ = std::make_shared<UILabel>();
    name_->setTextColor(Qt::white);
    name_->setAccessibilityTraits(TraitHeader);
    list_ = std::make_shared<SideMenuList>([this](size_t index) {
        selectViewController(controllers_[index]);
        setMenuOpen(false, true);
    });
    addConstrainedSubviews(*panel, {name_, list_});
    constexpr double bars = 64; // matches the bar height of the adjacent screens
    activate({
        name_->leading() == panel->leading() + 20,
        name_->trailing() <= panel->trailing() - 20,
        name_->centerY() == panel->top() + 42,
        list_->leading() == panel->leading(),
        list_->trailing() == panel->trailing(),
        list_->top() == panel->top() + bars,
        list_->bottom() == panel->bottom(),
    });
    return panel;
}

void SideMenuViewController::viewDidLayoutSubviews()
{
    openingSwipe_->setEdge(view()->isRightToLeft() ? Qt::RightEdge : Qt::LeftEdge);
    if (shown_)
        shown_->view()->setFrame(view()->bounds());
    // Uses the current openness, so a change of size keeps a menu that is open or being dragged
    // where it is.
    placeMenu(openness_);
}

void SideMenuViewController::setViewControllers(const Controllers &controllers)
{
    const Controllers old = std::exchange(controllers_, controllers);
    exchangeChildren(*this, old, controllers, [this](const auto &leaving) {
        if (leaving == shown_)
            show(nullptr);
    });
    // With B selected, a new list of A and B keeps B, though it pops to its root if it's a
    // navigation controller. A list of C and D selects C.
    const bool staysSelected = std::ranges::find(controllers, selected_) != controllers.end();
    selectViewController(staysSelected || controllers.empty() ? selected_ : controllers.front());
    listControllers();
}

void SideMenuViewController::listControllers()
{
    if (!list_)
        return;
    showTranslation(*name_, "app_name");
    name_->setFont(UIFont::systemFont(24, UIFontWeight::Medium)); // the bar doesn't scale with the text size
    std::vector<std::shared_ptr<SideMenuItem>> items;
    for (const auto &controller : controllers_)
        items.push_back(sharedPointerTo(sideMenuItem(*controller)));
    list_->setItems(items);
    // If the selected screen isn't listed, the index equals the number of rows and no row is
    // marked.
    list_->setSelectedIndex(size_t(std::ranges::find(controllers_, selected_) - controllers_.begin()));
}

void SideMenuViewController::selectViewController(const std::shared_ptr<UIViewController> &controller)
{
    // Selecting the current screen pops to its root.
    auto *const navigation = dynamic_cast<UINavigationController *>(controller.get());
    if (navigation && controller == selected_)
        navigation->popToRootViewController(false);
    // Set only after the comparison above, which would otherwise take each choice for a repeat.
    selected_ = controller;
    if (!isViewLoaded())
        return;
    list_->setSelectedIndex(size_t(std::ranges::find(controllers_, controller) - controllers_.begin()));
    show(controller);
}

void SideMenuViewController::navigateToStartupFromViewController(UIViewController &from)
{
    if (from.presentedViewController())
        from.dismissViewController(true);
    UIView::transition(view(), 0.3, UIViewTransition::CrossDissolve,
                       [this] { selectViewController(controllers_.front()); });
}

void SideMenuViewController::show(const std::shared_ptr<UIViewController> &controller)
{
    if (controller == shown_)
        return;
    if (controller)
        controller->view()->setFrame(view()->bounds());
    exchangeShownChild(*this, *view(), std::exchange(shown_, controller), controller);
    setNeedsStatusBarAppearanceUpdate();
}

void SideMenuViewController::setMenuOpen(bool open, bool animated)
{
    isOpen_ = open;
    if (open)
        view()->endEditing(true);
    // Unhidden before the animation in both directions, since a hidden menu couldn't be seen
    // sliding. It's hidden again once it has closed.
    menu_->setHidden(false);
    UIView::animate(
        {.duration = animated ? 0.3 : 0, .curve = CAMediaTimingFunction::easeOut()}, [&] { placeMenu(open ? 1 : 0); },
        guarded(this, [this](bool) {
            // Reads openness_ rather than this call's target, since the menu may have been
            // reopened or dragged before the animation ended.
            menu_->setHidden(openness_ == 0);
            HastyTaps::shared().screenChanged(false);
        }));
}

void SideMenuViewController::placeMenu(double openness)
{
    openness_ = openness;
    const QSizeF size = view()->bounds().size();
    constexpr double widest = 320, minUncoveredWidth = 56;
    // On a 360-point screen the panel is 304 wide and leaves 56 uncovered; from 376 points on it
    // stays at 320.
    const double width = std::min(widest, size.width() - minUncoveredWidth);
    const double hidden = width * (1 - openness);
    shade_->setFrame({{}, size});
    shade_->setAlpha(0.5 * openness);
    // At width 304 and openness 0.5, x is -152. From right to left on a 360-point screen it's 360
    // - 304 + 152 = 208, so the panel leaves by the right edge.
    panel_->setFrame({view()->isRightToLeft() ? size.width() - width + hidden : -hidden, 0, width, size.height()});
}

bool SideMenuViewController::gestureRecognizerShouldReceiveTouch(UIGestureRecognizer &, UITouch &touch)
{
    // Deeper in the stack, the same swipe navigates back.
    const auto *navigation = dynamic_cast<const UINavigationController *>(selected_.get());
    if (isOpen_ || (navigation && navigation->viewControllers().size() > 1))
        return false;
    const auto visible = visibleViewController(selected_);
    // The visible screen can refuse the touch by implementing SideMenuInteraction; otherwise the
    // menu takes it.
    auto *screen = dynamic_cast<SideMenuInteraction *>(visible.get());
    return !screen || screen->interactionCanStartWithTouch(touch);
}

void SideMenuViewController::follow(const UIPanGestureRecognizer &swipe)
{
    const double direction = view()->isRightToLeft() ? -1 : 1;
    const double width = panel_->frame().width();
    // Measured in panel widths and positive towards open in both layout directions: dragging a
    // 304-point panel by 76 points gives 0.25.
    const double way = direction * swipe.translationIn(view().get()).x() / width;
    const double speed = direction * swipe.velocityIn(view().get()).x() / width;
    const double openness = std::clamp(way + (isOpen_ ? 1 : 0), 0.0, 1.0);
    switch (swipe.state()) {
    case UIGestureState::Began:
    case UIGestureState::Changed:
        menu_->setHidden(false);
        placeMenu(openness);
        break;
    // Adds a quarter of a second's movement at the current speed. A swipe released at 0.3 with
    // speed 1 comes to 0.55 and opens the menu; released at rest, it closes again.
    case UIGestureState::Ended: setMenuOpen(openness + speed / 4 > 0.5, true); break;
    // A cancelled swipe goes back to where it began, since dragging leaves isOpen_ as it was.
    default: setMenuOpen(isOpen_, true);
    }
}

bool SideMenuViewController::accessibilityPerformEscape()
{
    if (!isOpen_)
        return UIViewController::accessibilityPerformEscape();
    setMenuOpen(false, true);
    return true;
}
