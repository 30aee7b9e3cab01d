/*
 * Runs the new-card form on a fixed list of cells that the constructor makes once. Text fields and
 * switches write to the shared card as they change, while the type and the expiry date are taken
 * over when their picker closes. Row taps, the Return key and the toolbar's arrows move the focus
 * through selectField, and currentField_ remembers where it is. The cells are kept and not
 * recycled, so entries survive scrolling.
 */
#include "iPhoneUI/ViewControllers/Reserving/Cards/NewCard/RZCreditCardTableDataSource.h"

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Controls/SwitchControl.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Cells/RZTitleLabelAndSwitchCell.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/FormPickerSheet.h"
#include "iPhoneUI/ViewControllers/Reserving/Cards/NewCard/RZFullLabelCell.h"

static constexpr QRectF cardPickerFrame(0, 0, 320, 216);

RZCreditCardTableDataSource::RZCreditCardTableDataSource(const Resvana &stay, UIView &rootView, UITableView &table)
    : rootView_(rootView), table_(table), card_(newPrefilledCreditCard(stay)),
      toolbar_(std::make_shared<KeyboardAccessoryToolbar>()),
      typePicker_(std::make_shared<CCTypePicker>(cardPickerFrame)),
      expiryPicker_(std::make_shared<ExpiryDatePicker>(cardPickerFrame))
{
    toolbar_->setToolBarDelegate(this);
    toolbar_->setNextEnabled(true);
    toolbar_->sizeToFit();
    expiryPicker_->resetToFirstAvailableDate();

    // The order of these four calls must match the Field enum, whose values serve as indexes into
    // cells_: number 0, type 1, holder 2, expiry 3.
    addTypedRow(translatedStringForTag("creditcard_number"), &CreditCard::number);
    addPickedRow(translatedStringForTag("creditcard_type"));
    addTypedRow(translatedStringForTag("holder_name"), &CreditCard::cardholder);
    addPickedRow(translatedStringForTag("expiry_date"));
    // As this row can be absent, the rows after it have no fixed index. The use message is row 6
    // with it and row 5 without.
    if (!isRMPHotel(orEmpty(stay.hotel())))
        addSwitchRow(translatedStringForTag("save_cc_title"), &CreditCard::saveCreditCard);
    addSwitchRow(translatedStringForTag("ios_use_card_for_business_resvanas"), &CreditCard::businessCreditCard);
    // Must stay the last cell, because the height method recognises it by that.
    cells_.push_back(std::make_shared<RZFullLabelCell>(creditcardUseMessage(stay)));

    // The number pad has no Return key, so the way on from this field is the toolbar or a tap.
    textField(Number).setKeyboardType(UIKeyboardType::NumberPad);
    textField(Holder).setAutocapitalizationType(UITextAutocapitalizationType::Words);
}

// The cast is unchecked. It holds for the four field rows, but FieldCount or a switch row would
// give undefined behaviour.
UITextField &RZCreditCardTableDataSource::textField(Field field) const
{
    return static_cast<RZTitleAndTextFieldCell &>(*cells_[field]).textField();
}

void RZCreditCardTableDataSource::addTypedRow(const QString &title, QString CreditCard::*value)
{
    // Read before the cell is appended, so the size is the index that the new cell gets.
    const auto row = Field(cells_.size());
    cells_.push_back(std::make_shared<RZTitleAndTextFieldCell>(title));
    UITextField &field = textField(row);
    field.setText(*card_.*value);
    field.setDelegate(this);
    field.setInputAccessoryView(toolbar_);
    field.setReturnKeyType(UIReturnKeyType::Next);
    // The handler shares the card, so it can write even after this object is gone. The field can
    // be captured by reference because the handler belongs to it.
    field.on(EditingChanged, [card = card_, value, &field] { *card.*value = field.text(); });
    // A tap straight into the text field bypasses selectField, so the current field is recorded
    // here too. Otherwise Next would go on from the wrong row.
    field.on(EditingDidBegin, guarded(this, [this, row] {
                 currentField_ = row;
                 toolbar_->setPreviousEnabled(row != Number);
             }));
}

void RZCreditCardTableDataSource::addPickedRow(const QString &title)
{
    const auto cell = std::make_shared<RZTitleAndTextFieldCell>(title);
    cell->disableTyping();
    cells_.push_back(cell);
}

void RZCreditCardTableDataSource::addSwitchRow(const QString &title, bool CreditCard::*flag)
{
    const auto cell = std::make_shared<RZTitleLabelAndSwitchCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell->titleLabel()->setText(title);
    cell->titleLabel()->setFont(resvanaBodySmallerLight());
    cell->titleLabel()->setTextColor(resvanaNavyBlueColor());
    // The member pointer says which of the card's flags this switch writes, so one method serves
    // both switch rows.
    cell->switchView()->setValueChangedHandler(
        [card = card_, flag](SwitchControl &control) { *card.*flag = control.isOn(); });
    cells_.push_back(cell);
}

// Table

std::shared_ptr<UITableViewCell> RZCreditCardTableDataSource::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                             const IndexPath &path)
{
    return cells_[size_t(path.row)];
}

double RZCreditCardTableDataSource::tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path)
{
    if (path.row < FieldCount)
        return RZTitleAndTextFieldCell::preferredHeight;
    // The message has text of varying length and sizes itself. With 7 cells that is row 6, and the
    // switch rows before it have a fixed height.
    const bool isUseMessage = size_t(path.row) == cells_.size() - 1;
    return isUseMessage ? UITableViewAutomaticDimension : RZTitleLabelAndSwitchCell::preferredHeight;
}

QString RZCreditCardTableDataSource::tableViewTitleForHeaderInSection(UITableView &, int)
{
    return translatedStringForTag("use_new_credit_card");
}

void RZCreditCardTableDataSource::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    // selectField refuses the switch and message rows, so a tap on them closes the keyboard
    // instead.
    if (!selectField(path.row))
        table.endEditing(true);
}

// Focus

bool RZCreditCardTableDataSource::textFieldShouldReturn(UITextField &)
{
    selectNextRow();
    // The focus has already moved, so the field's own handling of Return isn't wanted.
    return false;
}

bool RZCreditCardTableDataSource::selectField(int field)
{
    // Next on the expiry row asks for 3 + 1 = 4 and Previous on the number row for -1. Both are
    // refused before currentField_ changes.
    if (field < Number || field >= FieldCount)
        return false;
    currentField_ = field;
    // A text field can become first responder only while it is in a window. The jump without
    // animation and the immediate layout bring the row's cell into the table before the focus is
    // set below.
    table_.scrollToRowAtIndexPath({0, field}, UITableViewScrollPosition::None, false);
    table_.layoutIfNeeded();
    if (field == Type) {
        showPicker(typePicker_, ResvanaDetailType::CardType, [this] { typePickerDidClose(); });
    } else if (field == Expiry) {
        showPicker(expiryPicker_, ResvanaDetailType::ExpiryDate, [this] { expiryPickerDidClose(); });
    } else {
        textField(Field(field)).becomeFirstResponder();
    }
    return true;
}

// Pickers

void RZCreditCardTableDataSource::showPicker(const std::shared_ptr<UIView> &picker, ResvanaDetailType type,
                                             std::function<void()> didClose)
{
    // Closes the keyboard, which would otherwise stay up together with the picker sheet.
    table_.endEditing(true);
    // Kept in a member so that the presenter lives while its sheet is up. Opening the next picker
    // replaces it.
    pickerPresenter_ = std::make_shared<RZModalActionViewPresenter>(
        guarded(this, [didClose = std::move(didClose)](RZModalActionViewPresenter &) { didClose(); }));
    pickerPresenter_->setTitle(pickerSheetTitle(type), false);
    pickerPresenter_->setActionView(picker);
    pickerPresenter_->showModalToView(rootView_);
}

void RZCreditCardTableDataSource::typePickerDidClose()
{
    card_->type = typePicker_->selectedCard();
    // The picker may have no card selected; the row is then emptied. The focus moves on to the
    // holder afterwards in either case.
    textField(Type).setText(card_->type ? card_->type->string() : QString());
    selectField(Holder);
}

// Expiry is the last field, so the focus doesn't move on as it does after the type.
void RZCreditCardTableDataSource::expiryPickerDidClose()
{
    card_->expirationDate = expiryPicker_->selectedDate();
    textField(Expiry).setText(inDisplayFormat(card_->expirationDate, DisplayFormat::MMMMy, DateStyle{"MMMM, yyyy"}));
}
