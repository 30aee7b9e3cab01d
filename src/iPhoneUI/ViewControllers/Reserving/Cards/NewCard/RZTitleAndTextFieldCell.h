#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "UI/Presentation/Forms/RZFloatingPlaceholderTextFieldWithAutocomplete.h"

// A row with a text field whose title floats above the text. Shown only in the catalogue.
class RZTitleAndTextFieldCell : public UITableViewCell
{
public:
    static constexpr double preferredHeight = 58;

    explicit RZTitleAndTextFieldCell(const QString &title);

    UITextField &textField() const { return *textField_; }
    // For a value that is picked: taps go to the row.
    void disableTyping();

protected:
    bool isElementByDefault() const override { return !textField_->isUserInteractionEnabled(); }
    QString defaultAccessibilityLabel() const override { return textField_->placeholder(); }
    QString defaultAccessibilityValue() const override { return textField_->text(); }

private:
    const std::shared_ptr<RZFloatingPlaceholderTextFieldWithAutocomplete> textField_;
};
