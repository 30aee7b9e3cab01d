/*
 * Styles and places the four labels inherited from BigDateView: a title on top, a large day number
 * below it, and the weekday and month stacked beside the number. The constructor sets the look
 * once, show() replaces the texts, and layoutSubviews() works out the frames from the current
 * width.
 */
#include "UI/DateViews/BigDateWideView.h"

#include "Core/Localization/Dates/DateStyle.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

BigDateWideView::BigDateWideView(const QRectF &frame) : BigDateView(frame)
{
    setClipsToBounds(true);
    titleLabel()->setFont(resvanaBody());
    dayLabel()->setFont(resvanaHeading3());
    dayLabel()->setMinimumScaleFactor(0.8);
    weekDayLabel()->setFont(resvanaBoldSmall());
    for (const auto &label : {titleLabel(), dayLabel(), weekDayLabel(), monthLabel()}) {
        label->setTextColor(Qt::white);
        label->setTextAlignment(TextAlignment::Natural);
    }
}

void BigDateWideView::show(const QString &title, QDate date)
{
    titleLabel()->setText(title.toUpper());
    dayLabel()->setText(dateStyleDayOfMonth(date));
    monthLabel()->setText(dateStyleMonthName(date).toUpper());
    weekDayLabel()->setText(dateStyleWeekdayName(date).toUpper());
}

void BigDateWideView::layoutSubviews()
{
    // The names get what the day's column and a gap of 2 leave over: at a width of 100 they start
    // at 42 and are 58 wide.
    constexpr double dayWidth = 40, namesStart = dayWidth + 2;
    const double width = bounds().width();
    const FrameLayout layout(*this, width, FrameLayout::Purpose::Place);
    layout.place(*titleLabel(), {0, 5, width, 18});
    layout.place(*dayLabel(), {0, 18, dayWidth, 45});
    layout.place(*weekDayLabel(), {namesStart, 25, width - namesStart, 15});
    layout.place(*monthLabel(), {namesStart, 40, width - namesStart, 15});
}
