#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/TextInput/UIPickerView.h"

#include <QDateTime>
#include <QLocale>
#include <QTimeZone>

enum class UIDatePickerMode { Time, Date, DateAndTime, CountDownTimer };

// Wheels for a day, a time or both, in the order and the words of a language. Sends ValueChanged when the user has
// chosen.
class UIDatePicker : public UIControl, public UIPickerViewDataSource, public UIPickerViewDelegate
{
public:
    explicit UIDatePicker(const QRectF &frame = {});
    const Fields &fields() const override;

    UIDatePickerMode datePickerMode() const { return mode_; }
    void setDatePickerMode(UIDatePickerMode mode);
    // A moment, as UTC. Between the limits, where there are any; a null one is none.
    const QDateTime &date() const { return date_; }
    void setDate(const QDateTime &date) { setDate(date, false); }
    void setDate(const QDateTime &date, bool animated);
    const QDateTime &minimumDate() const { return minimum_; }
    void setMinimumDate(const QDateTime &date);
    const QDateTime &maximumDate() const { return maximum_; }
    void setMaximumDate(const QDateTime &date);
    // Divides an hour; other numbers count as 1.
    int minuteInterval() const { return minuteInterval_; }
    void setMinuteInterval(int minutes);
    // In seconds, of whole minutes.
    int countDownDuration() const { return countDown_; }
    void setCountDownDuration(int seconds);

    // Without them those of the application and of the device.
    void setLocale(const QLocale &locale);
    // Whose days and hours the wheels show.
    void setTimeZone(const QTimeZone &zone);

    QSizeF intrinsicContentSize() const override { return wheels_->intrinsicContentSize(); }
    QSizeF sizeThatFits(const QSizeF &size) const override { return wheels_->sizeThatFits(size); }
    void layoutSubviews() override { wheels_->setFrame(bounds()); }

protected:
    bool isElementByDefault() const override { return false; }

private:
    enum class Wheel { Day, Month, Year, Date, Hour, Minute, AmPm };
    // How the wheels stand.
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
    Choice choice() const; // that shows the date
    // What it becomes when one wheel is turned.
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
    int countDown_ = 0;
    QLocale locale_;
    QTimeZone zone_;
};
