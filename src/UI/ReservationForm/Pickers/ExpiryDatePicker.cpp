#include "UI/ReservationForm/Pickers/ExpiryDatePicker.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Reserving/Fields/CardInput.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Text/AttributedString.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr int numberOfExpiryYears = 11;

ExpiryDatePicker::ExpiryDatePicker(const QRectF &frame)
    : UIPickerView(frame), startDate_(Calendar::today().year(), 1, 1), selectedDate_(startDate_)
{
    setDataSource(this);
    setDelegate(this);
}

QString ExpiryDatePicker::formatDate(QDate expiry)
{
    return inDisplayFormat(expiry, DisplayFormat::MMMMy);
}

void ExpiryDatePicker::resetToDate(QDate date)
{
    const int yearRow = date.year() - startDate_.year();
    if (yearRow < 0 || yearRow >= numberOfExpiryYears)
        return;
    selectedDate_ = QDate(date.year(), date.month(), 1);
    selectRow(date.month() - 1, Months);
    selectRow(yearRow, Years);
}

void ExpiryDatePicker::updatePickerFromResvanaDetail(ResvanaDetailBase &detail)
{
    reloadAllComponents(); // the months' names depend on the language
    const QDate expiry = orEmpty(detail.stay()->creditCard).expirationDate;
    resetToDate(expiry.isValid() ? expiry : detail.stay()->checkout());
    currentDetail_ = &detail;
}

void ExpiryDatePicker::updateResvanaDetailFromPicker(ResvanaDetailBase &detail) const
{
    editableCreditCard(*detail.stay()).expirationDate = selectedDate_;
    detail.setText(selectedDateString());
}

int ExpiryDatePicker::pickerViewNumberOfRowsInComponent(UIPickerView &, int wheel)
{
    return wheel == Months ? 12 : numberOfExpiryYears;
}

QString ExpiryDatePicker::pickerViewTitleForRow(UIPickerView &, int row, int wheel)
{
    if (wheel == Years)
        return QString::number(startDate_.year() + row);
    const QString month = inDisplayFormat(startDate_.addMonths(row), DisplayFormat::LLLL);
    if (Device::isTablet() || !usesImprovedCardValidation())
        return month;
    return QStringLiteral("%1 - %2").arg(month).arg(row + 1, 2, 10, QChar('0'));
}

AttributedString ExpiryDatePicker::pickerViewAttributedTitleForRow(UIPickerView &picker, int row, int wheel)
{
    return {pickerViewTitleForRow(picker, row, wheel), {.font = resvanaHeading1Bold()}};
}

void ExpiryDatePicker::pickerViewDidSelectRow(UIPickerView &, int, int)
{
    selectedDate_ = startDate_.addYears(selectedRowInComponent(Years)).addMonths(selectedRowInComponent(Months));
    if (currentDetail_)
        updateResvanaDetailFromPicker(*currentDetail_.get());
    if (delegate_)
        delegate_->expiryDatePickerDidChange(*this);
}
