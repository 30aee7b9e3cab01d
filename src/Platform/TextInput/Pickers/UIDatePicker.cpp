/*
 * Lets the user choose a date or time on several wheels, with the moment kept in UTC in date_ and
 * shown in zone_. kinds_ tells which wheel stands in which component, and arrange() rebuilds it
 * when mode, locale, zone or interval change. A turned wheel passes through turned() and
 * momentOf() to setDate(), which applies the limits and has turnWheels() bring the wheels into
 * line. Wheels work with values from 0; a row is a value plus some whole repetitions.
 */
#include "Platform/TextInput/Pickers/UIDatePicker.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIApplication.h"

// The last day is itself excluded, so the year wheel has 300 values, from 1900 to 2199.
static const QDate firstDay(1900, 1, 1), lastDay(2200, 1, 1);
static const QColor outOfRangeColor(0, 0, 0, 90);
static constexpr int minutesInHour = 60;

// The day, month and hour wheels wrap around by repeating their values this many times.
static constexpr int turnsOfWheel = 200;

UIDatePicker::UIDatePicker(const QRectF &frame)
    : UIControl(QRectF(frame.topLeft(), frame.isEmpty() ? UIPickerView::defaultSize : frame.size())),
      wheels_(std::make_shared<UIPickerView>()), date_(Calendar::now()), locale_(UIApplication::shared().language()),
      zone_(Calendar::zone())
{
    addSubview(wheels_);
    // Both must be set before arrange(), which makes the wheels ask for their rows.
    wheels_->setDataSource(this);
    wheels_->setDelegate(this);
    arrange();
}

const Fields &UIDatePicker::fields() const
{
    // The typed pointer selects the overload without animation.
    void (UIDatePicker::*setDate)(const QDateTime &) = &UIDatePicker::setDate;
    static const Fields table = UIControl::fields().with({property("date", &UIDatePicker::date, setDate)});
    return table;
}

// Value and limits

QDateTime UIDatePicker::limited(const QDateTime &date) const
{
    // An invalid limit counts as none. The maximum is tested first and so decides for a date above
    // it, even if the minimum is later still.
    if (maximum_.isValid() && date > maximum_)
        return maximum_;
    return minimum_.isValid() && date < minimum_ ? minimum_ : date;
}

void UIDatePicker::setDate(const QDateTime &date, bool animated)
{
    change("date", date_, limited(date.toUTC()));
    // Needed even if the limits leave the date as it was, because the user's wheel must then turn
    // back to it.
    turnWheels(animated);
}

void UIDatePicker::setMinimumDate(const QDateTime &date)
{
    minimum_ = date.toUTC();
    // Applies the new limit to the present date, and refreshes which titles are greyed out.
    setDate(date_);
}

void UIDatePicker::setMaximumDate(const QDateTime &date)
{
    maximum_ = date.toUTC();
    setDate(date_);
}

void UIDatePicker::setDatePickerMode(UIDatePickerMode mode)
{
    mode_ = mode;
    arrange();
}

void UIDatePicker::setMinuteInterval(int minutes)
{
    // Only divisors of 60 give even steps up to the full hour: 15 makes four rows, while 7 falls
    // back to 1.
    minuteInterval_ = minutes > 0 && minutesInHour % minutes == 0 ? minutes : 1;
    arrange();
}

void UIDatePicker::setLocale(const QLocale &locale)
{
    locale_ = locale;
    arrange();
}

void UIDatePicker::setTimeZone(const QTimeZone &zone)
{
    zone_ = zone;
    arrange();
}

// The wheels

bool UIDatePicker::usesAmPm() const
{
    // Qt marks the place of AM or PM in a time format with "ap" or "AP".
    return locale_.timeFormat(QLocale::ShortFormat).contains(u'a', Qt::CaseInsensitive);
}

void UIDatePicker::arrange()
{
    using enum Wheel;
    kinds_.clear();
    if (mode_ == UIDatePickerMode::Date) {
        const QString order = locale_.dateFormat(QLocale::ShortFormat);
        kinds_ = {Day, Month, Year};
        // The place of each letter in the short format gives the order: "dd.MM.yy" puts the day
        // first, "M/d/yy" the month.
        std::ranges::sort(kinds_, {}, [&](Wheel wheel) {
            return order.indexOf(wheel == Day ? u'd' : wheel == Month ? u'M' : u'y');
        });
    } else {
        if (mode_ == UIDatePickerMode::DateAndTime)
            kinds_.push_back(Date);
        // Times are laid out left to right in every language.
        const bool isMirrored = isRightToLeft();
        kinds_.insert(kinds_.end(), {isMirrored ? Minute : Hour, isMirrored ? Hour : Minute});
        if (usesAmPm())
            kinds_.push_back(AmPm);
    }
    // The wheels must know their new rows before rows can be selected in them.
    wheels_->reloadAllComponents();
    turnWheels(false);
}

int UIDatePicker::valuesOf(Wheel wheel) const
{
    switch (wheel) {
    // The same for short months; turned() corrects a day that doesn't exist.
    case Wheel::Day: return 31;
    case Wheel::Month: return 12;
    case Wheel::Year: return lastDay.year() - firstDay.year();
    case Wheel::Date: return int(firstDay.daysTo(lastDay));
    case Wheel::Hour: return usesAmPm() ? 12 : 24;
    case Wheel::Minute: return minutesInHour / minuteInterval_;
    case Wheel::AmPm: return 2;
    }
    return 0;
}

static bool wrapsAround(int values)
{
    // Days, months and hours repeat, and minutes if there are more than two. Years and dates are
    // too many, and AM and PM too few.
    return values > 2 && values <= minutesInHour;
}

int UIDatePicker::pickerViewNumberOfRowsInComponent(UIPickerView &, int component)
{
    const int values = valuesOf(kinds_[size_t(component)]);
    return wrapsAround(values) ? values * turnsOfWheel : values;
}

UIDatePicker::Choice UIDatePicker::choice() const
{
    const QDateTime local = date_.toTimeZone(zone_);
    return {local.date(), local.time().hour(), local.time().minute()};
}

int UIDatePicker::valueOf(const Choice &choice, Wheel wheel) const
{
    switch (wheel) {
    case Wheel::Day: return choice.date.day() - 1;
    case Wheel::Month: return choice.date.month() - 1;
    case Wheel::Year: return choice.date.year() - firstDay.year();
    case Wheel::Date: return int(firstDay.daysTo(choice.date));
    // With AM and PM, 15 o'clock is value 3 here and value 1 on the AM/PM wheel.
    case Wheel::Hour: return choice.hour % valuesOf(wheel);
    // Rounds down for display: 50 minutes at an interval of 15 stand on 45, while date_ keeps the
    // 50.
    case Wheel::Minute: return choice.minute / minuteInterval_;
    case Wheel::AmPm: return choice.hour / 12;
    }
    return 0;
}

// Returns the choice as it would be with one wheel on another value. It serves both real turns and
// the check whether a row is allowed.
UIDatePicker::Choice UIDatePicker::turned(Choice choice, Wheel wheel, int value) const
{
    // Clamps the day to the last day of the month.
    const auto dayOf = [](int year, int month, int day) {
        return QDate(year, month, std::min(day, QDate(year, month, 1).daysInMonth()));
    };
    const auto [year, month, day] = std::tuple(choice.date.year(), choice.date.month(), choice.date.day());
    switch (wheel) {
    case Wheel::Day: choice.date = dayOf(year, month, value + 1); break;
    // From 31 January, February gives the 28th, or the 29th in a leap year.
    case Wheel::Month: choice.date = dayOf(year, value + 1, day); break;
    case Wheel::Year: choice.date = dayOf(firstDay.year() + value, month, day); break;
    case Wheel::Date: choice.date = firstDay.addDays(value); break;
    // Keeps the half of the day: at 15 o'clock, value 4 gives 12 + 4 = 16.
    case Wheel::Hour: choice.hour = usesAmPm() ? choice.hour / 12 * 12 + value : value; break;
    case Wheel::Minute: choice.minute = value * minuteInterval_; break;
    // Keeps the hour within its half: 15 o'clock becomes 3 with value 0.
    case Wheel::AmPm: choice.hour = choice.hour % 12 + 12 * value; break;
    }
    return choice;
}

QDateTime UIDatePicker::momentOf(const Choice &choice) const
{
    // The date wheels show no time, so that of date_ is kept. In the other modes, the seconds
    // become zero.
    const bool keepsTime = mode_ == UIDatePickerMode::Date;
    const QTime time = keepsTime ? date_.toTimeZone(zone_).time() : QTime(choice.hour, choice.minute);
    return QDateTime(choice.date, time, zone_).toUTC();
}

void UIDatePicker::turnWheels(bool animated)
{
    constexpr int inSight = 9;
    const Choice choice = this->choice();
    for (int component = 0; component < wheels_->numberOfComponents(); ++component) {
        const Wheel wheel = kinds_[size_t(component)];
        const int values = valuesOf(wheel), value = valueOf(choice, wheel);
        const int present = wheels_->selectedRowInComponent(component);
        int row = value;
        if (wrapsAround(values)) {
            // The shortest distance if animated, otherwise the middle repetition.
            const int start = animated ? present : values * turnsOfWheel / 2;
            // From row 6058 of the minutes (value 58) to value 5, the way is 7 and leads to row
            // 6065. From 6002 to value 55 it would be 53, more than half a turn, so it becomes -7
            // and leads to 5995.
            const int way = (value - start % values + values) % values;
            row = start + (way > values / 2 ? way - values : way);
        }
        // Don't disturb a wheel that the user is scrolling.
        if (row != present)
            wheels_->selectRow(row, component, animated);
        // Whether a row is allowed depends on the other wheels too, so titles near the centre are
        // made anew. Rows without a label in view are skipped.
        for (int near = row - inSight; near <= row + inSight; ++near) {
            if (const auto label = std::dynamic_pointer_cast<UILabel>(wheels_->viewForRow(near, component)))
                label->setAttributedText(pickerViewAttributedTitleForRow(*wheels_, near, component));
        }
    }
}

void UIDatePicker::pickerViewDidSelectRow(UIPickerView &, int row, int component)
{
    const Wheel wheel = kinds_[size_t(component)];
    const Choice before = choice();
    // The remainder removes the repetitions: row 6065 of 60 minutes is value 5.
    setDate(momentOf(turned(before, wheel, row % valuesOf(wheel))), true);
    const Choice now = choice();
    QStringList titles;
    bool hasTurnedOthers = false;
    for (const Wheel one : kinds_) {
        titles << title(one, valueOf(now, one));
        // Turning the month from 31 January to February also moves the day wheel. Someone who
        // can't see that hears the whole new choice.
        hasTurnedOthers |= one != wheel && valueOf(now, one) != valueOf(before, one);
    }
    if (hasTurnedOthers)
        announceToAccessibility(titles.join(' '));
    // Comes after setDate(), so that a handler finds the limited date. It is sent even if the
    // limits have led back to the former one.
    sendActions(ValueChanged);
}

// Titles

double UIDatePicker::pickerViewWidthForComponent(UIPickerView &, int component)
{
    switch (kinds_[size_t(component)]) {
    case Wheel::Day: return 50;
    case Wheel::Month: return 140;
    case Wheel::Year: return 80;
    case Wheel::Date: return 150;
    case Wheel::Hour:
    case Wheel::Minute: return 45;
    case Wheel::AmPm: return 55;
    }
    return 0;
}

static QString dateTitle(const QDate &date, const QLocale &locale)
{
    if (date == Calendar::today())
        return UIApplication::shared().systemText("Today");
    if (locale.language() == QLocale::Japanese || locale.language() == QLocale::Chinese)
        return locale.toString(date, u"MMMd日 ddd");
    const QString order = locale.dateFormat(QLocale::ShortFormat);
    // Follows the locale's order of day and month: "Mon Jan 5" or "Mon 5 Jan".
    return locale.toString(date, order.indexOf(u'M') < order.indexOf(u'd') ? u"ddd MMM d" : u"ddd d MMM");
}

QString UIDatePicker::title(Wheel wheel, int value) const
{
    const auto number = [this](int number, int digits = 1) {
        QLocale plain = locale_;
        // Otherwise a year could read "2,024".
        plain.setNumberOptions(QLocale::OmitGroupSeparator);
        // Pads with the locale's own zero, so that 5 minutes read "05" in its digits.
        return plain.toString(number).rightJustified(digits, plain.zeroDigit().front());
    };
    switch (wheel) {
    case Wheel::Day: return number(value + 1);
    case Wheel::Month: return locale_.standaloneMonthName(value + 1);
    case Wheel::Year: return number(firstDay.year() + value);
    case Wheel::Date: return dateTitle(firstDay.addDays(value), locale_);
    // On a 12-hour wheel, value 0 reads 12; on a 24-hour wheel it reads "00".
    case Wheel::Hour: return usesAmPm() ? number(value == 0 ? 12 : value) : number(value, 2);
    case Wheel::Minute: return number(value * minuteInterval_, 2);
    case Wheel::AmPm: return value == 0 ? locale_.amText() : locale_.pmText();
    }
    return {};
}

AttributedString UIDatePicker::pickerViewAttributedTitleForRow(UIPickerView &, int row, int component)
{
    const Wheel wheel = kinds_[size_t(component)];
    const int value = row % valuesOf(wheel);
    const QString text = title(wheel, value);
    // Tries the row with the other wheels as they are, then compares the result with what the
    // limits would make of it.
    const QDateTime moment = momentOf(turned(choice(), wheel, value));
    const QDateTime allowed = limited(moment);
    // Where a row stands for a day, it is allowed if the limits leave that day. With a minimum of
    // 10 May, 14:00, and a time of 9:00, the row of 10 May isn't greyed, since the limited moment
    // is still on that day.
    const bool isWholeDay = mode_ == UIDatePickerMode::Date || wheel == Wheel::Date;
    const bool isSameDay = allowed.toTimeZone(zone_).date() == moment.toTimeZone(zone_).date();
    const bool isAllowed = isWholeDay ? isSameDay : allowed == moment;
    return isAllowed ? AttributedString(text) : AttributedString(text, {.color = outOfRangeColor});
}
