/*
 * Puts the weekday header, the month list and a bottom line together and passes the list's events
 * on to its own delegate. In the single-month mode the list holds one month at a time, and
 * showMonth() keeps it in step with the header and its arrows. In the month list mode the user
 * scrolls through the months instead.
 */
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDatePicker.h"

#include "Core/Support/Dates/Dates.h"
#include "Platform/Controls/UIButton.h"
#include "UI/DesignSystem/ResvanaColors.h"

RZCalendarDatePicker::RZCalendarDatePicker(const QRectF &frame, QDate minimumDate, QDate maximumDate,
                                           RZCalendarMode calendarMode)
    : UIView(frame), minimumDate_(minimumDate), maximumDate_(maximumDate), calendarMode_(calendarMode),
      headerView_(std::make_shared<RZCalendarHeaderView>(bounds(),
                                                         calendarMode == RZCalendarMode::MonthList
                                                             ? RZCalendarHeaderMode::Weekdays
                                                             : RZCalendarHeaderMode::MonthAndWeekdays)),
      monthsCollectionView_(std::make_shared<RZCalendarMonthCollectionView>(bounds(), minimumDate, maximumDate)),
      bottomLine_(std::make_shared<UIView>())
{
    bottomLine_->setBackgroundColor(resvanaGrayColor04());
    addSubview(monthsCollectionView_);
    // Added after the list so that it lies on top where the two overlap by a point.
    addSubview(headerView_);
    addSubview(bottomLine_);
    monthsCollectionView_->setCalendarDelegate(this);
    headerView_->setDelegate(this);
    if (calendarMode == RZCalendarMode::SingleMonth) {
        monthsCollectionView_->setShowMonthHeader(false);
        // The list was created with the full range of months; this cuts it down to the first.
        showMonth(firstDayOfMonth(minimumDate));
    }
}

void RZCalendarDatePicker::layoutSubviews()
{
    const double width = bounds().width(), height = bounds().height(), top = headerView_->frame().height();
    headerView_->setFrame({0, 0, width, top});
    // Compared before the list gets its new frame, as the widths would be equal afterwards.
    const bool isTurned = monthsCollectionView_->frame().width() != width;
    // The header's bottom line doubles as the first week's top line.
    monthsCollectionView_->setFrame({0, top - 1, width, height - top});
    bottomLine_->setFrame({0, height - 1, width, 1});
    if (isTurned) {
        // A new width changes the size of the days, so they are laid out again before their
        // positions are used for scrolling.
        monthsCollectionView_->layoutIfNeeded();
        focusOnSelectedDates(false);
    }
}

void RZCalendarDatePicker::showMonth(QDate firstDay)
{
    const QDate first = firstDayOfMonth(minimumDate_), last = firstDayOfMonth(maximumDate_);
    // With limits of 15 May and 3 July, months run from 1 May to 1 July, and a step beyond either
    // end stays on that end.
    visibleMonth_ = std::clamp(firstDay, first, last);
    headerView_->setMonth(visibleMonth_);
    headerView_->prevButton()->setHidden(visibleMonth_ == first);
    headerView_->nextButton()->setHidden(visibleMonth_ == last);
    monthsCollectionView_->updateCurrentFirstDate(visibleMonth_, visibleMonth_);
}

void RZCalendarDatePicker::didTapPrevButtonOncalendarHeaderView(RZCalendarHeaderView &)
{
    showMonth(visibleMonth_.addMonths(-1));
}

void RZCalendarDatePicker::didTapNextButtonOncalendarHeaderView(RZCalendarHeaderView &)
{
    showMonth(visibleMonth_.addMonths(1));
}

void RZCalendarDatePicker::calendarMonthCollectionViewDidSelectCheckinDate(RZCalendarMonthCollectionView &, QDate date)
{
    // The list calls this before it scrolls to the check-in, so the month has to be switched here
    // for its section to exist.
    if (calendarMode_ == RZCalendarMode::SingleMonth)
        showMonth(firstDayOfMonth(date));
    if (delegate_)
        delegate_->calendarDatePickerDidSelectCheckinDate(*this, date);
}

void RZCalendarDatePicker::calendarMonthCollectionViewDidSelectCheckoutDate(RZCalendarMonthCollectionView &, QDate date)
{
    // Passed on as it is, even if invalid.
    if (delegate_)
        delegate_->calendarDatePickerDidSelectCheckoutDate(*this, date);
}

void RZCalendarDatePicker::calendarMonthCollectionViewDidResetCheckoutDate(RZCalendarMonthCollectionView &)
{
    // Also reached when a tap picks a new check-in, since that clears the check-out.
    if (delegate_)
        delegate_->calendarDatePickerDidResetCheckoutDate(*this);
}
