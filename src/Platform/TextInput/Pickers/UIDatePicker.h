#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/TextInput/Pickers/UIPickerView.h"

#include <QDateTime>
#include <QLocale>
#include <QTimeZone>

enum class UIDatePickerMode { Time, Date, DateAndTime };

// Wheels for a date, a time or both, ordered and labelled for the locale. Sends ValueChanged after a user selection.
class UIDatePicker : public UIControl, public UIPickerViewDataSource, public UIPickerViewDelegate
{
public:
    explicit UIDatePicker(const QRectF &frame = {});
    const Fields &fields() const override;

    void setDatePickerMode(UIDatePickerMode mode);
    // In UTC, clamped to the minimum and maximum dates. A null limit means no limit.
    const QDateTime &date() const { return date_; }
    void setDate(const QDateTime &date) { setDate(date, false); }
    void setDate(const QDateTime &date, bool animated);
    const QDateTime &minimumDate() const { return minimum_; }
    void setMinimumDate(const QDateTime &date);
    const QDateTime &maximumDate() const { return maximum_; }
    void setMaximumDate(const QDateTime &date);
    // Must divide 60; other values are treated as 1.
    void setMinuteInterval(int minutes);

    // The defaults are the application's locale and the device's time zone.
    void setLocale(const QLocale &locale);
    // The time zone in which the wheels show the date.
    void setTimeZone(const QTimeZone &zone);

    QSizeF intrinsicContentSize() const override { return wheels_->intrinsicContentSize(); }
    QSizeF sizeThatFits(const QSizeF &size) const override { return wheels_->sizeThatFits(size); }
    void layoutSubviews() override { wheels_->setFrame(bounds()); }

protected:
    bool isElementByDefault() const override { return false; }

private:
    enum class Wheel { Day, Month, Year, Date, Hour, Minute, AmPm };
    // The values of the wheels.
    struct Choice
    {
        QDate date;
        int hour;
        int minute;
    };

    int numberOfComponentsInPickerView(UIPickerView &) override { return int(kinds_.size()); }
    int pickerViewNumberOfRowsInComponent(UIPickerView &, int component) override;
    double pickerViewWidthForComponent(UIPickerView &, int component) override;
    AttributedString pickerViewAttributedTitleForRow(UIPickerView &, int row, int component) override;
    void pickerViewDidSelectRow(UIPickerView &, int row, int component) override;

    void arrange();
    void turnWheels(bool animated);
    QDateTime limited(const QDateTime &date) const;
    QDateTime momentOf(const Choice &choice) const;
    Choice choice() const; // for the current date
    // The result of setting one wheel to a value.
    Choice turned(Choice choice, Wheel wheel, int value) const;
    int valueOf(const Choice &choice, Wheel wheel) const;
    int valuesOf(Wheel wheel) const;
    QString title(Wheel wheel, int value) const;
    bool usesAmPm() const;

    std::shared_ptr<UIPickerView> wheels_;
    std::vector<Wheel> kinds_;
    UIDatePickerMode mode_ = UIDatePickerMode::DateAndTime;
    QDateTime date_, minimum_, maximum_;
    int minuteInterval_ = 1;
    QLocale locale_;
    QTimeZone zone_;
};
