/*
 * Declares one object that acts as data source and delegate of the new-card table and as delegate
 * of its text fields and toolbar, so the different ways to move the focus share one position. It
 * owns the card, the cells and the pickers, but merely refers to the table and the root view. The
 * screen passes in the card types and the start month after construction, and reads creditCard()
 * when the user is done.
 */
#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Reserving/Fields/ResvanaDetailType.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/Presentation/Forms/KeyboardAccessoryToolbar.h"
#include "UI/Presentation/Panels/RZModalActionViewPresenter.h"
#include "UI/ReservationForm/Pickers/CCTypePicker.h"
#include "UI/ReservationForm/Pickers/ExpiryDatePicker.h"
#include "iPhoneUI/ViewControllers/Reserving/Cards/NewCard/RZTitleAndTextFieldCell.h"

// The rows of the new-card screen. Each edit is written to the card at once. Shown only in the catalogue.
class RZCreditCardTableDataSource : public Object,
                                    public UITableViewDataSource,
                                    public UITableViewDelegate,
                                    public UITextFieldDelegate,
                                    public KeyboardAccessoryToolbarDelegate
{
public:
    // The pickers slide up over the root view. It and the table must outlive this object.
    RZCreditCardTableDataSource(const Resvana &stay, UIView &rootView, UITableView &table);

    // The live card, not a copy: whoever holds it sees later edits too. A type or date counts only
    // once its picker has closed.
    const std::shared_ptr<CreditCard> &creditCard() const { return card_; }
    void setCreditCardTypes(CreditCardTypes types) { typePicker_->setCcTypes(std::move(types)); }
    // The month that the picker starts on. It doesn't limit the choice.
    void setMinimumExpiryDate(QDate date) { expiryPicker_->resetToDate(date); }

    // These return false at the end of the fields.
    bool selectNextRow() { return selectField(currentField_ + 1); }
    // Goes by the last focused field. From the holder, 2 - 1 = 1 opens the type picker instead of
    // the keyboard.
    bool selectPreviousRow() { return selectField(currentField_ - 1); }

    // The section is ignored because the table has just one, which selectField also assumes when
    // it scrolls.
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(cells_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    QString tableViewTitleForHeaderInSection(UITableView &, int) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    // Also their rows.
    enum Field { Number, Type, Holder, Expiry, FieldCount };

    bool textFieldShouldReturn(UITextField &) override;
    // The result is dropped: at the last field nothing happens and the focus stays.
    void didPressNextButton(UIBarButtonItem &) override { selectNextRow(); }
    void didPressPreviousButton(UIBarButtonItem &) override { selectPreviousRow(); }
    // Only ends editing. It neither validates nor submits the card.
    void didPressDoneButton(UIBarButtonItem &) override { table_.endEditing(true); }

    UITextField &textField(Field field) const;
    // The member pointer names the card's text that the row shows and edits. Rows are appended, so
    // the order of the calls sets their index.
    void addTypedRow(const QString &title, QString CreditCard::*value);
    void addPickedRow(const QString &title);
    void addSwitchRow(const QString &title, bool CreditCard::*flag);
    // False for a row that isn't a field; the current field then stays as it was.
    bool selectField(int field);
    void showPicker(const std::shared_ptr<UIView> &picker, ResvanaDetailType type, std::function<void()> didClose);
    void typePickerDidClose();
    void expiryPickerDidClose();

    UIView &rootView_;
    UITableView &table_;
    // The pointer is const because the cells' handlers hold copies of it. With another card in its
    // place they would go on writing to the old one.
    const std::shared_ptr<CreditCard> card_;
    const std::shared_ptr<KeyboardAccessoryToolbar> toolbar_;
    const std::shared_ptr<CCTypePicker> typePicker_;
    const std::shared_ptr<ExpiryDatePicker> expiryPicker_;
    // The position is the row number. Filled in the constructor and unchanged after it.
    std::vector<std::shared_ptr<UITableViewCell>> cells_;
    std::shared_ptr<RZModalActionViewPresenter> pickerPresenter_;
    // Stays between Number and Expiry, as selectField checks the range before storing. Next before
    // any focus leads to the type.
    int currentField_ = Number;
};
