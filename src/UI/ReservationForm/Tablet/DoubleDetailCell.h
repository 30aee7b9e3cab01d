#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/TextInput/FocusOrder.h"
#include "UI/ReservationForm/Fields/InputTimer.h"
#include "UI/ReservationForm/Tablet/DetailFieldView.h"
#include "UI/ReservationForm/Tablet/DetailPopover.h"
#include "UI/ReservationForm/Tablet/DoubleDetailCellDelegate.h"

// A row of the tablet's forms with one field, or two side by side. Each edit is copied into the field at once. A
// smoking field needs its room and roomIndex.
class DoubleDetailCell : public UITableViewCell, public UITextFieldDelegate, public FocusOrder
{
public:
    using Detail = std::shared_ptr<ResvanaDetailIPad>;
    static constexpr double preferredHeight = 58;

    explicit DoubleDetailCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                              const QString &reuseIdentifier = {});

    void setDelegate(Weak<DoubleDetailCellDelegate> delegate) { delegate_ = std::move(delegate); }
    void setToolbarAccessoryView(const std::shared_ptr<UIView> &toolbar);

    // Setting the same field again shows its present value. Without a right field, the left one has the whole row.
    const Detail &detailLeft() const { return left_->detail(); }
    void setDetailLeft(const Detail &detail);
    const Detail &detailRight() const { return right_->detail(); }
    void setDetailRight(const Detail &detail);
    // These replace the title until the next field is set.
    void setLeftPlaceholder(const QString &text) { left_->setTitle(text); }
    void setRightPlaceholder(const QString &text) { right_->setTitle(text); }
    // For a country, the input is its code.
    void setLeftInput(const QString &input, bool validates = true) { setInput(*left_, input, validates); }
    void setRightInput(const QString &input, bool validates = true) { setInput(*right_, input, validates); }
    // If false, a smoking field on the right has a switch.
    void showPickerForSmokingPreference(bool showsPicker) { right_->setShowsSmokingSwitch(!showsPicker); }
    void setShowDisclosureIndicatorInDetailLeft(bool shows) { left_->setShowsDisclosureIndicator(shows); }

    // Does what a tap on the field does.
    void actionEdit(const Detail &detail);
    // What has the keyboard's focus in the field.
    UIView &controlFor(const Detail &detail) const;
    // Null unless a text field is being edited, or is about to be.
    UITextField *editingField() const;
    // An invalid value is refused once, with a message.
    bool canEndEditing();
    // Also closes an open popover, taking its value.
    void endEditingWithResignFirstResponder(bool resigns);

    void prepareForReuse() override;
    QSizeF sizeThatFits(const QSizeF &size) const override { return {size.width(), preferredHeight}; }
    void layoutSubviews() override;

protected:
    bool isElementByDefault() const override { return false; }

private:
    bool textFieldShouldBeginEditing(UITextField &field) override;
    void textFieldDidBeginEditing(UITextField &) override;
    bool textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                const QString &replacement) override;
    bool textFieldShouldReturn(UITextField &field) override;
    bool textFieldShouldEndEditing(UITextField &) override { return canEndEditing(); }
    void textFieldDidEndEditing(UITextField &field) override;

    std::shared_ptr<DetailFieldView> makeHalf();
    DetailFieldView &halfOf(const UITextField &field) const;
    void setInput(DetailFieldView &half, const QString &input, bool validates);
    bool validateInput(DetailFieldView &half);
    bool moveFocus(Direction direction) override;
    void editNext(const Detail &detail);
    void presentPopover(const std::shared_ptr<DetailFieldView> &half);
    void popoverDidClose(const Detail &detail, DetailPopover::Exit exit);
    void chooseStoredCard(const std::shared_ptr<DetailFieldView> &half);
    void didChoose(const Detail &detail);

    const std::shared_ptr<DetailFieldView> left_, right_;
    const std::shared_ptr<UIView> divider_;
    Weak<DoubleDetailCellDelegate> delegate_;
    DetailFieldView *editedHalf_ = nullptr;
    std::shared_ptr<DetailPopover> popover_;
    bool errorPresented_ = false;
    InputTimer inputTimer_;
};
