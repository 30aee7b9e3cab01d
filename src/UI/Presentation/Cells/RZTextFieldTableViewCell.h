#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/TextInput/UITextField.h"

class RZTextFieldTableViewCell;
class UIStackView;

class RZTextFieldTableViewCellDelegate
{
public:
    virtual ~RZTextFieldTableViewCellDelegate() = default;
    // Receives the text as it will be after the change.
    virtual void textFieldTableViewCellTextWillChange(RZTextFieldTableViewCell &, const QString & /*text*/) {}
    virtual void textFieldTableViewCellDidBeginEditing(RZTextFieldTableViewCell &) {}
    virtual void textFieldTableViewCellDidEndEditing(RZTextFieldTableViewCell &) {}
    // Called for the return key, which doesn't move the focus by itself.
    virtual void textFieldTableViewCellWillEndEditingWithText(RZTextFieldTableViewCell &, const QString & /*text*/) {}
};

// A cell with a text field.
class RZTextFieldTableViewCell : public UITableViewCell, public UITextFieldDelegate
{
public:
    explicit RZTextFieldTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                      const QString &reuseIdentifier = {});

    const std::shared_ptr<UITextField> &textField() const { return textField_; }
    void setDelegate(Weak<RZTextFieldTableViewCellDelegate> delegate) { delegate_ = std::move(delegate); }

    void prepareForReuse() override;

protected:
    // The stack that holds the field, for adding views beside it.
    const std::shared_ptr<UIStackView> &row() const { return row_; }

private:
    void textFieldDidBeginEditing(UITextField &) override;
    void textFieldDidEndEditing(UITextField &) override;
    bool textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                const QString &replacement) override;
    bool textFieldShouldReturn(UITextField &field) override;

    std::shared_ptr<UITextField> textField_;
    std::shared_ptr<UIStackView> row_;
    Weak<RZTextFieldTableViewCellDelegate> delegate_;
};
