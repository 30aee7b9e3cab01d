/*
 * Shows the seven weekday names in a fixed row above the months. It shares the flow layout, the
 * side margin and the first weekday with the month list, so that each name stands above its own
 * days. Names and colours are worked out from the item's index whenever a cell is dequeued.
 */
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarWeekdayCollectionView.h"

#include "Core/Localization/Dates/DateStyle.h"
#include "Core/Localization/LanguageLocale.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/CalendarColumns.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/CalendarWeek.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarCollectionViewWeekdayCell.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/WeekendHighlights.h"

#include <QLocale>

static const QString weekdayIdentifier = QStringLiteral("calendarViewWeekdayCellIdentifier");

RZCalendarWeekdayCollectionView::RZCalendarWeekdayCollectionView(const QRectF &frame)
    : UICollectionView(frame, calendarCollectionViewFlowLayout())
{
    setBackgroundColor(resvanaGrayColor05());
    setContentInset({0, calendarMargin, 0, calendarMargin});
    setShowsVerticalScrollIndicator(false);
    setScrollEnabled(false);
    setAllowsSelection(false);
    registerClassForCellWithReuseIdentifier<RZCalendarCollectionViewWeekdayCell>(weekdayIdentifier);
    setDataSource(this);
    setDelegate(this);
}

std::shared_ptr<UICollectionViewCell>
RZCalendarWeekdayCollectionView::collectionViewCellForItemAtIndexPath(UICollectionView &, const IndexPath &path)
{
    static constexpr DateStyle shortName{"ccc"}, name{"cccc"};
    const QDate monday(2001, 1, 1);
    // 1 January 2001 was a Monday. If weeks start on Sunday, item 0 is 7 - 1 + 0 = 6 days later,
    // Sunday the 7th, and item 1 is Monday the 8th.
    const QDate day = monday.addDays(firstWeekday() - Qt::Monday + path.item());
    auto cell = dequeueReusableCellWithReuseIdentifier<RZCalendarCollectionViewWeekdayCell>(weekdayIdentifier, path);
    // Capitals depend on the language: Turkish, for one, has a dotted capital I.
    cell->weekdayLabel()->setText(QLocale(currentLanguageLocale()).toUpper(shortName(day)));
    // Variant 0 keeps the colour from the cell's constructor. The others set one for weekends and
    // weekdays alike, so a reused cell doesn't keep another day's colour.
    if (weekendHighlights().trackVariant() != 0)
        cell->weekdayLabel()->setTextColor(isWeekend(day) ? resvanaGrayColor() : resvanaGrayColor01());
    cell->setAccessibilityLabel(name(day));
    return cell;
}

QSizeF RZCalendarWeekdayCollectionView::collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &,
                                                                                   UICollectionViewFlowLayout &,
                                                                                   const IndexPath &)
{
    // If the margin were 10, a width of 370 would give 350 / 7 = 50 for each name.
    return {(bounds().width() - 2 * calendarMargin) / 7, bounds().height()};
}
