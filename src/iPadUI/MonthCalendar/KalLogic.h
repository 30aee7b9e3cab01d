#pragma once

#include "Platform/Foundation/Object.h"

#include <QDate>

#include <vector>

// The days that a month sheet shows, in whole weeks, and the window of days that can be selected.
class KalLogic : public Object
{
public:
    KalLogic(QDate date, Qt::DayOfWeek firstWeekday);
    const Fields &fields() const override;

    Qt::DayOfWeek firstWeekday() const { return firstWeekday_; }
    // Observable; follows midnight and changes of the device's clock.
    QDate today() const { return today_; }
    // The first day of the shown month. Observable.
    QDate baseDate() const { return baseDate_; }
    // The first and the last visible day, which can belong to the adjacent months.
    QDate fromDate() const { return baseDate_.addDays(-numberOfDaysInPreviousPartialWeek()); }
    QDate toDate() const;
    int numberOfDaysInPreviousPartialWeek() const;
    int numberOfDaysInFollowingPartialWeek() const;
    std::vector<QDate> visibleDays() const;
    bool isInSelectedMonth(QDate day) const;
    QString selectedMonthNameAndYear() const;

    void moveToMonthForDate(QDate date);
    void retreatToPreviousMonth() { moveToMonthForDate(baseDate_.addMonths(-1)); }
    void advanceToFollowingMonth() { moveToMonthForDate(baseDate_.addMonths(1)); }

    // Both bounds are inclusive. Without a start the window is open below; without an end it is empty. At midnight, a
    // start on today or tomorrow moves with them.
    void setWindow(QDate startDate, QDate endDate);
    bool isInWindow(QDate day) const { return startDate_ <= day && day <= endDate_; }
    bool canRetreat() const { return startDate_ < baseDate_; }
    // False as soon as the sheet shows the end of the window, even among the days of the following month.
    bool canAdvance() const { return toDate() < endDate_; }

private:
    void dayChanged();

    const Qt::DayOfWeek firstWeekday_;
    QDate today_, baseDate_, startDate_, endDate_;
    Subscription dayChanges_;
};
