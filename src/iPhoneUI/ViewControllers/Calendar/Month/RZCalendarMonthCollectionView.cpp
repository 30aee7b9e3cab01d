/*
 * Shows months as sections and days as items, and turns taps into a stay. stay_ holds the
 * check-in, the check-out and which of them the next tap picks. The setters for these end in
 * showStay(), which restyles the visible cells, while other cells take their look from stay_ when
 * they are dequeued. firstDate_ and lastDate_ only decide which months exist; the limits for the
 * check-in are kept apart in stay_. A month begins with empty items up to its first weekday, so
 * index paths and dates are converted with numberOfWeekdaysBefore().
 */
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarMonthCollectionView.h"

#include "Core/Localization/Dates/DateStyle.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Dates/Dates.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Calendar/CalendarTexts.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/CalendarColumns.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/NightMark.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarCollectionReusableView.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarCollectionViewDateCell.h"

static const QString dayIdentifier = QStringLiteral("calendarViewDateCellIdentifier");
static const QString monthIdentifier = QStringLiteral("calendarViewHeaderIdentifier");

// A minimum in the past is raised to today. firstDate_ copies the raised value, which works
// because minimumDate_ is declared before it and so is initialized first.
RZCalendarMonthCollectionView::RZCalendarMonthCollectionView(const QRectF &frame, QDate minimumDate, QDate maximumDate)
    : UICollectionView(frame, calendarCollectionViewFlowLayout()),
      minimumDate_(std::max(minimumDate, Calendar::today())), firstDate_(minimumDate_), lastDate_(maximumDate)
{
    stay_.firstDay = minimumDate_;
    stay_.lastCheckin = maximumDate;
    setContentInset({0, calendarMargin, 0, calendarMargin});
    setShowsVerticalScrollIndicator(false);
    registerClassForCellWithReuseIdentifier<RZCalendarCollectionViewDateCell>(dayIdentifier);
    registerClassForSupplementaryViewOfKind<RZCalendarCollectionReusableView>(UICollectionElementKindSectionHeader,
                                                                              monthIdentifier);
    setDataSource(this);
    setDelegate(this);
}

void RZCalendarMonthCollectionView::setCalendarDelegate(Weak<RZCalendarMonthCollectionViewDelegate> delegate)
{
    calendarDelegate_ = std::move(delegate);
}

// Selection

void RZCalendarMonthCollectionView::setStartDate(QDate date)
{
    // An invalid date changes nothing, so the check-in can't be cleared here.
    if (!date.isValid())
        return;
    // The check-out is left as it is, so a caller that moves the check-in should also call
    // setEndDate(), as a tap does.
    stay_.checkin = std::max(date, stay_.firstDay);
    // The delegate comes before the scrolling because it may replace the months shown, as the date
    // picker does in its single-month mode. The section is then looked up among the new months.
    if (calendarDelegate_)
        calendarDelegate_->calendarMonthCollectionViewDidSelectCheckinDate(*this, stay_.checkin);
    setFocusToMonthIncludingDate(stay_.checkin);
    showStay();
}

void RZCalendarMonthCollectionView::setEndDate(QDate date)
{
    stay_.checkout = date > stay_.checkin ? date : QDate();
    // This tests the argument, not the stored date. With a check-in on 10 May, passing 10 May
    // reports a selected but invalid check-out, while passing an empty date reports a reset.
    if (calendarDelegate_ && date.isValid())
        calendarDelegate_->calendarMonthCollectionViewDidSelectCheckoutDate(*this, stay_.checkout);
    else if (calendarDelegate_)
        calendarDelegate_->calendarMonthCollectionViewDidResetCheckoutDate(*this);
    showStay();
}

void RZCalendarMonthCollectionView::setPickStartDate(bool pick)
{
    stay_.choosesCheckin = pick;
    showStay();
}

void RZCalendarMonthCollectionView::setDisplayTonightResvana(bool display)
{
    // Setting the same value again returns early and saves a reload.
    if (std::exchange(displayTonightResvana_, display) == display)
        return;
    // The list must start at the new first day too: on 1 June the first day becomes 31 May, so May
    // is added above June.
    stay_.firstDay = display ? Calendar::today().addDays(-1) : minimumDate_;
    updateCurrentFirstDate(stay_.firstDay, lastDate_);
}

// Updates visible cells in place, so that the screen reader keeps its focus.
void RZCalendarMonthCollectionView::showStay()
{
    for (const IndexPath &path : indexPathsForVisibleItems()) {
        const auto cell = std::static_pointer_cast<RZCalendarCollectionViewDateCell>(cellForItemAtIndexPath(path));
        show(*cell, dateAtIndexPath(path));
        blinkIfNeeded(*cell, dateAtIndexPath(path));
    }
}

// A flag stays raised until the cell of its day is on screen. showStay() blinks the cells that are
// visible now, and collectionViewWillDisplayCell() does so for those that scroll in later.
void RZCalendarMonthCollectionView::blinkSelectedDates()
{
    blinksCheckin_ = blinksCheckout_ = true;
    showStay();
}

// Months

double RZCalendarMonthCollectionView::headerHeight() const
{
    // Both the layout and the scroll target use this height, so a hidden header leaves no gap in
    // either.
    return showMonthHeader_ ? RZCalendarCollectionReusableView::minimumHeight() : 0;
}

void RZCalendarMonthCollectionView::setShowMonthHeader(bool show)
{
    showMonthHeader_ = show;
    reloadData();
}

// Only the months of the two dates count, and each is shown in full. Passing the same date twice
// shows a single month. The limits for the check-in don't change.
void RZCalendarMonthCollectionView::updateCurrentFirstDate(QDate firstDate, QDate lastDate)
{
    firstDate_ = firstDate;
    lastDate_ = lastDate;
    reloadData();
}

void RZCalendarMonthCollectionView::setFocusToMonthIncludingDate(QDate date, bool animated)
{
    // Both end months are counted, hence the one less: from May, a date in July gives 3 - 1 =
    // section 2.
    const int section = numberOfMonths(firstDate_, date) - 1;
    // A date outside the months shown has no layout attributes to ask for, so it is logged and the
    // list goes to its top.
    if (section < 0 || section >= numberOfSections()) {
        EventLog::skrell("incorect_calendar_on_date_picker", SkrellType::Error,
                         {{"firstDate", firstDate_.toString(Qt::ISODate)},
                          {"date", date.toString(Qt::ISODate)},
                          {"calendar", "gregorian"}});
        setContentOffset({contentOffset().x(), 0}, animated && window());
        return;
    }
    // Empty items come first: with three of them, the 10th is item 3 + 10 - 1 = 12.
    const int dayItem = numberOfWeekdaysBefore(firstDateInSection(section), firstWeekday_) + date.day() - 1;
    // The first item lies below the month's header, so the header's height is taken off to bring
    // the title into view.
    const double monthTop = layoutAttributesForItemAtIndexPath({section, 0})->frame().top() - headerHeight();
    // With a month top of 1000, a day that ends at 1500 and a view 400 high, the result is
    // max(1000, 1100) = 1100, which puts the day at the lower edge.
    const double dayBottom = layoutAttributesForItemAtIndexPath({section, dayItem})->frame().bottom();
    // On a short screen, showing the day takes priority over the month title.
    const double top = std::max(monthTop, dayBottom - bounds().height());
    setContentOffset(clamped({contentOffset().x(), top}), animated && window());
}

void RZCalendarMonthCollectionView::focusOnSelectedDates(bool animated)
{
    // Without a check-in the list stays where it is.
    if (stay_.checkin.isValid())
        setFocusToMonthIncludingDate(stay_.checkin, animated);
}

QDate RZCalendarMonthCollectionView::firstDateInSection(int section) const
{
    return firstDayOfMonth(firstDate_, section);
}

QDate RZCalendarMonthCollectionView::dateAtIndexPath(const IndexPath &path) const
{
    const QDate first = firstDateInSection(path.section);
    // The reverse of the sum in setFocusToMonthIncludingDate(). With three empty items, item 2
    // gives -1 and so no date, and item 3 gives the 1st.
    const int day = path.item() - numberOfWeekdaysBefore(first, firstWeekday_);
    return day < 0 ? QDate() : first.addDays(day);
}

int RZCalendarMonthCollectionView::numberOfSectionsInCollectionView(UICollectionView &)
{
    return numberOfMonths(firstDate_, lastDate_);
}

int RZCalendarMonthCollectionView::collectionViewNumberOfItemsInSection(UICollectionView &, int section)
{
    const QDate first = firstDateInSection(section);
    // Nothing is added after the last day: three empty items and 30 days make 33.
    return numberOfWeekdaysBefore(first, firstWeekday_) + first.daysInMonth();
}

QSizeF RZCalendarMonthCollectionView::collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &,
                                                                                 UICollectionViewFlowLayout &,
                                                                                 const IndexPath &)
{
    const auto dayWidth = [](double width) { return std::floor((width - 2 * calendarMargin) / 7); };
    // Square, but no higher when the phone is turned, so that several weeks fit.
    const QSizeF screen = UIScreen::main().bounds().size();
    // The smallest of the three is the upright width, whichever way the phone is held. If the
    // margin were 10, a view 844 wide on a screen 390 high would get days floor(824 / 7) = 117
    // wide and floor(370 / 7) = 52 high.
    const double upright = std::min({bounds().width(), screen.width(), screen.height()});
    // A whole number of points remains for the gaps, so that none is wider than the lines can cover.
    const double fraction = bounds().width() - std::floor(bounds().width());
    // If the margin were 10, a width of 375.5 would give 50 + 0.5 / 7. Seven days then take 350.5
    // and exactly 5 points are left.
    return {dayWidth(bounds().width()) + fraction / 7, dayWidth(upright)};
}

QSizeF RZCalendarMonthCollectionView::collectionViewLayoutReferenceSizeForHeaderInSection(UICollectionView &,
                                                                                          UICollectionViewFlowLayout &,
                                                                                          int)
{
    return {bounds().width(), headerHeight()};
}

std::shared_ptr<UICollectionReusableView>
RZCalendarMonthCollectionView::collectionViewViewForSupplementaryElementOfKind(UICollectionView &, const QString &kind,
                                                                               const IndexPath &path)
{
    auto header = dequeueReusableSupplementaryViewOfKind<RZCalendarCollectionReusableView>(kind, monthIdentifier, path);
    header->titleLabel()->setText(calendarMonthTitle(firstDateInSection(path.section)));
    return header;
}

// Days

std::shared_ptr<UICollectionViewCell>
RZCalendarMonthCollectionView::collectionViewCellForItemAtIndexPath(UICollectionView &, const IndexPath &path)
{
    auto cell = dequeueReusableCellWithReuseIdentifier<RZCalendarCollectionViewDateCell>(dayIdentifier, path);
    show(*cell, dateAtIndexPath(path));
    return cell;
}

// Used both for dequeued cells, which may have shown another day, and for visible ones whose role
// in the stay has changed. An empty cell still holds its place before the 1st, but shows nothing
// and is skipped by the screen reader.
void RZCalendarMonthCollectionView::show(RZCalendarCollectionViewDateCell &cell, QDate day) const
{
    cell.topLineView()->setHidden(!day.isValid());
    cell.setIsAccessibilityElement(day.isValid());
    if (!day.isValid()) {
        cell.setSelectionStyle(RZCalendarDateCellSelectionStyle::Disabled);
        cell.dateLabel()->setText({});
        return;
    }
    // Set before the text, because a style comes with a font and the moon below is raised by a
    // share of the label's line height: 8 points for a height of 20.
    cell.setSelectionStyle(stay_.styleOf(day));
    AttributedString number(QString::number(day.day()));
    // While tonight's offer is displayed, the first day is yesterday, so the moon marks just that
    // one day.
    if (displayTonightResvana_ && day == stay_.firstDay)
        number.append(nightMark(8, cell.dateLabel()->font().lineHeight() / 2.5, 0.01));
    cell.dateLabel()->setAttributedText(number);

    // The visible number alone doesn't tell the month, so the spoken label also has the weekday,
    // month and year.
    static constexpr DateStyle spoken{"EEEEdMMMMy", DateStyle::Form::Template};
    cell.setAccessibilityLabel(spoken(day));
    cell.setAccessibilityValue(day == stay_.checkin        ? translatedStringForTag("check_in")
                                   : day == stay_.checkout ? translatedStringForTag("check_out")
                                                           : QString());
    // A day that can't be chosen remains a button, but is announced as disabled.
    cell.setAccessibilityTraits(TraitButton | (stay_.includes(day) ? TraitSelected : TraitNone)
                                | (stay_.isSelectable(day) ? TraitNone : TraitNotEnabled));
}

void RZCalendarMonthCollectionView::blinkIfNeeded(RZCalendarCollectionViewDateCell &cell, QDate day)
{
    // An empty cell's invalid date would equal a check-in or check-out that isn't set, and would
    // use up its flag.
    if (!day.isValid())
        return;
    // The flag is cleared only after the day has matched, so cells of other days leave it raised.
    if ((day == stay_.checkin && std::exchange(blinksCheckin_, false))
        || (day == stay_.checkout && std::exchange(blinksCheckout_, false)))
        cell.animateDateSelection();
}

void RZCalendarMonthCollectionView::collectionViewWillDisplayCell(UICollectionView &, UICollectionViewCell &cell,
                                                                  const IndexPath &path)
{
    blinkIfNeeded(static_cast<RZCalendarCollectionViewDateCell &>(cell), dateAtIndexPath(path));
}

bool RZCalendarMonthCollectionView::collectionViewShouldHighlightItemAtIndexPath(UICollectionView &,
                                                                                 const IndexPath &path)
{
    const QDate day = dateAtIndexPath(path);
    // The message belongs here and not in the selection check, because a refused highlight ends
    // the tap before selection is asked about.
    if (day.isValid() && stay_.isTooLong(day)) {
        showMessage({}, translatedStringForTag("ios_dates_error_max_30days"));
        // The number logged is the nights from the check-in to the tapped day, such as 35 from 1
        // May to 5 June.
        GoogleAnalyticsHelper::trackEvent("Select more than 30 days", "CalendarDatePicker", "Number of Nights",
                                          double(stay_.checkin.daysTo(day)));
    }
    return collectionViewShouldSelectItemAtIndexPath(*this, path);
}

bool RZCalendarMonthCollectionView::collectionViewShouldSelectItemAtIndexPath(UICollectionView &, const IndexPath &path)
{
    const QDate day = dateAtIndexPath(path);
    return day.isValid() && stay_.isSelectable(day);
}

void RZCalendarMonthCollectionView::collectionViewDidSelectItemAtIndexPath(UICollectionView &, const IndexPath &path)
{
    // Needs no check for an empty cell, as collectionViewShouldSelectItemAtIndexPath() has refused
    // those.
    const QDate day = dateAtIndexPath(path);
    // A tap before the check-in starts a new stay even when a check-out is expected. With a
    // check-in on 10 May and the check-out to be picked, 8 May becomes the new check-in, 12 May
    // the check-out, and 10 May does nothing.
    if (stay_.choosesCheckin || day < stay_.checkin) {
        // Switched before the setters run, so that the delegate and the restyled cells already see
        // the new mode.
        stay_.choosesCheckin = false;
        setStartDate(day);
        // Drops the check-out of the previous stay and tells the delegate about the reset.
        setEndDate({});
    } else if (day > stay_.checkin) {
        // The stay is complete, so the next tap begins another.
        stay_.choosesCheckin = true;
        setEndDate(day);
    }
}
