/*
 * Handles how the user moves through the reservation form and fills it in. selectDetail scrolls to
 * a row and opens it: text fields take the keyboard, while other rows close it and show a picker,
 * sheet or page. selectedDetail_ records the current field, and the Next and Previous steps start
 * from it. The text field callbacks and pickerDidClose carry on from there, validating, updating
 * cells and moving to the next input. At most one picker sheet is held, in pickerSheet_.
 */
#include "Core/DataModel/Payments/CreditCardValidation.h"
#include "Core/Reserving/Fields/CardInput.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/FocusNavigation.h"
#include "UI/BedConfigurations/RoomBedConfigurationsActionSheetPresenter.h"
#include "UI/Presentation/Web/WebPages.h"
#include "UI/ReservationForm/Cells/DetailsTableCell.h"
#include "UI/ReservationForm/Fields/CardNumberMask.h"
#include "UI/ReservationForm/Pickers/CCTypePicker.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/FormInformation.h"
#include "iPhoneUI/ViewControllers/Reserving/Base/ResvanaProcessViewController.h"

void ResvanaProcessViewController::selectDetail(const std::shared_ptr<ResvanaDetail> &detail)
{
    // A caller may hold a detail that the form no longer contains; it is ignored.
    if (!indexPathForResvanaDetail(sections_, detail.get()))
        return;
    scrollToDetail(detail.get());
    openDetail(detail);
}

void ResvanaProcessViewController::scrollToDetail(const ResvanaDetail *detail)
{
    const IndexPath path = indexPathForResvanaDetail(sections_, detail);
    if (!path)
        return;
    UITableView &table = detailsTable();
    // Pending layout is finished first, or the row's rectangle could be out of date.
    table.layoutIfNeeded();
    // A row that is already fully visible stays where it is. The scroll is not animated, so the
    // layout below can create the row's cell at once for callers that need it.
    if (!table.bounds().contains(table.rectForRowAtIndexPath(path)))
        table.scrollToRowAtIndexPath(path, UITableViewScrollPosition::Middle, false);
    table.layoutIfNeeded();
}

void ResvanaProcessViewController::openDetail(const std::shared_ptr<ResvanaDetail> &detail)
{
    // Going straight from one text field to the next keeps the keyboard up.
    if (isKeyboardType(detail->type())) {
        // selectedDetail_ is not set here; textFieldDidBeginEditing does it once the field has the
        // focus.
        detail->textField()->becomeFirstResponder();
        return;
    }
    endEditing();
    selectedDetail_ = detail;
    // Checked before the type, so any row that has a picker opens it.
    if (detail->pickerView())
        return showPicker(detail);
    switch (detail->type()) {
    case ResvanaDetailType::Link: return pushWebPage(*this, detail->detailsUrl, "openExternalWebDetail");
    case ResvanaDetailType::StoredCard: return showCCManager();
    case ResvanaDetailType::RoomConditions: return showRoomConditions(*this, *detail);
    case ResvanaDetailType::BedSelection: return showBedConfigurations(detail);
    case ResvanaDetailType::Checkin: return specialRows_.openCheckinPicker(viewForSheets());
    default: return;
    }
}

std::shared_ptr<ResvanaDetail> ResvanaProcessViewController::editedDetail() const
{
    // Null unless the selected field is being typed in at this moment; a row opened with a picker
    // doesn't count as edited.
    return selectedDetail_ && selectedDetail_->textField()->isEditing() ? selectedDetail_.lock() : nullptr;
}

void ResvanaProcessViewController::endEditing()
{
    // The member is emptied before the dismissal, so a nested call finds no sheet to dismiss
    // again. The local pointer keeps the sheet alive while its closing callback runs.
    if (const auto sheet = std::exchange(pickerSheet_, nullptr))
        sheet->dismiss();
    view()->endEditing(true);
}

bool ResvanaProcessViewController::selectNeighbour(FormDirection direction)
{
    // Returns false when no input lies in that direction, which lets the caller close the
    // keyboard.
    const ResvanaDetails details = inputDetailsFrom(sections_, selectedDetail_.get(), direction);
    if (!details.empty())
        selectDetail(details.front());
    return !details.empty();
}

void ResvanaProcessViewController::keyboardResizedViewAnimateKeyboardAppearance(KeyboardResizedView &,
                                                                                bool keyboardIsShown)
{
    // If no text field is being edited, this passes null, and scrollToDetail does nothing.
    if (keyboardIsShown)
        return scrollToDetail(editedDetail().get());
    // The table has grown, which would leave a gap under its last row.
    UITableView &table = detailsTable();
    // With 900 of content in a table 600 high, the last offset is 300, so an offset of 450 is
    // pulled back to 300. Content shorter than the table gives 0.
    const double lastOffset = std::max(table.contentSize().height() - table.bounds().height(), 0.0);
    table.setContentOffset({0, std::min(table.contentOffset().y(), lastOffset)});
}

// Text fields

void ResvanaProcessViewController::textFieldDidBeginEditing(UITextField &field)
{
    const auto detail = resvanaDetailForTextField(sections_, field);
    selectedDetail_ = detail;
    accessoryViewToolbar_->setNextEnabled(!inputDetailsFrom(sections_, detail.get(), FormDirection::Next).empty());
    accessoryViewToolbar_->setPreviousEnabled(
        !inputDetailsFrom(sections_, detail.get(), FormDirection::Previous).empty());
    // The key reads Done once all required fields after this one are filled, even if optional ones
    // are still empty. textFieldShouldReturn acts on this choice.
    field.setReturnKeyType(nonOptionalFieldsCompletedAfter(sections_, detail.get()) ? UIReturnKeyType::Done
                                                                                    : UIReturnKeyType::Next);
    updateCellOfDetail(detail);
    inputTimer_.startMeasureTimeInputField();
}

void ResvanaProcessViewController::textFieldDidEndEditing(UITextField &field)
{
    const auto detail = resvanaDetailForTextField(sections_, field);
    if (!detail)
        return;
    inputTimer_.endMeasureTimeWithFieldName(detail->fieldName());
    updateCellOfDetail(detail);
    // The message appears only if the field also wants to be validated now.
    if (const auto message = detail->validationMessage(); message && detail->shouldValidate())
        showValidationMessage(*message);
}

bool ResvanaProcessViewController::textFieldShouldChangeCharactersInRange(UITextField &field, const TextRange &range,
                                                                          const QString &replacement)
{
    const auto detail = resvanaDetailForTextField(sections_, field);
    if (!detail)
        return true;
    if (detail->type() == ResvanaDetailType::CardNumber && usesImprovedCardValidation()) {
        // The new text is put in by this call, so false is returned to keep the field from
        // inserting the typed characters a second time.
        changeMaskedCardNumber(field, range, replacement);
        return false;
    }
    const QString capitals = replacement.toUpper();
    // Typing "ann" is replaced by "ANN" here and the original input refused. Input that has no
    // lower case, such as "ANN", takes the normal route.
    if (detail->fieldName() == FieldName::cardHolder && capitals != replacement && usesImprovedCardValidation()) {
        field.replace(range, capitals);
        return false;
    }
    return true;
}

bool ResvanaProcessViewController::textFieldShouldReturn(UITextField &field)
{
    // Next moves to the following input and closes the keyboard only if there is none; any other
    // key closes it right away.
    if (field.textInputTraits().returnKeyType != UIReturnKeyType::Next || !selectNeighbour(FormDirection::Next))
        endEditing();
    return false;
}

// Pickers

UIView &ResvanaProcessViewController::viewForSheets()
{
    UINavigationController *navigation = navigationController(*this);
    // The navigation controller's view also spans its bar, so sheets can cover it. Without one,
    // the form's own view has to do.
    return navigation ? *navigation->view() : *view();
}

void ResvanaProcessViewController::showPicker(const std::shared_ptr<ResvanaDetail> &detail)
{
    if (detail->type() == ResvanaDetailType::Country)
        GoogleAnalyticsHelper::trackEvent("Show_country_list", "Resvana Process");
    // Paired with the end of the measurement in pickerDidClose, which reports the time under the
    // picker's name.
    inputTimer_.startMeasureTimeInputField();
    pickerSheet_ = std::make_shared<FormPickerSheet>(
        detail, guarded(this, [this, detail](FormPickerSheet::Exit exit) { pickerDidClose(detail, exit); }));
    pickerSheet_->showInView(viewForSheets());
}

static bool showsTypeOfCardNumber(const ResvanaDetail &detail, const ResvanaDetail *number)
{
    // False for any other kind of picker, when no card is selected, or when the form has no card
    // number field.
    const auto *const picker = dynamic_cast<const CCTypePicker *>(detail.pickerView().get());
    const auto type = picker ? picker->selectedCard() : nullptr;
    return type && number && detectedCardTypeForNumber(number->text()) == type->ID();
}

void ResvanaProcessViewController::pickerDidClose(const std::shared_ptr<ResvanaDetail> &detail,
                                                  FormPickerSheet::Exit exit)
{
    pickerSheet_ = nullptr;
    inputTimer_.endMeasureTimeWithFieldName(pickerNameForType(detail->type()));
    using enum FormPickerSheet::Exit;
    // Tab leaves an empty field empty. But if the picker shows the type of the typed number, there is nothing to
    // choose, and the form would ask for it again and again.
    const auto number = resvanaDetailOfType(sections_, ResvanaDetailType::CardNumber);
    // The sheet has already written the value for Confirm and for filled fields, so this matters
    // for a card type that is still empty.
    if (exit == Next && showsTypeOfCardNumber(*detail, number.get()))
        detail->picker()->updateResvanaDetailFromPicker(*detail);
    const auto cardType = orEmpty(resvana_->creditCard).type;
    if (detail->type() == ResvanaDetailType::CardType && cardType)
        creditCardTypePickerDidSelectCardType(*cardType);
    reloadTable();

    if (exit == Next || exit == Previous) {
        // The reload may have replaced the cells, so the row is brought into view first; its cell
        // is dereferenced on the next line.
        scrollToDetail(detail.get());
        PluggedIn<FocusNavigation>::get().moveOnFrom(*detailsCellFor(detail), exit == Previous);
    } else if (exit == Confirm && !nonOptionalFieldsCompletedAfter(sections_, detail.get())) {
        selectNeighbour(FormDirection::Next);
    }
}

void ResvanaProcessViewController::showBedConfigurations(const std::shared_ptr<ResvanaDetail> &detail)
{
    if (!detail->bookedRoom())
        return;
    // An earlier sheet is removed without animation, so that two are never on show together.
    if (bedConfigurations_)
        bedConfigurations_->dismissActionSheetAnimated(false);
    bedConfigurations_ = std::make_shared<RoomBedConfigurationsActionSheetPresenter>(
        BedPreference(resvana_, detail->room, detail->roomIndex));
    // The row takes the chosen title as its text, and only its own cell is updated.
    bedConfigurations_->presentActionSheet(*view(), [this, detail](const QString &title) {
        detail->setText(title);
        updateCellOfDetail(detail);
    });
}
