/*
 * Runs the editing of a form row with one or two fields, by keyboard, popover or stored-card
 * screen. A tap goes to actionEdit, which picks the way by the field's type. Keyboard fields then
 * pass through the text field callbacks, while the other two ways report back through didChoose.
 * The delegate can veto an edit and is told which field was left and how, so that it can move the
 * focus on. editedHalf_ marks the half with the keyboard, popover_ holds the open popover, and
 * errorPresented_ keeps an invalid value from holding the user in a field for good.
 */
#include "UI/ReservationForm/Tablet/DoubleDetailCell.h"

#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"
#include "UI/ReservationForm/Fields/CardNumberMask.h"
#include "UI/ReservationForm/Pickers/ResvanaDetailPicker.h"

// makeHalf runs before delegate_ and the other later members are initialized, so it must not use
// them.
DoubleDetailCell::DoubleDetailCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), left_(makeHalf()), right_(makeHalf()),
      divider_(std::make_shared<UIView>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    divider_->setBackgroundColor(resvanaGrayColor04());
    // Added after both halves, so that it is drawn above them.
    contentView()->addSubview(divider_);
}

std::shared_ptr<DetailFieldView> DoubleDetailCell::makeHalf()
{
    auto half = std::make_shared<DetailFieldView>();
    half->textField()->setDelegate(this);
    // The half owns this handler, so it captures a plain pointer; a shared one would keep the half
    // alive through itself. The detail is read at the tap, as a reused cell shows another one by
    // then.
    half->onTap(guarded(this, [this, tapped = half.get()] { actionEdit(tapped->detail()); }));
    contentView()->addSubview(half);
    return half;
}

void DoubleDetailCell::setDetailLeft(const Detail &detail)
{
    left_->setDetail(detail);
    // Whether each side has a field decides how the row is split.
    setNeedsLayout();
}

void DoubleDetailCell::setDetailRight(const Detail &detail)
{
    right_->setDetail(detail);
    setNeedsLayout();
}

void DoubleDetailCell::setToolbarAccessoryView(const std::shared_ptr<UIView> &toolbar)
{
    left_->textField()->setInputAccessoryView(toolbar);
    right_->textField()->setInputAccessoryView(toolbar);
}

void DoubleDetailCell::prepareForReuse()
{
    UITableViewCell::prepareForReuse();
    // The indicator doesn't belong to the detail, so it would otherwise show up in the next row
    // that uses this cell.
    setShowDisclosureIndicatorInDetailLeft(false);
}

void DoubleDetailCell::layoutSubviews()
{
    UITableViewCell::layoutSubviews();
    const QSizeF size = contentView()->bounds().size();
    const FrameLayout layout(*contentView(), size.width(), FrameLayout::Purpose::Place);
    // A field without a neighbour has the whole width.
    const bool isDivided = detailLeft() && detailRight();
    // With two fields, a width of 701 gives a middle of 351, so the left gets 351 and the right
    // 350. A lone right field puts the middle at 0, and a lone left one at the full width.
    const double middle = isDivided ? std::round(size.width() / 2) : detailRight() ? 0 : size.width();
    layout.place(*left_, {0, 0, middle, size.height()});
    layout.place(*right_, {middle, 0, size.width() - middle, size.height()});
    layout.place(*divider_, {middle, 0, isDivided ? 1.0 : 0.0, size.height()});
}

// Editing

DetailFieldView &DoubleDetailCell::halfOf(const UITextField &field) const
{
    // A field that isn't the left one counts as the right one, so pass only fields of this cell.
    return &field == left_->textField().get() ? *left_ : *right_;
}

UITextField *DoubleDetailCell::editingField() const
{
    return editedHalf_ ? editedHalf_->textField().get() : nullptr;
}

void DoubleDetailCell::actionEdit(const Detail &detail)
{
    const auto &half = detail == detailLeft() ? left_ : right_;
    // Anything but the left detail has picked the right half above, so this also turns away a
    // detail that neither half shows.
    if (!detail || half->detail() != detail)
        return;
    // The delegate isn't asked here about a keyboard field, because textFieldShouldBeginEditing
    // asks it.
    if (isKeyboardType(detail->type())) {
        half->textField()->becomeFirstResponder();
    } else if (delegate_ && delegate_->shouldEditResvanaDetail(detail, *this)) {
        if (detail->type() == ResvanaDetailType::StoredCard)
            chooseStoredCard(half);
        else if (DetailPopover::editsType(detail->type()))
            presentPopover(half);
    }
}

bool DoubleDetailCell::textFieldShouldBeginEditing(UITextField &field)
{
    const Detail detail = halfOf(field).detail();
    if (!detail || !isKeyboardType(detail->type()) || !delegate_ || !delegate_->shouldEditResvanaDetail(detail, *this))
        return false;
    // The previous field has to give up the keyboard before editedHalf_ is set. If it is the other
    // half of this cell, its textFieldDidEndEditing clears editedHalf_. If it refuses, this field
    // doesn't start.
    UIResponder *const present = window()->firstResponder();
    if (present && !present->resignFirstResponder())
        return false;
    editedHalf_ = &halfOf(field);
    // textFieldShouldReturn reads this key back to choose between moving on and finishing.
    field.setReturnKeyType(detail->nextDetail ? UIReturnKeyType::Next : UIReturnKeyType::Done);
    delegate_->willEditResvanaDetail(detail, *this);
    return true;
}

void DoubleDetailCell::textFieldDidBeginEditing(UITextField &field)
{
    errorPresented_ = false;
    inputTimer_.startMeasureTimeInputField();
    if (delegate_)
        delegate_->didEditResvanaDetail(halfOf(field).detail(), *this);
}

bool DoubleDetailCell::textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                              const QString &replacement)
{
    // A changed text may be refused again, with a new message.
    errorPresented_ = false;
    if (halfOf(field).detail()->type() != ResvanaDetailType::Number)
        return true;
    // The mask makes the change in the field itself, so the answer is false to keep the typed text
    // from being applied a second time.
    changeMaskedCardNumber(field, range, replacement);
    return false;
}

bool DoubleDetailCell::textFieldShouldReturn(UITextField &field)
{
    const Detail detail = halfOf(field).detail();
    if (field.textInputTraits().returnKeyType == UIReturnKeyType::Next) {
        // Has to span both the resigning and the focus on the next field. If validation refuses
        // the resigning, the focus stays here.
        const UIWindow::FocusChange keepsKeyboard(*window());
        if (field.resignFirstResponder())
            editNext(detail);
        return false;
    }
    if (delegate_)
        delegate_->willEndEditingResvanaDetail(detail, *this);
    field.resignFirstResponder();
    return false;
}

void DoubleDetailCell::textFieldDidEndEditing(UITextField &field)
{
    DetailFieldView &half = halfOf(field);
    const Detail detail = half.detail();
    // Cleared before the delegate is called, so that editingField() is already null there.
    editedHalf_ = nullptr;
    half.showValue();
    inputTimer_.endMeasureTimeWithFieldName(detail->fieldName());
    if (delegate_)
        delegate_->didEndEditingResvanaDetail(detail, *this);
}

UIView &DoubleDetailCell::controlFor(const Detail &detail) const
{
    DetailFieldView &half = detail == detailLeft() ? *left_ : *right_;
    return half.isAccessibilityElement() ? half : static_cast<UIView &>(*half.textField());
}

bool DoubleDetailCell::moveFocus(Direction direction)
{
    if (!editedHalf_)
        return false;
    const UIWindow::FocusChange keepsKeyboard(*window());
    // Read before resigning, which clears editedHalf_. A refused resignation still returns true,
    // and the focus stays in the field.
    const Detail detail = editedHalf_->detail();
    if (editingField()->resignFirstResponder() && delegate_)
        delegate_->didLeaveResvanaDetail(detail, *this, direction == Direction::Previous);
    return true;
}

void DoubleDetailCell::editNext(const Detail &detail)
{
    if (delegate_)
        delegate_->shouldEditResvanaDetailAfter(detail, *this);
}

void DoubleDetailCell::endEditingWithResignFirstResponder(bool resigns)
{
    if (resigns && editedHalf_)
        editingField()->resignFirstResponder();
    // popoverDidClose empties popover_, so this copy keeps the popover alive until dismiss
    // returns.
    if (const auto popover = popover_)
        popover->dismiss();
}

// Values

void DoubleDetailCell::setInput(DetailFieldView &half, const QString &input, bool validates)
{
    if (!half.detail())
        return;
    if (half.detail()->type() == ResvanaDetailType::Country)
        half.detail()->setCountryCode(CountryCode(input.trimmed()));
    else
        half.detail()->setText(input);
    half.showValue();
    if (validates)
        validateInput(half);
}

bool DoubleDetailCell::canEndEditing()
{
    return !editedHalf_ || validateInput(*editedHalf_);
}

bool DoubleDetailCell::validateInput(DetailFieldView &half)
{
    const Detail detail = half.detail();
    if (!detail->shouldValidate()
        || (delegate_ && !delegate_->doubleDetailCellShouldValidateInputForDetail(*this, detail)))
        return true;
    const auto message = detail->validationMessage();
    // The first attempt to leave with an invalid value is refused; a second one without a change
    // in between passes. The flag is set only if there is a message, as the exchange isn't reached
    // otherwise.
    if (!message || std::exchange(errorPresented_, true))
        return true;
    if (delegate_)
        delegate_->errorValidatingResvanaDetail(detail, *this);
    half.showError(*message);
    return false;
}

// Popovers

void DoubleDetailCell::presentPopover(const std::shared_ptr<DetailFieldView> &half)
{
    const Detail detail = half->detail();
    // Closes an earlier popover before popover_ is replaced, but leaves the keyboard alone.
    endEditingWithResignFirstResponder(false);
    const auto popover = std::make_shared<DetailPopover>(
        detail, guarded(this, [this, detail](DetailPopover::Exit exit) { popoverDidClose(detail, exit); }));
    delegate_->doubleDetailCellWillPresentPopover(*this, popover->controller());
    popover_ = popover;
    inputTimer_.startMeasureTimeInputField();
    popover->presentAtView(half);
}

void DoubleDetailCell::popoverDidClose(const Detail &detail, DetailPopover::Exit exit)
{
    // Emptied first, so that a delegate that ends editing from here finds no popover to dismiss
    // again.
    const auto popover = std::exchange(popover_, nullptr);
    if (delegate_)
        delegate_->doubleDetailCellDidDismissPopover(*this, popover->controller());
    if (isPickerType(detail->type()))
        inputTimer_.endMeasureTimeWithFieldName(pickerNameForType(detail->type()));
    // Runs for every exit, Dismiss included, since the edits are in the detail already. After
    // that, Confirm asks for the next field, Dismiss does nothing more, and the other exits report
    // leaving forwards or backwards.
    didChoose(detail);
    if (exit == DetailPopover::Exit::Confirm)
        editNext(detail);
    else if (exit != DetailPopover::Exit::Dismiss && delegate_)
        delegate_->didLeaveResvanaDetail(detail, *this, exit == DetailPopover::Exit::Previous);
}

void DoubleDetailCell::chooseStoredCard(const std::shared_ptr<DetailFieldView> &half)
{
    // Looks up the responder chain for the nearest view controller to open the card screen from.
    // Without one, nothing happens.
    UIResponder *responder = this;
    while (responder && !dynamic_cast<UIViewController *>(responder))
        responder = responder->nextResponder();
    if (!responder)
        return;
    const Detail detail = half->detail();
    open(static_cast<UIViewController &>(*responder),
         StoredCardsRoute{detail->stay(), half, guarded(this, [this, detail] { didChoose(detail); })});
}

void DoubleDetailCell::didChoose(const Detail &detail)
{
    // Both halves are refreshed, in case the choice has changed the neighbour's value too.
    left_->showValue();
    right_->showValue();
    if (delegate_)
        delegate_->willEndEditingResvanaDetail(detail, *this);
}
