/*
 * Works out the whole weeks around one month and the window of selectable days. The visible range
 * derives from baseDate_, which is kept on the first of a month, so moving the month moves all of
 * it. Changes of baseDate and today are observable, those of the window are not.
 */
#include "iPadUI/MonthCalendar/KalLogic.h"

#include "Core/Support/Dates/Dates.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Fields.h"
#include "iPhoneUI/ViewControllers/Calendar/CalendarTexts.h"

KalLogic::KalLogic(QDate date, Qt::DayOfWeek firstWeekday)
    : firstWeekday_(firstWeekday), today_(Calendar::today()), baseDate_(firstDayOfMonth(date)),
      dayChanges_(Calendar::observeToday([this] { dayChanged(); }))
{
}

const Fields &KalLogic::fields() const
{
    static const Fields table = Object::fields().with({observable("baseDate"), observable("today")});
    return table;
}

QDate KalLogic::toDate() const
{
    return lastDayOfMonth(baseDate_).addDays(numberOfDaysInFollowingPartialWeek());
}

int KalLogic::numberOfDaysInPreviousPartialWeek() const
{
    return numberOfWeekdaysBefore(baseDate_, firstWeekday_);
}

int KalLogic::numberOfDaysInFollowingPartialWeek() const
{
    // With weeks from Monday, a month that ends on a Friday has 4 weekdays before that day, so 6 -
    // 4 = 2 days follow.
    return 6 - numberOfWeekdaysBefore(lastDayOfMonth(baseDate_), firstWeekday_);
}

std::vector<QDate> KalLogic::visibleDays() const
{
    std::vector<QDate> days;
    for (QDate day = fromDate(), last = toDate(); day <= last; day = day.addDays(1))
        days.push_back(day);
    return days;
}

bool KalLogic::isInSelectedMonth(QDate day) const
{
    return firstDayOfMonth(day) == baseDate_;
}

QString KalLogic::selectedMonthNameAndYear() const
{
    return calendarMonthTitle(baseDate_);
}

void KalLogic::moveToMonthForDate(QDate date)
{
    change("baseDate", baseDate_, firstDayOfMonth(date));
}

void KalLogic::dayChanged()
{
    const QDate today = Calendar::today();
    // Needs the old today_, so it must run before the change below. From the 10th to the 11th, a
    // start on the 11th becomes 11 + min(1, 1), the 12th, while one on the 20th stays, as max
    // picks the later date.
    if (startDate_.isValid())
        startDate_ = std::max(startDate_, today.addDays(std::min<qint64>(today_.daysTo(startDate_), 1)));
    change("today", today_, today);
}

void KalLogic::setWindow(QDate startDate, QDate endDate)
{
    startDate_ = startDate;
    endDate_ = endDate;
}
