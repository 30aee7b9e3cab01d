/*
 * Draws a date as a two-digit day number with the weekday and month stacked beside it, below a
 * title bar that is an ordinary label. Sizes that must not depend on the date are measured in
 * advance: the constructor measures the day numbers, and languageDidChange() the names in both
 * lengths. drawRect() combines them with the current bounds to choose a name length, scales and
 * positions, so a change of date needs only a redraw.
 */
#include "UI/DateViews/RZDateView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Text/TextLayout.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QPainter>

namespace {

constexpr double titleBarHeight = 29;

TextLayout dayLine(int day)
{
    // Padding turns 7 into 07, so each number has two digits.
    return {QString::number(day).rightJustified(2, u'0'), UIFont::systemFont(50)};
}

TextLayout weekdayLine(QDate date, bool isShort)
{
    const QString name = inDisplayFormat(date, isShort ? DisplayFormat::ccc : DisplayFormat::cccc);
    // Capitals follow the rules of the language, such as the dotted capital İ in Turkish.
    return {QLocale(currentLanguageLocale()).toUpper(name), UIFont::boldSystemFont(12)};
}

TextLayout monthLine(QDate date, bool isShort)
{
    return {inDisplayFormat(date, isShort ? DisplayFormat::LLL : DisplayFormat::LLLL), resvanaBodySmallerLight()};
}

void drawLine(QPainter &painter, const TextLayout &line, const QPointF &baselineStart, double scale,
              const QColor &color)
{
    painter.save();
    // Moving the origin to the baseline before scaling keeps the start of the line in place at any
    // scale. The whole coordinates come from rounding left and down.
    painter.translate(std::floor(baselineStart.x()), std::ceil(baselineStart.y()));
    painter.scale(scale, scale);
    line.paint(painter, {0, -line.firstBaseline()}, color);
    painter.restore();
}

// One of two stacked lines. It never shrinks, and takes the height that the other can't use.
struct GrowingLine
{
    double height;
    double widthLimit;

    double scaleBeside(const GrowingLine &other, double room) const
    {
        // At the common scale both lines together fill the room. If the other line reaches its
        // width limit earlier, this one gets the rest: with a room of 40, two heights of 10 and
        // limits of 3 and 1.5, the common scale is 2, the second line stops at 1.5 and the first
        // grows to 2.5.
        const double common = std::max(room / (height + other.height), 1.0);
        const double rest = std::max((room - other.height * other.widthLimit) / height, 1.0);
        return std::min(widthLimit, other.widthLimit < common ? rest : common);
    }
};

} // namespace

RZDateView::RZDateView(const QRectF &frame)
    : PressableControl(frame), title_(std::make_shared<UILabel>(QRectF(0, 0, frame.width(), titleBarHeight)))
{
    setBackgroundColor(Qt::white);
    title_->setAutoresizingMask(FlexibleWidth);
    title_->setTextColor(resvanaGrayColor01());
    title_->setBackgroundColor({223, 228, 233});
    title_->setFont(resvanaSubtitleLight());
    title_->setTextAlignment(TextAlignment::Center);
    addSubview(title_);
    for (int day = 1; day <= 30; ++day) {
        const TextLayout line = dayLine(day);
        // With the baseline moved to 0, the union tells how far the numbers reach above and below
        // it. It holds for every date, so the number's baseline doesn't shift from one day to the
        // next.
        maxDayBounds_ |= line.ink().translated(0, -line.firstBaseline());
    }
    // The first measurement of the names, by whose widths drawRect() divides.
    RZDateView::languageDidChange();
}

QString RZDateView::title() const
{
    return title_->text();
}

void RZDateView::setTitle(const QString &title)
{
    title_->setText(title);
}

void RZDateView::setDate(QDate date)
{
    if (std::exchange(date_, date) != date)
        setNeedsDisplay();
}

void RZDateView::languageDidChange()
{
    const auto measure = [](bool isShort) {
        const QDate anyDay(2001, 1, 1);
        NameWidths widths;
        // Seven days in a row cover each weekday, whichever one comes first, and the twelve months
        // below start on the 1st, so none is skipped.
        for (int day = 0; day < 7; ++day)
            widths.weekday = std::max(widths.weekday, weekdayLine(anyDay.addDays(day), isShort).size().width());
        for (int month = 0; month < 12; ++month)
            widths.month = std::max(widths.month, monthLine(anyDay.addMonths(month), isShort).size().width());
        return widths;
    };
    fullNames_ = measure(false);
    shortNames_ = measure(true);
    setNeedsDisplay();
}

void RZDateView::drawRect(QPainter &painter, const QRectF &)
{
    if (!date_.isValid())
        return;
    const double width = bounds().width(), dayHeight = maxDayBounds_.height();
    // The 18 points are three gaps at their minimum of 6: at both edges and between the number and
    // the names.
    const double freeWidth = width - maxDayBounds_.width() - 18;
    // The widest weekday decides, not the one being drawn, and the month follows the same choice.
    const bool isShort = fullNames_.weekday > freeWidth;
    const NameWidths &widest = isShort ? shortNames_ : fullNames_;
    const TextLayout day = dayLine(date_.day()), weekday = weekdayLine(date_, isShort),
                     month = monthLine(date_, isShort);

    const GrowingLine upper{weekday.size().height(), std::max(freeWidth / widest.weekday, 1.0)};
    // The month counts only down to its baseline, so its descenders hang below the stack and don't
    // reduce the scales.
    const GrowingLine lower{month.firstBaseline(), std::max(freeWidth / widest.month, 1.0)};
    const double weekdayScale = upper.scaleBeside(lower, dayHeight), monthScale = lower.scaleBeside(upper, dayHeight);
    const double weekdayWidth = weekday.size().width() * weekdayScale, monthWidth = month.size().width() * monthScale;
    const double spare = width - day.size().width() - std::max(weekdayWidth, monthWidth);
    // A spare width of 30 gives gaps of 10, and 60 gives the maximum of 12.
    const double gap = std::clamp(std::floor(spare / 3), 6.0, 12.0);
    // The bottom of the number, centred below the title bar: for a height of 85 and a number of 36
    // it is 75, which leaves 10 points above and below.
    const double base = std::ceil((bounds().height() + titleBarHeight + dayHeight) / 2);

    const bool isRTL = RZSettings::shared()->isRTL();
    // Left to right, the names are at the left and the number at the right; right to left, they
    // change places.
    const auto x = [&](double lineWidth, bool isAtRight) { return isAtRight ? width - lineWidth - gap : gap; };
    drawLine(painter, day, {x(day.size().width(), !isRTL), base - maxDayBounds_.bottom()}, 1, resvanaGrayColor01());
    // The top of the weekday's line meets the top of the number, so its baseline lies one scaled
    // ascent lower.
    drawLine(painter, weekday, {x(weekdayWidth, isRTL), base - dayHeight + weekday.firstBaseline() * weekdayScale},
             weekdayScale, resvanaBrightBlueColor());
    drawLine(painter, month, {x(monthWidth, isRTL), base - 1}, monthScale, resvanaGrayColor01());
}

QString RZDateView::defaultAccessibilityValue() const
{
    return inDisplayFormat(date_, DisplayFormat::EEEEdMMMM);
}
