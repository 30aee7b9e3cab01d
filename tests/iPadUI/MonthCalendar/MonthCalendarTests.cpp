/*
 * Checks which days the month calendar shows, which of them can be chosen and what it reports
 * back. KalLogic is tested alone with fixed months; the other tests open the popover through its
 * helper, find days by their spoken dates and collect the reported ones in two lists. Today is 15
 * February 2027 at first, and some tests move the clock on while the popover is open. The helper's
 * dates have to be set before it presents.
 */
#include "Core/Localization/DisplayFormat.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/ScreensUnderTest.h"
#include "iPadUI/MonthCalendar/KalView.h"
#include "iPadUI/MonthCalendar/KalViewControllerPresentationHelper.h"

TEST(KalLogicTests, FillsWholeWeeksFromFirstWeekday)
{
    // February 2027 starts on a Monday and fills exactly four weeks, so no other month shows.
    // August starts on a Sunday: with weeks from Monday it needs six rows from 26 July, with weeks
    // from Sunday five rows from its own first day.
    const struct
    {
        QDate month;
        Qt::DayOfWeek firstWeekday;
        QDate from, to;
    } cases[] = {
        {{2027, 2, 10}, Qt::Monday, {2027, 2, 1}, {2027, 2, 28}},
        {{2027, 8, 31}, Qt::Monday, {2027, 7, 26}, {2027, 9, 5}},
        {{2027, 8, 1}, Qt::Sunday, {2027, 8, 1}, {2027, 9, 4}},
    };
    for (const auto &expected : cases) {
        const std::vector<QDate> days = KalLogic(expected.month, expected.firstWeekday).visibleDays();
        EXPECT_EQ(days.front(), expected.from);
        EXPECT_EQ(days.back(), expected.to);
    }
}

class MonthCalendarTests : public ScreensUnderTest
{
protected:
    MonthCalendarTests()
    {
        Device::setTablet(true);
        Calendar::setNow(QDateTime({2027, 2, 15}, {12, 0}, Qt::UTC));
        driver.openWindow({1024, 768});
        const auto screen = std::make_shared<UIView>();
        screen->setBackgroundColor(Qt::white);
        screen->addSubview(anchor);
        driver.open(screen);
        // The usual stay of three nights. Tests that need another one overwrite it before
        // presenting.
        helper->checkIn = {2027, 3, 1};
        helper->checkOut = {2027, 3, 4};
        // Lists instead of single dates, so a day reported twice or too early is noticed.
        helper->onChangeDateCheckIn = [this](QDate day) { checkins << day; };
        helper->onChangeDateCheckOut = [this](QDate day) { checkouts << day; };
    }

    Control day(int month, int number)
    {
        // Lets a change of month finish first, as the same date can stand in the weeks of two
        // months.
        driver.settle();
        return driver.find(button(inDisplayFormat(QDate(2027, month, number), DisplayFormat::EEEEdMMMM)));
    }

    const std::shared_ptr<UIView> anchor = std::make_shared<UIView>(QRectF(400, 60, 140, 44));
    const std::shared_ptr<KalViewControllerPresentationHelper> helper =
        std::make_shared<KalViewControllerPresentationHelper>();
    QList<QDate> checkins, checkouts;
};

TEST_F(MonthCalendarTests, OffersCheckOutsOfOneToThirtyNights)
{
    helper->presentCheckOutDateKalInPooverFromView(anchor);
    EXPECT_TRUE(day(3, 4).isSelected());
    Driver::saveScreenshot("month-calendar");
    // With check-in on 1 March, check-outs run from the 2nd (one night) to the 31st (30 nights). 1
    // April, in the last week shown, would be the 31st night, so there is no reason to leave
    // March.
    EXPECT_FALSE(day(3, 1).isEnabled());
    EXPECT_FALSE(day(4, 1).isEnabled());
    EXPECT_FALSE(driver.find(button("Previous month")).isEnabled());
    EXPECT_FALSE(driver.find(button("Next month")).isEnabled());

    // Taps the disabled day by its place. The list below must hold just the 31st, which shows that
    // this tap reported nothing.
    driver.tap(day(3, 1).frame().center());
    day(3, 31).tap();
    EXPECT_EQ(checkouts, QList({QDate(2027, 3, 31)}));
    EXPECT_TRUE(checkins.isEmpty());
    EXPECT_FALSE(driver.sees("March 2027"));
}

TEST_F(MonthCalendarTests, ChangesMonthWithoutReportingDay)
{
    helper->presentCheckInDateKalInPooverFromView(anchor);
    // 2 April stands in March's last week. Tapping it turns to April and selects the day there,
    // but doesn't report it.
    day(4, 2).tap();
    EXPECT_TRUE(driver.sees(heading("April 2027")));
    EXPECT_TRUE(day(4, 2).isSelected());
    QStringList announced;
    // Observed from here on, so the change to April isn't among the collected texts.
    const Subscription announcements =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification,
                                    [&](const Notification &notice) { announced << notice.info["text"].toString(); });
    driver.tap(button("Previous month"));
    driver.tap(button("Previous month"));
    EXPECT_EQ(announced, QStringList({"March 2027", "February 2027"}));
    // Today, the 15th, is the earliest check-in, so the calendar goes back no further than
    // February.
    EXPECT_FALSE(day(2, 14).isEnabled());
    EXPECT_TRUE(day(2, 15).isEnabled());
    EXPECT_FALSE(driver.find(button("Previous month")).isEnabled());
    driver.tap(button("Cancel"));
    EXPECT_TRUE(checkins.isEmpty());
}

TEST_F(MonthCalendarTests, SecondTapPicksNoDayOfNewMonth)
{
    helper->presentCheckInDateKalInPooverFromView(anchor);
    // Remembers the place and not the day. Where March shows 2 April, in the fifth week, April
    // shows the 30th, which a quick second tap would otherwise choose.
    const QPointF place = day(4, 2).frame().center();
    driver.tap(place);
    driver.wait(0.4);
    driver.tap(place);
    EXPECT_TRUE(checkins.isEmpty());
    EXPECT_TRUE(day(4, 2).isSelected());
}

TEST_F(MonthCalendarTests, DragReportsOnlyItsFirstDay)
{
    helper->presentCheckInDateKalInPooverFromView(anchor);
    driver.drag(day(3, 12).frame().center(), day(3, 13).frame().center());
    EXPECT_EQ(checkins, QList({QDate(2027, 3, 12)}));
}

TEST_F(MonthCalendarTests, MovesTodayAtMidnightAndKeepsSelection)
{
    helper->checkIn = {2027, 2, 20};
    helper->presentCheckInDateKalInPooverFromView(anchor);
    EXPECT_TRUE(day(2, 15).view<KalTileView>().isToday());
    // Nobody tells the open calendar about the new day; it has to notice during the wait.
    Calendar::setNow(Calendar::now().addDays(1));
    driver.wait(11);
    EXPECT_TRUE(day(2, 16).view<KalTileView>().isToday());
    EXPECT_TRUE(day(2, 20).isSelected());
    EXPECT_FALSE(day(2, 15).isEnabled());
    EXPECT_TRUE(day(2, 16).isEnabled());
}

TEST_F(MonthCalendarTests, OffersNoCheckOutOnTheNewDayAfterMidnight)
{
    helper->checkIn = {2027, 2, 15};
    helper->checkOut = {2027, 2, 17};
    helper->presentCheckOutDateKalInPooverFromView(anchor);
    // One night after the check-in on the 15th. Once that has moved to the 16th, the same day
    // would mean no night at all, and the 17th becomes the first choice.
    EXPECT_TRUE(day(2, 16).isEnabled());
    Calendar::setNow(Calendar::now().addDays(1)); // and the check-in becomes the 16th
    driver.wait(11);
    EXPECT_FALSE(day(2, 16).isEnabled());
    EXPECT_TRUE(day(2, 17).isSelected());
}

TEST_F(MonthCalendarTests, OpensBesideFieldWithoutRoomForAllWeeksBelowOrAbove)
{
    // Leaves 350 points above the field and 374 below it. 31 May 2027 is in the sixth week, so
    // tapping it proves that the last row can be reached.
    anchor->setFrame({400, 350, 140, 44});
    helper->checkIn = {2027, 5, 1}; // in a month of six weeks
    helper->presentCheckInDateKalInPooverFromView(anchor);
    day(5, 31).tap();
    EXPECT_EQ(checkins, QList({QDate(2027, 5, 31)}));
}

TEST_F(MonthCalendarTests, RunsFromRightToLeftInArabic)
{
    speak("ar");
    helper->presentCheckInDateKalInPooverFromView(anchor);
    // Both days are in the same week, so the earlier one must stand further right.
    EXPECT_GT(day(3, 1).frame().left(), day(3, 2).frame().left());
    Driver::saveScreenshot("month-calendar-arabic");
}
