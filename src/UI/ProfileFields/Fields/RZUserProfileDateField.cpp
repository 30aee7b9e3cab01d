/*
 * Keeps a day, its text and a date picker in step. Days go to the picker as UTC midnights and come
 * back as the date part, so no time zone can shift them. A turn of the wheels runs update, which
 * stores the day, refreshes the text and calls the callback.
 */
#include "UI/ProfileFields/Fields/RZUserProfileDateField.h"

#include "Core/Localization/DisplayFormat.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/TextInput/Pickers/UIDatePicker.h"

// The picker works in UTC, in which every day has a midnight.
static QDateTime momentOf(QDate day)
{
    // 5 March becomes 5 March 00:00 UTC, and date() on that gives 5 March again. An invalid day
    // becomes a null moment.
    return day.isValid() ? day.startOfDay(QTimeZone::utc()) : QDateTime();
}

RZUserProfileDateField::RZUserProfileDateField()
    : RZUserProfileDateField(std::make_shared<UIDatePicker>(QRectF({}, UIPickerView::defaultSize)))
{
}

RZUserProfileDateField::RZUserProfileDateField(const std::shared_ptr<UIDatePicker> &picker)
    : RZUserProfileAbstractTextField(picker), datePicker_(picker)
{
    picker->setDatePickerMode(UIDatePickerMode::Date);
    picker->setTimeZone(QTimeZone::utc());
    picker->setDate(momentOf(Calendar::today()));
    picker->on(ValueChanged, guarded(this, [this] { update(); }));
}

void RZUserProfileDateField::update()
{
    // Storing the day first makes setFieldValue find no difference, so it leaves the picker alone.
    fieldValue_ = datePicker_->date().date(); // the wheels show it already, and may still be turning
    setFieldValue(fieldValue_);
    if (fieldValueChanged_)
        fieldValueChanged_(fieldValue_);
}

void RZUserProfileDateField::setFieldValue(QDate day)
{
    // Clearing the day turns the wheels back to today, though the field then has no value and no
    // text.
    if (std::exchange(fieldValue_, day) != day)
        datePicker_->setDate(momentOf(day.isValid() ? day : Calendar::today()));
    setText(day.isValid() ? inDisplayFormat(day, DisplayFormat::dMMMy) : QString());
}

QDate RZUserProfileDateField::minValue() const
{
    return datePicker_->minimumDate().date();
}

void RZUserProfileDateField::setMinValue(QDate day)
{
    datePicker_->setMinimumDate(momentOf(day));
}

QDate RZUserProfileDateField::maxValue() const
{
    return datePicker_->maximumDate().date();
}

void RZUserProfileDateField::setMaxValue(QDate day)
{
    datePicker_->setMaximumDate(momentOf(day));
}
