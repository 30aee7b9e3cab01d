/*
 * Checks views, gestures, animations and controller callbacks inside a driven window. Tests build
 * small view trees, mostly through add(), then touch them or let time pass through the driver and
 * compare frames, hit results or logged events. Several tests change a tree in the middle of an
 * operation, such as removing a view during its own callback, to check that objects live long
 * enough and not longer. Views and controllers local to a test record what they are told.
 */
#include "Platform/Foundation/ReducedMotion.h"
#include "Platform/Views/Gestures/TouchDispatcher.h"
#include "Platform/Views/Gestures/UILongPressGestureRecognizer.h"
#include "Platform/Views/Gestures/UIPanGestureRecognizer.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"
#include "Support/Driver.h"
#include "Support/ReadingApplication.h"

#include <gtest/gtest.h>

namespace {

class UIViewTests : public testing::Test
{
protected:
    // Without a parent the view goes into the window. The superview owns it as well, so a caller
    // may drop the result.
    std::shared_ptr<UIView> add(const QRectF &frame, UIView *to = nullptr)
    {
        auto view = std::make_shared<UIView>(frame);
        (to ? to : window.get())->addSubview(view);
        return view;
    }

    Driver driver;
    const std::shared_ptr<UIWindow> &window = driver.window();
};

} // namespace

// The parent grows by 100 by 50. The flexible width takes the 100, giving 150, and the flexible
// top margin takes the 50, giving y 60. Scaling by 2 then works around the centre at (85, 70), so
// the frame becomes 300 by 40 starting at (-65, 50).
TEST_F(UIViewTests, FramesFollowTransformsAndMasks)
{
    const auto parent = add({0, 0, 100, 100});
    const auto child = add({10, 10, 50, 20}, parent.get());
    child->setAutoresizingMask(FlexibleWidth | FlexibleTopMargin);
    parent->setFrame({0, 0, 200, 150});
    EXPECT_EQ(child->frame(), QRectF(10, 60, 150, 20));
    child->setTransform(QTransform::fromScale(2, 2));
    EXPECT_EQ(child->frame(), QRectF(-65, 50, 300, 40));
    EXPECT_EQ(child->convertPointTo({0, 0}, window.get()), QPointF(-65, 50));
    EXPECT_EQ(child->convertPointFrom({-65, 50}, parent.get()), QPointF(0, 0));
}

TEST_F(UIViewTests, HitTestFindsTopmostInteractiveView)
{
    const auto below = add({0, 0, 100, 100});
    const auto above = add({0, 0, 100, 100});
    EXPECT_EQ(window->hitTest({50, 50}), above.get());
    // A fully transparent view is passed over, so the touch falls through to the one below
    // although above is still in front.
    above->setAlpha(0);
    EXPECT_EQ(window->hitTest({50, 50}), below.get());
    window->bringSubviewToFront(below.get());
    above->setAlpha(1);
    EXPECT_EQ(window->hitTest({50, 50}), below.get());
    below->removeFromSuperview();
    EXPECT_EQ(window->hitTest({50, 50}), above.get());
    EXPECT_EQ(window->layer()->sublayers().size(), 1u);
}

TEST_F(UIViewTests, AnimationBlockAnimatesChangedProperties)
{
    const auto view = add({0, 0, 10, 10});
    bool finished = false;
    UIView::animate(1, [&] { view->setFrame({100, 0, 10, 10}); }, [&](bool) { finished = true; });
    EXPECT_EQ(view->frame().x(), 100);
    driver.wait(0.5);
    // The frame already holds its final value, while the presented layer is on its way: the centre
    // moves from 5 to 105 and is at 55 after half the time.
    EXPECT_NEAR(view->layer()->presented("position").toPointF().x(), 55, 1);
    EXPECT_FALSE(finished);
    driver.wait(0.6);
    EXPECT_TRUE(finished);
    finished = false;
    UIView::animate(0, [&] { view->setAlpha(0.5); }, [&](bool) { finished = true; });
    EXPECT_FALSE(view->layer()->isAnimating());
    driver.wait(0.1);
    EXPECT_TRUE(finished);
}

// The view is pinned to the parent's bottom, so each resize moves it. The second resize replaces
// the running animation, which runs the first completion in the middle of layout, and that removes
// the view from its only owner. Layout must therefore keep the view alive until it has finished
// placing it.
TEST_F(UIViewTests, ViewCanBeRemovedByItsAnimationWhileItIsPlaced)
{
    const auto parent = add({0, 0, 100, 100});
    std::weak_ptr<UIView> leaving;
    {
        const auto view = std::make_shared<UIView>();
        view->setTranslatesAutoresizingMaskIntoConstraints(false);
        parent->addSubview(view);
        activate({view->bottom() == parent->bottom(), view->height() == 10});
        leaving = view;
    }
    const auto resize = [&](double height, const std::function<void(bool)> &completion) {
        parent->setFrame({0, 0, 100, height});
        UIView::animate(1, [&] { parent->layoutIfNeeded(); }, completion);
    };
    // Gives the view its first position, so that the next resize has something to animate from.
    parent->layoutIfNeeded();
    resize(200, [&](bool) { leaving.lock()->removeFromSuperview(); });
    resize(300, {});
    // No time has passed since the second resize, so the view must have gone within that call.
    EXPECT_TRUE(leaving.expired());
}

TEST_F(UIViewTests, TransitionDoesNotFlipWithReducedMotion)
{
    const auto card = add({0, 0, 100, 60});
    for (const bool isReduced : {false, true}) {
        SCOPED_TRACE(isReduced);
        setReducesMotion(isReduced);
        bool finished = false;
        UIView::transition(card, 1, UIViewTransition::FlipFromLeft, [] {}, [&](bool) { finished = true; });
        // With reduced motion nothing moves, and the completion comes within 0.1 seconds instead
        // of after the full second.
        EXPECT_EQ(card->layer()->isAnimating(), !isReduced);
        driver.wait(0.1);
        EXPECT_EQ(finished, isReduced);
        driver.wait(1);
        EXPECT_TRUE(finished);
    }
}

TEST_F(UIViewTests, RecognizersResolveConflictsOverOneTouch)
{
    const auto outer = add({0, 0, 300, 300});
    const auto inner = add({0, 0, 100, 100}, outer.get());
    QStringList events;
    auto outerTap = std::make_shared<UITapGestureRecognizer>([&] { events << "outer"; });
    auto innerTap = std::make_shared<UITapGestureRecognizer>([&] { events << "inner"; });
    auto twice = std::make_shared<UITapGestureRecognizer>([&] { events << "twice"; });
    twice->setNumberOfTapsRequired(2);
    // The single tap has to wait until the double tap is ruled out, but this matters only while
    // twice is attached too, as the steps below show.
    innerTap->requireToFail(twice);
    outer->addGestureRecognizer(outerTap);
    inner->addGestureRecognizer(innerTap);
    inner->addGestureRecognizer(twice);

    driver.tap({200, 200});
    EXPECT_EQ(events, QStringList{"outer"});
    events.clear();
    inner->removeGestureRecognizer(innerTap.get());
    inner->removeGestureRecognizer(twice.get());
    inner->addGestureRecognizer(innerTap);
    driver.wait(1);
    // Both outer and inner could take this tap. The recognizer on the deeper view wins, and since
    // twice is detached there is nothing to wait for.
    driver.tap({50, 50});
    EXPECT_EQ(events, QStringList{"inner"});
    events.clear();
    driver.wait(1);

    inner->addGestureRecognizer(twice);
    outer->removeGestureRecognizer(outerTap.get());
    driver.tap({50, 50});
    // Nothing is reported yet, because a second tap could still follow. Once that time has run
    // out, the double tap fails and inner gets its turn.
    EXPECT_EQ(events, QStringList());
    driver.wait(1);
    EXPECT_EQ(events, QStringList{"inner"});
    events.clear();
    driver.tap({50, 50});
    driver.wait(0.1);
    driver.tap({50, 50});
    driver.wait(1);
    EXPECT_EQ(events, QStringList{"twice"});
    events.clear();
    // Quick enough for a double tap, but the two points are 90 apart in both directions, too far
    // to count as one.
    driver.tap({5, 5});
    driver.wait(0.1);
    driver.tap({95, 95});
    driver.wait(1);
    EXPECT_FALSE(events.contains("twice"));
}

// The touch begins on the inner view, and the outer one with the recognizer leaves the window
// before the finger moves. In the second round the last reference is dropped as well, so the touch
// in progress must not reach a destroyed view.
TEST_F(UIViewTests, RemovedViewRecognizesNoGestures)
{
    for (const bool isDestroyed : {false, true}) {
        auto outer = add({0, 0, 300, 300});
        add({0, 0, 100, 100}, outer.get());
        int moves = 0;
        outer->addGestureRecognizer(std::make_shared<UIPanGestureRecognizer>([&] { ++moves; }));
        driver.touch({50, 50});
        outer->removeFromSuperview();
        if (isDestroyed)
            outer.reset();
        driver.moveTo({50, 200});
        driver.lift();
        EXPECT_EQ(moves, 0) << isDestroyed;
    }
}

// Once the pan is recognized, the view's own touch is cancelled, and lifting the finger must not
// send ended as well. A plain tap afterwards is no pan, so it ends normally.
TEST_F(UIViewTests, PanCancelsTouchInView)
{
    struct Touched : UIView
    {
        using UIView::UIView;
        void touchesBegan(const UITouches &, const UIEvent &) override { events << "began"; }
        void touchesCancelled(const UITouches &, const UIEvent &) override { events << "cancelled"; }
        void touchesEnded(const UITouches &, const UIEvent &) override { events << "ended"; }
        QStringList events;
    };
    const auto view = std::make_shared<Touched>(QRectF(0, 0, 300, 300));
    window->addSubview(view);
    QPointF way, velocity;
    auto pan = std::make_shared<UIPanGestureRecognizer>();
    pan->addAction([&] {
        way = pan->translationIn(view.get());
        velocity = pan->velocityIn(view.get());
    });
    view->addGestureRecognizer(pan);
    driver.drag({10, 10}, {110, 10});
    EXPECT_EQ(view->events, (QStringList{"began", "cancelled"}));
    EXPECT_EQ(way, QPointF(100, 0));
    EXPECT_NEAR(velocity.x(), 625, 30);
    driver.tap({10, 10});
    EXPECT_EQ(view->events.mid(2), (QStringList{"began", "ended"}));
}

// The child's view is loaded before its parent is on screen, yet loading is reported once, and
// appearance reaches the child only when the root enters the window.
TEST_F(UIViewTests, ControllerGetsEachLifecycleCallbackOnce)
{
    struct Heard : UIViewController
    {
        void viewDidLoad() override { steps << "loaded"; }
        void viewWillAppear(bool) override { steps << "will appear"; }
        void viewDidAppear(bool) override { steps << "appeared"; }
        void viewWillDisappear(bool) override { steps << "will disappear"; }
        void viewDidDisappear(bool) override { steps << "disappeared"; }
        QStringList steps;
    };
    const auto root = std::make_shared<Heard>();
    const auto child = std::make_shared<Heard>();
    root->addChildViewController(child);
    root->view()->addSubview(child->view());
    window->setRootViewController(root);
    EXPECT_EQ(child->steps, (QStringList{"loaded", "will appear", "appeared"}));
    window->setHidden(true);
    EXPECT_EQ(root->steps, (QStringList{"loaded", "will appear", "appeared", "will disappear", "disappeared"}));
}

TEST_F(UIViewTests, ScreensFollowLanguageAndTextSize)
{
    // Static because member functions of local classes can't use the test's automatic variables.
    // changesAfter clears it first and returns a copy, so results don't mix.
    static QStringList told;
    struct Part : UIView
    {
        void languageDidChange() override { told << "view"; }
        void textSizeDidChange() override { told << "view's size"; }
    };
    struct Screen : UIViewController
    {
        explicit Screen(const QString &name) { setTitle(name); }
        void viewDidLoad() override { view()->addSubview(std::make_shared<Part>()); }
        void languageDidChange() override { told << title(); }
        void textSizeDidChange() override { told << title() + "'s size"; }
    };
    const auto changesAfter = [](const auto &change) {
        told.clear();
        change();
        return told;
    };
    const auto root = std::make_shared<Screen>("root"), covered = std::make_shared<Screen>("covered"),
               presented = std::make_shared<Screen>("presented"), later = std::make_shared<Screen>("later");
    window->setRootViewController(root);
    root->addChildViewController(covered);
    covered->view();
    // Views are told before controllers, and a child before its parent. A presented controller
    // comes before all of these with its own view, which makes six entries.
    const QStringList below{"view", "view", "covered", "root"};
    EXPECT_EQ(changesAfter(UIApplication::languageChanged), below);
    root->presentViewController(presented, false);
    EXPECT_EQ(changesAfter(UIApplication::languageChanged), QStringList({"view", "presented"}) + below);
    EXPECT_EQ(changesAfter([] { setPreferredContentSizeCategory(UIContentSizeCategory::Small); }).size(), 6);

    // One that wasn't on a screen follows when it enters one, also if its view is loaded only then.
    const auto enter = [&] { presented->view()->addSubview(later->view()); };
    // The change happened before later had a view. Entering the screen catches up once, and
    // entering again with nothing changed in between tells nobody.
    EXPECT_EQ(changesAfter(enter), QStringList("later"));
    later->view()->removeFromSuperview();
    EXPECT_EQ(changesAfter(enter), QStringList());
    setPreferredContentSizeCategory(UIContentSizeCategory::Large);
}

// The card is outside any window when the direction changes, so the change must be picked up when
// it is placed again. The leading edge is then on the right, and a mark 10 wide in a card of 100
// starts at 90.
TEST_F(UIViewTests, UnusedViewFollowsReadingDirectionInNewSuperview)
{
    ReadingApplication application;
    const auto card = add({0, 0, 100, 100}), mark = add({}, card.get());
    mark->setTranslatesAutoresizingMaskIntoConstraints(false);
    activate({mark->leading() == card->leading(), mark->width() == 10});
    card->layoutIfNeeded();
    EXPECT_EQ(mark->frame().left(), 0);

    card->removeFromSuperview();
    application.readsRightToLeft = true;
    UIApplication::languageChanged();
    const auto screen = std::make_shared<UIView>(QRectF(0, 0, 100, 100));
    screen->addSubview(card);
    window->addSubview(screen);
    screen->layoutIfNeeded();
    EXPECT_NEAR(mark->frame().left(), 90, 0.5);
}

TEST_F(UIViewTests, AcceptsViewPassedByReferenceIntoSubviews)
{
    const auto a = add({0, 0, 100, 100}), b = add({0, 0, 10, 10}, a.get()), c = add({0, 0, 10, 10}, a.get());
    const auto other = add({0, 0, 100, 100});
    // The argument refers into a's list, and moving the view erases that entry. The call must not
    // depend on the reference after that.
    other->addSubview(a->subviews().front());
    EXPECT_EQ(other->subviews(), std::vector{b});
    EXPECT_EQ(a->subviews(), std::vector{c});
    a->addSubview(b);
    // Adding b back made the order c, b. Adding the front view, c, again moves it to the end.
    a->addSubview(a->subviews().front());
    EXPECT_EQ(a->subviews(), (std::vector{b, c}));

    UIViewController screen, otherScreen;
    const auto first = std::make_shared<UIViewController>(), second = std::make_shared<UIViewController>();
    screen.addChildViewController(first);
    screen.addChildViewController(second);
    otherScreen.addChildViewController(screen.childViewControllers().front());
    EXPECT_EQ(otherScreen.childViewControllers(), std::vector{first});
}

// Removing the view makes it give up first responder, and its override then removes it a second
// time from within the first removal. The window is its only owner, so the outer call must hold it
// until the override has returned, and release it afterwards.
TEST_F(UIViewTests, ViewCanRemoveItselfWhenEditingEnds)
{
    struct Note : UIView
    {
        explicit Note(bool &isGone) : isGone(isGone) {}
        ~Note() override { isGone = true; }
        bool canBecomeFirstResponder() const override { return true; }
        bool resignFirstResponder() override
        {
            const bool didResign = UIView::resignFirstResponder();
            removeFromSuperview();
            EXPECT_FALSE(isGone);
            return didResign;
        }
        bool &isGone;
    };
    bool isGone = false;
    window->addSubview(std::make_shared<Note>(isGone));
    // A plain pointer, because a shared one would keep the view alive and hide a release that
    // comes too early.
    UIView *const note = window->subviews().back().get();
    ASSERT_TRUE(note->becomeFirstResponder());
    note->removeFromSuperview();
    EXPECT_TRUE(isGone);
}

// The recognizer holds the touch back for 0.15 seconds. Cancelling within that time must drop the
// waiting delivery too, so a full second later the view has still heard nothing.
TEST_F(UIViewTests, DelayedTouchIsNotDeliveredAfterCancellation)
{
    struct Listening : UIView
    {
        using UIView::UIView;
        void touchesBegan(const UITouches &, const UIEvent &) override { ++touches; }
        int touches = 0;
    };
    const auto view = std::make_shared<Listening>(QRectF(0, 0, 100, 100));
    const auto pan = std::make_shared<UIPanGestureRecognizer>();
    pan->setTouchDelay(0.15);
    view->addGestureRecognizer(pan);
    window->addSubview(view);
    driver.touch({50, 50});
    TouchDispatcher::shared().cancelAll();
    driver.wait(1);
    EXPECT_EQ(view->touches, 0);
}
