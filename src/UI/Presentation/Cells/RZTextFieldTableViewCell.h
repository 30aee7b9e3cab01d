#pragma once

#include "Platform/Scrolling/UITableViewCell.h"
#include "Platform/TextInput/UITextField.h"

class RZTextFieldTableViewCell;
class UIStackView;

class RZTextFieldTableViewCellDelegate
{
public:
    virtual ~RZTextFieldTableViewCellDelegate() = default;
    // The text that the field is about to have.
    virtual void textFieldTableViewCellTextWillChange(RZTextFieldTableViewCell &, const QString & /*text*/) {}
    virtual void textFieldTableViewCellDidBeginEditing(RZTextFieldTableViewCell &) {}
    virtual void textFieldTableViewCellDidEndEditing(RZTextFieldTableViewCell &) {}
    // With the return key, which moves to no other field by itself.
    virtual void textFieldTableViewCellWillEndEditingWithText(RZTextFieldTableViewCell &, const QString & /*text*/) {}
};

// A row to write in.
class RZTextFieldTableViewCell : public UITableViewCell, public UITextFieldDelegate
{
public:
    explicit RZTextFieldTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                      const QString &reuseIdentifier = {});

    const std::shared_ptr<UITextField> &textField() const { return textField_; }
    void setDelegate(Weak<RZTextFieldTableViewCellDelegate> delegate) { delegate_ = std::move(delegate); }

    void prepareForReuse() override;

protected:
    // Beside the field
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
