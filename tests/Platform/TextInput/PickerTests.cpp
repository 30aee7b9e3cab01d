#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/Pickers/UIDatePicker.h"
#include "Platform/TextInput/TextInputFixture.h"
#include "Platform/Views/UIAccessibility.h"

namespace {

class Airports : public Object, public UIPickerViewDataSource, public UIPickerViewDelegate
{
public:
    int numberOfComponentsInPickerView(UIPickerView &) override { return 2; }
    int pickerViewNumberOfRowsInComponent(UIPickerView &, int component) override { return component == 0 ? rows : 3; }
    QString pickerViewTitleForRow(UIPickerView &, int row, int component) override
    {
        return QStringLiteral("%1.%2").arg(component).arg(row);
    }
    void pickerViewDidSelectRow(UIPickerView &, int row, int component) override
    {
        picked << QStringLiteral("%1.%2").arg(component).arg(row);
    }

    int rows = 40;
    QStringList picked;
};

class PickerTests : public TextInputFixture
{
protected:
    std::shared_ptr<UIPickerView> addPicker(const std::shared_ptr<Airports> &airports)
    {
        const auto picker = add<UIPickerView>({0, 100, 320, 216});
        picker->setDataSource(airports);
        picker->setDelegate(airports);
        window->layoutIfNeeded();
        return picker;
    }
    // A row is 32 points high.
    void turn(const QPointF &start, double rows, double seconds = 0.5, double waiting = 3)
    {
        constexpr int steps = 10;
        const QPointF way(0, -rows * 32 - std::copysign(10, rows)); // plus 10 for the drag threshold
        finger(UITouchPhase::Began, start);
        for (int step = 1; step <= steps; ++step) {
            Clock::advance(seconds / steps);
            finger(UITouchPhase::Moved, start + way * step / steps);
        }
        Clock::advance(seconds > 0.3 ? 0.2 : 0);
        finger(UITouchPhase::Ended, start + way);
        Clock::advance(waiting);
    }
    QDateTime moment(const QString &text) { return QDateTime::fromString(text, Qt::ISODate); }
};

} // namespace

TEST_F(PickerTests, WheelsSnapToRowAndNotifyDelegate)
{
    const auto airports = std::make_shared<Airports>();
    const auto picker = addPicker(airports);
    turn({80, 208}, 2.3);
    EXPECT_EQ(airports->picked, QStringList("0.2"));
    turn({80, 208}, 2, 0.08);
    EXPECT_GT(picker->selectedRowInComponent(0), 8); // a flick keeps scrolling
    tap({240, 240});                                 // the row below the middle
    Clock::advance(1);
    EXPECT_EQ(airports->picked.back(), "1.1");
    EXPECT_EQ(airports->picked.size(), 3);

    picker->selectRow(39, 0);
    EXPECT_EQ(airports->picked.size(), 3);
    airports->rows = 5;
    picker->reloadComponent(0);
    EXPECT_EQ(picker->selectedRowInComponent(0), 4);
    airports->rows = 0;
    picker->reloadAllComponents();
    EXPECT_EQ(picker->selectedRowInComponent(0), -1);
}

TEST_F(PickerTests, ReportsRowWhileWheelIsStillTurningToIt)
{
    const auto airports = std::make_shared<Airports>();
    const auto picker = addPicker(airports);
    turn({80, 208}, 2.3, 0.5, 0.1);
    EXPECT_EQ(airports->picked, QStringList("0.2"));
    turn({80, 208}, 2, 0.08, 0.1);
    const int target = picker->selectedRowInComponent(0);
    EXPECT_EQ(airports->picked.mid(1), QStringList(QStringLiteral("0.%1").arg(target)));

    tap({80, 208}); // stops the wheel
    const int stopped = picker->selectedRowInComponent(0);
    EXPECT_LT(stopped, target);
    EXPECT_EQ(airports->picked.mid(2), QStringList(QStringLiteral("0.%1").arg(stopped)));
}

TEST_F(PickerTests, DestroyedPickerReportsNoRow)
{
    const auto airports = std::make_shared<Airports>();
    auto picker = addPicker(airports);
    driver.touch({80, 208});
    driver.moveTo({80, 120}, 0.05);
    picker->removeFromSuperview();
    picker.reset();
    driver.lift();
    driver.wait(3);
    EXPECT_EQ(airports->picked, QStringList());
}

TEST_F(PickerTests, MouseWheelPicksOneRowForEachNotch)
{
    const auto airports = std::make_shared<Airports>();
    const auto picker = addPicker(airports);
    const auto scroll = [&](double distance, bool animated) {
        UIView *view = window->hitTest({80, 208});
        while (view && !view->scrollBy({0, distance}, animated))
            view = view->superview();
    };
    for (const double notch : {60, 60, -60})
        scroll(notch, true);
    EXPECT_EQ(airports->picked, QStringList({"0.1", "0.2", "0.1"}));
    for (int step = 0; step < 4; ++step) // a trackpad
        scroll(20, false);
    EXPECT_EQ(airports->picked.back(), "0.3");
}

TEST_F(PickerTests, DaysFollowTheCalendarAndStayWithinTheirLimits)
{
    const auto picker = add<UIDatePicker>({0, 100, 320, 216});
    int changes = 0;
    picker->on(ValueChanged, [&] { ++changes; });
    QStringList announced;
    const Subscription announcements =
        NotificationCenter::observe(UIAccessibilityAnnouncementNotification,
                                    [&](const Notification &notice) { announced << notice.info["text"].toString(); });
    picker->setDatePickerMode(UIDatePickerMode::Date);
    picker->setLocale(QLocale("en_GB")); // day, month, year
    picker->setTimeZone(QTimeZone::utc());
    picker->setDate(moment("2016-01-31T10:20:00Z"));
    window->layoutIfNeeded();
    turn({160, 208}, 1); // February has no 31st
    EXPECT_EQ(picker->date(), moment("2016-02-29T10:20:00Z"));
    turn({60, 208}, 3); // nor a 30th, so the day wraps around
    EXPECT_EQ(picker->date(), moment("2016-02-01T10:20:00Z"));

    picker->setMinimumDate(moment("2016-01-15T00:00:00Z"));
    turn({160, 208}, -1);
    EXPECT_EQ(picker->date(), moment("2016-01-15T00:00:00Z"));
    EXPECT_EQ(changes, 3);
    EXPECT_EQ(announced, QStringList({"29 February 2016", "15 January 2016"}));
    picker->setMaximumDate(moment("2016-01-10T00:00:00Z"));
    EXPECT_EQ(picker->date(), moment("2016-01-10T00:00:00Z"));
}

TEST_F(PickerTests, DateWheelsThatTurnAtTheSameTimeBothCount)
{
    const auto picker = add<UIDatePicker>({0, 100, 320, 216});
    picker->setDatePickerMode(UIDatePickerMode::Date);
    picker->setLocale(QLocale("en_GB"));
    picker->setTimeZone(QTimeZone::utc());
    picker->setDate(moment("2016-01-01T00:00:00Z"));
    window->layoutIfNeeded();
    turn({60, 208}, 3.4, 0.5, 0.1);
    turn({160, 208}, 1.4);
    EXPECT_EQ(picker->date(), moment("2016-02-04T00:00:00Z"));
}

TEST_F(PickerTests, ShowsTimesInItsTimeZone)
{
    const auto picker = add<UIDatePicker>({0, 100, 320, 216});
    picker->setLocale(QLocale("en_US"));
    picker->setTimeZone(QTimeZone("Europe/Berlin"));
    picker->setMinuteInterval(15);
    picker->setDate(moment("2016-03-26T10:30:00Z")); // 11:30 there, on the day before summer time
    window->layoutIfNeeded();
    turn({80, 208}, 1);
    EXPECT_EQ(picker->date(), moment("2016-03-27T09:30:00Z"));
    turn({230, 208}, 1);
    EXPECT_EQ(picker->date(), moment("2016-03-27T09:45:00Z"));
    turn({280, 208}, 1); // 11:45 PM
    EXPECT_EQ(picker->date(), moment("2016-03-27T21:45:00Z"));
}
