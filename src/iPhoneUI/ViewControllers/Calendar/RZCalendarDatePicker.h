/*
 * Declares a calendar view that keeps no copy of the stay: the start and end dates are read from
 * and written to the months view it owns, and the other selection and display setters go there
 * too. It implements the delegate interfaces of the months view and of the header, so their events
 * arrive here as calls, and it offers a delegate interface of its own to its owner. The check-in
 * range and the mode are fixed at construction.
 */
#pragma once

#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarMonthCollectionView.h"
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarHeaderView.h"

class RZCalendarDatePicker;

class RZCalendarDatePickerDelegate
{
public:
    virtual ~RZCalendarDatePickerDelegate() = default;
    virtual void calendarDatePickerDidSelectCheckinDate(RZCalendarDatePicker &, QDate date) = 0;
    // The date is invalid if the check-out wasn't after the check-in.
    virtual void calendarDatePickerDidSelectCheckoutDate(RZCalendarDatePicker &, QDate date) = 0;
    // Carries no date. RZCalendarDatePickerViewController answers it with an accessibility
    // announcement and leaves its stay unchanged.
    virtual void calendarDatePickerDidResetCheckoutDate(RZCalendarDatePicker &) = 0;
};

// A scrolling list of months, or a single month with previous and next arrows.
enum class RZCalendarMode { MonthList, SingleMonth };

// A calendar for selecting a stay.
class RZCalendarDatePicker : public UIView,
                             public RZCalendarMonthCollectionViewDelegate,
                             public RZCalendarHeaderViewDelegate
{
public:
    // The dates are the earliest and latest check-in.
    RZCalendarDatePicker(const QRectF &frame, QDate minimumDate, QDate maximumDate,
                         RZCalendarMode calendarMode = RZCalendarMode::MonthList);

    void setDelegate(Weak<RZCalendarDatePickerDelegate> delegate) { delegate_ = std::move(delegate); }

    // This and the other inline accessors use monthsCollectionView_ without a null check, so the
    // months view must exist before the first call.
    QDate startDate() const { return monthsCollectionView_->startDate(); }
    // Clamped to the first selectable day.
    void setStartDate(QDate date) { monthsCollectionView_->setStartDate(date); }
    QDate endDate() const { return monthsCollectionView_->endDate(); }
    void setEndDate(QDate date) { monthsCollectionView_->setEndDate(date); }
    void setPickStartDate(bool pick) { monthsCollectionView_->setPickStartDate(pick); }
    void setDisplayTonightResvana(bool display) { monthsCollectionView_->setDisplayTonightResvana(display); }

    void blinkSelectedDates() { monthsCollectionView_->blinkSelectedDates(); }
    void focusOnSelectedDates(bool animated = true) { monthsCollectionView_->focusOnSelectedDates(animated); }

    void layoutSubviews() override;

    void calendarMonthCollectionViewDidSelectCheckinDate(RZCalendarMonthCollectionView &, QDate date) override;
    void calendarMonthCollectionViewDidSelectCheckoutDate(RZCalendarMonthCollectionView &, QDate date) override;
    void calendarMonthCollectionViewDidResetCheckoutDate(RZCalendarMonthCollectionView &) override;
    void didTapPrevButtonOncalendarHeaderView(RZCalendarHeaderView &) override;
    void didTapNextButtonOncalendarHeaderView(RZCalendarHeaderView &) override;

private:
    void showMonth(QDate firstDay);

    Weak<RZCalendarDatePickerDelegate> delegate_;
    // Const, so a new range needs a new picker; RZCalendarDatePickerViewController::nightDidPass
    // builds one for that reason.
    const QDate minimumDate_, maximumDate_;
    const RZCalendarMode calendarMode_;
    QDate visibleMonth_; // first day of the month in SingleMonth mode
    std::shared_ptr<RZCalendarHeaderView> headerView_;
    std::shared_ptr<RZCalendarMonthCollectionView> monthsCollectionView_;
    std::shared_ptr<UIView> bottomLine_;
};
