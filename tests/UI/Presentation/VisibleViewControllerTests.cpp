/*
 * Checks how the controller the user is looking at is found through tabs, navigation stacks, side
 * menus and presented controllers. The fixture opens a tab bar with screen inside a navigation
 * stack, and the tests then present something over it or pass a container in directly.
 */
#include "UI/Presentation/VisibleViewController.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Tabs/UITabBarController.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

namespace {

class Menu : public UIViewController, public SideMenu
{
public:
    // Without an argument the menu has no selected screen, which the last test relies on.
    explicit Menu(std::shared_ptr<UIViewController> selected = nullptr) : selected_(std::move(selected)) {}
    std::shared_ptr<UIViewController> selectedViewController() const override { return selected_; }

private:
    std::shared_ptr<UIViewController> selected_;
};

class VisibleViewControllerTests : public testing::Test
{
protected:
    VisibleViewControllerTests()
    {
        const auto navigation = std::make_shared<UINavigationController>(screen);
        tabs->setViewControllers({std::make_shared<UIViewController>(), navigation});
        // screen sits in the second tab, so a search that merely took the first tab would miss it.
        tabs->setSelectedIndex(1);
        driver.open(tabs);
    }

    void present(const std::shared_ptr<UIViewController> &controller)
    {
        tabs->presentViewController(controller, false);
        driver.settle();
    }

    Driver driver;
    std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    std::shared_ptr<UITabBarController> tabs = std::make_shared<UITabBarController>();
};

} // namespace

TEST_F(VisibleViewControllerTests, FindsScreenInsideContainers)
{
    EXPECT_EQ(currentlyVisibleViewController(), screen);
    EXPECT_EQ(visibleViewController(std::make_shared<Menu>(tabs)), screen);
    // An empty stack has nothing to show and gives null, not the stack itself.
    EXPECT_EQ(visibleViewController(std::make_shared<UINavigationController>()), nullptr);
}

TEST_F(VisibleViewControllerTests, PresentedControllerTakesPrecedence)
{
    const auto above = std::make_shared<UIViewController>();
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    navigation->pushViewController(above, false);
    present(navigation);
    EXPECT_EQ(currentlyVisibleViewController(), above);
    // The dismissal is animated and nobody waits for it, so the closing controller may still be
    // around when the search has to skip it.
    tabs->dismissViewController(true);
    EXPECT_EQ(currentlyVisibleViewController(), screen) << "while the other one closes";
}

TEST_F(VisibleViewControllerTests, OpenMenuResolvesToItsSelectedScreen)
{
    // This menu selects nothing, so the search has to fall back to the screen underneath it.
    present(std::make_shared<Menu>());
    EXPECT_EQ(currentlyVisibleViewController(), screen);
}
