#include "Platform/Containers/UINavigationController.h"
#include "Platform/Containers/UITabBarController.h"
#include "Platform/Controls/UIToolbar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/TouchDispatcher.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIPanGestureRecognizer.h"
#include "Platform/Views/UIWindow.h"

#include <gtest/gtest.h>

namespace {

class ReadingApplication : public UIApplication
{
public:
    bool isRightToLeft() const override { return readsFromRight; }
    bool readsFromRight = false;
};

// Tells of each step in its life.
class Screen : public UIViewController
{
public:
    Screen(const QString &name, QStringList &heard) : heard_(heard) { setTitle(name); }

    void viewWillAppear(bool) override { heard_ << title() + " comes"; }
    void viewDidAppear(bool) override { heard_ << title() + " is there"; }
    void viewWillDisappear(bool) override { heard_ << title() + " goes"; }
    void viewDidDisappear(bool) override { heard_ << title() + " is gone"; }
    void didMoveToParentViewController(UIViewController *parent) override
    {
        heard_ << title() + (parent ? " joined" : " left");
    }

private:
    QStringList &heard_;
};

class UINavigationControllerTests : public testing::Test
{
protected:
    UINavigationControllerTests()
    {
        Clock::hold();
        window->setRootViewController(navigation);
        window->makeKeyAndVisible();
        heard.clear();
    }
    ~UINavigationControllerTests() override
    {
        Clock::advance(2);
        window->setRootViewController(nullptr);
        Clock::resume();
    }

    std::shared_ptr<Screen> screen(const QString &name) { return std::make_shared<Screen>(name, heard); }
    std::string heardWhile(const std::function<void()> &step)
    {
        step();
        Clock::advance(1);
        return std::exchange(heard, {}).join(", ").toStdString();
    }
    // A finger goes from one place of the screen's width to another, and lifts if asked.
    static void drag(double from, double to, bool lifts = true)
    {
        TouchDispatcher::shared().touch(1, UITouchPhase::Began, {from, 300});
        for (int step = 1; step <= 10; ++step) {
            Clock::advance(0.05);
            TouchDispatcher::shared().touch(1, UITouchPhase::Moved, {from + (to - from) * step / 10, 300});
        }
        if (lifts)
            TouchDispatcher::shared().touch(1, UITouchPhase::Ended, {to, 300});
    }
    static void tap(const QPointF &point)
    {
        TouchDispatcher::shared().touch(1, UITouchPhase::Began, point);
        TouchDispatcher::shared().touch(1, UITouchPhase::Ended, point);
        Clock::advance(1);
    }
    static double seenLeft(UIViewController &controller)
    {
        return controller.view()->layer()->presented("transform").value<QTransform>().dx();
    }

    ReadingApplication application;
    QStringList heard;
    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
    std::shared_ptr<Screen> root = screen("root");
    std::shared_ptr<UINavigationController> navigation = std::make_shared<UINavigationController>(root);
};

} // namespace

TEST_F(UINavigationControllerTests, EachStepIsToldOnceAndInOrder)
{
    const auto a = screen("A"), b = screen("B");
    const struct
    {
        std::function<void(bool)> step;
        const char *heard;
    } cases[] = {
        {[&](bool animated) { navigation->pushViewController(a, animated); },
         "root goes, A comes, root is gone, A is there, A joined"},
        {[&](bool animated) { navigation->pushViewController(b, animated); }, "A goes, B comes, A is gone, B is there, B joined"},
        {[&](bool animated) { navigation->popViewController(animated); }, "B goes, A comes, B is gone, A is there, B left"},
        {[&](bool animated) { navigation->setViewControllers({root, b}, animated); },
         "A goes, B comes, A is gone, B is there, B joined, A left"},
        {[&](bool animated) { navigation->setViewControllers({root, a, b}, animated); }, "A joined"},
        {[&](bool animated) { navigation->popToRootViewController(animated); },
         "B goes, root comes, B is gone, root is there, B left, A left"},
        {[&](bool animated) { navigation->popViewController(animated); }, ""},
    };
    for (const bool animated : {true, false}) {
        for (const auto &[step, expected] : cases)
            EXPECT_EQ(heardWhile([&] { step(animated); }), expected) << animated;
    }
}

TEST_F(UINavigationControllerTests, ChangesThatCrossEndWhereTheLastOneLeads)
{
    const auto a = screen("A"), b = screen("B");
    const std::string steps = heardWhile([&] {
        navigation->pushViewController(a, true);
        navigation->popViewController(true);
        navigation->pushViewController(b, true);
        EXPECT_EQ(navigation->topViewController(), b);
        Clock::advance(2);
    });
    EXPECT_EQ(steps, "root goes, A comes, root is gone, A is there, A left, A goes, B comes, A is gone, B is there, B joined");
    EXPECT_EQ(navigation->viewControllers(), (UINavigationController::Controllers{root, b}));
    EXPECT_EQ(a->parentViewController(), nullptr);
}

TEST_F(UINavigationControllerTests, ASwipeFromTheEdgeGoesBackInBothReadingDirections)
{
    for (const bool readsFromRight : {false, true}) {
        SCOPED_TRACE(readsFromRight);
        application.readsFromRight = readsFromRight;
        navigation->view()->setNeedsLayout();
        window->layoutIfNeeded();
        const auto x = [&](double way) { return readsFromRight ? 375 - way : way; };
        const auto a = screen("A");
        navigation->pushViewController(a, true);
        Clock::advance(1);
        heard.clear();

        drag(x(100), x(300));
        Clock::advance(1);
        EXPECT_EQ(navigation->topViewController(), a);

        drag(x(5), x(105), false);
        EXPECT_NEAR(seenLeft(*a), readsFromRight ? -100 : 100, 12);
        TouchDispatcher::shared().touch(1, UITouchPhase::Ended, {x(105), 300});
        Clock::advance(1);
        EXPECT_EQ(navigation->topViewController(), a);
        EXPECT_EQ(std::exchange(heard, {}).join(", ").toStdString(),
                  "A goes, root comes, root goes, A comes, root is gone, A is there");
        EXPECT_EQ(seenLeft(*a), 0);

        drag(x(5), x(300));
        Clock::advance(1);
        EXPECT_EQ(navigation->topViewController(), root);
        EXPECT_EQ(a->parentViewController(), nullptr);
    }
}

TEST_F(UINavigationControllerTests, TheBackButtonAsksBeforeItGoesBack)
{
    struct Careful : UINavigationController
    {
        using UINavigationController::UINavigationController;
        bool navigationBarShouldPopItem(UINavigationBar &, UINavigationItem &) override { return mayGo; }
        bool mayGo = false;
    };
    const auto careful = std::make_shared<Careful>(screen("below"));
    window->setRootViewController(careful);
    const auto a = screen("A");
    careful->pushViewController(a, false);
    tap({20, 40});
    EXPECT_EQ(careful->topViewController(), a);
    careful->mayGo = true;
    tap({20, 40});
    EXPECT_NE(careful->topViewController(), a);

    // Without a button there is no swipe either.
    careful->pushViewController(a, false);
    navigationItem(*a).setHidesBackButton(true);
    tap({20, 40});
    drag(5, 300);
    Clock::advance(1);
    EXPECT_EQ(careful->topViewController(), a);
    careful->interactivePopGestureRecognizer()->setDelegate(nullptr);
    drag(5, 300);
    Clock::advance(1);
    EXPECT_NE(careful->topViewController(), a);
}

TEST_F(UINavigationControllerTests, ScreensReachUnderBarsThatCanBeSeenThrough)
{
    const auto list = std::make_shared<UIScrollView>();
    list->setContentSize({375, 2000});
    const auto a = screen("A");
    a->setView(list);
    navigation->pushViewController(a, true);
    Clock::advance(1);
    EXPECT_EQ(a->view()->frame(), QRectF(0, 0, 375, 667));
    EXPECT_EQ(list->contentInset(), (UIEdgeInsets{.top = 64}));
    EXPECT_EQ(list->contentOffset().y(), -64);

    navigation->setToolbarHidden(false);
    EXPECT_EQ(list->contentInset(), (UIEdgeInsets{.top = 64, .bottom = 44}));
    navigation->navigationBar()->setTranslucent(false);
    window->layoutIfNeeded();
    EXPECT_EQ(a->view()->frame(), QRectF(0, 64, 375, 603));
    EXPECT_EQ(list->contentInset(), (UIEdgeInsets{.bottom = 44}));
    navigation->setNavigationBarHidden(true, true);
    Clock::advance(1);
    EXPECT_EQ(a->view()->frame(), QRectF(0, 0, 375, 667));
    EXPECT_EQ(list->contentInset(), (UIEdgeInsets{.top = 20, .bottom = 44}));
    EXPECT_TRUE(navigation->navigationBar()->isHidden());
}

TEST_F(UINavigationControllerTests, TabsKeepTheirStacksAndTheirBarGivesWayToWhoWantsIt)
{
    const auto other = screen("other");
    const auto tabs = std::make_shared<UITabBarController>();
    tabs->setViewControllers({navigation, other});
    window->setRootViewController(nullptr);
    heard.clear();
    EXPECT_EQ(heardWhile([&] { window->setRootViewController(tabs); }), "root comes, root is there");
    EXPECT_EQ(heardWhile([&] { tap({300, 650}); }), "root goes, other comes, root is gone, other is there");
    tap({80, 650});

    const auto a = screen("A");
    setHidesBottomBarWhenPushed(*a, true);
    navigation->pushViewController(a, true);
    Clock::advance(1);
    EXPECT_TRUE(tabs->tabBar()->isHidden());
    EXPECT_EQ(a->barInsets().bottom, 0);
    drag(5, 100);
    Clock::advance(1);
    EXPECT_TRUE(tabs->tabBar()->isHidden());
    drag(5, 300);
    Clock::advance(1);
    EXPECT_FALSE(tabs->tabBar()->isHidden());
    EXPECT_TRUE(tabs->tabBar()->transform().isIdentity());
    EXPECT_EQ(root->barInsets().bottom, 49);

    navigation->pushViewController(screen("B"), false);
    tap({80, 650});
    EXPECT_EQ(navigation->viewControllers().size(), 1u);
}
