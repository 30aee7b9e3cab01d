/*
 * Checks a sheet that slides up with an action view under a header with a button, and above all
 * what its dismissal callback reports. The fixture keeps one presenter for the whole test and
 * shows it repeatedly; its callback appends dismissedByButton() to answers, so the vector holds
 * one entry per dismissal, in order. Several tests leave out the settle on purpose, to act while
 * the sheet is still closing.
 */
#include "UI/Presentation/Panels/RZModalActionViewPresenter.h"

#include "Platform/Controls/UIControl.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"
#include "UI/Presentation/Panels/RZContainerActionView.h"

#include <gtest/gtest.h>

namespace {

class RZModalActionViewPresenterTests : public testing::Test
{
protected:
    RZModalActionViewPresenterTests()
    {
        presenter->setActionView(std::make_shared<UIView>(QRectF(0, 0, 300, 216)));
        driver.open(screen);
    }

    void show()
    {
        presenter->showModalToView(*screen);
        driver.settle();
    }
    // The container view belongs to a window only while the sheet is shown, including the time it
    // needs to slide out.
    bool isOnScreen() const { return presenter->containerActionView()->window(); }
    static constexpr QPointF besideSheet{160, 60};

    Driver driver{{320, 600}};
    const std::shared_ptr<UIView> screen = std::make_shared<UIView>(QRectF(0, 0, 320, 600));
    std::vector<bool> answers; // of every dismissal
    // Declared after answers, so the vector exists before the callback that writes to it.
    const std::shared_ptr<RZModalActionViewPresenter> presenter = std::make_shared<RZModalActionViewPresenter>(
        [this](RZModalActionViewPresenter &dismissed) { answers.push_back(dismissed.dismissedByButton()); });
};

} // namespace

TEST_F(RZModalActionViewPresenterTests, OnlyTheButtonConfirmsUnlessThereIsNone)
{
    show();
    // The header adds 65 to the action view's 216, as 10 + 45 + 10 around the button: 216 + 65 =
    // 281, and 600 - 281 = 319. The width grows from 300 to the full 320.
    EXPECT_EQ(presenter->containerActionView()->frame(), QRectF(0, 319, 320, 281));
    driver.tap("Done");
    show();
    driver.tap(besideSheet);
    driver.settle();
    show();
    // Starts in the header, which reaches from 319 to 384, and pulls the sheet down by 100. This
    // closes it without confirming.
    driver.drag({160, 340}, {160, 440});
    driver.settle();
    EXPECT_FALSE(isOnScreen());

    presenter->setShowDismissButton(false);
    show();
    EXPECT_FALSE(driver.sees("Done"));
    driver.tap(besideSheet);
    driver.settle();
    // In order: the button, a tap beside the sheet, the drag, and a tap beside it when there is no
    // button. Only in the last case does a tap outside count as confirmation.
    EXPECT_EQ(answers, (std::vector<bool>{true, false, false, true}));
    EXPECT_FALSE(isOnScreen());
}

TEST_F(RZModalActionViewPresenterTests, ConfirmationIsResetWhenShownAgain)
{
    show();
    driver.tap("Done");
    show();
    presenter->dismissActionViewAnimated(true);
    // Read without settling, so the callback has to run when the dismissal starts and not when its
    // animation ends.
    EXPECT_EQ(answers, (std::vector<bool>{true, false}));
}

TEST_F(RZModalActionViewPresenterTests, StaleDismissalDoesNotHideNewPresentation)
{
    show();
    presenter->dismissActionViewAnimated(true);
    driver.wait(0.1);
    // Shown again 0.1 seconds into the closing animation. When that animation ends, it must not
    // take the new presentation off the screen or leave input blocked.
    presenter->showModalToView(*screen);
    driver.settle();
    EXPECT_TRUE(isOnScreen());
    EXPECT_TRUE(presenter->isBeingPresented());
    EXPECT_FALSE(UIApplication::shared().isIgnoringInteractionEvents());

    presenter->dismissActionViewAnimated(false);
    EXPECT_FALSE(isOnScreen());
    // Nothing is shown any more, so this call adds no answer; the two come from the animated
    // dismissal and the immediate one.
    presenter->dismissActionViewAnimated(false);
    EXPECT_EQ(answers.size(), 2u);
}

TEST_F(RZModalActionViewPresenterTests, DoubleClickThatClosesPressesNothingBehind)
{
    int presses = 0;
    const auto behind = std::make_shared<UIControl>(screen->bounds());
    behind->onTap([&] { ++presses; });
    screen->addSubview(behind);
    for (const bool usesButton : {true, false}) {
        show();
        // The button has to be looked up while the sheet is shown, as its place is taken from the
        // screen.
        const QPointF point = usesButton ? driver.find("Done").frame().center() : besideSheet;
        driver.tap(point);
        driver.tap(point);
        EXPECT_EQ(presses, 0);
        driver.settle();
    }
    // The sheet has settled away, so a tap at the same point reaches the control again. This
    // proves that the zero above was not caused by a dead control.
    driver.tap(besideSheet);
    EXPECT_EQ(presses, 1);
}

TEST_F(RZModalActionViewPresenterTests, HeaderGrowsToFitTitle)
{
    presenter->setTitle("When do you arrive? Reception is open from seven until eleven at night.", false);
    show();
    const RZContainerActionView &sheet = *presenter->containerActionView();
    const QRectF title = presenter->titleLabel()->frame(), button = driver.find("Done").view().frame();
    EXPECT_EQ(title.top(), 10);
    EXPECT_GT(title.height(), 30);
    // The header stacks title and button with gaps of 10, and the button keeps 16 at both sides:
    // 320 - 32 = 288. The action view follows 10 below it and ends at the lower edge of the sheet.
    EXPECT_EQ(button, QRectF(16, title.bottom() + 10, 288, 45));
    EXPECT_EQ(sheet.actionView()->frame(), QRectF(0, button.bottom() + 10, 320, 216));
    EXPECT_NEAR(sheet.actionView()->frame().bottom(), sheet.bounds().height(), 0.01);
}
