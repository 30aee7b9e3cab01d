/*
 * Drives a side menu with two navigation stacks, Search and Stays, through simulated taps, drags
 * and the escape key, then checks which screen is visible and whether the menu is open. The
 * fixture wraps each screen in its own navigation controller and hands the stacks to the menu
 * before the driver opens it. Tests act through the driver, settle where a transition has to
 * finish, and then read the menu or the visible controls. The screens stay reachable, so a test
 * can change a title, a badge or the swipe permission while the menu is in use.
 */
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Support/Driver.h"
#include "Support/ReadingApplication.h"
#include "UI/Navigation/SideMenuInteraction.h"
#include "UI/Navigation/SideMenuItem.h"
#include "UI/Navigation/SideMenuViewController.h"

#include <gtest/gtest.h>

namespace {

class Screen : public UIViewController, public SideMenuInteraction
{
public:
    explicit Screen(const QString &title)
    {
        setTitle(title);
        installSideMenuBarButtonItem(*this);
    }
    bool interactionCanStartWithTouch(const UITouch &) override { return opensMenu; }

    // Read whenever a touch asks to start the menu swipe, so a test can flip it on a screen that
    // is already showing.
    bool opensMenu = true;
};

class SideMenuTests : public testing::Test
{
protected:
    SideMenuTests()
    {
        SideMenuViewController::Controllers stacks;
        for (const auto &screen : screens)
            stacks.push_back(std::make_shared<UINavigationController>(screen));
        menu->setViewControllers(stacks);
        driver.open(menu);
    }

    // Declared first, so it exists before the driver and the screens are made and is destroyed
    // after them.
    ReadingApplication application;
    Driver driver;
    std::vector<std::shared_ptr<Screen>> screens{std::make_shared<Screen>("Search"), std::make_shared<Screen>("Stays")};
    std::shared_ptr<SideMenuViewController> menu = std::make_shared<SideMenuViewController>();
};

} // namespace

TEST_F(SideMenuTests, ListsScreensByTheirItems)
{
    sideMenuItem(*screens[1]).setBadgeValue(3);
    driver.tap(button("Menu"));
    EXPECT_EQ(driver.find(button("Stays")).value(), "3");
    EXPECT_TRUE(driver.find(button("Search")).isSelected());
    screens[1]->setTitle("Trips");
    // A badge of 0 has to read as an empty value, not as "0".
    sideMenuItem(*screens[1]).setBadgeValue(0);
    EXPECT_EQ(driver.find(button("Trips")).value(), "");
    screens[0]->setTitle("nora.lindqvist@example.com");
    driver.settle();
    // A long title must not make its row taller than the row of a short one.
    EXPECT_EQ(driver.find(button("nora.lindqvist@example.com")).frame().height(),
              driver.find(button("Trips")).frame().height());
    driver.tap(button("Trips"));
    EXPECT_TRUE(driver.sees(heading("Trips")));
    // Stays is the chosen stack by now, yet the menu must still be found from a screen of the
    // other stack.
    EXPECT_EQ(sideMenuController(*screens[0]), menu.get());
}

TEST_F(SideMenuTests, ReselectingScreenPopsToRoot)
{
    navigationController(*screens[0])->pushViewController(std::make_shared<Screen>("Results"), false);
    menu->setMenuOpen(true, false);
    driver.settle();
    // Search is already the selected stack, so this tap has to remove Results from it instead of
    // switching stacks.
    driver.tap(button("Search"));
    EXPECT_TRUE(driver.sees(heading("Search")));
}

TEST_F(SideMenuTests, SwipeFromLeadingEdgeOpensMenu)
{
    for (const bool fromRight : {false, true}) {
        application.readsRightToLeft = fromRight;
        menu->view()->setNeedsLayout();
        driver.settle();
        const auto across = [&](double from, double to) {
            // Mirrors x for right-to-left reading so that distances count from the leading edge: 2
            // becomes 373 and 110 becomes 265.
            driver.drag({fromRight ? 375 - from : from, 300}, {fromRight ? 375 - to : to, 300});
            driver.settle();
        };
        across(2, 110);
        EXPECT_TRUE(menu->isMenuOpen()) << "a quick swipe is enough";
        across(300, 40);
        EXPECT_FALSE(menu->isMenuOpen());
        across(200, 350);
        EXPECT_FALSE(menu->isMenuOpen()) << "only from the edge";

        screens[0]->opensMenu = false;
        across(2, 200);
        EXPECT_FALSE(menu->isMenuOpen()) << "the screen needs the swipe itself";
        // Restored because the second pass uses the same screen and expects its first swipe to
        // open the menu.
        screens[0]->opensMenu = true;
    }
}

TEST_F(SideMenuTests, SwipeOpensMenuAboveHorizontalScrollView)
{
    const auto photos = std::make_shared<UIScrollView>(screens[0]->view()->bounds());
    photos->setContentSize({2000, 300});
    // With 500 points hidden on the left, the scroll view could follow a rightward drag itself. An
    // unchanged offset shows that the menu took the drag instead.
    photos->setContentOffset({500, 0});
    screens[0]->view()->addSubview(photos);
    for (const double seconds : {0.1, 1.0}) {
        driver.drag({2, 300}, {250, 300}, seconds);
        driver.settle();
        EXPECT_TRUE(menu->isMenuOpen()) << seconds;
        EXPECT_EQ(photos->contentOffset(), QPointF(500, 0));
        // Closed again so that the slow drag starts from the same state as the fast one.
        menu->setMenuOpen(false, false);
    }
}

TEST_F(SideMenuTests, SwipeNavigatesBackBelowRoot)
{
    navigationController(*screens[0])->pushViewController(std::make_shared<UIViewController>(), false);
    driver.settle();
    driver.swipeBack();
    EXPECT_FALSE(menu->isMenuOpen());
    EXPECT_TRUE(driver.sees(heading("Search")));
}

TEST_F(SideMenuTests, TapOutsideOrEscapeClosesMenu)
{
    driver.tap(button("Menu"));
    driver.tap(QPointF(365, 300));
    driver.settle();
    EXPECT_FALSE(menu->isMenuOpen());
    driver.tap(button("Menu"));
    application.escape();
    driver.settle();
    EXPECT_FALSE(menu->isMenuOpen());
    EXPECT_TRUE(driver.sees(heading("Search")));
}
