#include "UI/ProfileFields/Fields/RZUserProfileAbstractTextField.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "UI/ProfileFields/Cells/RZUserProfileFloatingLabelTextFieldCell.h"

RZUserProfileAbstractTextField::RZUserProfileAbstractTextField(std::shared_ptr<UIView> picker)
    : actionView_(std::move(picker)), toolbar_(std::make_shared<KeyboardAccessoryToolbar>())
{
    toolbar_->sizeToFit();
    toolbar_->setToolBarDelegate(this);
    setCell(nullptr);
}

void RZUserProfileAbstractTextField::setTitle(const QString &title)
{
    RZUserProfileField::setTitle(title);
    cell_->setTitle(title);
}

void RZUserProfileAbstractTextField::setCell(std::shared_ptr<RZUserProfileTextFieldCell> cell)
{
    if (!cell)
        cell = std::make_shared<RZUserProfileFloatingLabelTextFieldCell>();
    if (cell == cell_)
        return;
    if (cell_) {
        UITextField &old = inputFieldView();
        cell->textField().setText(old.text());
        cell->textField().setKeyboardType(keyboardType());
        old.setDelegate(nullptr);
        old.setInputView(nullptr);
        old.setInputAccessoryView(nullptr);
        dynamic_cast<RZFilteringResponder &>(old).setContextMenuFilterDelegate(nullptr);
    }
    cell_ = std::move(cell);
    cell_->setTitle(title());
    UITextField &field = inputFieldView();
    field.setUserInteractionEnabled(false);
    field.setDelegate(this);
    field.setInputView(actionView_);
    field.setInputAccessoryView(toolbar_);
    dynamic_cast<RZFilteringResponder &>(field).setContextMenuFilterDelegate(this);
    textChanges_ = NotificationCenter::observe(UITextFieldTextDidChangeNotification, &field,
                                               [this](const Notification &) { textDidChange(text()); });
}

void RZUserProfileAbstractTextField::setText(const QString &text)
{
    // The same text again would move the caret.
    if (text != this->text())
        inputFieldView().setText(text);
}

// Focus

void RZUserProfileAbstractTextField::becomeFirstResponder()
{
    RZUserProfileField::becomeFirstResponder();
    inputFieldView().setUserInteractionEnabled(true);
    inputFieldView().becomeFirstResponder();
}

void RZUserProfileAbstractTextField::resignFirstResponder()
{
    RZUserProfileField::resignFirstResponder();
    inputFieldView().resignFirstResponder();
}

std::shared_ptr<RZUserProfileField> RZUserProfileAbstractTextField::neighbour(FieldDirection direction) const
{
    if (!delegate())
        return nullptr;
    return direction == FieldDirection::Next ? delegate()->nextResponderForField(*this)
                                             : delegate()->previousResponderForField(*this);
}

void RZUserProfileAbstractTextField::moveFocus(FieldDirection direction)
{
    if (const auto field = neighbour(direction))
        field->becomeFirstResponder();
}

void RZUserProfileAbstractTextField::didPressDoneButton(UIBarButtonItem &)
{
    confirmPicker();
    resignFirstResponder();
}

void RZUserProfileAbstractTextField::textFieldDidBeginEditing(UITextField &field)
{
    // Not opened through its row, but by Tab or by typing on.
    if (!field.isUserInteractionEnabled())
        becomeFirstResponder();
    toolbar_->setPreviousEnabled(bool(neighbour(FieldDirection::Previous)));
    toolbar_->setNextEnabled(bool(neighbour(FieldDirection::Next)));
}

void RZUserProfileAbstractTextField::textFieldDidEndEditing(UITextField &field)
{
    field.setUserInteractionEnabled(false);
}

bool RZUserProfileAbstractTextField::textFieldShouldReturn(UITextField &)
{
    confirmPicker();
    resignFirstResponder();
    return false;
}

// Typing

bool RZUserProfileAbstractTextField::textFieldShouldChangeCharactersInRange(UITextField &, const TextRange &,
                                                                            const QString &)
{
    return allowsTextEntry();
}

bool RZUserProfileAbstractTextField::shouldAllowPerformingAction(UIEditAction action)
{
    return allowsTextEntry() || (action != UIEditAction::Paste && action != UIEditAction::Cut);
}
