#pragma once

#include "UI/Presentation/Forms/KeyboardAccessoryToolbar.h"
#include "UI/Presentation/Forms/RZFilteringResponder.h"
#include "UI/ProfileFields/Cells/RZUserProfileTextFieldCell.h"
#include "UI/ProfileFields/Fields/RZUserProfileField.h"

// A field that shows its value as text, edited with the keyboard or with a picker in its place.
class RZUserProfileAbstractTextField : public RZUserProfileField,
                                       public UITextFieldDelegate,
                                       public KeyboardAccessoryToolbarDelegate,
                                       public RZContextMenuFilterDelegate
{
public:
    void setTitle(const QString &title) override;
    std::shared_ptr<RZUserProfileFieldCell> fieldView() const override { return cell_; }
    const std::shared_ptr<RZUserProfileTextFieldCell> &cell() const { return cell_; }
    // Null restores the default cell.
    void setCell(std::shared_ptr<RZUserProfileTextFieldCell> cell);

    UITextField &inputFieldView() const { return cell_->textField(); }
    QString text() const { return inputFieldView().text(); }
    void setText(const QString &text);
    UIKeyboardType keyboardType() const { return inputFieldView().textInputTraits().keyboardType; }
    void setKeyboardType(UIKeyboardType type) { inputFieldView().setKeyboardType(type); }

    bool canBecomeFirstResponder() const override { return true; }
    void becomeFirstResponder() override;
    void resignFirstResponder() override;

protected:
    // `picker` replaces the keyboard; with one, typing is refused.
    explicit RZUserProfileAbstractTextField(std::shared_ptr<UIView> picker = nullptr);

    bool allowsTextEntry() const { return !actionView_; }
    virtual void textDidChange(const QString & /*text*/) {}
    // The user has pressed "done", and so accepts what the picker shows, perhaps without having turned it.
    virtual void confirmPicker() {}

private:
    std::shared_ptr<RZUserProfileField> neighbour(FieldDirection direction) const;
    void moveFocus(FieldDirection direction);

    void textFieldDidBeginEditing(UITextField &) override;
    void textFieldDidEndEditing(UITextField &field) override;
    bool textFieldShouldChangeCharactersInRange(UITextField &, const TextRange &, const QString &) override;
    bool textFieldShouldReturn(UITextField &) override;
    bool shouldAllowPerformingAction(UIEditAction action) override;
    void didPressNextButton(UIBarButtonItem &) override { moveFocus(FieldDirection::Next); }
    void didPressPreviousButton(UIBarButtonItem &) override { moveFocus(FieldDirection::Previous); }
    void didPressDoneButton(UIBarButtonItem &) override;

    const std::shared_ptr<UIView> actionView_;
    const std::shared_ptr<KeyboardAccessoryToolbar> toolbar_;
    std::shared_ptr<RZUserProfileTextFieldCell> cell_;
    Subscription textChanges_;
};
