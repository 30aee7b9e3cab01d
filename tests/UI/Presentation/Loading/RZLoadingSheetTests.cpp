/*
 * Checks loading sheets that share one queue, which displays the newest sheet allowed to show in a
 * single view over the window. Tests create sheets through the fixture, show, hide, cancel or
 * destroy them, and look at what the driver sees and whether the shared view is still in a window.
 * Several tests depend on timing: cancelling fades the view out, and taps that come too soon after
 * a sheet or screen change must not press what lies behind. Waits are therefore chosen to fall
 * inside or after those periods.
 */
#include "UI/Presentation/Loading/RZLoadingSheet.h"

#include "Core/Localization/SellingPoints.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Support/Driver.h"
#include "UI/Presentation/Loading/RZLoadingSheetQueue.h"

#include <gtest/gtest.h>

namespace {

class RZLoadingSheetTests : public testing::Test
{
protected:
    // The sheet knows the fixture's queue but is not displayed until show() is called. The caller
    // owns it, and destroying it also takes it off the screen.
    std::unique_ptr<RZLoadingSheet> sheet(const QString &message)
    {
        auto sheet = std::make_unique<RZLoadingSheet>(queue);
        sheet->setMessage(message);
        return sheet;
    }
    QStringList names()
    {
        driver.wait(0.01);
        return driver.names();
    }
    // The selling point that is currently shown.
    QString sellingPoint()
    {
        for (const QString &name : names()) {
            if (uniqueSellingPointStrings().contains(name))
                return name;
        }
        return {};
    }
    UIView &screen() const { return *queue->loadingViewController()->view(); }

    // Must stay declared before the queue: members are initialised in this order, and the queue's
    // initialiser asks the driver for its window.
    Driver driver;
    std::shared_ptr<RZLoadingSheetQueue> queue = std::make_shared<RZLoadingSheetQueue>(driver.window());
};

} // namespace

TEST_F(RZLoadingSheetTests, ShowsNewestShowableSheet)
{
    const auto first = sheet("Searching"), second = sheet("Saving");
    first->show();
    // The view has only begun to fade in, so its opacity is still about 0; the wait that follows
    // lets the fade finish.
    EXPECT_NEAR(screen().layer()->presented("opacity").toDouble(), 0, 0.1);
    driver.wait(0.4);
    second->show();
    EXPECT_TRUE(driver.sees("Saving") && !driver.sees("Searching"));
    first->show(); // already queued
    EXPECT_TRUE(driver.sees("Saving"));

    // A sheet that may not be shown keeps its place in the queue. Its message can change unseen,
    // and it comes back on top with the new text.
    second->setCanBeShown(false);
    EXPECT_TRUE(driver.sees("Searching") && !driver.sees("Saving"));
    second->setMessage("Saved");
    EXPECT_TRUE(driver.sees("Searching"));
    second->setCanBeShown(true);
    EXPECT_TRUE(driver.sees("Saved"));
    second->hide();
    EXPECT_TRUE(driver.sees("Searching"));
    EXPECT_EQ(screen().layer()->presented("opacity").toDouble(), 1);
    first->hide();
    // Hiding the last sheet in code removes the view at once, with no wait, unlike cancelling,
    // which fades.
    EXPECT_EQ(screen().window(), nullptr);
}

TEST_F(RZLoadingSheetTests, OnlyCancellableSheetsCanBeCancelled)
{
    QStringList events;
    const auto search = sheet("Searching");
    auto save = sheet("Saving");
    search->show();
    save->show();
    EXPECT_FALSE(driver.sees(button("Cancel")));
    // The callback destroys the very sheet that is calling it. The sheet must be hidden before the
    // call and must not be used after it.
    save->setCancelCallback([&] {
        events << (save->hidden() ? "cancelled" : "still there");
        save.reset();
    });
    driver.tap("Cancel");
    EXPECT_EQ(events, QStringList{"cancelled"});
    EXPECT_TRUE(driver.sees("Searching") && !driver.sees(button("Cancel")));

    search->setCancelCallback([&] { events << "search cancelled"; });
    // The position is stored because the second tap has to land there while the button is already
    // fading, and it must not cancel again.
    const QPointF place = driver.find(button("Cancel")).frame().center();
    driver.tap(place);
    driver.tap(place);
    EXPECT_EQ(events.last(), "search cancelled");
    EXPECT_EQ(events.size(), 2);
    EXPECT_NE(screen().window(), nullptr); // fades away
    driver.wait(0.4);
    EXPECT_EQ(screen().window(), nullptr);
}

TEST_F(RZLoadingSheetTests, SheetShownDuringFadeOutStaysVisible)
{
    const auto first = sheet("Searching"), second = sheet("Saving");
    first->setCancelCallback([&] {});
    first->show();
    driver.wait(0.4);
    queue->loadingViewCloseButtonPressed();
    driver.wait(0.1);
    // Shown 0.1 seconds into the fade-out, the new sheet must bring the view back to full opacity
    // immediately.
    second->show();
    EXPECT_EQ(screen().layer()->presented("opacity").toDouble(), 1);
    // Long enough for the interrupted fade to have ended; anything it still did on completion
    // would have hidden the new sheet by now.
    driver.wait(1);
    EXPECT_TRUE(driver.sees("Saving"));
    EXPECT_EQ(screen().alpha(), 1);
}

TEST_F(RZLoadingSheetTests, DestroyingSheetHidesItFromAnyThread)
{
    auto first = sheet("Searching"), second = sheet("Saving");
    first->show();
    second->show();
    second.reset();
    EXPECT_TRUE(driver.sees("Searching"));
    (void)DispatchQueue("elsewhere").sync([&] { first.reset(); });
    // The sheet was destroyed on another queue, so the view may leave the window a little later;
    // hence polling instead of an immediate check.
    driver.waitUntil([&] { return !screen().window(); });

    RZLoadingSheet lost("Never shown"); // there is no default queue
    lost.show();
    EXPECT_FALSE(lost.hidden());
}

TEST_F(RZLoadingSheetTests, BlocksKeyboardInputToCoveredViews)
{
    const auto field = std::make_shared<UITextField>(QRectF(20, 100, 200, 30));
    driver.open(field);
    field->becomeFirstResponder();
    driver.type("Rome");
    const auto wait = sheet("Searching");
    wait->show();
    // The field had focus before the sheet appeared, yet this key must not reach it.
    driver.type("!");
    EXPECT_EQ(field->text(), "Rome");
    wait->setCancelCallback([] {});
    // Escape counts as cancelling, which the callback just set makes possible. After the fade the
    // field takes keys again without being focused anew.
    driver.press(Qt::Key_Escape);
    driver.wait(0.4);
    EXPECT_TRUE(wait->hidden());
    driver.type("!");
    EXPECT_EQ(field->text(), "Rome!");
}

TEST_F(RZLoadingSheetTests, TapOnSheetIsNotRepeatedOnButtonBehind)
{
    int presses = 0;
    const auto behind = std::make_shared<UIButton>(QRectF(20, 100, 200, 44));
    behind->setTitle("Reserve now");
    behind->onTap([&] { ++presses; });
    driver.open(behind);
    auto wait = sheet("Searching");
    wait->show();
    const QPointF place = behind->frame().center();
    driver.tap(place);
    driver.wait(5);
    wait.reset();
    driver.settle();
    // The first tap after the sheet, at the place tapped while it was up, is dropped even though 5
    // seconds have passed; the next one counts.
    driver.tap(place);
    EXPECT_EQ(presses, 0);
    driver.tap(button("Reserve now"));
    EXPECT_EQ(presses, 1);
}

TEST_F(RZLoadingSheetTests, SecondTapOnCancelPressesNothingBehind)
{
    int presses = 0;
    // Fills the whole window, so a tap that slips past the sheet anywhere is counted.
    const auto behind = std::make_shared<UIButton>(driver.window()->bounds());
    behind->onTap([&] { ++presses; });
    driver.open(behind);
    const auto search = sheet("Searching");
    search->setCancelCallback([] {});
    search->show();
    driver.settle();
    const QPointF place = driver.find(button("Cancel")).frame().center();
    driver.tap(place);
    // Keeps the second tap within the fade-out, when the sheet is cancelled but its view has not
    // yet gone.
    driver.wait(0.1);
    driver.tap(place);
    driver.wait(0.4);
    EXPECT_TRUE(search->hidden());
    EXPECT_EQ(presses, 0);
}

// As when a screen loads prices because the form above it has closed.
TEST_F(RZLoadingSheetTests, TapAfterEscapeIsStillIgnoredWhenSheetHasGone)
{
    int presses = 0;
    const auto behind = std::make_shared<UIButton>(driver.window()->bounds());
    behind->onTap([&] { ++presses; });
    ignoreHastyTaps(*behind);
    driver.open(behind);
    HastyTaps::shared().screenLeftByKey();
    const auto prices = sheet("Please wait");
    prices->show();
    driver.wait(0.3);
    prices->hide();
    // The tap comes 0.7 seconds after the key but only 0.4 after the sheet went, and is ignored.
    // Another 0.6 seconds later the same tap counts.
    driver.wait(0.4);
    const QPointF place = behind->frame().center();
    driver.tap(place);
    EXPECT_EQ(presses, 0);
    driver.wait(0.6);
    driver.tap(place);
    EXPECT_EQ(presses, 1);

    prices->setCancelCallback([] {});
    prices->show();
    driver.wait(3);
    driver.press(Qt::Key_Escape);
    driver.wait(0.7);
    driver.tap(place);
    EXPECT_EQ(presses, 1);
}

// The keyboard has gone, "Continue" is clicked twice, and the second click comes after the sheet.
TEST_F(RZLoadingSheetTests, SecondClickPressesNothingOnScreenThatFollowsSheet)
{
    // Makes a button that fills the window and opens it as the current screen. It counts into the
    // caller's variable by reference, so that variable must outlive the button.
    const auto button = [this](int &presses) {
        const auto made = std::make_shared<UIButton>(driver.window()->bounds());
        made->onTap([&] { ++presses; });
        ignoreHastyTaps(*made);
        driver.open(made);
        return made;
    };
    int proceeded = 0, reserved = 0;
    const auto proceed = button(proceeded);
    HastyTaps::shared().screenChanged(false);
    driver.wait(2);
    driver.tap(proceed->frame().center());
    EXPECT_EQ(proceeded, 1);
    const auto prices = sheet("Please wait");
    prices->show();
    driver.wait(0.5);
    prices->hide();
    const auto reserve = button(reserved);
    HastyTaps::shared().screenChanged(true);
    // Even 0.7 seconds after the sheet has gone and the new screen has come, the second click must
    // not reserve.
    driver.wait(0.7);
    driver.tap(reserve->frame().center());
    EXPECT_EQ(reserved, 0);
}

TEST_F(RZLoadingSheetTests, RotatesSellingPoints)
{
    const auto wait = sheet("Searching");
    wait->show();
    const QString first = sellingPoint();
    EXPECT_FALSE(first.isEmpty());
    driver.wait(1); // so that no transition is in progress
    QSet<QString> seen;
    // Samples far more often than there are texts; the set drops repeats, so its size is the
    // number of different selling points shown.
    for (int turn = 0; turn < 40; ++turn) {
        seen << sellingPoint();
        driver.wait(10);
    }
    EXPECT_EQ(seen.size(), 3);
    wait->setShowUSPs(false);
    EXPECT_TRUE(sellingPoint().isEmpty());
}

TEST_F(RZLoadingSheetTests, ResizesWithWindow)
{
    const auto wait = sheet("Searching");
    wait->show();
    driver.window()->setFrame({0, 0, 668, 376});
    driver.window()->layoutIfNeeded();
    EXPECT_EQ(screen().frame().toRect(), QRect(0, 0, 668, 376));
    // The box stays 260 square and centred: (668 - 260) / 2 = 204 and (376 - 260) / 2 = 58.
    EXPECT_EQ(screen().subviews().front()->frame().toRect(), QRect(204, 58, 260, 260));
}
