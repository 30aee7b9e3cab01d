#pragma once

#include "UI/ReservationForm/Pickers/ResvanaDetailPicker.h"

class ExpiryDatePicker;
class QRegularExpressionMatch;

class ExpiryDatePickerDelegate
{
public:
    virtual ~ExpiryDatePickerDelegate() = default;
    virtual void expiryDatePickerDidChange(ExpiryDatePicker &picker) = 0;
};

// Wheels for the month and the year in which a card expires, from this year to ten years later. The date can also be
// typed as it is on the card.
class ExpiryDatePicker : public UIPickerView,
                         public UIPickerViewDataSource,
                         public UIPickerViewDelegate,
                         public ResvanaDetailPicker
{
public:
    explicit ExpiryDatePicker(const QRectF &frame = {});

    static QString formatDate(QDate expiry);

    // The first day of the month.
    QDate selectedDate() const { return selectedDate_; }
    QString selectedDateString() const { return formatDate(selectedDate_); }
    // Ignored if the year isn't listed.
    void resetToDate(QDate date);
    void resetToFirstAvailableDate() { resetToDate(startDate_); }
    void setExpiryDatePickerDelegate(Weak<ExpiryDatePickerDelegate> delegate) { delegate_ = std::move(delegate); }

    void updatePickerFromResvanaDetail(ResvanaDetailBase &detail) override;
    void updateResvanaDetailFromPicker(ResvanaDetailBase &detail) const override;

    void didMoveToWindow() override { typed_.clear(); }

private:
    enum Wheel { Months, Years };

    int numberOfComponentsInPickerView(UIPickerView &) override { return 2; }
    int pickerViewNumberOfRowsInComponent(UIPickerView &, int wheel) override;
    double pickerViewWidthForComponent(UIPickerView &, int wheel) override { return wheel == Months ? 200 : 100; }
    QString pickerViewTitleForRow(UIPickerView &, int row, int wheel) override;
    AttributedString pickerViewAttributedTitleForRow(UIPickerView &picker, int row, int wheel) override;
    void pickerViewDidSelectRow(UIPickerView &, int, int) override;
    QRegularExpressionMatch read(const QString &typed) const;
    bool pickerViewKeyPressed(UIPickerView &picker, const QKeyEvent &event) override;

    const QDate startDate_;
    QDate selectedDate_;
    QString typed_; // since the first digit
    QDate dateBeforeText_;
    Weak<ExpiryDatePickerDelegate> delegate_;
    Weak<ResvanaDetailBase> currentDetail_;
};
