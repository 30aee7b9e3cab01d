/*
 * Lets the user choose a card's expiry month and year by turning two wheels or by typing. Both
 * ways end in pickerViewDidSelectRow, which works out the date from the wheels' rows, writes it to
 * the connected field and its card, and tells the delegate. Typed keys gather in typed_, and the
 * text read from them moves the wheels through resetToDate. Dates are kept as the first day of
 * their month.
 */
#include "UI/ReservationForm/Pickers/ExpiryDatePicker.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Reserving/Fields/CardInput.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Text/AttributedString.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ReservationForm/Pickers/PickerHolderView.h"

#include <QKeyEvent>
#include <QRegularExpression>

// Counts the present year: a wheel that starts in 2025 ends in 2035.
static constexpr int numberOfExpiryYears = 11;

// Starting on 1 January makes a month's row its distance from the start, so row 11 is December.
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
    // A year off the wheel leaves the selection as it was. So does an invalid date, whose year is
    // 0.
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
    // Without a stored expiry date, the wheels start at the month of checkout.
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
    // Row 2 gives "March - 03" in English, so the name can be matched with the number on the card.
    return QStringLiteral("%1 - %2").arg(month).arg(row + 1, 2, 10, QChar('0'));
}

AttributedString ExpiryDatePicker::pickerViewAttributedTitleForRow(UIPickerView &picker, int row, int wheel)
{
    return {pickerViewTitleForRow(picker, row, wheel), {.font = resvanaHeading1Bold()}};
}

void ExpiryDatePicker::pickerViewDidSelectRow(UIPickerView &, int, int)
{
    // Turning a wheel ends the typed text, so the next digit begins a new one.
    typed_.clear();
    // From January 2025, year row 4 and month row 11 give 1 December 2029.
    selectedDate_ = startDate_.addYears(selectedRowInComponent(Years)).addMonths(selectedRowInComponent(Months));
    if (currentDetail_)
        updateResvanaDetailFromPicker(*currentDetail_.get());
    if (delegate_)
        delegate_->expiryDatePickerDidChange(*this);
}

// A date as it is on the card: "12/29", "1229" or "12/2029". Its month or its year may be missing.
QRegularExpressionMatch ExpiryDatePicker::read(const QString &typed) const
{
    QStringList years;
    for (int row = 0; row < numberOfExpiryYears; ++row)
        years += QString::number(startDate_.year() + row).right(2);
    // Only years on the wheel are accepted. With 2025 to 2035, "12/29" captures 12 and 29, "29"
    // captures just a year, and "12/2" is a partial match that waits for more.
    const QRegularExpression date("^(0?[1-9]|1[0-2])?\\D*(?:(?:20)?(" + years.join('|') + "))?$");
    return date.match(typed, 0, QRegularExpression::PartialPreferCompleteMatch);
}

// Each key reads the whole text anew, because the first digit of a year looks like a month. Any other key begins a new
// text, except for those such as Shift, which "/" may need.
bool ExpiryDatePicker::pickerViewKeyPressed(UIPickerView &picker, const QKeyEvent &event)
{
    if (event.text().isEmpty() && event.key() >= Qt::Key_Shift)
        return false;
    // Emptied at once, so each early return below leaves no old text behind.
    QString typed = std::exchange(typed_, {});
    const QRegularExpressionMatch before = read(typed);
    const QChar character = event.text().isEmpty() ? QChar() : event.text().front();
    const bool isSeparator = character.isPunct() || character == ' ';
    if (character.digitValue() >= 0) {
        // Kept to fill in whatever the text lacks. From June 2027, "2" first shows February 2027;
        // "29" then turns out to be a year and shows June 2029, not February.
        if (typed.isEmpty())
            dateBeforeText_ = selectedDate_;
        // Converts digits of other scripts to 0-9, which the pattern in read() expects.
        typed += QString::number(character.digitValue());
    } else if (typed.isEmpty()) {
        // With no text begun, a separator is swallowed and other keys are left to the caller.
        return isSeparator;
    } else if (isSeparator) {
        typed += character;
    } else if (event.key() == Qt::Key_Backspace) {
        typed.chop(1);
    } else {
        // After "13/29", only the second Return or Tab takes what is shown.
        return !before.hasMatch() && PickerHolderView::exitForKey(event.key());
    }

    const QRegularExpressionMatch match = read(typed);
    const bool hasFourDigits = typed.size() == 4 && character.digitValue() >= 0; // "1329" isn't 1/32 and another date
    // After "12/29", a "1" can't continue the text, so it is handled again as the first key.
    // typed_ is empty by now, so this repeats only once.
    if (!match.hasMatch() && !match.hasPartialMatch() && before.hasCaptured(2) && !hasFourDigits)
        return pickerViewKeyPressed(picker, event); // another date follows
    // A partial match leaves the wheels alone until more keys settle it. A text that can't be
    // read, or one emptied by Backspace, captures nothing, so both parts are 0 and the date from
    // before the text returns.
    if (!match.hasPartialMatch()) {
        const int month = match.captured(1).toInt(), year = match.captured(2).toInt();
        resetToDate({year > 0 ? 2000 + year : dateBeforeText_.year(), month > 0 ? month : dateBeforeText_.month(), 1});
        pickerViewDidSelectRow(picker, selectedRowInComponent(Months), Months);
    }
    // Stored last, because pickerViewDidSelectRow clears typed_.
    typed_ = typed;
    return true;
}
