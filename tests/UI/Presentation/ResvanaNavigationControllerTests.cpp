/*
 * Checks who can stop a navigation controller from pushing or popping, and how helpers change the
 * back button title and the bar's look. The fixture starts from a stack of three screens, Search,
 * Hotels and Casa Verde, pushed without animation before the driver opens it. Tests mostly compare
 * depth() with that starting 3. Pops made through the back button or popOrDismiss() need settling
 * before the depth is read.
 */
#include "UI/Presentation/ResvanaNavigationController.h"

#include "Platform/Views/UIScreen.h"
#include "Support/Driver.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/NavigationBarStyle.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/RZNavigationControllerBlockObserver.h"

#include <gtest/gtest.h>

#include <QStringList>

namespace {

// A screen that answers the back button with allowsPop, so a test can make it refuse and later
// give in.
class Screen : public UIViewController, public RZBackButtonHandler
{
public:
    explicit Screen(const QString &title) { setTitle(title); }
    bool navigationControllerShouldPopOnBackButton(UINavigationController &) override { return allowsPop; }
    bool allowsPop = true;
};

class ResvanaNavigationControllerTests : public testing::Test
{
protected:
    ResvanaNavigationControllerTests()
    {
        navigation->pushViewController(middle, false);
        navigation->pushViewController(top, false);
        driver.open(navigation);
    }
    void pressBack()
    {
        driver.tap(QPointF(20, 42));
        driver.settle();
    }
    size_t depth() const { return navigation->viewControllers().size(); }

    Driver driver;
    std::shared_ptr<Screen> root = std::make_shared<Screen>("Search"), middle = std::make_shared<Screen>("Hotels"),
                            top = std::make_shared<Screen>("Casa Verde");
    // Declared after the screens because members are initialised in order of declaration and this
    // one needs root.
    std::shared_ptr<ResvanaNavigationController> navigation = std::make_shared<ResvanaNavigationController>(root);
};

} // namespace

TEST_F(ResvanaNavigationControllerTests, AnyObserverCanVetoPop)
{
    const auto allowingObserver = std::make_shared<RZNavigationControllerBlockObserver>();
    auto refusing = std::make_shared<RZNavigationControllerBlockObserver>();
    bool mayPop = false, mayPopTo = false;
    refusing->shouldPopHandler = [&](auto &) { return mayPop; };
    // Refuses a pop to root but lets a pop to middle through, so the handler is shown to receive
    // the real target.
    refusing->shouldPopToViewControllerHandler = [&](auto &, const auto &target) { return mayPopTo || target != root; };
    navigation->addNavigationObserver(allowingObserver);
    navigation->addNavigationObserver(refusing);

    // A refused pop reports nothing removed: a null screen here, an empty list for the pop to
    // root.
    EXPECT_EQ(navigation->popViewController(false), nullptr);
    EXPECT_TRUE(navigation->popToViewController(root, false).empty());
    EXPECT_EQ(depth(), 3u);
    EXPECT_EQ(navigation->popToViewController(middle, false).size(), 1u);
    // Drops the test's own reference to the observer. mayPop is still false, so the next pop
    // succeeds only if the controller neither keeps the observer alive nor calls it once it is
    // gone.
    refusing.reset();
    EXPECT_EQ(navigation->popViewController(false), middle);
}

TEST_F(ResvanaNavigationControllerTests, TheBackButtonAsksTheScreenAndTheObservers)
{
    const auto observer = std::make_shared<RZNavigationControllerBlockObserver>();
    QStringList asked;
    observer->navigationBarShouldPopItemHandler = [&](auto &, UINavigationItem &item) {
        asked << item.title();
        // Refuses the first request and agrees from the second on.
        return asked.size() > 1;
    };
    navigation->addNavigationObserver(observer);

    top->allowsPop = false;
    pressBack();
    // The screen is asked before the observers: when it refuses, they are not consulted.
    EXPECT_EQ(asked, QStringList());
    top->allowsPop = true;
    pressBack();
    EXPECT_EQ(depth(), 3u);
    pressBack();
    EXPECT_EQ(depth(), 2u);
    EXPECT_EQ(asked, QStringList({"Casa Verde", "Casa Verde"}));
}

TEST_F(ResvanaNavigationControllerTests, ObserverIsCalledOnceAndCanUnregisterInCallback)
{
    const auto observer = std::make_shared<RZNavigationControllerBlockObserver>();
    int pushes = 0;
    observer->willPushViewControllerHandler = [&](auto &, const auto &) {
        ++pushes;
        // Unregisters while the controller is in the middle of notifying, so its walk over the
        // observers must survive a removal.
        navigation->removeNavigationObserver(observer.get());
    };
    navigation->addNavigationObserver(observer);
    // The second registration must have no effect. One push then gives one call, and the removal
    // made in that call also silences the second push.
    navigation->addNavigationObserver(observer);
    navigation->pushViewController(std::make_shared<UIViewController>(), false);
    navigation->pushViewController(std::make_shared<UIViewController>(), false);
    EXPECT_EQ(pushes, 1);
}

TEST_F(ResvanaNavigationControllerTests, OnlyTopScreenCanPush)
{
    const auto part = std::make_shared<UIViewController>();
    top->addChildViewController(part);
    safePushViewController(*middle, std::make_shared<UIViewController>(), false);
    EXPECT_EQ(depth(), 3u);
    // part sits inside the top screen, so it counts as being on top and its push goes through. The
    // new screen then covers top, which is why the next push from top is ignored.
    safePushViewController(*part, std::make_shared<UIViewController>(), false);
    EXPECT_EQ(depth(), 4u);
    safePushViewController(*top, std::make_shared<UIViewController>(), false);
    EXPECT_EQ(depth(), 4u);
    safePushViewController(*navigation, std::make_shared<UIViewController>(), false);
    EXPECT_EQ(depth(), 5u);
}

TEST_F(ResvanaNavigationControllerTests, SecondTapWhileScreenIsPoppedDoesNothing)
{
    popOrDismiss(*top);
    // Runs before the first pop has settled. If it counted, middle would go as well and the depth
    // would be 1 instead of 2.
    popOrDismiss(*top);
    driver.settle();
    EXPECT_EQ(depth(), 2u);
}

TEST_F(ResvanaNavigationControllerTests, IncomingScreenCanHideBackButtonTitle)
{
    class BareScreen : public UIViewController
    {
    public:
        void willMoveToParentViewController(UIViewController *parent) override { hideBackButtonTitle(*this, parent); }
    };
    // Tells a screen with no back item (nullopt) from one whose back item has an empty title,
    // which is the state hideBackButtonTitle() leaves behind.
    const auto backTitle = [](UIViewController &screen) {
        const auto &item = navigationItem(screen).backBarButtonItem();
        return item ? std::optional(item->title()) : std::nullopt;
    };
    navigation->pushViewController(std::make_shared<BareScreen>(), false);
    EXPECT_EQ(backTitle(*top), QString());
    // The bare screen is now at the bottom, with nothing below it to change; middle, above it,
    // must stay untouched.
    navigation->setViewControllers({std::make_shared<BareScreen>(), middle});
    EXPECT_EQ(backTitle(*middle), std::nullopt);

    const auto part = std::make_shared<UIViewController>(), last = std::make_shared<UIViewController>();
    last->addChildViewController(part);
    navigation->pushViewController(last, false);
    // Called for a child together with its container. The title to hide belongs to middle, the
    // screen below the container.
    hideBackButtonTitle(*part, last.get());
    EXPECT_EQ(backTitle(*middle), QString());
}

TEST_F(ResvanaNavigationControllerTests, AppliesNavigationBarStyles)
{
    UINavigationBar &bar = *navigation->navigationBar();
    // Reads the colour drawn at height y in the middle column. y is in points, so it is scaled to
    // the picture's pixels.
    const auto seen = [&](double y) {
        driver.settle();
        const QImage picture = UIScreen::main().picture();
        return picture.pixelColor(picture.width() / 2, int(y * picture.devicePixelRatio()));
    };
    top->view()->setBackgroundColor(Qt::red);
    // Lets the red view reach under the bar, so red showing at y = 25 means the bar is see-through
    // there.
    top->setExtendedLayoutIncludesOpaqueBars(true);
    navigation->view()->setNeedsLayout();
    EXPECT_EQ(seen(25), resvanaNavyBlueColor());
    setBackgroundColor(bar, Qt::black, 1);
    // One step of red is left, so even at 1 the bar is expected to be slightly short of opaque.
    EXPECT_EQ(seen(25), QColor(1, 0, 0));
    setBackgroundColor(bar, Qt::black, -1);
    EXPECT_EQ(seen(25), QColor(Qt::red));
    setShadowEnabled(bar, false);
    EXPECT_EQ(seen(25), QColor(Qt::red));
    EXPECT_EQ(seen(64.25), QColor(Qt::red));
    setShadowEnabled(bar, true);
    // Turning the shadow back on also restores the navy background that the earlier calls
    // replaced.
    EXPECT_EQ(seen(25), resvanaNavyBlueColor());
}
