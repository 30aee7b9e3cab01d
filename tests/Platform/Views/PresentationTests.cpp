/*
 * Checks how view controllers are presented and dismissed: which appearance callbacks reach them,
 * when completions run, where views end up and who still owns them. The fixture opens a recording
 * root controller in a driven window, and the recording screens write to one shared event list
 * that tests compare as text. Time is stepped by hand through the driver or the clock, so a test
 * can look at a transition halfway. Slide and Dragged give the interactive test an animator and a
 * finger it can steer.
 */
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/ReducedMotion.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "Platform/Views/Presentation/UIPercentDrivenInteractiveTransition.h"
#include "Platform/Views/Presentation/UIPopoverPresentationController.h"
#include "Platform/Views/Presentation/UIViewControllerTransitioningDelegate.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"
#include "Support/Driver.h"
#include "Support/RecordingScreen.h"

#include <gtest/gtest.h>

namespace {

// Declaration order matters: root is built by screen(), which hands events to the recorder, and
// window binds to what the driver returns, so events must come before root and driver before
// window.
class PresentationTests : public testing::Test
{
protected:
    PresentationTests()
    {
        driver.open(root);
        events.clear();
    }

    std::shared_ptr<RecordingScreen> screen(const QString &name)
    {
        return std::make_shared<RecordingScreen>(name, events);
    }
    // Runs step, lets the driver settle what it started, then returns the logged events joined by
    // commas. The exchange also empties the list, so the next call starts afresh.
    std::string eventsDuring(const std::function<void()> &step)
    {
        step();
        driver.settle();
        return std::exchange(events, {}).join(", ").toStdString();
    }

    QStringList events;
    Driver driver;
    std::shared_ptr<RecordingScreen> root = screen("root");
    const std::shared_ptr<UIWindow> &window = driver.window();
};

using enum UIModalPresentationStyle;

} // namespace

// A style that covers the presenter sends root away and brings it back, while one that lies above
// it leaves root without callbacks. FormSheet and Popover are listed with both outcomes: on a
// phone they cover, on a tablet they lie above.
TEST_F(PresentationTests, EachStyleSendsAppearanceCallbacks)
{
    const auto coverComes = "root goes, A comes, A is there, root is gone";
    const auto coverGoes = "A goes, root comes, root is there, A is gone";
    const auto sheetComes = "A comes, A is there", sheetGoes = "A goes, A is gone";
    const struct
    {
        UIModalPresentationStyle style;
        bool isTablet;
        const char *comes, *goes;
    } cases[] = {
        {FullScreen, false, coverComes, coverGoes},     {OverFullScreen, false, sheetComes, sheetGoes},
        {CurrentContext, false, coverComes, coverGoes}, {OverCurrentContext, false, sheetComes, sheetGoes},
        {Custom, false, sheetComes, sheetGoes},         {FormSheet, false, coverComes, coverGoes},
        {FormSheet, true, sheetComes, sheetGoes},       {PageSheet, true, sheetComes, sheetGoes},
        {Popover, false, coverComes, coverGoes},        {Popover, true, sheetComes, sheetGoes},
    };
    for (const auto &[style, isTablet, comes, goes] : cases) {
        for (const bool animated : {true, false}) {
            SCOPED_TRACE(testing::Message() << int(style) << isTablet << animated);
            Device::setTablet(isTablet);
            const auto a = screen("A");
            a->setModalPresentationStyle(style);
            int completed = 0;
            EXPECT_EQ(eventsDuring([&] { root->presentViewController(a, animated, [&] { ++completed; }); }), comes);
            EXPECT_EQ(completed, 1);
            EXPECT_EQ(root->presentedViewController(), a);
            EXPECT_EQ(a->presentingViewController(), root);
            EXPECT_EQ(eventsDuring([&] { a->dismissViewController(animated, [&] { ++completed; }); }), goes);
            EXPECT_EQ(completed, 2);
            EXPECT_EQ(a->presentingViewController(), nullptr);
            EXPECT_EQ(a->view()->window(), nullptr);
            // Only the local variable may still own A here; a higher count would mean that the
            // finished presentation kept the controller alive.
            EXPECT_EQ(a.use_count(), 1);
            EXPECT_EQ(root->view()->superview(), window.get());
            EXPECT_EQ(window->subviews().size(), 1u);
            EXPECT_FALSE(UIApplication::shared().isIgnoringInteractionEvents());
        }
    }
}

// Dismissing from root takes down the whole chain. B lies over A, so A still counts as visible and
// must be told that it goes. B was already told when C covered it and stays silent now. C, the
// front one, trades places with root.
TEST_F(PresentationTests, DismissesNestedPresentationsTogether)
{
    const auto a = screen("A"), b = screen("B"), c = screen("C");
    b->setModalPresentationStyle(OverFullScreen);
    root->presentViewController(a, false);
    a->presentViewController(b, false);
    b->presentViewController(c, false);
    events.clear();
    EXPECT_EQ(eventsDuring([&] { root->dismissViewController(true); }),
              "A goes, A is gone, C goes, root comes, root is there, C is gone");
    EXPECT_EQ(root->presentedViewController(), nullptr);
    EXPECT_EQ(a->view()->window(), nullptr);
    EXPECT_EQ(window->subviews().size(), 1u);
}

TEST_F(PresentationTests, CompletesWhenLowerControllerDismissesTopOne)
{
    struct Owner : UIViewController
    {
        std::shared_ptr<UIViewController> sheet;
        void viewDidDisappear(bool animated) override
        {
            UIViewController::viewDidDisappear(animated);
            // Runs while root is still dismissing the owner, so the chain changes midway. The
            // exchange empties the member first, and the temporary it returns keeps the sheet
            // alive until the call is over.
            std::exchange(sheet, nullptr)->dismissViewController(false);
        }
    };
    for (const bool animated : {false, true}) {
        const auto owner = std::make_shared<Owner>();
        owner->sheet = screen("sheet");
        owner->sheet->setModalPresentationStyle(OverFullScreen);
        root->presentViewController(owner, false);
        owner->presentViewController(owner->sheet, false);
        int completed = 0;
        root->dismissViewController(animated, [&] { ++completed; });
        driver.settle();
        EXPECT_EQ(completed, 1);
        EXPECT_EQ(root->presentedViewController(), nullptr);
        EXPECT_EQ(window->subviews().size(), 1u);
    }
}

// Requests made during a running transition are kept rather than dropped. After 0.6 seconds
// neither dismissal of A has completed; two seconds later both completions have run and B, which
// had to wait for them, is in front.
TEST_F(PresentationTests, PresentingDuringTransitionWaitsForItsEnd)
{
    const auto a = screen("A"), b = screen("B");
    int completed = 0;
    root->presentViewController(a, true);
    a->dismissViewController(true, [&] { ++completed; });
    Clock::advance(0.6);
    // A second dismissal, as from a double tap, dismisses only once.
    a->dismissViewController(true, [&] { ++completed; });
    root->presentViewController(b, true);
    EXPECT_EQ(completed, 0);
    Clock::advance(2);
    EXPECT_EQ(completed, 2);
    EXPECT_EQ(root->presentedViewController(), b);
    // Four events are one full round for A: comes, is there, goes, is gone.
    EXPECT_EQ(events.filter("A").size(), 4);
    EXPECT_TRUE(b->isVisible());
}

TEST_F(PresentationTests, DismissedScreenOutlivesCallWithReducedMotion)
{
    setReducesMotion(true);
    Device::setTablet(true);
    for (const auto style : {FullScreen, Popover}) {
        SCOPED_TRACE(int(style));
        auto shown = std::make_shared<UIViewController>();
        shown->setModalPresentationStyle(style);
        root->presentViewController(shown, true);
        driver.settle();
        int completed = 0;
        // The temporary returned by exchange dies with this statement, so from here on the test
        // holds no owning reference, and closing shows whether the transition keeps the controller
        // alive.
        const Weak<UIViewController> closing = std::exchange(shown, nullptr);
        closing->dismissViewController(true, [&] { ++completed; });
        EXPECT_TRUE(closing);
        EXPECT_TRUE(UIApplication::shared().isIgnoringInteractionEvents());
        driver.settle();
        EXPECT_FALSE(closing);
        EXPECT_FALSE(UIApplication::shared().isIgnoringInteractionEvents());
        EXPECT_EQ(completed, 1);
    }
}

// Part defines the context, so A covers part's 200 by 300 area instead of the whole window, and
// part rather than root is its presenter. The null target converts to window coordinates.
TEST_F(PresentationTests, CurrentContextPresentationCoversOnlyItsContext)
{
    const auto part = screen("part"), a = screen("A");
    root->addChildViewController(part);
    part->view()->setFrame({0, 100, 200, 300});
    root->view()->addSubview(part->view());
    part->setDefinesPresentationContext(true);
    a->setModalPresentationStyle(OverCurrentContext);
    part->presentViewController(a, false);
    EXPECT_EQ(a->view()->convertRectTo(a->view()->bounds(), nullptr), QRectF(0, 100, 200, 300));
    EXPECT_EQ(a->presentingViewController(), part);
}

namespace {

struct Slide : UIViewControllerAnimatedTransitioning
{
    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 1; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override
    {
        const auto leaving = context->view(UITransitionSide::From);
        // The completion holds the context by value, which keeps it alive until the animation
        // ends. The change block borrows a local variable, which works because animate runs that
        // block before returning.
        UIView::animate(
            context->movement(), [&] { leaving->setFrame(leaving->frame().translated(0, 600)); },
            [context](bool) { context->completeTransition(!context->transitionWasCancelled()); });
    }
};

// Supplies a new Slide for each dismissal but the same finger, so a test can steer the transition
// from outside and use the finger again after a cancelled one.
struct Dragged : Object, UIViewControllerTransitioningDelegate
{
    Animator animationControllerForDismissedController(const Controller &) override
    {
        return std::make_shared<Slide>();
    }
    Interactor interactionControllerForDismissal(const Animator &) override { return finger; }
    std::shared_ptr<UIPercentDrivenInteractiveTransition> finger =
        std::make_shared<UIPercentDrivenInteractiveTransition>();
};

} // namespace

TEST_F(PresentationTests, InteractiveTransitionCanFinishOrCancel)
{
    const auto drag = std::make_shared<Dragged>();
    const auto a = screen("A");
    a->setTransitioningDelegate(drag);
    root->presentViewController(a, false);
    // The layer's position is the view's centre, so taking off 333.5, half of the 667 point
    // height, gives how far the view has slid down.
    const auto seenAt = [&] { return a->view()->layer()->presented("position").toPointF().y() - 333.5; };

    events.clear();
    a->dismissViewController(true);
    QStringList alongside;
    a->transitionCoordinator()->notifyWhenInteractionEnds(
        [&](const auto &change) { alongside << (change.isCancelled() ? "back" : "on"); });
    drag->finger->updateInteractiveTransition(0.5);
    // Half of the 600 point slide is 300. Five seconds on the clock don't change that, since
    // progress comes from the finger until it lets go.
    Clock::advance(5);
    EXPECT_NEAR(seenAt(), 300, 0.1);
    EXPECT_TRUE(UIApplication::shared().keyWindow()->hitTest({10, 10}));
    drag->finger->cancelInteractiveTransition();
    // The way back takes as long as the part already covered, 0.5 seconds, so after 0.25 about 150
    // of the 300 points are left.
    Clock::advance(0.25);
    EXPECT_NEAR(seenAt(), 150, 15);
    Clock::advance(1);
    EXPECT_EQ(a->view()->frame(), QRectF(0, 0, 375, 667));
    // Cancelling reverses the callbacks already sent: root, which had begun to come, goes again,
    // and A comes back.
    EXPECT_EQ(events, (QStringList{"A goes", "root comes", "root goes", "A comes", "A is there", "root is gone"}));
    EXPECT_EQ(root->presentedViewController(), a);

    a->dismissViewController(true);
    drag->finger->updateInteractiveTransition(0.5);
    drag->finger->finishInteractiveTransition();
    Clock::advance(0.6);
    EXPECT_EQ(root->presentedViewController(), nullptr);
    EXPECT_EQ(alongside, QStringList{"back"});
}

TEST_F(PresentationTests, PopoverPointsAtSourceAndClosesOnOutsideTouch)
{
    Device::setTablet(true);
    UIScreen::main().resize({1024, 768}, 1);
    const auto button = std::make_shared<UIView>(QRectF(900, 40, 44, 44));
    const auto field = std::make_shared<UIView>(QRectF(20, 600, 44, 44));
    root->view()->addSubview(button);
    root->view()->addSubview(field);
    const auto a = screen("A");
    a->setModalPresentationStyle(Popover);
    a->setPreferredContentSize({320, 400});
    UIPopoverPresentationController &popover = *a->popoverPresentationController();
    popover.setSourceView(button);
    popover.setPassthroughViews({field});
    root->presentViewController(a, true);
    Clock::advance(1);
    EXPECT_EQ(popover.arrowDirection(), UIPopoverArrowDirectionUp);
    // Centred on the button at x 922, the 320 point popover would reach from 762 to 1082. It is
    // pushed back to end at 1014, 10 points inside the screen, and starts at 97, which is 13 below
    // the button's bottom edge at 84.
    EXPECT_EQ(a->view()->convertRectTo(a->view()->bounds(), nullptr), QRectF(694, 97, 320, 400));
    EXPECT_EQ(window->hitTest({30, 610}), field.get());

    UIScreen::main().resize({768, 1024}, 1);
    window->layoutIfNeeded();
    button->setFrame({100, 900, 44, 44});
    // The button now ends at 944 of 1024, which leaves no room for 400 points below it, so the new
    // layout must put the popover above and turn the arrow down.
    popover.containerView()->setNeedsLayout();
    window->layoutIfNeeded();
    EXPECT_EQ(popover.arrowDirection(), UIPopoverArrowDirectionDown);

    driver.tap(QPointF(700, 500));
    driver.settle();
    EXPECT_EQ(root->presentedViewController(), nullptr);
}

// The device turns to landscape while a portrait-only controller is in front, so the screen stays
// 375 wide. Presenting one that supports all orientations lets it rotate, and dismissing that one
// turns it back although the device stays in landscape.
TEST_F(PresentationTests, RotatesWhenFrontControllerSupportsOrientation)
{
    struct Turning : UIViewController
    {
        unsigned supportedInterfaceOrientations() const override { return supported; }
        void viewWillTransitionToSize(const QSizeF &size, UIViewControllerTransitionCoordinator &coordinator) override
        {
            UIViewController::viewWillTransitionToSize(size, coordinator);
            coordinator.animateAlongsideTransition([this](auto &) { steps << "along"; },
                                                   [this](auto &) { steps << "done"; });
        }
        void traitCollectionDidChange(const UITraitCollection &) override { steps << "traits"; }
        unsigned supported = UIInterfaceOrientationMaskPortrait;
        QStringList steps;
    };
    const auto upright = std::make_shared<Turning>(), turning = std::make_shared<Turning>();
    turning->supported = UIInterfaceOrientationMaskAll;
    window->setRootViewController(upright);
    UIScreen::main().setDeviceOrientation(UIInterfaceOrientation::LandscapeLeft);
    EXPECT_EQ(UIScreen::main().bounds().width(), 375);

    const auto &top = turning->topLayoutGuide();
    upright->presentViewController(turning, false);
    Clock::advance(1);
    EXPECT_EQ(UIScreen::main().bounds().width(), 667);
    EXPECT_EQ(turning->view()->frame(), QRectF(0, 0, 667, 375));
    EXPECT_EQ(turning->steps, (QStringList{"traits", "along", "done"}));
    // A phone in landscape hides the status bar.
    EXPECT_TRUE(UIApplication::shared().isStatusBarHidden());
    EXPECT_EQ(top->layoutFrame().height(), 0);

    turning->dismissViewController(false);
    Clock::advance(1);
    EXPECT_EQ(UIScreen::main().bounds().width(), 375);
    EXPECT_EQ(upright->view()->frame(), QRectF(0, 0, 375, 667));
    EXPECT_FALSE(UIApplication::shared().isStatusBarHidden());
}

// The step is registered in viewWillDisappear, so a coordinator has to exist by then even when the
// dismissal isn't animated. In both cases the step must run before the completion.
TEST_F(PresentationTests, StepsAlongsideTransitionPrecedeItsCompletion)
{
    struct Leaving : UIViewController
    {
        void viewWillDisappear(bool animated) override
        {
            UIViewController::viewWillDisappear(animated);
            transitionCoordinator()->animateAlongsideTransition([this](auto &) { steps << "along"; });
        }
        QStringList steps;
    };
    for (const bool isAnimated : {true, false}) {
        const auto leaving = std::make_shared<Leaving>();
        root->presentViewController(leaving, false);
        Clock::advance(1);
        leaving->dismissViewController(isAnimated, [&] { leaving->steps << "closed"; });
        Clock::advance(1);
        EXPECT_EQ(leaving->steps, (QStringList{"along", "closed"})) << isAnimated;
    }
}
