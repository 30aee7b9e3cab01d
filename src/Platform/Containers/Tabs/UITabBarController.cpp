/*
 * Swaps child controllers in and out of one view as tabs are selected. A tap passes the delegate
 * and ends in setSelectedIndex(), which records the choice and, once the view is loaded, has
 * show() exchange the children. A selection made before that waits for loadView(). Hiding the bar
 * changes the insets reported to the children, and the layout that follows applies them.
 */
#include "Platform/Containers/Tabs/UITabBarController.h"

#include "Platform/Containers/ChildExchange.h"
#include "Platform/Containers/EnclosingController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/ScreenBars.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/ArrangedView.h"
#include "Platform/Views/UIScreen.h"

UITabBarController::UITabBarController() : tabBar_(std::make_shared<UITabBar>())
{
    tabBar_->onTap(guarded(this, [this](size_t index) { tapped(index); }));
}

void UITabBarController::loadView()
{
    const auto view = std::make_shared<ArrangedView>(*this, UIScreen::main().bounds(), [this] { arrange(); });
    view->setClipsToBounds(true);
    view->setBackgroundColor(Qt::white);
    view->addSubview(tabBar_);
    // Must come before show(), which puts the child into view().
    setView(view);
    show(selectedViewController());
}

void UITabBarController::setViewControllers(Controllers controllers)
{
    // Must be read before the list is replaced, because the index would then refer to the new
    // controllers.
    const auto selected = selectedViewController();
    const Controllers old = std::exchange(controllers_, controllers);
    // The shown controller is taken off the screen while it leaves, so shown_ doesn't keep
    // pointing to a former child.
    exchangeChildren(*this, old, controllers, [this](const auto &leaving) {
        if (leaving == shown_)
            show(nullptr);
    });
    UITabBar::Items items;
    for (const auto &controller : controllers)
        items.push_back(sharedPointerTo(tabBarItem(*controller)));
    tabBar_->setItems(items);
    // The selection follows the controller, not the index: with B selected in A, B, C, a new list
    // B, D selects 0. If the controller is gone, the first tab is selected.
    const auto kept = std::ranges::find(controllers, selected);
    setSelectedIndex(selected && kept != controllers.end() ? size_t(kept - controllers.begin()) : 0);
}

std::shared_ptr<UIViewController> UITabBarController::selectedViewController() const
{
    return selected_ < controllers_.size() ? controllers_[selected_] : nullptr;
}

void UITabBarController::setSelectedViewController(const std::shared_ptr<UIViewController> &controller)
{
    const auto place = std::ranges::find(controllers_, controller);
    if (place != controllers_.end())
        setSelectedIndex(size_t(place - controllers_.begin()));
}

void UITabBarController::setSelectedIndex(size_t index)
{
    selected_ = index;
    tabBar_->setSelectedIndex(index);
    if (isViewLoaded())
        show(selectedViewController());
}

// Null empties the screen and brings the tab bar back. Showing the same controller again does
// nothing, so callers needn't check.
void UITabBarController::show(const std::shared_ptr<UIViewController> &controller)
{
    if (controller == shown_)
        return;
    // shown_ already holds the new controller when the exchange begins, so anything that it calls
    // back sees the new state.
    exchangeShownChild(*this, *view(), std::exchange(shown_, controller), controller);
    const auto *navigation = dynamic_cast<UINavigationController *>(controller.get());
    setTabBarHidden(navigation && navigation->hidesBottomBar());
    setNeedsStatusBarAppearanceUpdate();
}

void UITabBarController::tapped(size_t index)
{
    // A copy, because the delegate may replace the list and the controller is still needed
    // afterwards.
    const auto controller = controllers_[index];
    if (delegate_ && !delegate_->tabBarControllerShouldSelect(*this, *controller))
        return;
    // Tapping the selected tab pops to its root.
    auto *navigation = dynamic_cast<UINavigationController *>(controller.get());
    // Tested before the selection changes, so a tap that switches tabs leaves the navigation stack
    // of the new tab as it was.
    if (navigation && controller == selectedViewController())
        navigation->popToRootViewController(true);
    setSelectedViewController(controller); // unless the delegate has removed it
    if (delegate_)
        delegate_->tabBarControllerDidSelect(*this, *controller);
}

void UITabBarController::setTabBarHidden(bool hidden, UIViewControllerTransitionCoordinator *coordinator, bool isPush)
{
    // The new state is stored before any animation, so barInsetsForChild() reports the final
    // insets while the bar still moves.
    if (std::exchange(hidden_, hidden) == hidden)
        return;
    if (!coordinator) {
        tabBar_->setHidden(hidden);
        if (isViewLoaded())
            view()->setNeedsLayout();
        return;
    }
    coordinator->animateAlongsideTransition([this, hidden, isPush](auto &) { slideBar(*tabBar_, !hidden, isPush); },
                                            guarded(this, [this](auto &) {
                                                // slideBar() may leave the bar moved aside, so its
                                                // transform is reset before it is hidden or shown.
                                                // Reading hidden_ instead of the captured value lets
                                                // a later call made during the transition win.
                                                tabBar_->setTransform({});
                                                tabBar_->setHidden(hidden_);
                                                view()->setNeedsLayout();
                                            }));
}

UIEdgeInsets UITabBarController::barInsetsForChild(const UIViewController &) const
{
    // The top comes from the bars around this controller, the bottom from its own tab bar: 49, or
    // 0 while hidden.
    return {.top = barInsets().top, .bottom = hidden_ ? 0 : tabBar_->sizeThatFits({}).height()};
}

void UITabBarController::arrange()
{
    const QRectF all = view()->bounds();
    const double height = tabBar_->sizeThatFits(all.size()).height();
    tabBar_->setFrame({0, all.height() - height, all.width(), height});
    if (!shown_)
        return;
    // The child fills the whole view and runs beneath the bar. The insets keep its content clear,
    // so they are adjusted after its frame is set.
    shown_->view()->setFrame(all);
    adjustScrollViewInsets(*shown_);
    shown_->barsChanged();
}

bool UITabBarController::shouldAutorotate() const
{
    return !selectedViewController() || selectedViewController()->shouldAutorotate();
}

unsigned UITabBarController::supportedInterfaceOrientations() const
{
    const auto selected = selectedViewController();
    // Without a selection, the base class decides.
    return selected ? selected->supportedInterfaceOrientations() : UIViewController::supportedInterfaceOrientations();
}

UITabBarController *tabBarController(const UIViewController &controller)
{
    return enclosingController<UITabBarController>(controller);
}
