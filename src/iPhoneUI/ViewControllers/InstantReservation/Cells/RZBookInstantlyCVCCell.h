/*
 * Declares the security code row and the delegate that controls its input. The cell is the
 * delegate of both its text field and the keyboard toolbar, and it handles dismissal of the
 * keyboard by itself. Only decisions about the content and the help go to the outside.
 */
#pragma once

#include "Platform/TextInput/UITextField.h"
#include "UI/Presentation/Forms/KeyboardAccessoryToolbar.h"
#include "iPhoneUI/ViewControllers/InstantReservation/Cells/RZBookInstantlyCell.h"

class RZBookInstantlyCVCCellDelegate
{
public:
    virtual ~RZBookInstantlyCVCCellDelegate() = default;
    virtual void bookInstantlyCVCCellDidBeginEditing() = 0;
    // Receives the whole text as it would be after the edit.
    virtual bool bookInstantlyCVCCellShouldUpdateTextfieldWithText(const QString &text) = 0;
    virtual void bookInstantlyCVCCellDidTapInfoButton() = 0;
};

class RZBookInstantlyCVCCell : public RZBookInstantlyCell,
                               public UITextFieldDelegate,
                               public KeyboardAccessoryToolbarDelegate
{
public:
    RZBookInstantlyCVCCell();

    // The cell doesn't keep its delegate alive, so the owner must hold it elsewhere. Each use
    // checks that it still exists.
    void setDelegate(Weak<RZBookInstantlyCVCCellDelegate> delegate) { delegate_ = std::move(delegate); }
    const std::shared_ptr<UITextField> &textField() const { return textField_; }

private:
    void setUpTextField();
    std::shared_ptr<UIView> makeInfoButton();

    void textFieldDidBeginEditing(UITextField &) override;
    bool textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                const QString &replacement) override;
    bool textFieldShouldReturn(UITextField &field) override { return field.resignFirstResponder(); }
    void didPressDoneButton(UIBarButtonItem &) override { textField_->resignFirstResponder(); }
    // Nothing to do here or for the previous button: the cell has a single field, and
    // setUpTextField disables both buttons.
    void didPressNextButton(UIBarButtonItem &) override {}
    void didPressPreviousButton(UIBarButtonItem &) override {}

    const std::shared_ptr<UITextField> textField_ = std::make_shared<UITextField>();
    Weak<RZBookInstantlyCVCCellDelegate> delegate_;
};
