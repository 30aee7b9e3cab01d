/*
 * Runs one picker sheet from opening to closing. Each close goes through the presenter: close()
 * records the exit and starts the dismissal, and presenterDidDismiss then writes the picked value
 * to the field and reports the exit to the owner.
 */
#include "iPhoneUI/ViewControllers/Reserving/Base/FormPickerSheet.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/Presentation/Panels/RZModalActionViewPresenter.h"

QString pickerSheetTitle(ResvanaDetailType type)
{
    switch (type) {
    case ResvanaDetailType::CardType: return translatedStringForTag("creditcard_type_select");
    case ResvanaDetailType::ExpiryDate:
        return translatedStringForTag("expiry_date_select") + "\n" + translatedStringForTag("expiry_date_message");
    default: return {};
    }
}

FormPickerSheet::FormPickerSheet(std::shared_ptr<ResvanaDetail> detail, std::function<void(Exit)> didClose)
    : detail_(std::move(detail)), didClose_(std::move(didClose)),
      presenter_(std::make_shared<RZModalActionViewPresenter>(
          guarded(this, [this](RZModalActionViewPresenter &) { presenterDidDismiss(); })))
{
    presenter_->setTitle(pickerSheetTitle(detail_->type()), false);
    presenter_->setActionView(
        std::make_shared<PickerHolderView>(detail_->pickerView(), guarded(this, [this](Exit exit) { close(exit); })));
}

void FormPickerSheet::showInView(UIView &view)
{
    // The picker takes over the field's present value before it becomes visible.
    detail_->picker()->updatePickerFromResvanaDetail(*detail_);
    presenter_->showModalToView(view);
    detail_->pickerView()->becomeFirstResponder();
}

void FormPickerSheet::close(Exit exit)
{
    // Must be set before the dismissal, whose callback reads it. If the sheet goes away without
    // close(), it is still Dismiss.
    exit_ = exit;
    presenter_->dismissActionViewAnimated(true);
}

void FormPickerSheet::presenterDidDismiss()
{
    detail_->pickerView()->endEditing(true);
    // The presenter's own button counts as Confirm, whatever exit_ says.
    const Exit exit = presenter_->dismissedByButton() ? Exit::Confirm : exit_;
    // Confirming fills even an empty field with the value on show. Any other exit leaves an empty
    // field empty and only updates a filled one.
    if (exit == Exit::Confirm || !detail_->text().isEmpty())
        detail_->picker()->updateResvanaDetailFromPicker(*detail_);
    didClose_(exit);
}
