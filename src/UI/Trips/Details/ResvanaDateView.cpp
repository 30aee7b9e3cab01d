/*
 * Fills one column with a title, a large day and month, and a line with the weekday and time or a
 * range of times. setDate() picks the texts by the column's type, and arrange() stacks the three
 * centred labels over the full width. Formatting depends on today's year and on an experiment, so
 * the same date can read differently.
 */
#include "UI/Trips/Details/ResvanaDateView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/Strings/UnitsStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Scrolling/CellContents.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static DateStyle templateStyle(const char *fields)
{
    return {fields, DateStyle::Form::Template};
}

static QString dayAndMonthText(QDate day)
{
    const bool isOtherYear = day.isValid() && day.year() != Calendar::today().year();
    // The variant is asked for only when the year differs from today's, so other dates don't touch
    // the experiment.
    if (isOtherYear && trackVariant("pb_add_year_resvana_list_item_iphone") == 1)
        return inDisplayFormat(day, DisplayFormat::dMMMy, templateStyle("ddMMMyyyy"));
    return inDisplayFormat(day, DisplayFormat::dMMM, templateStyle("ddMMM"));
}

static QString weekdayAndTimeText(QDate day, const std::optional<RZTime> &time)
{
    if (time && *time < RZTime::midnight()) {
        // The moment is both built and formatted in UTC, so the device's time zone can't shift it.
        // 15:00 is 54,000 seconds after the start of the day.
        const QDateTime moment = day.startOfDay(QTimeZone::utc()).addSecs(time->seconds());
        return inDisplayFormat(moment, DisplayFormat::EEEEjmm, templateStyle("jmmEEEE"), QTimeZone::utc());
    }
    // As a moment, 24:00 would fall on the next weekday.
    const QString weekday = inDisplayFormat(day, DisplayFormat::cccc);
    return time ? weekday + ' ' + time->description() : weekday;
}

ResvanaDateView::ResvanaDateView(Type type)
    : type_(type), titleLabel_(styledLabel(resvanaSubtitleLight(), resvanaGrayColor())),
      dayAndMonthLabel_(styledLabel(resvanaHeading2Light(), resvanaNavyBlueColor())),
      dayOfWeekAndTimeLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor()))
{
    for (const auto &label : {titleLabel_, dayAndMonthLabel_, dayOfWeekAndTimeLabel_}) {
        label->setTextAlignment(TextAlignment::Center);
        label->setMinimumScaleFactor(0.5);
        addSubview(label);
    }
    setIsAccessibilityElement(true);
    setAccessibilityTraits(TraitStaticText);
}

void ResvanaDateView::setDate(const StayDay &date, bool showsRange)
{
    const bool isCheckin = type_ == Type::Checkin;
    titleLabel_->setText(translatedStringForTag(isCheckin ? "check_in"_tag : "check_out"_tag));
    dayAndMonthLabel_->setText(dayAndMonthText(date.day).toUpper());
    // Without ranges, check-in shows when it opens and check-out when it ends.
    dayOfWeekAndTimeLabel_->setText(showsRange ? rangeText(date)
                                               : weekdayAndTimeText(date.day, isCheckin ? date.from : date.until));
    setNeedsLayout();
}

QString ResvanaDateView::rangeText(const StayDay &date) const
{
    // Both ends give a range. With one end, only the one that matters for the column counts: a
    // check-in with just an end time falls through to the weekday alone.
    if (date.from && date.until)
        return date.from->descriptionNoMidnight() + " - " + date.until->descriptionNoMidnight();
    if (type_ == Type::Checkin && date.from)
        return localizedFromSomeTime(date.from->descriptionNoMidnight()).toUpper();
    if (type_ == Type::Checkout && date.until)
        return localizedToSomeTime(date.until->descriptionNoMidnight()).toUpper();
    return weekdayAndTimeText(date.day, {});
}

QSizeF ResvanaDateView::arrange(const FrameLayout &layout) const
{
    constexpr double margin = 4;
    double y = layout.stack(*titleLabel_, 0, 0, margin, margin);
    y = layout.stack(*dayAndMonthLabel_, y, 3, margin, margin);
    return {layout.width(), layout.stack(*dayOfWeekAndTimeLabel_, y, 2, margin, margin)};
}

QString ResvanaDateView::defaultAccessibilityLabel() const
{
    return accessibilityTextOfContents(*this);
}
