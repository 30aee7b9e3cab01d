/*
 * Drives the container controllers through a simulated window: pages, popovers, a split view, the
 * status bar and tabs. Driver opens a controller, sends touches and keys, and settle() lets
 * animations finish; checks placed before settle() are about what must hold while something still
 * moves. RecordingScreen writes its appearance events to a list that the test shares with it. The
 * events are compared as one string, so their order counts as well as their number.
 */
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/StatusBar.h"
#include "Platform/Containers/Tabs/UITabBarController.h"
#include "Platform/Containers/UIPageViewController.h"
#include "Platform/Containers/UIPopoverController.h"
#include "Platform/Containers/UISplitViewController.h"
#include "Platform/Controls/UIControl.h"
#include "Platform/Foundation/Device.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Support/Driver.h"
#include "Support/RecordingScreen.h"

#include <gtest/gtest.h>

namespace {

// Three pages that wrap around.
class Pages : public UIPageViewController, public UIPageViewControllerDataSource, public UIPageViewControllerDelegate
{
public:
    explicit Pages(QStringList &events) : UIPageViewController(20), events_(events) {}

    void viewDidLoad() override
    {
        // The controller is its own delegate and data source.
        setDelegate(Weak<Pages>(this));
        setDataSource(Weak<Pages>(this));
    }
    // Adding 3 keeps the remainder from being negative: -1 becomes 2, and 3 becomes 0. Each call
    // creates a new screen, so pages are told apart by their titles.
    Page page(int number) { return std::make_shared<RecordingScreen>(QString::number((number + 3) % 3), events_); }
    int number() const { return viewControllers().front()->title().toInt(); }

private:
    Page pageViewControllerBefore(UIPageViewController &, const Page &of) override
    {
        return page(of->title().toInt() - 1);
    }
    Page pageViewControllerAfter(UIPageViewController &, const Page &of) override
    {
        return page(of->title().toInt() + 1);
    }
    void pageViewControllerDidFinishAnimating(UIPageViewController &, const Page &, bool completed) override
    {
        events_ << (completed ? "turned" : "stayed");
    }

    QStringList &events_;
};

// Empties the list too, so that each check sees only what has happened since the former one.
std::string taken(QStringList &events)
{
    return std::exchange(events, {}).join(", ").toStdString();
}

} // namespace

TEST(ContainerTests, PagesChangeBySwipeAndProgrammatically)
{
    QStringList events;
    Driver driver;
    const auto pages = std::make_shared<Pages>(events);
    pages->setViewControllers({pages->page(0)}, UIPageViewControllerNavigationDirection::Forward, false);
    driver.open(pages);
    EXPECT_EQ(taken(events), "0 comes, 0 is there");
    driver.drag({300, 300}, {60, 300});
    driver.settle();
    EXPECT_EQ(taken(events), "0 goes, 1 comes, 0 is gone, 1 is there, turned");
    // After the turn, the new page must lie exactly at the origin of the window.
    EXPECT_EQ(pages->viewControllers().front()->view()->convertPointTo({}, nullptr), QPointF(0, 0));

    // 30 points are too short a way to turn the page. The neighbour has begun to come by then, so
    // both screens get the opposite events before "stayed".
    driver.drag({300, 300}, {270, 300}, 1);
    driver.settle();
    EXPECT_EQ(taken(events), "1 goes, 2 comes, 2 goes, 1 comes, 2 is gone, 1 is there, stayed");

    bool finished = false;
    pages->setViewControllers({pages->page(0)}, UIPageViewControllerNavigationDirection::Reverse, true,
                              [&](bool whole) { finished = whole; });
    driver.settle();
    EXPECT_TRUE(finished);
    // There is no "turned" here, since the delegate hears only of turns by the user. The
    // completion tells the caller instead.
    EXPECT_EQ(taken(events), "1 goes, 0 comes, 1 is gone, 0 is there");
    // Scrolling without a finger counts as a turn by the user, and the delegate is told.
    EXPECT_TRUE(pages->view()->subviews().front()->scrollBy({60, 0}, true));
    driver.settle();
    EXPECT_EQ(taken(events), "0 goes, 1 comes, 0 is gone, 1 is there, turned");
    driver.drag({60, 300}, {300, 300});
    driver.settle();
    EXPECT_EQ(pages->number(), 0);
    // Pages that were passed on the way must not pile up as children.
    EXPECT_EQ(pages->childViewControllers().size(), 3u);
}

TEST(ContainerTests, PopoverControllerAllowsPresentingOtherScreens)
{
    Device::setTablet(true);
    QStringList events;
    Driver driver({1024, 768});
    const auto root = std::make_shared<UIViewController>();
    driver.open(root);
    const auto popover = std::make_shared<UIPopoverController>(std::make_shared<RecordingScreen>("list", events));
    popover->setPopoverContentSize({300, 200});
    // Below the rectangle there are only 768 - 720 = 48 points, too few for a height of 200. The
    // popover therefore stands above it, and its arrow points down.
    popover->presentPopoverFromRect({500, 700, 20, 20}, root->view(), UIPopoverArrowDirectionAny, true);
    driver.settle();
    EXPECT_EQ(taken(events), "list comes, list is there");
    EXPECT_EQ(popover->popoverArrowDirection(), UIPopoverArrowDirectionDown);
    // The popover doesn't take the place of a presented controller, so the root can still present
    // another one.
    EXPECT_EQ(root->presentedViewController(), nullptr);
    const auto above = std::make_shared<UIViewController>();
    root->presentViewController(above, false);
    EXPECT_EQ(root->presentedViewController(), above);
    root->dismissViewController(false);

    int presses = 0;
    // Fills the whole view, so that it would notice any tap that gets past the popover.
    const auto behind = std::make_shared<UIControl>(root->view()->bounds());
    behind->onTap([&] { ++presses; });
    root->view()->addSubview(behind);
    const QPointF beside(100, 100);
    driver.tap(beside);
    // The popover is still closing at the second tap, and must keep that one from the control
    // behind it too.
    driver.tap(beside);
    driver.settle();
    EXPECT_FALSE(popover->isPopoverVisible());
    EXPECT_EQ(taken(events), "list goes, list is gone");
    EXPECT_EQ(presses, 0);
    driver.tap(beside);
    EXPECT_EQ(presses, 1);
}

TEST(ContainerTests, PopoverEndsEditingBehindItOnlyWhenItOpens)
{
    Device::setTablet(true);
    Driver driver({1024, 768});
    const auto root = std::make_shared<UIViewController>(), content = std::make_shared<UIViewController>();
    const auto behind = std::make_shared<UITextField>(QRectF(20, 100, 200, 40)),
               inside = std::make_shared<UITextField>(QRectF(20, 20, 200, 40));
    root->view()->addSubview(behind);
    content->view()->addSubview(inside);
    driver.open(root);
    const auto popover = std::make_shared<UIPopoverController>(content);
    // Called a second time, it finds the popover open and only moves it.
    const auto present = [&](double x) {
        popover->presentPopoverFromRect({x, 20, 20, 20}, root->view(), UIPopoverArrowDirectionAny, false);
        driver.settle();
    };
    behind->becomeFirstResponder();
    present(500);
    EXPECT_FALSE(behind->isFirstResponder());
    inside->becomeFirstResponder();
    present(700);
    // Moving the popover must not take the focus from a field inside it.
    EXPECT_TRUE(inside->isFirstResponder());
}

TEST(ContainerTests, EscapeEndsTypingBeforeItLeavesTheScreen)
{
    struct Form : UIViewController
    {
        // Assigns and returns true, which tells the caller that the key has been dealt with.
        bool accessibilityPerformEscape() override { return isLeft = true; }
        bool isLeft = false;
    };
    Driver driver;
    const auto form = std::make_shared<Form>();
    const auto field = std::make_shared<UITextField>(QRectF(0, 100, 200, 40));
    form->view()->addSubview(field);
    driver.open(form);
    field->becomeFirstResponder();
    driver.press(Qt::Key_Escape);
    // The first Escape is used up by the field, and only the second one reaches the form.
    EXPECT_FALSE(field->isFirstResponder());
    EXPECT_FALSE(form->isLeft);
    driver.press(Qt::Key_Escape);
    EXPECT_TRUE(form->isLeft);
}

TEST(ContainerTests, EscapeLeavesScreensOfPopoverBeforeClosingIt)
{
    Device::setTablet(true);
    Driver driver({1024, 768});
    const auto root = std::make_shared<UIViewController>();
    driver.open(root);
    const auto screens = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    // With two screens on the stack, the first Escape has something to go back from.
    screens->pushViewController(std::make_shared<UIViewController>(), false);
    const auto popover = std::make_shared<UIPopoverController>(screens);
    popover->presentPopoverFromRect({500, 20, 20, 20}, root->view(), UIPopoverArrowDirectionAny, false);
    driver.settle();
    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_EQ(screens->viewControllers().size(), 1u);
    EXPECT_TRUE(popover->isPopoverVisible());

    // A screen presented from inside the popover comes next: Escape has to close it and leave the
    // popover open.
    const auto above = std::make_shared<UIViewController>();
    screens->presentViewController(above, false);
    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_EQ(screens->presentedViewController(), nullptr);
    EXPECT_TRUE(popover->isPopoverVisible());
    driver.press(Qt::Key_Escape);
    // Only one screen is left, so this Escape closes the popover. It counts as closed at once,
    // without waiting for the animation.
    EXPECT_FALSE(popover->isPopoverVisible());
}

TEST(ContainerTests, PopoverThatFadesOutIgnoresEscapeAndFingers)
{
    struct Delegate : Object, UIPopoverControllerDelegate
    {
        // Counts dismissals that are reported to the delegate. Those that the program asks for
        // itself aren't reported, so the test expects none.
        void popoverControllerDidDismissPopover(UIPopoverController &) override { ++dismissals; }
        int dismissals = 0;
    };
    Driver driver({768, 1024});
    const auto root = std::make_shared<UIViewController>();
    driver.open(root);
    const auto delegate = std::make_shared<Delegate>();
    for (const bool isDestroyed : {false, true}) {
        auto popover = std::make_shared<UIPopoverController>(std::make_shared<UIViewController>());
        popover->setDelegate(delegate);
        popover->presentPopoverFromRect({500, 20, 20, 20}, root->view(), UIPopoverArrowDirectionAny, false);
        // The finger goes down beside the open popover and is lifted only when it is fading out.
        // Neither this nor Escape may then count as a dismissal by the user.
        driver.touch({100, 900});
        popover->dismissPopoverAnimated(true);
        // In the second round the controller is destroyed during the animation, and the late touch
        // and key must not reach it.
        if (isDestroyed)
            popover.reset();
        driver.lift();
        driver.press(Qt::Key_Escape);
        driver.settle();
        EXPECT_EQ(delegate->dismissals, 0) << isDestroyed;
    }
}

TEST(ContainerTests, SplitViewShowsMasterAndDetailSideBySide)
{
    QStringList events;
    Driver driver({1024, 768});
    const auto list = std::make_shared<RecordingScreen>("list", events),
               first = std::make_shared<RecordingScreen>("first", events),
               second = std::make_shared<RecordingScreen>("second", events);
    const auto split = std::make_shared<UISplitViewController>();
    split->setViewControllers({list, first});
    driver.open(split);
    EXPECT_EQ(taken(events), "list comes, first comes, list is there, first is there");
    const QRectF detail = first->view()->frame();
    EXPECT_NEAR(detail.left(), 320.6, 0.5);
    // The detail reaches the lower right corner of the window, so master and detail fill it
    // together.
    EXPECT_EQ(detail.bottomRight(), QPointF(1024, 768));
    split->showDetailViewController(second);
    // The new detail gets its frame during layout, which is done here so that it can be compared.
    driver.window()->layoutIfNeeded();
    // The list stays where it is and gets no events. The old detail is gone before the new one
    // comes, as the exchange isn't animated.
    EXPECT_EQ(taken(events), "first goes, first is gone, second comes, second is there");
    EXPECT_EQ(second->view()->frame(), detail);
    EXPECT_EQ(splitViewController(*second), split.get());
}

TEST(ContainerTests, StatusBarFollowsFrontControllerAndScrollsToTop)
{
    struct Dark : UIViewController
    {
        UIStatusBarStyle preferredStatusBarStyle() const override { return UIStatusBarStyle::LightContent; }
        bool prefersStatusBarHidden() const override { return hidden; }
        bool hidden = false;
    };
    Driver driver;
    const auto bar = std::make_shared<StatusBar>();
    // The last step taps the bar, so it has to be visible.
    bar->setHidden(false);
    const auto root = std::make_shared<UIViewController>();
    const auto list = std::make_shared<UIScrollView>(QRectF(0, 0, 375, 667));
    list->setContentSize({375, 3000});
    list->setContentOffset({0, 900});
    root->view()->addSubview(list);
    driver.open(root);
    const auto dark = std::make_shared<Dark>();
    root->presentViewController(dark, true);
    // The style changes when the presentation starts, not when it ends.
    EXPECT_EQ(UIApplication::shared().statusBarStyle(), UIStatusBarStyle::LightContent);
    driver.settle();
    dark->hidden = true;
    // The controller has to announce the change, as nothing else makes the application ask it
    // again.
    dark->setNeedsStatusBarAppearanceUpdate();
    EXPECT_TRUE(UIApplication::shared().statusBarFrame().isEmpty());
    dark->dismissViewController(true);
    // Likewise, the style of the root is back as soon as the dismissal starts.
    EXPECT_EQ(UIApplication::shared().statusBarStyle(), UIStatusBarStyle::Default);
    driver.settle();

    // The bar has to be back as well, for this tap at its height to send the list from 900 to the
    // top.
    driver.tap(QPointF(180, 10));
    driver.settle();
    EXPECT_EQ(list->contentOffset().y(), 0);
}

TEST(ContainerTests, TabsCanBeReplacedDuringTap)
{
    struct Exchanging : Object, UITabBarControllerDelegate
    {
        bool tabBarControllerShouldSelect(UITabBarController &tabs, UIViewController &) override
        {
            // Removes the tab that is just being selected, and then allows its selection.
            tabs.setViewControllers({tabs.viewControllers().front()});
            return true;
        }
    };
    Driver driver;
    const auto exchanging = std::make_shared<Exchanging>();
    auto tabs = std::make_shared<UITabBarController>();
    UITabBarController::Controllers screens;
    for (const char *name : {"One", "Two"}) {
        screens.push_back(std::make_shared<UIViewController>());
        screens.back()->setTitle(name);
    }
    tabs->setViewControllers(screens);
    // Setting the list that is already there must not lose any of it.
    tabs->setViewControllers(tabs->viewControllers());
    EXPECT_EQ(tabs->viewControllers(), screens);
    tabs->setDelegate(exchanging);
    const auto first = screens.front();
    // From here on the test keeps only the first screen alive, so the second one can be destroyed
    // while its own tab is being tapped.
    screens.clear();
    driver.open(tabs);
    driver.tap("Two");
    // The selection must fall on a screen that is still there.
    EXPECT_EQ(tabs->selectedViewController(), first);

    // The bar may outlive its controller.
    const auto bar = tabs->tabBar();
    driver.open(std::make_shared<UIViewController>());
    // Another controller has replaced the tabs in the window, so this lets go of them. The tap
    // below must then do nothing to the destroyed controller.
    tabs.reset();
    driver.window()->addSubview(bar);
    driver.tap("One");
}
