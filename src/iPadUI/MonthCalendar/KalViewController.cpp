/*
 * Connects the month logic, the calendar view, a data source for the items and a delegate. A month
 * change moves the logic, slides the view, empties the table, tells the delegate and requests the
 * new range. When the data source has loaded, the tiles are marked and the selected day's items
 * are shown. Choosing a day takes the last part of this path: didSelectDate() stores the day,
 * loads its items and informs the delegate.
 */
#include "iPadUI/MonthCalendar/KalViewController.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "iPadUI/MonthCalendar/KalDataSource.h"
#include "iPadUI/MonthCalendar/KalView.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/CalendarWeek.h"

// Six weeks, so that the arrows stay in place from month to month.
static constexpr QSizeF calendarSize(KalMonthView::width, 348);

KalViewController::KalViewController(QDate selectedDate)
    : logic_(std::make_shared<KalLogic>(selectedDate, firstWeekday())), selectedDate_(selectedDate),
      todayChanges_(logic_->observe("today", [this] { significantTimeChangeOccurred(); })),
      dataChanges_(
          NotificationCenter::observe(KalDataSourceChangedNotification, [this](const Notification &) { reloadData(); }))
{
    setEdgesForExtendedLayout({});
}

void KalViewController::loadView()
{
    // The controller is the view's delegate, so arrows and grid report back to it.
    setView(std::make_shared<KalView>(QRectF(QPointF(), calendarSize), this, logic_));
    calendarView().tableView().setHidden(true);
    calendarView().gridView().selectDate(selectedDate_);
}

// Only now does the navigation controller of a popover pass the size on.
void KalViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    setPreferredContentSize(calendarSize);
}

KalView &KalViewController::calendarView()
{
    // The cast holds because loadView() installs a KalView.
    return static_cast<KalView &>(*view());
}

void KalViewController::setDataSource(const Weak<KalDataSource> &dataSource)
{
    dataSource_ = dataSource;
    calendarView().tableView().setDataSource(dataSource);
    calendarView().tableView().setHidden(!dataSource);
    reloadData();
}

void KalViewController::showAndSelectDate(QDate date)
{
    if (calendarView().isSliding())
        return;
    // The logic moves first, since the view reads the month from it. The day is selected last,
    // when its month is on the sheet.
    logic_->moveToMonthForDate(date);
    calendarView().jumpToSelectedMonth();
    calendarView().gridView().selectDate(date);
    reloadData();
}

void KalViewController::showPreviousMonth()
{
    logic_->retreatToPreviousMonth();
    calendarView().slideDown();
    didChangeMonth();
}

void KalViewController::showFollowingMonth()
{
    logic_->advanceToFollowingMonth();
    calendarView().slideUp();
    didChangeMonth();
}

void KalViewController::didChangeMonth()
{
    // An empty date clears the table: the former day's items don't belong to the new month.
    showItemsOf({});
    if (kalDelegate_)
        kalDelegate_->didHightLightDate(logic_->baseDate());
    reloadData();
}

void KalViewController::didSelectDate(QDate date)
{
    selectedDate_ = date;
    showItemsOf(date);
    if (kalDelegate_)
        kalDelegate_->didSelectDate(date);
}

void KalViewController::significantTimeChangeOccurred()
{
    const QDate selected = calendarView().gridView().selectedDate();
    // Without a selected day, the shown month is kept by going to its base date, which then
    // becomes selected.
    showAndSelectDate(selected.isValid() ? selected : logic_->baseDate());
}

void KalViewController::reloadData()
{
    if (dataSource_)
        dataSource_->presentingDatesFrom(logic_->fromDate(), logic_->toDate(),
                                         guarded(this, [this] { loadedDataSource(); }));
}

void KalViewController::loadedDataSource()
{
    // The source is held weakly and may be gone by the time the load completes.
    if (!dataSource_)
        return;
    KalGridView &grid = calendarView().gridView();
    grid.markTilesForDates(dataSource_->markedDatesFrom(logic_->fromDate(), logic_->toDate()));
    // Passing the selected day on again fills the table from the fresh data. The delegate
    // therefore hears of that day after each load too, not just after a tap.
    if (grid.selectedDate().isValid())
        didSelectDate(grid.selectedDate());
}

void KalViewController::showItemsOf(QDate day)
{
    if (!dataSource_)
        return;
    // Removal comes first so that the items of two days don't mix, and it also serves the case of
    // no day.
    dataSource_->removeAllItems();
    if (day.isValid())
        dataSource_->loadItemsFromDate(day);
    calendarView().tableView().reloadData();
}
