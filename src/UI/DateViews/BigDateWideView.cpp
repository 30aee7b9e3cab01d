#include "UI/DateViews/BigDateWideView.h"

#include "Core/Localization/DateStyle.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

BigDateWideView::BigDateWideView(const QRectF &frame) : BigDateView(frame)
{
    setClipsToBounds(true);
    titleLabel()->setFont(resvanaBody());
    dayLabel()->setFont(resvanaSuperSize());
    dayLabel()->setTextColor(Qt::white);
    dayLabel()->setMinimumScaleFactor(0.8);
    weekDayLabel()->setFont(resvanaBoldSmall());
    for (const auto &label : {titleLabel(), weekDayLabel(), monthLabel()}) {
        label->setTextColor(Qt::white);
        label->setTextAlignment(TextAlignment::Left);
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
    constexpr double dayWidth = 40, namesLeft = dayWidth + 2;
    const double width = bounds().width();
    titleLabel()->setFrame({0, 5, width, 18});
    dayLabel()->setFrame({0, 18, dayWidth, 45});
    weekDayLabel()->setFrame({namesLeft, 25, width - namesLeft, 15});
    monthLabel()->setFrame({namesLeft, 40, width - namesLeft, 15});
}
