/*
 * Builds small trees of view controllers in code and checks what the helpers find in them: the
 * screen that is seen, a parent of a given class, the topmost presented controller. The first test
 * takes one window through several states, so each step relies on those before it. Pushes and
 * presentations aren't animated, and the results are read right after them.
 */
#include "Platform/Containers/UINavigationController.h"
#include "Platform/Containers/UINavigationItem.h"
#include "Platform/Containers/UITabBarController.h"
#include "Platform/Views/UIWindow.h"
#include "UI/ViewUtilities/ControllerTree.h"
#include "UI/ViewUtilities/LanguageChange.h"

#include <gtest/gtest.h>

namespace {

// Adds only the base class by which a menu can be told from a screen.
class Menu : public UIViewController, public SideMenu {};

class Screen : public UIViewController, public LanguageChanging
{
public:
    void languageChange() override { ++changes; }
    int changes = 0;
};

} // namespace

TEST(ControllerTree, FindsTheScreenThatIsSeen)
{
    const auto window = std::make_shared<UIWindow>(QRectF(0, 0, 320, 480));
    const auto first = std::make_shared<Screen>(), second = std::make_shared<Screen>();
    const auto navigation = std::make_shared<UINavigationController>(first);
    const auto tabs = std::make_shared<UITabBarController>();
    tabs->setViewControllers({navigation});
    window->setRootViewController(tabs);
    window->makeKeyAndVisible();
    navigation->pushViewController(second, false);
    EXPECT_EQ(currentlyVisibleViewController(), second);
    EXPECT_EQ(parentControllerOfClass<UITabBarController>(*second), tabs.get());
    // The search starts above the given controller, so the tab bar doesn't find itself.
    EXPECT_EQ(parentControllerOfClass<UITabBarController>(*tabs), nullptr);

    languageChange(*navigation);
    // Only the covered screen is told of the change; the one on top keeps its 0.
    EXPECT_EQ(first->changes, 1);
    EXPECT_EQ(second->changes, 0);
    const auto title = std::make_shared<UIView>();
    setFixedTitleView(*second, title);
    EXPECT_EQ(navigationItem(*second).titleView(), title);

    const auto menu = std::make_shared<Menu>();
    tabs->presentViewController(menu, false);
    // A menu lies over the screen without becoming the visible one, though it is the topmost
    // presented controller.
    EXPECT_EQ(currentlyVisibleViewController(), second);
    EXPECT_EQ(topMostPresentedViewController(), menu);
    tabs->dismissViewController(false);

    const auto over = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    tabs->presentViewController(over, false);
    // Unlike the menu, a presented navigation controller counts, and the search goes on to the
    // screen inside it.
    EXPECT_EQ(currentlyVisibleViewController(), over->topViewController());
}

TEST(ControllerTree, ChildFillsItsPlace)
{
    UIViewController parent;
    const auto child = std::make_shared<UIViewController>();
    UIView place({0, 0, 200, 100});
    EXPECT_EQ(attachChildViewController(parent, child, place).size(), 4u);
    // The child's frame is read only after its place has been laid out.
    place.layoutIfNeeded();
    EXPECT_EQ(child->view()->frame(), QRectF(0, 0, 200, 100));
    EXPECT_EQ(child->parentViewController(), &parent);
}
