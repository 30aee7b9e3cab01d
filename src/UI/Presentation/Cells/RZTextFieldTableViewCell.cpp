/*
 * Places a text field in a row that fills the cell, and passes the field's editing events on to
 * the cell's delegate. The cell is itself the field's delegate: each callback is forwarded with
 * the cell as its sender, or dropped if no delegate is set. Subclasses can put more views into the
 * row.
 */
#include "UI/Presentation/Cells/RZTextFieldTableViewCell.h"

#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZTextFieldTableViewCell::RZTextFieldTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), textField_(std::make_shared<UITextField>()),
      row_(rowOf({textField_}, 15))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    textField_->setFont(resvanaSubtitle());
    textField_->setTextColor(resvanaNavyBlueColor());
    textField_->setDelegate(this);
    constexpr double margin = 15, lowestRow = 44;
    addFillingSubview(*contentView(), row_, {0, margin, 0, margin});
    // The priority is below required, so a smaller height imposed on the cell wins without a
    // conflict.
    activate({(row_->height() >= lowestRow).withPriority(UILayoutPriorityDefaultHigh)});
}

void RZTextFieldTableViewCell::prepareForReuse()
{
    UITableViewCell::prepareForReuse();
    // Without this, the text typed for one row would show up in the next row that uses the cell.
    // The delegate is kept.
    textField_->setText({});
}

void RZTextFieldTableViewCell::textFieldDidBeginEditing(UITextField &)
{
    if (delegate_)
        delegate_->textFieldTableViewCellDidBeginEditing(*this);
}

void RZTextFieldTableViewCell::textFieldDidEndEditing(UITextField &)
{
    if (delegate_)
        delegate_->textFieldTableViewCellDidEndEditing(*this);
}

bool RZTextFieldTableViewCell::textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                                      const QString &replacement)
{
    if (delegate_) {
        // The field still holds the old text, so the edit is applied to a copy: "abc" with start
        // 1, length 1 and replacement "x" is reported as "axc".
        QString text = field.text();
        delegate_->textFieldTableViewCellTextWillChange(*this, text.replace(range.start, range.length, replacement));
    }
    // The delegate is only informed; it can't reject the edit.
    return true;
}

bool RZTextFieldTableViewCell::textFieldShouldReturn(UITextField &field)
{
    if (delegate_)
        delegate_->textFieldTableViewCellWillEndEditingWithText(*this, field.text());
    return true;
}
