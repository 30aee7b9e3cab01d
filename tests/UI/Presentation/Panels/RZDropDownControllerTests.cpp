/*
 * Follows a drop-down panel from presentation to dismissal and checks both its frame and the order
 * of its callbacks. The content screen and the fixture, as the panel's delegate, write to one list
 * of events, so the list shows how the two kinds of callback interleave. present() makes a new
 * panel with new content, and mayDismiss decides how the fixture answers when a dismissal is
 * requested.
 */
#include "UI/Presentation/Panels/RZDropDownController.h"

#include "Platform/Controls/UIControl.h"
#include "Support/Driver.h"
#include "Support/RecordingScreen.h"
#include "UI/Presentation/Panels/RZDropDownControllerDelegate.h"

#include <gtest/gtest.h>

namespace {

class Content : public RecordingScreen, public RZDropDownContent
{
public:
    using RecordingScreen::RecordingScreen;
    // Makes the height depend on the width, so a window 320 wide gives a panel 160 high.
    double heightForDropDownFittingWidth(double width) override { return width / 2; }
};

class RZDropDownControllerTests : public testing::Test, public Object, public RZDropDownControllerDelegate
{
protected:
    RZDropDownControllerTests() { driver.open(screen); }

    void present(bool animated)
    {
        dropDown = std::make_shared<RZDropDownController>(std::make_shared<Content>("Search", events));
        dropDown->setDelegate(this);
        dropDown->presentOnViewController(*screen, animated);
    }

    bool shouldDismissDropDown(RZDropDownController &, bool programmatically) override
    {
        // The question is recorded before it is answered, so refused dismissals show up in the
        // list as well.
        events << (programmatically ? "asked by code" : "asked by the user");
        return mayDismiss;
    }
    void didPresentDropDown(RZDropDownController &) override { events << "presented"; }
    void didDismissDropDown(RZDropDownController &) override { events << "dismissed"; }

    Driver driver{{320, 600}};
    const std::shared_ptr<UIViewController> screen = std::make_shared<UIViewController>();
    QStringList events;
    std::shared_ptr<RZDropDownController> dropDown;
    bool mayDismiss = true;
};

} // namespace

TEST_F(RZDropDownControllerTests, PanelSlidesDownAndBackUp)
{
    for (const bool animated : {true, false}) {
        events.clear();
        present(animated);
        // A second request for a panel that is already presented must change nothing: there is
        // still one child controller, and the events appear once.
        dropDown->presentOnViewController(*screen, animated);
        driver.settle();
        EXPECT_EQ(dropDown->view()->frame(), QRectF(0, 0, 320, 160));
        EXPECT_EQ(screen->childViewControllers().size(), 1u);
        // This tap is inside the panel, which ends at y = 160, and must leave no event; the next
        // one is outside and closes it.
        driver.tap(QPointF(160, 80));
        driver.tap(QPointF(160, 400));
        driver.settle();
        EXPECT_FALSE(dropDown->isPresented());
        EXPECT_TRUE(screen->childViewControllers().empty());
        EXPECT_EQ(events,
                  QStringList({"Search comes", "Search is there", "presented", "asked by the user", "Search goes",
                               "Search is gone", "dismissed"}));
    }
}

TEST_F(RZDropDownControllerTests, SecondTapOutsidePressesNothingBehind)
{
    int presses = 0;
    const auto behind = std::make_shared<UIControl>(screen->view()->bounds());
    behind->onTap([&] { ++presses; });
    // Added before the panel is presented, so the panel and whatever catches taps outside it lie
    // on top.
    screen->view()->addSubview(behind);
    present(true);
    driver.settle();
    const QPointF outside(160, 400);
    driver.tap(outside);
    // Too short for a settle: the second tap arrives shortly after the first has started the
    // dismissal, and must still not reach the control behind.
    driver.wait(0.2);
    driver.tap(outside);
    driver.settle();
    EXPECT_FALSE(dropDown->isPresented());
    EXPECT_EQ(presses, 0);
}

TEST_F(RZDropDownControllerTests, EscapeClosesAPresentedScreenFirstAndThenThePanel)
{
    present(false);
    // This screen covers the panel, so the first Escape belongs to it and the panel has to stay.
    screen->presentViewController(std::make_shared<UIViewController>(), false);
    driver.settle();
    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_FALSE(screen->presentedViewController());
    EXPECT_TRUE(dropDown->isPresented());

    driver.press(Qt::Key_Escape);
    driver.settle();
    EXPECT_FALSE(dropDown->isPresented());
}

TEST_F(RZDropDownControllerTests, DelegateCanVetoDismissal)
{
    present(false);
    mayDismiss = false;
    events.clear();
    // An upward drag counts as a request by the user and dismiss() as one by code. Both ask the
    // delegate once, and after the refusal neither sends a further event.
    driver.drag({160, 120}, {160, 20});
    dropDown->dismiss(true);
    driver.settle();
    EXPECT_EQ(events, QStringList({"asked by the user", "asked by code"}));
    EXPECT_TRUE(dropDown->isPresented());
}

TEST_F(RZDropDownControllerTests, ASecondDismissalIsIgnored)
{
    present(true);
    driver.wait(0.2);
    // Drops what the opening has logged in its first 0.2 seconds. The list below therefore also
    // shows that no opening event follows once the dismissal has begun.
    events.clear();
    dropDown->dismiss(true);
    // Ignored before the delegate is reached, so there is only one question in the list.
    dropDown->dismiss(true);
    driver.settle();
    EXPECT_EQ(events, QStringList({"asked by code", "Search goes", "Search is gone", "dismissed"}));
}
