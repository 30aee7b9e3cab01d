/*
 * Checks which taps are ignored because the user can't yet have seen what lies under the finger.
 * The fixture opens a stack of screens, and a test taps the same place before and after something
 * has changed there. The helpers return actions that buttons run on a tap; count() raises presses,
 * so a press that stays at zero was ignored. Buttons marked with ignoreHastyTaps() are stricter
 * than others. open() has to come before the taps, as it lets everything grow old and resets the
 * count.
 */
#include "Platform/Views/Gestures/HastyTaps.h"

#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/ReducedMotion.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

namespace {

class HastyTapsTests : public testing::Test
{
protected:
    using Action = std::function<void()>;
    using View = std::shared_ptr<UIView>;

    // The members below are complete by now, although they are declared further down.
    HastyTapsTests() { driver.open(navigation); }

    // Each view fills the screen, so that all taps hit the one in front.
    static std::shared_ptr<UIViewController> screen(const std::vector<View> &views)
    {
        const auto screen = std::make_shared<UIViewController>();
        for (const View &view : views) {
            view->setFrame(screen->view()->bounds());
            screen->view()->addSubview(view);
        }
        return screen;
    }
    static std::shared_ptr<UIButton> button(const Action &action, bool isMarked = false)
    {
        const auto button = std::make_shared<UIButton>();
        button->onTap(action);
        if (isMarked)
            ignoreHastyTaps(*button);
        return button;
    }
    static View backdrop(const Action &close) { return std::make_shared<PopoverBackdrop>(close); }

    Action count()
    {
        return [this] { ++presses; };
    }
    Action push(const View &view)
    {
        // The next screen is built along with the action, not when it runs. Running the action
        // again would push the same controller, so tests build new ones for each round.
        return [this, next = screen({view})] { navigation->pushViewController(next, true); };
    }
    Action pop()
    {
        return [this] { navigation->popViewController(true); };
    }
    Action present(const View &view)
    {
        return [this, next = screen({view})] { navigation->presentViewController(next, true); };
    }
    Action add(const View &view)
    {
        // The frame and the parent are chosen when the action runs, so the view lands on the
        // screen that is on top then.
        return [this, view] {
            view->setFrame(driver.window()->bounds());
            navigation->topViewController()->view()->addSubview(view);
        };
    }

    // Shows the last screen, and waits until nothing on it is new.
    void open(const std::vector<std::shared_ptr<UIViewController>> &screens)
    {
        // A screen that a former round has presented would otherwise stay in front of the new
        // stack.
        navigation->dismissViewController(false);
        navigation->setViewControllers(screens, false);
        driver.settle();
        driver.wait(5);
        // Reset last, since screens may count while they appear.
        presses = 0;
    }

    std::shared_ptr<UIButton> openMarkedButtonBehindPopover()
    {
        // Closing removes the last subview of the top screen, which is the backdrop itself as long
        // as nothing is added after it.
        const View popover =
            backdrop([this] { navigation->topViewController()->view()->subviews().back()->removeFromSuperview(); });
        const auto behind = button(count(), true);
        open({screen({behind, popover})});
        return behind;
    }

    Driver driver;
    const std::shared_ptr<UINavigationController> navigation =
        std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    int presses = 0;
};

const QPointF place(100, 300);

} // namespace

TEST_F(HastyTapsTests, SecondTapCountsWhenScreenCanHaveBeenSeen)
{
    const auto enabledLater = [this](bool isMarked) {
        const auto later = button(count(), isMarked);
        later->setEnabled(false);
        open({screen({later})});
        // The subscription is released, since otherwise leaving this function would end it before
        // the button is enabled.
        Clock::after(0.5, [later] { later->setEnabled(true); }).release();
    };
    struct CountingScreen : UIViewController
    {
        // Refers to the count of the fixture, so that an appearance is counted like a press.
        explicit CountingScreen(int &appearances) : appearances(appearances) {}
        void viewDidAppear(bool) override { ++appearances; }
        int &appearances;
    };
    const struct
    {
        const char *secondTap;
        int pause; // the shortest after which it counts, in tenths of a second
        Action open;
        // The colons are needed, because the member hides the constant of the same name.
        QPointF place = ::place;
    } cases[] = {
        {"on a pushed screen, while a hidden backdrop leaves with the former one", 11,
         [&] {
             const View hidden = backdrop({});
             // A hidden view takes no touches, so the tap reaches the button behind it. Its
             // leaving must not be mistaken for a popover that closes.
             hidden->setHidden(true);
             open({screen({button(push(button(count()))), hidden})});
         }},
        {"on a marked button of a pushed screen", 18, [&] { open({screen({button(push(button(count(), true)))})}); }},
        {"on a marked button that the first tap has added", 13,
         [&] { open({screen({button(add(button(count(), true)))})}); }},
        {"on a button that becomes enabled", 5, [&] { enabledLater(false); }},
        {"on a marked button that becomes enabled", 18, [&] { enabledLater(true); }},
        {"beside the popover that the first one has opened", 7,
         [&] { open({screen({button(add(backdrop(count())))})}); }},
        {"on a marked button, where the first one has closed a popover", 5, [&] { openMarkedButtonBehindPopover(); }},
        {"likewise, but the button has just become enabled", 11,
         [&] {
             const auto behind = openMarkedButtonBehindPopover();
             // Makes the button new again, so the tap after the popover has closed has to wait for
             // 1.1 s instead of 0.5 s.
             behind->setEnabled(false);
             behind->setEnabled(true);
             driver.wait(0.2);
         }},
        {"on a marked button of a screen that a tap on a backdrop has presented", 18,
         [&] { open({screen({backdrop(present(button(count(), true)))})}); }},
        {"on the screen below", 8, [&] { open({screen({button(count())}), screen({button(pop())})}); }},
        {"on the screen below that of a marked button", 11,
         [&] { open({screen({button(count())}), screen({button(pop(), true)})}); }},
        {"\"Back\" after \"Back\", which hides the keyboard", 5,
         [&] {
             const auto field = std::make_shared<UITextField>();
             // The first "Back" leads to the second screen. Only the next one lets the first
             // screen appear, which raises the count.
             open({std::make_shared<CountingScreen>(presses), screen({}), screen({field})});
             field->becomeFirstResponder();
             driver.wait(5);
         },
         QPointF(20, 42)},
    };
    for (const auto &each : cases) {
        int pause = 0;
        // Tries longer and longer pauses until the second tap counts. Each try opens everything
        // anew, because an ignored tap would affect the next one. If no tap counts, the loop ends
        // at 30, which no case expects.
        do {
            each.open();
            driver.tap(each.place);
            // With a pause of 5, the second tap starts 0.05 + 0.46 = 0.51 s after the first, just
            // past the half second at which a button becomes enabled.
            driver.wait(++pause / 10.0 - 0.04); // the tap took 0.05 s
            driver.tap(each.place);
            driver.settle();
        } while (presses == 0 && pause < 30);
        EXPECT_EQ(pause, each.pause) << each.secondTap;
    }
}

TEST_F(HastyTapsTests, MarkedButtonCountsWhileUserGoesOnTapping)
{
    // Returns how many taps it took after the first one, which only opens the button. The limit of
    // 20 ends the loop if none counts.
    const auto tapsUntilPressed = [this](double pause) {
        int taps = 0;
        for (driver.tap(place); presses == 0 && taps < 20; ++taps) {
            driver.wait(pause - 0.04);
            driver.tap(place);
        }
        return taps;
    };
    // Taps that are ignored lengthen the wait: a single second tap counts after 1.8 s, but of
    // those that come every 1.01 s, the one after 2.02 s still doesn't. The fourth does, after
    // 4.04 s. At the faster pace it is the seventh, after 7 * 0.51 = 3.57 s.
    for (const auto &[pause, taps] : {std::pair(1.0, 4), std::pair(0.5, 7)}) {
        open({screen({button(push(button(count(), true)))})});
        EXPECT_EQ(tapsUntilPressed(pause), taps) << pause;
    }
    openMarkedButtonBehindPopover();
    // After a popover has closed, the tap at 0.31 s is ignored and the one at 0.62 s counts.
    EXPECT_EQ(tapsUntilPressed(0.3), 2);
}

TEST_F(HastyTapsTests, TapAfterKeyIsMeantForWhatHasClosed)
{
    struct AskingScreen : UIViewController
    {
        bool accessibilityPerformEscape() override
        {
            // Opens the question on top and closes nothing, so the next tap can't be meant for
            // something that has gone.
            ask();
            return true;
        }
        Action ask;
    };
    const auto openBehind = [this](const std::shared_ptr<UIViewController> &front) {
        open({screen({button(count(), true)})});
        navigation->presentViewController(front, true);
    };
    const auto openMessage = [&] {
        const auto message = std::make_shared<UIAlertController>("Saved", "", UIAlertControllerStyle::Alert);
        message->addAction(std::make_shared<UIAlertAction>("OK", UIAlertActionStyle::Cancel));
        openBehind(message);
    };
    const struct
    {
        const char *closed;
        Action open;
        // How many presses the first tap after the key must give: none if something has closed, as
        // that tap was probably meant for it.
        int pressesAtOnce = 0;
        Qt::Key key = Qt::Key_Escape;
    } cases[] = {
        {"screen", [&] { openBehind(screen({})); }},
        {"message", openMessage},
        {"message, with Return", openMessage, 0, Qt::Key_Return},
        {"popover",
         [&] {
             openMarkedButtonBehindPopover();
             const View popover = navigation->topViewController()->view()->subviews().back();
             // The cast relies on the backdrop being the last subview, as
             // openMarkedButtonBehindPopover() leaves it.
             static_cast<PopoverBackdrop &>(*popover).setClosesOnEscape(true);
         }},
        {"nothing, because a question has opened",
         [&] {
             const auto asking = std::make_shared<AskingScreen>();
             asking->ask = present(button(count(), true));
             open({asking});
         },
         1},
    };
    for (const auto &each : cases) {
        each.open();
        driver.settle();
        driver.press(each.key);
        driver.wait(0.7);
        driver.tap(place);
        EXPECT_EQ(presses, each.pressesAtOnce) << each.closed;
        driver.wait(0.6);
        // This place is about 141 points from the former one, so the tap isn't taken for a
        // repetition of the ignored one.
        driver.tap(place + QPointF(100, 100));
        EXPECT_EQ(presses, each.pressesAtOnce + 1) << each.closed;
    }
}

TEST_F(HastyTapsTests, PlaceReachesEquallyFarInEachDirection)
{
    for (const QPointF &direction : {QPointF(-1, 0), QPointF(1, 0), QPointF(0, -1), QPointF(0, 1)}) {
        // The expected count follows HastyTaps::samePlace, which has to lie between these
        // distances for the test to check both sides of the limit.
        for (const double distance : {19.5, 20.5}) {
            open({screen({button(push(button(count(), true)))})});
            driver.tap(place);
            driver.settle();
            driver.tap(place + direction * distance);
            EXPECT_EQ(presses, distance > HastyTaps::samePlace ? 1 : 0) << direction.x() << ", " << direction.y();
        }
    }
}

TEST_F(HastyTapsTests, NewListScrollsAtOnce)
{
    const auto list = std::make_shared<UIScrollView>();
    list->setContentSize({375, 2000});
    open({screen({button(push(list))})});
    driver.tap(place);
    driver.settle();
    // A drag can't be a hasty second tap, so the list must follow it although it is new.
    driver.drag(place, place - QPointF(0, 200));
    // Less than the 200 points of the drag, as part of the way may be used up before scrolling
    // begins.
    EXPECT_GT(list->contentOffset().y(), 100);
}

TEST_F(HastyTapsTests, NewTextFieldIsNotEditedAtOnce)
{
    const auto field = std::make_shared<UITextField>();
    open({screen({button(push(field))})});
    driver.tap(place);
    driver.wait(0.6);
    // Comes 0.65 s after the first tap started and is ignored. The next one comes after 1.3 s and
    // counts.
    driver.tap(place);
    EXPECT_FALSE(field->isFirstResponder());
    driver.wait(0.6);
    driver.tap(place);
    EXPECT_TRUE(field->isFirstResponder());
}

TEST_F(HastyTapsTests, TapCountsAfterScrolling)
{
    for (const double distance : {3, 15, 30}) {
        const auto list = std::make_shared<UIScrollView>();
        const auto marked = button(count(), true);
        marked->setFrame({0, 0, 375, 2000});
        list->setContentSize(marked->frame().size());
        list->addSubview(marked);
        open({screen({button(push(list))})});
        driver.tap(place);
        driver.settle();
        // Starts 18 points to the side, so that the finger isn't exactly where the first tap was.
        const QPointF beside = place + QPointF(18, 0);
        driver.touch(beside);
        driver.moveTo(beside - QPointF(0, distance));
        driver.wait(0.2); // otherwise the next tap would only stop the list
        driver.lift();
        driver.tap(place);
        // Only the way that the list was dragged matters for the expected count. After 15 points
        // the finger is about 23.4 from the first tap, as 18 * 18 + 15 * 15 = 549, but this isn't
        // what is compared.
        EXPECT_EQ(presses, distance > HastyTaps::samePlace ? 1 : 0) << distance;
    }
}

TEST_F(HastyTapsTests, SlideOnButtonIsTap)
{
    const QPointF end = place + QPointF(30, 0);
    // The slide takes the place of the first, second or third tap. The first opens the marked
    // button, and the others fall on it and are ignored.
    for (const int slidingTap : {1, 2, 3}) {
        for (const QPointF &next : {place, end}) {
            open({screen({button(push(button(count(), true)))})});
            for (int tap = 1; tap < slidingTap; ++tap) {
                driver.tap(place);
                driver.settle();
            }
            driver.drag(place, end);
            driver.settle();
            // Both ends of the slide count as its place, although they are 30 points apart, so a
            // tap on either is still a repetition.
            driver.tap(next);
            EXPECT_EQ(presses, 0) << slidingTap << ", " << next.x();
        }
    }
}

TEST_F(HastyTapsTests, DoubleClickOnBackLeavesOneScreenWithoutAnimations)
{
    setReducesMotion(true);
    // After 0.3 s the second tap is taken for part of a double click, and only one of three
    // screens is left behind. After 0.5 s it goes back once more.
    for (const auto &[pause, left] : {std::pair(0.3, 2U), std::pair(0.5, 1U)}) {
        open({screen({}), screen({}), screen({})});
        const QPointF back(20, 42);
        driver.tap(back);
        driver.wait(pause - 0.05); // the tap took 0.05 s
        driver.tap(back);
        driver.settle();
        EXPECT_EQ(navigation->viewControllers().size(), left) << pause;
    }
}

TEST_F(HastyTapsTests, OtherButtonCountsAfterPressIsTakenBack)
{
    int refusals = 0;
    const auto page = std::make_shared<UIView>();
    const auto accept = button(count(), true), refuse = button([&] { ++refusals; }, true);
    accept->setFrame({0, 300, 180, 44});
    refuse->setFrame({185, 300, 180, 44});
    page->addSubview(accept);
    page->addSubview(refuse);
    open({screen({page})});
    const QPointF other = refuse->frame().center();
    // The finger leaves the first button before it is lifted, so nothing is accepted. The tap that
    // follows at the end of the slide must then count at once.
    driver.drag(accept->frame().center(), other);
    driver.tap(other);
    EXPECT_EQ(presses, 0);
    EXPECT_EQ(refusals, 1);
}

TEST_F(HastyTapsTests, TapAfterIgnoredOneThatSlidOffButtonIsIgnored)
{
    const auto page = std::make_shared<UIView>();
    const auto pay = button(count(), true);
    pay->setFrame({50, 278, 100, 44});
    page->addSubview(pay);
    open({screen({button(push(page))})});
    driver.tap(place);
    driver.settle();
    // The button ends at 278 + 44 = 322, and the finger is lifted at 350. The press had begun on a
    // button that was still new, so sliding off it must not make the next tap count.
    driver.drag(place, place + QPointF(0, 50));
    driver.tap(place);
    EXPECT_EQ(presses, 0);
}

TEST_F(HastyTapsTests, SlideOffButtonAndBackIsTap)
{
    const auto page = std::make_shared<UIView>();
    const auto next = button(push(button(count(), true)));
    next->setFrame({50, 278, 100, 44});
    page->addSubview(next);
    open({screen({page})});
    driver.touch(place);
    // 360 is below the button, but the finger returns before it is lifted, so the button is
    // pressed and the next screen opens.
    driver.moveTo(place + QPointF(0, 60));
    driver.moveTo(place);
    driver.lift();
    driver.settle();
    // The detour of 60 points must not pass for scrolling, so this is still a second tap in the
    // same place.
    driver.tap(place);
    EXPECT_EQ(presses, 0);
}
