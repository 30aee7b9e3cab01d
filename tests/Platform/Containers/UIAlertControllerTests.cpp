/*
 * Checks how alerts and action sheets open, close and report the choice, using a Driver that taps
 * and types into a window. The usual path is to present, let the driver settle so that animations
 * are over, act, and then compare what was recorded. Action handlers and delegates append to lists
 * instead of setting flags, so a second call, a wrong button or a wrong order shows up as well.
 * Some tests also check ownership, by counting references or watching a weak one.
 */
#include "Platform/Containers/Alerts/UIActionSheet.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Containers/UIPopoverController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

namespace {

class UIAlertControllerTests : public testing::Test
{
protected:
    UIAlertControllerTests() { driver.open(root); }

    // Builds an alert with a Cancel action "Keep" and a Destructive action "Delete". Its handlers
    // note the title, and add " too early" if root is still presenting something at that moment.
    // Comparing with the plain title therefore also proves that the action ran after the
    // dismissal.
    std::shared_ptr<UIAlertController> question(UIAlertControllerStyle style)
    {
        const auto alert = std::make_shared<UIAlertController>("Sure?", "There is no way back.", style);
        for (const auto &[title, actionStyle] :
             {std::pair("Keep", UIAlertActionStyle::Cancel), {"Delete", UIAlertActionStyle::Destructive}}) {
            alert->addAction(std::make_shared<UIAlertAction>(title, actionStyle, [this](UIAlertAction &action) {
                chosen << action.title() + (root->presentedViewController() ? " too early" : "");
            }));
        }
        return alert;
    }

    Driver driver;
    std::shared_ptr<UIViewController> root = std::make_shared<UIViewController>();
    QStringList chosen;
};

} // namespace

TEST_F(UIAlertControllerTests, RunsChosenActionOnceAfterDismissal)
{
    for (const auto style : {UIAlertControllerStyle::Alert, UIAlertControllerStyle::ActionSheet}) {
        root->presentViewController(question(style), true);
        driver.settle();
        EXPECT_TRUE(driver.sees("There is no way back."));
        const QPointF place = driver.find(button("Delete")).frame().center();
        driver.tap(place);
        // The place was looked up before the first tap, so this one hits the same spot even while
        // the alert is leaving. A second run of the action would make the list {"Delete",
        // "Delete"}.
        driver.tap(place);
        driver.settle();
        EXPECT_EQ(std::exchange(chosen, {}), QStringList{"Delete"});
    }
}

TEST_F(UIAlertControllerTests, OutsideTouchCancelsSheetButNotAlert)
{
    const struct
    {
        UIAlertControllerStyle style;
        bool isTablet;
        QStringList chosen;
    } cases[] = {
        {UIAlertControllerStyle::Alert, false, {}},
        {UIAlertControllerStyle::ActionSheet, false, {"Keep"}},
        {UIAlertControllerStyle::ActionSheet, true, {"Keep"}},
    };
    for (const auto &[style, isTablet, expected] : cases) {
        Device::setTablet(isTablet);
        const auto alert = question(style);
        root->presentViewController(alert, false);
        driver.settle();
        // The tablet sheet shows no cancel button, yet a touch outside it must still run the
        // "Keep" action, as the third case expects.
        EXPECT_EQ(driver.sees(button("Keep")), !isTablet);
        driver.wait(1); // the place of the last tap
        driver.tap(QPointF(20, 40));
        driver.settle();
        EXPECT_EQ(std::exchange(chosen, {}), expected);
        // Needed for the plain alert, which the outside touch leaves open; it would otherwise
        // still be up when the next case presents.
        root->dismissViewController(false);
        driver.settle();
    }
}

TEST_F(UIAlertControllerTests, AlertCanDestroyItsOwnWindow)
{
    // The alert owns the window it is shown in, while that window's root controller presents the
    // alert, so the two keep each other alive. Letting go of the window in viewDidDisappear breaks
    // the ring, at a time when the dismissal is still calling into the alert.
    struct Floating : UIAlertController
    {
        using UIAlertController::UIAlertController;
        void viewDidDisappear(bool) override
        {
            above->setHidden(true);
            above.reset();
        }
        std::shared_ptr<UIWindow> above = std::make_shared<UIWindow>();
    };
    const auto alert = std::make_shared<Floating>("Sure?", "", UIAlertControllerStyle::Alert);
    alert->addAction(
        std::make_shared<UIAlertAction>("Yes", UIAlertActionStyle::Default, [&](UIAlertAction &) { chosen << "Yes"; }));
    alert->above->setRootViewController(std::make_shared<UIViewController>());
    alert->above->setWindowLevel(UIWindowLevelAlert + 1);
    alert->above->makeKeyAndVisible();
    alert->above->rootViewController()->presentViewController(alert, true);
    driver.settle();
    driver.tap("Yes");
    EXPECT_EQ(chosen, QStringList{"Yes"});
    EXPECT_EQ(alert->above, nullptr);
    EXPECT_EQ(UIApplication::shared().keyWindow(), driver.window().get());
    // Only the local variable may still hold the alert; a higher count would mean that the window
    // or the presentation kept it.
    EXPECT_EQ(alert.use_count(), 1);
}

TEST_F(UIAlertControllerTests, FocusesTextFieldAndReturnRunsDefaultAction)
{
    QString entered;
    const auto alert = std::make_shared<UIAlertController>("New list", "", UIAlertControllerStyle::Alert);
    alert->addTextField([](UITextField &field) { field.setPlaceholder("Name"); });
    alert->addAction(std::make_shared<UIAlertAction>("Cancel", UIAlertActionStyle::Cancel));
    // Captures a plain pointer, because the alert owns its actions and a shared one would keep it
    // alive for good.
    alert->addAction(std::make_shared<UIAlertAction>(
        "Create", UIAlertActionStyle::Default,
        [&, alert = alert.get()](UIAlertAction &) { entered = alert->textFields().front()->text(); }));
    root->presentViewController(alert, true);
    driver.settle();
    // The alert is centred in the space above the keyboard: with the keyboard's top at 400, its
    // centre must lie at 200, give or take 1.
    EXPECT_NEAR(alert->view()->frame().center().y(), UIKeyboard::shared().frame().top() / 2, 1);
    EXPECT_EQ(alert->textFields().front()->superview()->bounds().top(), 0) << "The title must not be scrolled away";
    driver.type("Summer");
    driver.press(Qt::Key_Return);
    EXPECT_EQ(entered, "Summer");
    EXPECT_FALSE(driver.sees("New list"));
    EXPECT_TRUE(UIKeyboard::shared().frame().isEmpty());
}

TEST_F(UIAlertControllerTests, EscapeCancelsWhileTyping)
{
    const auto alert = question(UIAlertControllerStyle::Alert);
    alert->addTextField();
    root->presentViewController(alert, true);
    driver.settle();
    // Makes sure the field has the focus, or the test would not show that Escape gets past it to
    // the alert.
    ASSERT_TRUE(alert->textFields().front()->isFirstResponder());
    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_EQ(chosen, QStringList("Keep"));
}

TEST_F(UIAlertControllerTests, ReturnPressesOnlyButton)
{
    const auto field = std::make_shared<UITextField>(QRectF(0, 0, 200, 40));
    root->view()->addSubview(field);
    field->becomeFirstResponder();
    const auto notice = std::make_shared<UIAlertController>("Sold out", "", UIAlertControllerStyle::Alert);
    notice->addAction(std::make_shared<UIAlertAction>("OK", UIAlertActionStyle::Cancel,
                                                      [this](UIAlertAction &action) { chosen << action.title(); }));
    // Return presses a lone button even if its style is Cancel, but does nothing when there are
    // two without a default. Focus tells the same story: it returns to the field once the notice
    // closes, and stays away while the question is open. The question comes last because nothing
    // closes it.
    for (const auto &[alert, pressed] :
         {std::pair(notice, QStringList("OK")), {question(UIAlertControllerStyle::Alert), QStringList()}}) {
        root->presentViewController(alert, true);
        driver.settle();
        driver.press(Qt::Key_Return);
        driver.settle();
        EXPECT_EQ(std::exchange(chosen, {}), pressed);
        EXPECT_EQ(field->isFirstResponder(), !pressed.isEmpty());
    }
}

TEST_F(UIAlertControllerTests, EscapeClosesSheetAboveAnOpenPopover)
{
    Device::setTablet(true);
    const auto popover = std::make_shared<UIPopoverController>(std::make_shared<UIViewController>());
    popover->presentPopoverFromRect({10, 10, 10, 10}, root->view(), UIPopoverArrowDirectionAny, false);
    // One Escape may close only the topmost layer, with or without a cancel button. The popover
    // stays open through both passes, and the second sheet is shown from it again.
    for (const bool hasCancelButton : {true, false}) {
        const auto sheet = std::make_shared<UIActionSheet>("Photo", nullptr);
        sheet->addButtonWithTitle("Take one");
        if (hasCancelButton)
            sheet->setCancelButtonIndex(sheet->addButtonWithTitle("Cancel"));
        sheet->showInView(*popover->contentViewController()->view());
        driver.settle();
        ASSERT_TRUE(driver.sees("Take one"));
        driver.press(Qt::Key_Escape);
        driver.settle();
        EXPECT_FALSE(sheet->isVisible());
        EXPECT_TRUE(popover->isPopoverVisible());
    }
}

// Same rule as in the test before, but here the popover is a controller presented by root, so
// root's presentedViewController tells whether it survived.
TEST_F(UIAlertControllerTests, EscapeClosesSheetAbovePresentedPopover)
{
    Device::setTablet(true);
    const auto popover = std::make_shared<UIViewController>();
    popover->setModalPresentationStyle(UIModalPresentationStyle::Popover);
    popover->popoverPresentationController()->setSourceView(root->view().get());
    root->presentViewController(popover, false);
    driver.settle();
    const auto sheet = std::make_shared<UIActionSheet>("Photo", nullptr);
    sheet->addButtonWithTitle("Take one");
    sheet->setCancelButtonIndex(sheet->addButtonWithTitle("Cancel"));
    sheet->showInView(*popover->view());
    driver.settle();
    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_FALSE(sheet->isVisible());
    EXPECT_EQ(root->presentedViewController(), popover);
}

TEST_F(UIAlertControllerTests, ActionSheetCallsDelegateAtEachStep)
{
    struct Heard : Object, UIActionSheetDelegate
    {
        void actionSheetWillPresent(UIActionSheet &) override { steps << "comes"; }
        void actionSheetDidPresent(UIActionSheet &) override { steps << "there"; }
        void actionSheetClickedButton(UIActionSheet &, int index) override
        {
            steps << QString("clicked %1").arg(index);
        }
        void actionSheetWillDismiss(UIActionSheet &, int index) override { steps << QString("goes %1").arg(index); }
        void actionSheetDidDismiss(UIActionSheet &, int index) override { steps << QString("gone %1").arg(index); }
        QStringList steps;
    };
    const auto events = std::make_shared<Heard>();
    // The only strong reference held by the test ends with the block, so the sheet has to stay
    // alive by itself while it is shown, and be released after its last delegate call.
    Weak<UIActionSheet> remains;
    {
        const auto sheet = std::make_shared<UIActionSheet>("Photo", events);
        sheet->addButtonWithTitle("Take one");
        sheet->addButtonWithTitle("Choose one");
        sheet->setCancelButtonIndex(sheet->addButtonWithTitle("Cancel"));
        sheet->showInView(*root->view());
        remains = sheet;
    }
    driver.settle();
    driver.tap("Choose one");
    // Buttons count from 0 in the order they were added, so "Choose one" is 1, and the same index
    // goes to the click and both dismissal calls.
    EXPECT_EQ(events->steps, (QStringList{"comes", "there", "clicked 1", "goes 1", "gone 1"}));
    EXPECT_FALSE(remains);
}

TEST_F(UIAlertControllerTests, OutsideTouchDismissesSheetWithoutCancelButtonOnTablets)
{
    struct Heard : Object, UIActionSheetDelegate
    {
        void actionSheetDidDismiss(UIActionSheet &, int index) override { indices << index; }
        QList<int> indices;
    };
    Device::setTablet(true);
    const auto events = std::make_shared<Heard>();
    auto sheet = std::make_shared<UIActionSheet>("Photo", events);
    sheet->addButtonWithTitle("Take one");
    // Shows the same sheet twice to prove it can be reused. With no cancel button the delegate
    // hears -1, once per round, so the list is {-1} and then {-1, -1}.
    for (int times = 1; times <= 2; ++times) {
        sheet->showInView(*root->view());
        driver.settle();
        ASSERT_TRUE(driver.sees("Take one"));
        driver.wait(1); // the place of the last tap
        driver.tap(QPointF(5, 660));
        driver.settle();
        EXPECT_FALSE(sheet->isVisible());
        EXPECT_EQ(events->indices, QList<int>(times, -1));
    }
    // After both rounds nothing but the test may hold the sheet, so dropping this reference must
    // destroy it.
    const Weak<UIActionSheet> remains = sheet;
    sheet.reset();
    EXPECT_FALSE(remains);
}
