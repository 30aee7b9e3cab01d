/*
 * Opens the date picker as a panel above an empty screen, taps days by their spoken names and
 * compares the stay that comes back. The fixture is the picker's delegate and collects each
 * reported stay in a list, whether the panel was closed by its button or by a tap outside. A day
 * has to be on screen to be tapped, so distant ones are scrolled to first. Experiments, language
 * and screen size are set before open(), which builds a new picker each time.
 */
#include "CalendarUnderTest.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Views/UIScreen.h"
#include "Support/Driver.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/CalendarWeek.h"
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDatePickerViewController.h"

#include <gtest/gtest.h>

#include <QLocale>

namespace {

using Stay = std::pair<QDate, QDate>;

class DatePickerScreenTests : public CalendarUnderTest, public Object, public RZCalendarDatePickerViewControllerDelegate
{
protected:
    // Opens a new picker with the given stay selected. With choosesCheckin the next tap on a day
    // sets the check-in, otherwise the check-out.
    void open(const Stay &stay, bool choosesCheckin = true)
    {
        Resvana reservation;
        reservation.setCheckin(stay.first);
        reservation.setCheckout(stay.second);
        screen = std::make_shared<RZCalendarDatePickerViewController>(reservation);
        screen->setDelegate(this);
        screen->setPickStartDate(choosesCheckin);
        driver.open(opener);
        screen->presentFrom(*opener);
        driver.settle();
    }

    // Scrolls forward only, by up to 40 drags of 280 points, and stops once the day is seen. It
    // doesn't report a day it couldn't reach; the caller's next look at that day does.
    void scrollTo(const QString &day)
    {
        for (int drags = 0; drags < 40 && !driver.sees(day); ++drags) {
            driver.drag({180, 520}, {180, 240}, 1);
            driver.settle();
        }
    }
    void apply() { driver.tap("Select these dates"); }
    void tapOutside()
    {
        driver.wait(1); // the place of the last tap
        // This point lies above the panel. Closing it this way reports the selection just as the
        // button does, which several tests rely on.
        driver.tap(QPointF(180, 40));
        driver.settle();
    }

    void calendarDatePickerViewController(RZCalendarDatePickerViewController &, QDate startDate, QDate endDate) override
    {
        // Stays are appended and not cleared by open(), so a test that opens the picker repeatedly
        // looks at the last one.
        reported.push_back({startDate, endDate});
    }

    const std::shared_ptr<UIViewController> opener = std::make_shared<UIViewController>();
    std::shared_ptr<RZCalendarDatePickerViewController> screen;
    std::vector<Stay> reported;

    const Stay weekend{{2026, 12, 18}, {2026, 12, 21}};
};

} // namespace

// On a screen only 375 points high, the first night must still be above the button, with one point
// allowed for rounding, and the week before it must be visible too.
TEST_F(DatePickerScreenTests, ShowsSeveralWeeksAroundTheStayWhenThePhoneIsTurned)
{
    open({{2026, 12, 28}, {2026, 12, 30}});
    UIScreen::main().resize({667, 375}, UIScreen::main().scale());
    driver.settle();
    Driver::saveScreenshot("Calendar, turned");
    const QRectF firstNight = driver.find("Monday, 28 December 2026").frame();
    EXPECT_LT(firstNight.bottom(), driver.find(button("Select these dates")).frame().top() + 1);
    EXPECT_TRUE(driver.sees("Monday, 21 December 2026"));
}

TEST_F(DatePickerScreenTests, ChosenWeekHasNoGapsAtFractionalScales)
{
    const struct
    {
        int width; // in pixels
        double scale;
    } windows[] = {{469, 1.25}, {563, 1.5}, {659, 1.75}};
    for (const auto &[width, scale] : windows) {
        // The window is a whole number of pixels wide but not of points: 469 / 1.25 = 375.2. Cells
        // placed at rounded points could then leave a white line between two days.
        UIScreen::main().resize({width / scale, 667}, scale);
        open({{2026, 12, 18}, {2026, 12, 31}});
        const QRectF monday = driver.find("Monday, 21 December 2026").frame();
        const QRectF sunday = driver.find("Sunday, 27 December 2026").frame();
        const QImage picture = UIScreen::main().picture();
        // A row of pixels above the numerals is examined, where only the selection's background is
        // drawn. With the cell's top at 200 and a scale of 1.25 it is int(206 * 1.25) = 257.
        const int aboveNumbers = int((monday.top() + 6) * scale);
        for (int x = int(monday.left() * scale) + 1; x < int(sunday.right() * scale); ++x)
            EXPECT_NE(picture.pixelColor(x, aboveNumbers), QColor(Qt::white)) << x << " at " << scale;
        tapOutside();
    }
}

// The first tap drops the old check-out, so the button gives way to a prompt until the second tap.
// The stay crosses the year's end, and the nights between count as selected while the day after
// the check-out doesn't.
TEST_F(DatePickerScreenTests, TwoTapsChooseAStay)
{
    open(weekend);
    EXPECT_TRUE(driver.sees(button("Select these dates, 18 Dec - 21 Dec (3 nights)")));

    driver.tap("Saturday, 26 December 2026");
    EXPECT_EQ(driver.find("Saturday, 26 December 2026").value(), "Check-in");
    EXPECT_FALSE(driver.sees("Select these dates"));
    EXPECT_TRUE(driver.sees("Select your check-out date"));
    driver.saveScreenshot("Calendar, check-out to be chosen");

    driver.tap("Friday, 1 January 2027");
    EXPECT_EQ(driver.find("Friday, 1 January 2027").value(), "Check-out");
    EXPECT_TRUE(driver.find("Thursday, 31 December 2026").isSelected());
    EXPECT_FALSE(driver.find("Saturday, 2 January 2027").isSelected());
    EXPECT_FALSE(driver.sees("Select your check-out date"));

    apply();
    EXPECT_EQ(reported, (std::vector<Stay>{{{2026, 12, 26}, {2027, 1, 1}}}));
    EXPECT_FALSE(screen->isVisible());
}

TEST_F(DatePickerScreenTests, TapResultDependsOnCurrentSelection)
{
    const struct
    {
        const char *name;
        bool choosesCheckin;
        // The days are tapped in this order, starting from the stay of the 18th to the 21st. In
        // {16, 17} the 16th is before the check-in and replaces it, so the 17th becomes the
        // check-out. In {22, 22, 24} the repeated 22 changes nothing and the picker goes on
        // waiting. In {22, 24, 23, 28} the stay is complete after 24, so 23 starts a new one
        // although it lies inside.
        std::vector<int> days; // of December
        Stay stay;
    } cases[] = {
        {"nothing is chosen", true, {}, weekend},
        {"only the check-out is another one", false, {23}, {{2026, 12, 18}, {2026, 12, 23}}},
        {"a check-out before the check-in begins a new stay", false, {16, 17}, {{2026, 12, 16}, {2026, 12, 17}}},
        {"the check-in can't be the check-out", true, {22, 22, 24}, {{2026, 12, 22}, {2026, 12, 24}}},
        {"a third tap begins a new stay", true, {22, 24, 23, 28}, {{2026, 12, 23}, {2026, 12, 28}}},
        {"without a check-out, it is one night", true, {28}, {{2026, 12, 28}, {2026, 12, 29}}},
        {"past days can't be chosen", true, {14, 22, 13}, {{2026, 12, 22}, {2026, 12, 23}}},
    };
    for (const auto &one : cases) {
        open(weekend, one.choosesCheckin);
        // Part of a name is enough to find a day, so the weekday is left out. The leading space
        // keeps a day such as 4 from matching 14.
        for (const int day : one.days)
            driver.tap(QString(" %1 December 2026").arg(day));
        tapOutside();
        ASSERT_FALSE(reported.empty()) << one.name;
        EXPECT_EQ(reported.back(), one.stay) << one.name;
    }
    // Each closing reports exactly once, even when nothing was chosen.
    EXPECT_EQ(reported.size(), std::size(cases));
}

// The button replaces a selection that still lacks its check-out and completes the stay at once.
// Pressing the other button simply replaces it again.
TEST_F(DatePickerScreenTests, AButtonChoosesOneNight)
{
    open(weekend);
    driver.tap("Saturday, 26 December 2026");
    driver.tap("Tomorrow, 1 night");
    EXPECT_TRUE(driver.find("Wednesday, 16 December 2026").isSelected());
    EXPECT_TRUE(driver.sees(button("Select these dates, 16 Dec - 17 Dec (1 night)")));
    driver.tap("Today, 1 night");
    apply();
    EXPECT_EQ(reported.back(), Stay({2026, 12, 15}, {2026, 12, 16}));
}

// The tap on the 26th left a check-out to be chosen, and the button must end that state. Otherwise
// the 20th of February would be taken as a check-out 66 nights after the 16th of December.
TEST_F(DatePickerScreenTests, NextTapAfterAButtonChoosesCheckin)
{
    open(weekend);
    driver.tap("Saturday, 26 December 2026");
    driver.tap("Tomorrow, 1 night");
    scrollTo("Saturday, 20 February 2027");
    driver.tap("Saturday, 20 February 2027");
    EXPECT_EQ(driver.find("Saturday, 20 February 2027").value(), "Check-in");
}

TEST_F(DatePickerScreenTests, TomorrowFollowsMidnightAndDaylightSaving)
{
    // This is 23:30 on the 26th in Berlin, half an hour before midnight. The picker opens on that
    // day, but the button is pressed on the next, so tomorrow has to be worked out at the tap: the
    // 28th, not the 27th.
    Calendar::setNow(QDateTime({2027, 3, 26}, {22, 30}, Qt::UTC));
    open({{2027, 3, 27}, {2027, 3, 28}});
    Calendar::setNow(QDateTime({2027, 3, 26}, {23, 30}, Qt::UTC)); // the 27th in Berlin, whose night has 23 hours
    driver.tap("Tomorrow, 1 night");
    apply();
    EXPECT_EQ(reported.back(), Stay({2027, 3, 28}, {2027, 3, 29}));
}

TEST_F(DatePickerScreenTests, PassedNightCannotBeChosenWhileOpen)
{
    open({{2026, 12, 15}, {2026, 12, 17}});
    Calendar::setNow(Calendar::now().addDays(1));
    driver.wait(61); // the day is checked every minute
    driver.settle();
    EXPECT_FALSE(driver.find("Tuesday, 15 December 2026").isEnabled());
    EXPECT_EQ(driver.find("Wednesday, 16 December 2026").value(), "Check-in");
    apply();
    // The stay moves as a whole and keeps its two nights: the 15th to the 17th becomes the 16th to
    // the 18th.
    EXPECT_EQ(reported.back(), Stay({2026, 12, 16}, {2026, 12, 18}));
}

// From the 20th of December, the 19th of January is 11 + 19 = 30 nights away and the 20th one too
// many. That day is disabled, yet a tap on it explains the limit and keeps the check-in, so the
// next tap can still finish the stay.
TEST_F(DatePickerScreenTests, AStayHasAtMostThirtyNights)
{
    open(weekend);
    driver.tap("Sunday, 20 December 2026");
    scrollTo("Wednesday, 20 January 2027");
    EXPECT_FALSE(driver.find("Wednesday, 20 January 2027").isEnabled());
    driver.tap("Wednesday, 20 January 2027");
    EXPECT_TRUE(driver.sees("Stays can be up to 30 nights long"));
    driver.saveScreenshot("Calendar, more than thirty nights");
    driver.tap("OK");
    driver.tap("Tuesday, 19 January 2027");
    apply();
    EXPECT_EQ(reported.back(), Stay({2026, 12, 20}, {2027, 1, 19}));
}

TEST_F(DatePickerScreenTests, NightInProgressIsSelectable)
{
    open(weekend);
    EXPECT_FALSE(driver.find("Monday, 14 December 2026").isEnabled());
    EXPECT_FALSE(driver.sees("Tonight"));
    tapOutside();

    const ExperimentVariant variant("book_after_midnight_for_the_same_night_iphone", 1);
    // Half past midnight on the 15th in Berlin. With the experiment on, the night that began on
    // the 14th can still be booked, though that date is already past.
    Calendar::setNow(QDateTime(Calendar::today(), {0, 30}, Calendar::zone()).toUTC());
    open(weekend);
    EXPECT_TRUE(driver.find("Monday, 14 December 2026").isEnabled());
    driver.saveScreenshot("Calendar, after midnight");
    driver.tap("Tonight, 1 night");
    apply();
    EXPECT_EQ(reported.back(), Stay({2026, 12, 14}, {2026, 12, 15}));
}

// Both days of the given stay lie before the first selectable day. It becomes a single night from
// today and doesn't keep its two nights, unlike a stay whose first night passes while the picker
// is open.
TEST_F(DatePickerScreenTests, RestoredStayInPastMovesToToday)
{
    screen = std::make_shared<RZCalendarDatePickerViewController>(QDate(2026, 12, 15), QDate(2027, 12, 30),
                                                                  QDate(2026, 12, 1), QDate(2026, 12, 3));
    screen->setDelegate(this);
    driver.open(opener);
    screen->presentFrom(*opener);
    driver.settle();
    EXPECT_EQ(driver.find("Tuesday, 15 December 2026").value(), "Check-in");
    apply();
    EXPECT_EQ(reported.back(), Stay({2026, 12, 15}, {2026, 12, 16}));
}

TEST_F(DatePickerScreenTests, OpensAtStayAndExtendsOneYear)
{
    open({{2027, 8, 5}, {2027, 8, 9}});
    EXPECT_TRUE(driver.find("Thursday, 5 August 2027").isSelected());
    scrollTo("Friday, 31 December 2027");
    // The 30th is the last possible check-in, so the 31st is disabled at first. Once the 30th is
    // chosen, the 31st becomes its check-out.
    EXPECT_FALSE(driver.find("Friday, 31 December 2027").isEnabled());
    driver.saveScreenshot("Calendar, a year ahead");
    driver.tap("Thursday, 30 December 2027");
    driver.tap("Friday, 31 December 2027");
    apply();
    EXPECT_EQ(reported.back(), Stay({2027, 12, 30}, {2027, 12, 31}));
}

TEST_F(DatePickerScreenTests, ScrollsToDayOnShortScreen)
{
    driver.window()->transitionToSize({667, 375}, 0);
    open({{2027, 8, 25}, {2027, 8, 29}});
    // The day must lie entirely above the button, which would otherwise cover it on this low
    // screen.
    EXPECT_LT(driver.find("Wednesday, 25 August 2027").frame().bottom(), driver.find("Select these").frame().top());
}

TEST_F(DatePickerScreenTests, UsesApplicationLanguage)
{
    const struct
    {
        const char *language;
        const char *firstWeekday;
        const char *day;
    } cases[] = {
        {"en", "Monday", "Friday, 18 December 2026"},
        {"en-us", "Sunday", "Friday, December 18, 2026"},
        {"de", "Montag", "Freitag, 18. Dezember 2026"},
        {"ar", "السبت", "الجمعة"},
    };
    for (const auto &one : cases) {
        for (const bool isLarge : {false, true}) {
            setPreferredContentSizeCategory(isLarge ? UIContentSizeCategory::AccessibilityExtraExtraExtraLarge
                                                    : UIContentSizeCategory::Large);
            speak(one.language);
            open(weekend);
            EXPECT_TRUE(driver.sees(one.day)) << one.language;
            // The fourth name on the screen is the first weekday's heading. It must stay the full
            // word even with the largest text, and value() gives an empty string rather than
            // failing if there are fewer names.
            EXPECT_EQ(driver.names().value(3), one.firstWeekday);
            driver.saveScreenshot(QString("Calendar, %1%2").arg(one.language, isLarge ? ", large" : ""));
            tapOutside();
        }
    }
}

// Both variants of the experiment must place the panel at the same frame, with some of the opener
// left free above it, and leave nothing presented once it is closed.
TEST_F(DatePickerScreenTests, OpensSamePanelWithAndWithoutPresenter)
{
    std::vector<QRectF> frames;
    for (const int variant : {0, 1}) {
        const ExperimentVariant experiment("ios_remove_modalpresenter_iphone", variant);
        open({Calendar::today(), Calendar::today().addDays(1)});
        frames.push_back(screen->view()->frame());
        tapOutside();
        EXPECT_FALSE(opener->presentedViewController());
    }
    EXPECT_GT(frames[0].top(), 0);
    EXPECT_EQ(frames[0], frames[1]);
}

// The device's region decides, not the application's language: German on a device set to the
// United States begins the week on Sunday. In Egypt the weekend is Friday and Saturday, so Sunday
// is a working day there.
TEST_F(DatePickerScreenTests, WeekFollowsDeviceRegion)
{
    const ExperimentVariant localized("ios_uf_calendar_days_localized_iphone", 1);
    const QDate sunday(2026, 12, 20);
    const struct
    {
        const char *language, *device;
        Qt::DayOfWeek firstWeekday;
        bool isSundayInWeekend;
    } cases[] = {
        {"de", "en_US", Qt::Sunday, true}, {"ja", "de_AT", Qt::Monday, true}, {"en", "ar_EG", Qt::Saturday, false}};
    for (const auto &[language, device, first, isSundayInWeekend] : cases) {
        speak(language);
        QLocale::setDefault(QLocale(device));
        EXPECT_EQ(firstWeekday(), first) << device;
        EXPECT_EQ(isWeekend(sunday), isSundayInWeekend) << device;
    }
    // The default locale belongs to the whole process, so it is put back for the tests that
    // follow. The checks above use EXPECT, which goes on after a failure, so this line is still
    // reached.
    QLocale::setDefault(QLocale::c());
}
