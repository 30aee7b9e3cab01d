/*
 * Drives a navigation controller with calls, simulated fingers, a mouse and keys, and checks the
 * order of callbacks, the stack that results and what the window shows. The screens of a test
 * write into one list of strings, so the order between two screens can be compared as one text. A
 * transition goes on after the call that started it, so tests settle the driver before they look
 * at its end, or look earlier on purpose to catch it half way. Many tests build on the fixture's
 * stack, which starts with root alone.
 */
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Tabs/UITabBarController.h"
#include "Platform/Foundation/ReducedMotion.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/Gestures/MousePointer.h"
#include "Platform/Views/Gestures/TouchDispatcher.h"
#include "Platform/Views/Gestures/UIPanGestureRecognizer.h"
#include "Platform/Views/Presentation/UIPercentDrivenInteractiveTransition.h"
#include "Platform/Views/UIWindow.h"
#include "Support/Driver.h"
#include "Support/ReadingApplication.h"
#include "Support/RecordingScreen.h"

#include <gtest/gtest.h>

namespace {

// Adds the joining and leaving of a parent to the events that the base class is given the same
// list for, so one text shows how the two kinds interleave.
class Screen : public RecordingScreen
{
public:
    Screen(const QString &name, QStringList &events) : RecordingScreen(name, events), events_(events) {}

    void didMoveToParentViewController(UIViewController *parent) override
    {
        events_ << title() + (parent ? " joined" : " left");
    }

private:
    // Refers to the list of the test, which therefore has to outlive the screen.
    QStringList &events_;
};

class UINavigationControllerTests : public testing::Test
{
protected:
    UINavigationControllerTests()
    {
        // Members are initialized before this body runs, so navigation already exists here.
        // Clearing the list afterwards keeps the first appearance of root out of the texts that
        // tests expect.
        driver.open(navigation);
        events.clear();
    }

    std::shared_ptr<Screen> screen(const QString &name) { return std::make_shared<Screen>(name, events); }
    // Returns what was recorded until the transitions came to rest and empties the list for the
    // next step. Events left over from before the step would be part of the text, which is why
    // some tests clear the list first.
    std::string eventsDuring(const std::function<void()> &step)
    {
        step();
        driver.settle();
        return std::exchange(events, {}).join(", ").toStdString();
    }
    // Positions are fractions of the screen's width.
    void drag(double from, double to)
    {
        // Both values go unchanged into the horizontal coordinate, so drag(5, 300) moves from x =
        // 5 to x = 300 at a height of 300.
        driver.drag({from, 300}, {to, 300}, 0.5);
        driver.settle();
    }
    // Reads the shift that is shown at this moment rather than the one set on the view, so a test
    // can see how far a page has followed the finger. It is 0 for a page at rest.
    static double seenLeft(UIViewController &controller)
    {
        return controller.view()->layer()->presented("transform").value<QTransform>().dx();
    }

    ReadingApplication application;
    // Declared before the screens and the controllers because members are destroyed in reverse
    // order: a screen may still write here while it goes away.
    QStringList events;
    Driver driver;
    std::shared_ptr<Screen> root = screen("root");
    std::shared_ptr<UINavigationController> navigation = std::make_shared<UINavigationController>(root);
};

} // namespace

TEST_F(UINavigationControllerTests, SendsEachCallbackOnceAndInOrder)
{
    const auto a = screen("A"), b = screen("B");
    // Each case starts from the stack that the one before it left: root; root, A; root, A, B;
    // root, A; root, B; root, A, B; and root again. Reordering or removing a case changes the
    // texts of those after it. Putting A beneath a B that stays on top only makes A join, and
    // popping the last screen does nothing.
    const struct
    {
        std::function<void(bool)> step;
        const char *events;
    } cases[] = {
        {[&](bool animated) { navigation->pushViewController(a, animated); },
         "root goes, A comes, root is gone, A is there, A joined"},
        {[&](bool animated) { navigation->pushViewController(b, animated); },
         "A goes, B comes, A is gone, B is there, B joined"},
        {[&](bool animated) { navigation->popViewController(animated); },
         "B goes, A comes, B is gone, A is there, B left"},
        {[&](bool animated) { navigation->setViewControllers({root, b}, animated); },
         "A goes, B comes, A is gone, B is there, B joined, A left"},
        {[&](bool animated) { navigation->setViewControllers({root, a, b}, animated); }, "A joined"},
        {[&](bool animated) { navigation->popToRootViewController(animated); },
         "B goes, root comes, B is gone, root is there, B left, A left"},
        {[&](bool animated) { navigation->popViewController(animated); }, ""},
    };
    // The table ends with root alone, as it began, so it can run a second time. Both passes expect
    // the same texts, because a change without animation has to send the same callbacks as one
    // with it.
    for (const bool animated : {true, false}) {
        for (const auto &[step, expected] : cases)
            EXPECT_EQ(eventsDuring([&] { step(animated); }), expected) << animated;
    }
}

TEST_F(UINavigationControllerTests, OverlappingTransitionsEndAtTheLastStack)
{
    const auto a = screen("A"), b = screen("B");
    // The three calls come without settling in between, so the second and third arrive while the
    // first push is still running.
    const std::string steps = eventsDuring([&] {
        navigation->pushViewController(a, true);
        navigation->popViewController(true);
        navigation->pushViewController(b, true);
        // The stack changes at once, even though the screen has yet to catch up.
        EXPECT_EQ(navigation->topViewController(), b);
    });
    // The first push is shown to its end, then A gives way directly to B. The return to root in
    // between is skipped, and A leaves without ever having been reported as joined.
    EXPECT_EQ(steps,
              "root goes, A comes, root is gone, A is there, A goes, B comes, A is gone, B is there, B joined, A left");
    EXPECT_EQ(navigation->viewControllers(), (UINavigationController::Controllers{root, b}));
    EXPECT_EQ(a->parentViewController(), nullptr);
}

TEST_F(UINavigationControllerTests, PushedScreenThatIsCoveredMeanwhileAppearsOnceUncovered)
{
    // Presents something on top before the push has ended. A has been told that it comes but not
    // that it is there, so it has to be told that it goes instead.
    const auto pushAndCover = [this] {
        navigation->pushViewController(screen("A"), true);
        navigation->presentViewController(std::make_shared<UIViewController>(), true);
    };
    EXPECT_EQ(eventsDuring(pushAndCover), "root goes, A comes, A goes, root is gone, A is gone, A joined");
    // Only A, the top of the stack, appears again; root stays silent since it was left for good by
    // the push.
    EXPECT_EQ(eventsDuring([this] { navigation->dismissViewController(true); }), "A comes, A is there");
}

TEST_F(UINavigationControllerTests, EdgeSwipePopsInBothLayoutDirections)
{
    for (const bool readsFromRight : {false, true}) {
        SCOPED_TRACE(readsFromRight);
        application.readsRightToLeft = readsFromRight;
        // The new direction has to be laid out before the push, or the page would still move the
        // old way.
        navigation->view()->setNeedsLayout();
        driver.window()->layoutIfNeeded();
        // Mirrors a distance from the leading edge on a window 375 wide: 5 stays 5 from left to
        // right and becomes 370 from right to left.
        const auto x = [&](double way) { return readsFromRight ? 375 - way : way; };
        const auto a = screen("A");
        navigation->pushViewController(a, true);
        driver.settle();
        // Drops the events of the push, so the text below holds only what the swipes cause.
        events.clear();

        // Begins 100 points from the edge, too far inside to start a swipe. It must not leave any
        // events either, since the text checked below would contain them.
        drag(x(100), x(300));
        EXPECT_EQ(navigation->topViewController(), a);

        driver.touch({x(5), 300});
        driver.moveTo({x(105), 300}, 0.5);
        // The finger went from 5 to 105, so the page should have moved by about 100 points, to the
        // left when reading from the right.
        EXPECT_NEAR(seenLeft(*a), readsFromRight ? -100 : 100, 12);
        driver.lift();
        driver.settle();
        EXPECT_EQ(navigation->topViewController(), a);
        // Lifting after 100 of 375 points gives up the swipe. Both screens are told to turn round
        // before either is told that it has arrived, and nobody joins or leaves.
        EXPECT_EQ(std::exchange(events, {}).join(", ").toStdString(),
                  "A goes, root comes, root goes, A comes, root is gone, A is there");
        EXPECT_EQ(seenLeft(*a), 0);

        drag(x(5), x(300));
        EXPECT_EQ(navigation->topViewController(), root);
        EXPECT_EQ(a->parentViewController(), nullptr);
        // The test's own pointer is the last one, so neither the controller nor the finished
        // transition still holds the popped screen.
        EXPECT_EQ(a.use_count(), 1);
    }
}

TEST_F(UINavigationControllerTests, PoppedScreensOutliveCallWithReducedMotion)
{
    setReducesMotion(true);
    for (const bool animated : {true, false}) {
        auto a = screen("A"), b = screen("B");
        navigation->setViewControllers({root, a, b}, false);
        driver.settle();
        // Gives up the test's own pointers, so that from here on the stack decides how long the
        // screens live.
        const Weak<UIViewController> lower = std::exchange(a, nullptr), upper = std::exchange(b, nullptr);
        navigation->popToRootViewController(animated);
        // An animated pop keeps both screens, even the one that was covered, until the transition
        // ends, although motion is reduced. Without animation they are gone when the call returns.
        EXPECT_EQ(bool(lower), animated);
        EXPECT_EQ(bool(upper), animated);
        driver.settle();
        EXPECT_FALSE(lower);
        EXPECT_FALSE(upper);
    }
}

TEST_F(UINavigationControllerTests, EdgeSwipeFollowsFingerWithReducedMotion)
{
    setReducesMotion(true);
    const auto a = screen("A");
    navigation->pushViewController(a, true);
    driver.settle();
    driver.touch({5, 300});
    driver.moveTo({105, 300}, 0.5);
    // The page still moves by the 100 points of the finger: the setting must not replace a
    // movement that the user makes by hand.
    EXPECT_NEAR(seenLeft(*a), 100, 12);
    driver.lift();
    driver.settle();
    EXPECT_EQ(navigation->topViewController(), a);
    EXPECT_EQ(seenLeft(*a), 0);
    drag(5, 300);
    EXPECT_EQ(navigation->topViewController(), root);
}

TEST_F(UINavigationControllerTests, MouseDoesNotSwipeBack)
{
    const auto pushed = screen("pushed");
    navigation->pushViewController(pushed, false);
    // Marks the touches that follow as coming from a mouse. The same drag with a finger pops the
    // screen in the other tests.
    MousePointer::shared().isPressed = true;
    drag(5, 300);
    EXPECT_EQ(navigation->topViewController(), pushed);
}

TEST_F(UINavigationControllerTests, TremblingFingerPressesBackButton)
{
    navigation->pushViewController(screen("pushed"), false);
    driver.settle();
    // The back button bears the title of the screen below, so it is found as root. Its height is
    // measured so that the drag stays on the button.
    const double height = driver.find(button("root")).frame().center().y();
    // Starts near the edge, where a swipe could begin too, and moves by 8 points. That has to
    // remain a press.
    driver.drag({12, height}, {20, height});
    driver.settle();
    EXPECT_EQ(navigation->topViewController(), root);
}

TEST_F(UINavigationControllerTests, IgnoresHeldButtonOnceItsScreenIsCoveredOrLeft)
{
    const auto form = screen("form");
    // Covers heights 500 to 560 over the full width, so the finger at (180, 530) rests on it.
    const auto reserve = std::make_shared<UIControl>(QRectF(0, 500, 375, 60));
    int reservations = 0;
    reserve->onTap([&] { ++reservations; });
    form->view()->addSubview(reserve);
    navigation->pushViewController(form, false);
    driver.settle();
    // Holds the button, lets something else happen, then lifts. It returns the total so far, so an
    // unchanged 1 in the later cases means that the press was ignored.
    const auto liftAfter = [&](double seconds, const std::function<void()> &otherFinger) {
        driver.touch({180, 530});
        otherFinger();
        driver.wait(seconds);
        driver.lift();
        return reservations;
    };
    // Shows that a long hold by itself counts, otherwise the next cases would prove nothing.
    EXPECT_EQ(liftAfter(1, [] {}), 1);

    auto alert = std::make_shared<UIWindow>();
    alert->setWindowLevel(UIWindowLevelAlert);
    EXPECT_EQ(liftAfter(1, [&] { alert->setHidden(false); }), 1);
    // Releases the test's hold on the window before the next case, which needs the form and its
    // back button within reach.
    alert = nullptr;
    const auto tapBack = [&] {
        // Uses its own touch number, 7, so that it counts as a second finger while the first is
        // still down.
        for (const auto phase : {UITouchPhase::Began, UITouchPhase::Ended})
            TouchDispatcher::shared().touch(7, phase, driver.find(button("root")).frame().center());
    };
    // Lifts after only 0.1 seconds and before settling, while the form is on its way out.
    EXPECT_EQ(liftAfter(0.1, tapBack), 1);
    driver.settle();
    EXPECT_EQ(navigation->topViewController(), root);
}

TEST_F(UINavigationControllerTests, SecondFingerCancelsBackSwipe)
{
    int presses = 0;
    // Fills the screen below, so that a touch which got through to it would be counted.
    const auto behind = std::make_shared<UIControl>(root->view()->bounds());
    behind->onTap([&] { ++presses; });
    root->view()->addSubview(behind);
    const auto pushed = screen("pushed");
    navigation->pushViewController(pushed, true);
    driver.settle();
    driver.touch({5, 300});
    driver.moveTo({105, 300}, 0.5);
    // The page has moved right by about 100 points, so x = 50 lies in the strip it has uncovered.
    // The touch must end the swipe instead of pressing what shows there.
    for (const auto phase : {UITouchPhase::Began, UITouchPhase::Ended})
        TouchDispatcher::shared().touch(7, phase, {50, 400});
    driver.lift();
    driver.settle();
    EXPECT_EQ(presses, 0);
    EXPECT_EQ(navigation->topViewController(), pushed);
    EXPECT_TRUE(pushed->isVisible());
}

TEST_F(UINavigationControllerTests, ListScrollsWhilePageAboveItLeaves)
{
    const auto list = std::make_shared<UIScrollView>(root->view()->bounds());
    list->setContentSize({375, 2000});
    root->view()->addSubview(list);
    // Passes a turn of the wheel up from the view at that point until one of its ancestors takes
    // it, and stops without effect if none does.
    const auto turnWheel = [] {
        UIView *view = UIApplication::shared().hitTest({100, 300});
        while (view && !view->scrollBy({0, 60}, false))
            view = view->superview();
    };
    const auto goBack = [&] { navigation->popViewController(true); };
    // Calls the driver directly, because the fixture's drag would settle and leave no transition
    // to scroll under.
    const auto swipeBack = [&] { driver.drag({5, 300}, {300, 300}); };
    const auto dragList = [&] { driver.drag({100, 500}, {100, 400}); };
    const std::pair<std::function<void()>, std::function<void()>> cases[] = {{goBack, turnWheel},
                                                                             {swipeBack, dragList}};
    for (const auto &[leave, scroll] : cases) {
        navigation->pushViewController(screen("pushed"), true);
        driver.settle();
        leave();
        // Long enough for the page to be under way, and short enough that it has not left yet.
        driver.wait(0.03);
        // Taken anew for each case, because the list keeps the offset that the previous one
        // scrolled it to.
        const double before = list->contentOffset().y();
        scroll();
        EXPECT_GT(list->contentOffset().y(), before + 50);
        driver.settle();
        EXPECT_EQ(navigation->topViewController(), root);
    }
}

TEST_F(UINavigationControllerTests, PopDuringBackSwipeIsFinal)
{
    const auto pushed = screen("pushed");
    navigation->pushViewController(pushed, true);
    driver.settle();
    driver.touch({5, 300});
    driver.moveTo({105, 300}, 0.5);
    // Decides the outcome while the finger is still down. Moving back to the edge and lifting
    // would otherwise give up the swipe and bring the pushed screen back.
    navigation->popToViewController(root, true);
    driver.moveTo({5, 300}, 0.5);
    driver.lift();
    driver.settle();
    EXPECT_EQ(navigation->topViewController(), root);
    EXPECT_TRUE(root->isVisible());
}

TEST_F(UINavigationControllerTests, VerticalDragAtEdgeScrolls)
{
    const auto list = std::make_shared<UIScrollView>(navigation->view()->bounds());
    list->setContentSize({375, 2000});
    const auto pushed = screen("pushed");
    pushed->view()->addSubview(list);
    navigation->pushViewController(pushed, false);
    driver.settle();
    // Starts at x = 5, where a swipe could begin, but goes 200 points up and only 3 across, so the
    // list has to win.
    driver.drag({5, 500}, {8, 300});
    EXPECT_GT(list->contentOffset().y(), 100);
    EXPECT_EQ(navigation->topViewController(), pushed);
}

TEST_F(UINavigationControllerTests, EscapeEndsEditingThenPressesButtonThatReplacesBack)
{
    const auto form = screen("form");
    const auto field = std::make_shared<UITextField>(QRectF(0, 100, 200, 40));
    form->view()->addSubview(field);
    // Takes the place of the back button, and pops without animation.
    navigationItem(*form).setLeftBarButtonItem(std::make_shared<UIBarButtonItem>(
        "Cancel", UIBarButtonItemStyle::Plain, [this] { navigation->popViewController(false); }));
    navigation->pushViewController(form, false);
    driver.settle();
    field->becomeFirstResponder();
    // The first press only takes the focus from the field; the form stays. Not until the second,
    // with no field left to end, does the key reach the button.
    driver.press(Qt::Key_Escape);
    EXPECT_FALSE(field->isFirstResponder());
    EXPECT_EQ(navigation->topViewController(), form);
    driver.press(Qt::Key_Escape);
    EXPECT_EQ(navigation->topViewController(), root);
}

TEST_F(UINavigationControllerTests, BackButtonCallsShouldPopFirst)
{
    struct Careful : UINavigationController
    {
        using UINavigationController::UINavigationController;
        // Asked before the bar pops. Refusing keeps the stack as it is, and the value is read at
        // each tap, so the test can change its mind in between.
        bool navigationBarShouldPopItem(UINavigationBar &, UINavigationItem &) override { return mayGo; }
        bool mayGo = false;
    };
    const auto careful = std::make_shared<Careful>(screen("below"));
    driver.open(careful);
    const auto a = screen("A");
    careful->pushViewController(a, false);
    driver.tap("below");
    EXPECT_EQ(careful->topViewController(), a);
    careful->mayGo = true;
    driver.tap("below");
    EXPECT_NE(careful->topViewController(), a);

    // Hiding the back button also disables the swipe.
    careful->pushViewController(a, false);
    navigationItem(*a).setHidesBackButton(true);
    EXPECT_FALSE(driver.sees("below"));
    drag(5, 300);
    EXPECT_EQ(careful->topViewController(), a);
    // The refusal comes from the recognizer's delegate. Without one the same swipe pops, even
    // though the button is still hidden.
    careful->interactivePopGestureRecognizer()->setDelegate(nullptr);
    drag(5, 300);
    EXPECT_NE(careful->topViewController(), a);
}

TEST_F(UINavigationControllerTests, LongBackButtonTitleGivesWayToTitle)
{
    const auto city = screen("Barcelona");
    navigation->setViewControllers({city, screen("Sights")}, false);
    // Beside the short title there is room for the name of the screen below. The longer title of
    // the next stack leaves too little, so the button falls back to a general word.
    EXPECT_TRUE(driver.sees("Barcelona"));
    navigation->setViewControllers({city, screen("Practical information")}, false);
    EXPECT_FALSE(driver.sees("Barcelona"));
    EXPECT_TRUE(driver.sees("Back"));
}

TEST_F(UINavigationControllerTests, ScreensExtendUnderTranslucentBars)
{
    const auto list = std::make_shared<UIScrollView>();
    list->setContentSize({375, 2000});
    const auto a = screen("A");
    // Makes the list the whole view of the screen, so that the controller adjusts its insets.
    a->setView(list);
    navigation->pushViewController(a, true);
    driver.settle();
    EXPECT_EQ(a->view()->frame(), QRectF(0, 0, 375, 667));
    EXPECT_EQ(list->contentInset(), (UIEdgeInsets{.top = 64}));
    // Starts 64 points above the content, so that the first line shows just below the bar and not
    // under it.
    EXPECT_EQ(list->contentOffset().y(), -64);

    navigation->navigationBar()->setTranslucent(false);
    driver.window()->layoutIfNeeded();
    // An opaque bar takes its 64 points from the view, which leaves 667 - 64 = 603, and the list
    // needs no inset any more.
    EXPECT_EQ(a->view()->frame(), QRectF(0, 64, 375, 603));
    EXPECT_EQ(list->contentInset(), UIEdgeInsets());
    navigation->setNavigationBarHidden(true, true);
    driver.settle();
    EXPECT_EQ(a->view()->frame(), QRectF(0, 0, 375, 667));
    // Without the bar the view fills the window again, but 20 points remain to be kept free at the
    // top.
    EXPECT_EQ(list->contentInset(), (UIEdgeInsets{.top = 20}));
    EXPECT_TRUE(navigation->navigationBar()->isHidden());
}

TEST_F(UINavigationControllerTests, TabsKeepTheirStacksAndHideBottomBarWhenPushed)
{
    const auto other = screen("other");
    const auto tabs = std::make_shared<UITabBarController>();
    // The tab takes its label from this title, by which it is tapped later.
    navigation->setTitle("first");
    tabs->setViewControllers({navigation, other});
    // Takes the navigation controller off the screen first, so that the events counted next come
    // from showing the tabs.
    driver.open(std::make_shared<UIViewController>());
    events.clear();
    EXPECT_EQ(eventsDuring([&] { driver.open(tabs); }), "root comes, root is there");
    EXPECT_EQ(eventsDuring([&] { driver.tap("other"); }), "root goes, other comes, root is gone, other is there");
    driver.tap("first");

    const auto a = screen("A");
    setHidesBottomBarWhenPushed(*a, true);
    navigation->pushViewController(a, true);
    driver.settle();
    EXPECT_FALSE(driver.sees("other"));
    // With the tab bar gone, the screen has nothing to keep free at the bottom.
    EXPECT_EQ(a->barInsets().bottom, 0);
    // Too short to pop, so the bar must be hidden again after it had begun to return.
    drag(5, 100);
    EXPECT_FALSE(driver.sees("other"));
    drag(5, 300);
    EXPECT_TRUE(driver.sees("other"));
    // The bar came back by moving with the swipe; no shift may be left over.
    EXPECT_TRUE(tabs->tabBar()->transform().isIdentity());
    EXPECT_EQ(root->barInsets().bottom, 49);

    navigation->pushViewController(screen("B"), false);
    // Tapping the tab that is already selected takes its stack back to root.
    driver.tap("first");
    EXPECT_EQ(navigation->viewControllers().size(), 1u);
}

TEST_F(UINavigationControllerTests, DelegateCanProvideCustomTransition)
{
    // Like dragging a photo away: only the navigation controller retains the transition.
    struct Drag : UIViewControllerAnimatedTransitioning
    {
        double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.3; }
        // Starts the movement but leaves its completion to the test, which stands in for a
        // transition that ends by itself. The view that returns goes behind the one that fades.
        void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override
        {
            running = context;
            context->containerView()->insertSubview(context->view(UITransitionSide::To), 0);
            UIView::animate(context->movement(), [&] { context->view(UITransitionSide::From)->setAlpha(0); });
        }
        void animationEnded(bool didComplete) override { ended << didComplete; }
        // Weak, so that it does not keep the context alive and hide that nobody else does.
        Weak<UIViewControllerContextTransitioning> running;
        QList<bool> ended;
    };
    struct Delegate : Object, UINavigationControllerDelegate
    {
        Animator animationControllerForOperation(UINavigationController &, UINavigationControllerOperation operation,
                                                 const Controller &, const Controller &) override
        {
            // Null leaves pushes to the controller's own animation.
            return operation == UINavigationControllerOperation::Pop ? drag : nullptr;
        }
        std::shared_ptr<UIViewControllerInteractiveTransitioning>
        interactionControllerForAnimationController(UINavigationController &, const Animator &) override
        {
            return finger;
        }
        std::shared_ptr<Drag> drag = std::make_shared<Drag>();
        std::shared_ptr<UIPercentDrivenInteractiveTransition> finger =
            std::make_shared<UIPercentDrivenInteractiveTransition>();
    };
    const auto delegate = std::make_shared<Delegate>();
    navigation->setDelegate(delegate);
    const auto picture = screen("picture");
    navigation->pushViewController(picture, false);
    // The first round is cancelled and the second finished. This order lets one push serve both,
    // since cancelling puts the picture back on the stack.
    for (const bool goes : {false, true}) {
        navigation->popViewController(true);
        delegate->finger->updateInteractiveTransition(0.4);
        // At 40% of a fade from 1 to 0, the opacity is 0.6.
        EXPECT_NEAR(picture->view()->layer()->presented("opacity").toDouble(), 0.6, 0.01);
        goes ? delegate->finger->finishInteractiveTransition() : delegate->finger->cancelInteractiveTransition();
        // Longer than the 0.3 seconds of the animation, so it has run out while the context still
        // waits to be completed.
        driver.wait(0.5);
        ASSERT_TRUE(delegate->drag->running);
        delegate->drag->running->completeTransition(!delegate->drag->running->transitionWasCancelled());
        EXPECT_EQ(navigation->topViewController(), goes ? root : picture);
        // Cancelling has to restore the opacity as well; finishing leaves the value the animation
        // ended on.
        EXPECT_EQ(picture->view()->alpha(), goes ? 0 : 1);
    }
    EXPECT_EQ(delegate->drag->ended, (QList<bool>{false, true}));
}

TEST_F(UINavigationControllerTests, EditButtonStartsAndEndsEditing)
{
    const auto list = screen("list");
    // The item belongs to the screen and follows its editing state, so one button reads Edit or
    // Done and is back at Edit in the end.
    navigationItem(*list).setRightBarButtonItem(editButtonItem(*list));
    navigation->setViewControllers({list});
    driver.settle();
    driver.tap("Edit");
    EXPECT_TRUE(list->isEditing());
    driver.tap("Done");
    EXPECT_FALSE(list->isEditing());
    EXPECT_EQ(editButtonItem(*list)->title(), "Edit");
}
