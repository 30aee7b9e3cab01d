/*
 * Checks the building blocks of the calendar one at a time: the styles of days in a stay, the day
 * cell, the picker with month arrows, the bar below it and the field that shows a date. Views are
 * opened alone in the window, without the screen that normally holds them. Expected values rest on
 * the day set by CalendarUnderTest, 15 December 2026, which is why the 15th has the style Today.
 */
#include "CalendarUnderTest.h"
#include "Core/Localization/PlainText.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Support/Driver.h"
#include "iPhoneUI/ViewControllers/Calendar/CalendarStay.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarCollectionViewDateCell.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/WeekendHighlights.h"
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDatePicker.h"
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleActionsView.h"
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleDateView.h"

#include <gtest/gtest.h>

using CalendarPartsTests = CalendarUnderTest;

TEST_F(CalendarPartsTests, DayStyleFollowsSelectedStay)
{
    using enum RZCalendarDateCellSelectionStyle;
    const auto december = [](int day) { return QDate(2026, 12, day); };
    const CalendarStay stay{december(15), december(30), december(18), december(21)};
    // The stay has a check-in but no check-out yet, the state between two taps.
    CalendarStay withoutCheckout{december(15), december(30), december(18), {}, false};
    const struct
    {
        int day;
        // The 31st lies past the last day, the 30th, so no stay can begin on it; as a check-out
        // after the night of the 30th it is allowed. The 19th is a Saturday: within a full stay
        // Between wins over Weekend.
        RZCalendarDateCellSelectionStyle inStay, whileChoosingCheckout;
    } cases[] = {
        {14, Disabled, Disabled},         {15, Today, Today},     {16, Default, Default},
        {18, LeftSelected, LeftSelected}, {19, Between, Weekend}, {21, RightSelected, Default},
        {31, Disabled, Default},
    };
    for (const bool highlightsWeekends : {false, true}) {
        const ExperimentVariant variant("ios_calendar_with_weekend_highlights_iphone", highlightsWeekends);
        // The highlights must look at the experiment again, as its variant changes between the
        // rounds.
        weekendHighlights().recheck();
        for (const auto &one : cases) {
            EXPECT_EQ(stay.styleOf(december(one.day)), one.inStay) << one.day;
            EXPECT_EQ(withoutCheckout.styleOf(december(one.day)),
                      one.whileChoosingCheckout == Weekend && !highlightsWeekends ? Default : one.whileChoosingCheckout)
                << one.day;
        }
    }
}

// The pictures are compared pixel by pixel, so a leftover number, circle or running animation from
// the previous day would show. The first comparison makes sure that the changes were visible at
// all.
TEST_F(CalendarPartsTests, ReusedCellResetsItsState)
{
    const auto cell = std::make_shared<RZCalendarCollectionViewDateCell>();
    cell->setFrame({0, 0, 47, 47});
    driver.open(cell);
    const QImage blank = cell->picture(1);
    cell->setSelectionStyle(RZCalendarDateCellSelectionStyle::LeftSelected);
    cell->dateLabel()->setText("18");
    cell->animateDateSelection();
    EXPECT_NE(cell->picture(1), blank);
    cell->prepareForReuse();
    cell->setSelectionStyle(RZCalendarDateCellSelectionStyle::Disabled);
    EXPECT_EQ(cell->picture(1), blank);
}

// The range touches three months, so two taps on Next reach the end. Previous is missing in the
// first month and Next in the last.
TEST_F(CalendarPartsTests, ArrowsNavigateFromFirstMonthToLast)
{
    const auto picker = std::make_shared<RZCalendarDatePicker>(QRectF(0, 0, 375, 400), QDate(2026, 12, 15),
                                                               QDate(2027, 2, 3), RZCalendarMode::SingleMonth);
    driver.open(picker);
    EXPECT_TRUE(driver.sees(heading("December 2026")));
    EXPECT_FALSE(driver.sees(button("Previous")));
    driver.tap(button("Next"));
    EXPECT_TRUE(driver.sees("Sunday, 31 January 2027"));
    EXPECT_FALSE(driver.sees("Monday, 1 February 2027"));
    driver.tap(button("Next"));
    EXPECT_FALSE(driver.sees(button("Next")));
    driver.tap(button("Previous"));
    EXPECT_TRUE(driver.sees(heading("January 2027")));

    // The picker stands at January, so setting a date in February must also turn the page for that
    // day to be found.
    picker->setStartDate({2027, 2, 2});
    EXPECT_TRUE(driver.find("Tuesday, 2 February 2027").isSelected());
}

TEST_F(CalendarPartsTests, BarShowsButtonOrInstruction)
{
    const auto bar = std::make_shared<RZSimpleActionsView>();
    bar->setFrame({0, 100, 375, 76});
    const auto apply = std::make_shared<UIButton>();
    apply->setTitle("Apply");
    bar->setDismissButton(apply);
    bar->disabledLabel()->setText("Choose first");
    driver.open(bar);
    // The second true checks that the button comes back. While inactive it must lie outside the
    // bar, not merely be invisible.
    for (const bool isActive : {true, false, true}) {
        bar->setDismissButtonActive(isActive);
        driver.settle();
        EXPECT_EQ(driver.sees("Apply"), isActive);
        EXPECT_EQ(driver.sees("Choose first"), !isActive);
        EXPECT_EQ(bar->bounds().contains(apply->frame()), isActive);
    }
}

TEST_F(CalendarPartsTests, DateIsTappableAndMarksNightInProgress)
{
    const auto date = std::make_shared<RZSimpleDateView>(QRectF(20, 100, 160, 60));
    int taps = 0;
    date->setTitle("Check-in");
    date->setDate({2026, 12, 14});
    date->onTap([&] { ++taps; });
    driver.open(date);
    const QString day = driver.find(button("Check-in")).value();
    EXPECT_EQ(withoutCommas(day), "Mon 14 Dec");
    EXPECT_EQ(date->dateLabel()->text(), day);

    // Berlin is one hour ahead of UTC in December, so this is 23:40 on the 14th, and the date is
    // still today. At 23:20 UTC it is 0:20 on the 15th: the night of the 14th is yesterday's but
    // still going on, and gets the mark.
    Calendar::setNow(QDateTime({2026, 12, 14}, {22, 40}, QTimeZone::utc()));
    date->setMarkYesterdayDate(true);
    EXPECT_EQ(date->dateLabel()->text(), day);
    Calendar::setNow(QDateTime({2026, 12, 14}, {23, 20}, QTimeZone::utc()));
    // Nothing is set on the view between the two times, so the label has to follow the clock by
    // itself. The accessible value stays free of the mark.
    EXPECT_EQ(date->dateLabel()->text().size(), day.size() + 2); // with a space and the moon
    EXPECT_EQ(driver.find("Check-in").value(), day);

    speak("de");
    EXPECT_TRUE(date->dateLabel()->text().startsWith("Mo"));
    driver.tap("Check-in");
    EXPECT_EQ(taps, 1);
}
