/*
 * Taps through an IPadViewController on a simulated tablet to check how it opens and closes sheets
 * and popovers, and how its menu buttons follow the shared TabletMenuState. Two RecordingScreens
 * take part: one is the root of the window's navigation controller, the other becomes the root of
 * a sheet above it. Their call lists tell which of the two was notified, and in what order. Most
 * steps end with driver.settle(), so that the next check or tap meets the finished layout rather
 * than a moving one.
 */
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"
#include "UI/ScreensUnderTest.h"
#include "iPadUI/Root/IPadViewController.h"
#include "iPadUI/Root/IpadModalSheetDismissableViewController.h"
#include "iPadUI/Root/TabletMenuState.h"

namespace {

// Only reloadHotels() goes on to the base class, because passing the reload down to the sheet is
// base behaviour under test. The other overrides just note the call, so their base versions don't
// run here.
class RecordingScreen : public IPadViewController
{
public:
    void reloadHotels() override
    {
        calls << "reloadHotels";
        IPadViewController::reloadHotels();
    }
    void resetDates() override { calls << "resetDates"; }
    void willDismissModelViewController(IPadModelViewController &) override { calls << "willDismiss"; }
    void modelViewControllerDidDismiss(IPadModelViewController &) override { calls << "didDismiss"; }

    QStringList calls;
};

class IPadViewControllerTests : public ScreensUnderTest
{
protected:
    IPadViewControllerTests()
    {
        useTablet({1024, 768});
        driver.open(std::make_shared<UINavigationController>(screen));
    }
    void showSheet()
    {
        // The callback hands out the same inSheet on each call, so a test can prepare that screen
        // beforehand and read its calls afterwards.
        presentInSheet(*screen, [this] { return inSheet; });
        driver.settle();
    }

    const std::shared_ptr<RecordingScreen> screen = std::make_shared<RecordingScreen>();
    const std::shared_ptr<RecordingScreen> inSheet = std::make_shared<RecordingScreen>();
};

} // namespace

TEST_F(IPadViewControllerTests, BackButtonResetsDatesAndClosesSheet)
{
    showSheet();
    driver.tap(button("Back"));
    EXPECT_EQ(inSheet->calls, QStringList{"resetDates"});
    EXPECT_EQ(screen->calls, QStringList({"willDismiss", "didDismiss"}));
    EXPECT_FALSE(screen->currentModelVC());
}

// The screen is pushed above an empty root here, so it has a Back button of its own beneath the
// sheet's. The first tap closes the sheet and the second pops the screen, which leaves one
// controller.
TEST_F(IPadViewControllerTests, BackCountsAgainAsSoonAsSheetIsClosed)
{
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    navigation->pushViewController(screen, false);
    driver.open(navigation);
    UIScreen::main().resize({768, 1024}, 1); // the sheet fills it
    showSheet();
    // The point is kept because the sheet's button is gone after the first tap; the second tap
    // must land on whatever lies there then.
    const QPointF place = driver.find(button("Back")).frame().center();
    for (int taps = 0; taps < 2; ++taps) {
        driver.tap(place);
        driver.settle();
    }
    EXPECT_EQ(navigation->viewControllers().size(), 1);
}

// Popping the root of an ordinary navigation stack returns nothing. In a sheet it returns the root
// and closes the sheet, and the presenter hears willDismiss without didDismiss.
TEST_F(IPadViewControllerTests, PoppingRootClosesSheet)
{
    showSheet();
    EXPECT_EQ(screen->currentModelVC()->popViewController(true), inSheet);
    driver.settle();
    EXPECT_EQ(screen->calls, QStringList{"willDismiss"});
}

TEST_F(IPadViewControllerTests, SheetStillReloadsAfterItClosedAnotherScreen)
{
    showSheet();
    inSheet->presentViewController(std::make_shared<UIViewController>(), false);
    driver.settle();
    // Dismissing through the sheet's controller removes the screen that lies above it, not the
    // sheet. The missing willDismiss in the calls below confirms this, and the reload still
    // reaches inSheet.
    screen->currentModelVC()->dismissViewController(false);
    driver.settle();
    screen->reloadHotels();
    EXPECT_EQ(screen->calls, QStringList{"reloadHotels"});
    EXPECT_EQ(inSheet->calls, QStringList{"reloadHotels"});
}

TEST_F(IPadViewControllerTests, IgnoresHeldButtonInClosingSheet)
{
    const auto reserve = std::make_shared<UIControl>(QRectF(100, 300, 200, 60));
    int reservations = 0;
    reserve->onTap([&] { ++reservations; });
    inSheet->view()->addSubview(reserve);
    showSheet();
    // Window coordinates are taken while the sheet stands still, since the control moves along
    // with a closing sheet.
    const QPointF finger = reserve->convertPointTo(reserve->bounds().center(), nullptr);
    // The first round proves that a 0.2 second hold counts as a tap, making one reservation. The
    // second closes the sheet under the resting finger, so lifting it must leave the count at one.
    for (const bool isClosed : {false, true}) {
        driver.touch(finger);
        if (isClosed)
            screen->currentModelVC()->actionClose();
        driver.wait(0.2);
        driver.lift();
        EXPECT_EQ(reservations, 1) << isClosed;
    }
    driver.settle();
    EXPECT_FALSE(screen->currentModelVC());
}

TEST_F(IPadViewControllerTests, OnlyTapOutsideClosesDismissableSheet)
{
    screen->presentViewController(std::make_shared<IpadModalSheetDismissableViewController>(inSheet), true);
    driver.settle();
    // On the 1024 point wide screen, x = 160 lies within the sheet and x = 20 beside it.
    driver.tap(QPointF(160, 400));
    driver.settle();
    EXPECT_TRUE(screen->currentModelVC());
    driver.tap(QPointF(20, 400));
    driver.settle();
    EXPECT_FALSE(screen->currentModelVC());
}

TEST_F(IPadViewControllerTests, ShowsOnePopoverThatFollowsItsButton)
{
    screen->showPopover(std::make_shared<UIViewController>(), screen->btnMyResvana(), {320, 300});
    const auto first = screen->currentPopover();
    // The second popover is asked for before the first has settled, so replacing must also work in
    // the middle of an appearance.
    screen->showPopover(std::make_shared<UIViewController>(), screen->btnMyResvana(), {320, 300});
    driver.settle();
    EXPECT_FALSE(first->isPopoverVisible());

    UIScreen::main().resize({768, 1024}, 1);
    driver.settle();
    // After the turn the popover must have moved with its button: at 320 wide and flush right its
    // left edge is 768 - 320 = 448, and Done may begin 30 points to either side.
    EXPECT_NEAR(driver.find(button("Done")).frame().left(), 768 - 320, 30);
    driver.tap(button("Done"));
    EXPECT_FALSE(screen->currentPopover());
}

// The first tap beside the popover takes the focus from the field and leaves the form open, so
// typed text isn't lost by one stray tap. The second tap closes it.
TEST_F(IPadViewControllerTests, FirstTapBesidePopoverOnlyEndsEditing)
{
    const auto form = std::make_shared<UIViewController>();
    const auto name = std::make_shared<UITextField>(QRectF(10, 10, 200, 40));
    form->view()->addSubview(name);
    screen->showPopover(form, screen->btnMyResvana(), {320, 300});
    driver.settle();
    name->becomeFirstResponder();
    driver.type("Ada");
    const auto tapBeside = [&] {
        driver.tap(QPointF(50, 300));
        driver.settle();
    };
    tapBeside();
    EXPECT_TRUE(screen->currentPopover());
    EXPECT_FALSE(name->isFirstResponder());
    tapBeside();
    EXPECT_FALSE(screen->currentPopover());
}

TEST_F(IPadViewControllerTests, MenuButtonsFollowStateAndRoutes)
{
    EXPECT_FALSE(driver.sees(button("Messages")));
    bool isOpened = false;
    // The assignment is also the handler's result, so it returns true.
    const auto route = provideRoute<TabletSettingsRoute>([&](auto &, const auto &) { return isOpened = true; });
    TabletMenuState::shared().setMessagingEnabled(true);
    TabletMenuState::shared().setUnreadThreads(2);
    TabletMenuState::shared().setNotViewedResvanas(3);
    driver.settle();
    EXPECT_EQ(driver.find(button("Messages")).value(), "2");
    EXPECT_EQ(driver.find(button("Account")).value(), "3");
    driver.tap(button("Settings"));
    EXPECT_TRUE(isOpened);
}

// The language changes while the screen is open, so the badge has to be laid out again. Its centre
// is mirrored within the button: at width 100, a badge at 80 moves to 20.
TEST_F(IPadViewControllerTests, BadgesFollowReadingDirection)
{
    TabletMenuState::shared().setNotViewedResvanas(3);
    driver.settle();
    const auto badgeCenter = [&] { return screen->btnMyResvana()->subviews().back()->center().x(); };
    const double leftToRight = badgeCenter();
    speak("he");
    driver.settle();
    EXPECT_EQ(badgeCenter(), screen->btnMyResvana()->bounds().width() - leftToRight);
}
