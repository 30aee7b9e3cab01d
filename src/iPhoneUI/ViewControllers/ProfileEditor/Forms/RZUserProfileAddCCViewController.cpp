/*
 * Collects the details of a new payment card, or shows a stored one, of which the expiry date and
 * the business flag can be changed. A new card is put together from the fields when the add button
 * is tapped, and is validated before it is sent. For a stored card, the update button saves the
 * expiry date and closes the form, while the business switch sends its own request as soon as it
 * is changed.
 */
#include "iPhoneUI/ViewControllers/ProfileEditor/Forms/RZUserProfileAddCCViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "FoundationExtensions/StringUtilities.h"
#include "UI/Images/CreditCardImages.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/ProfileFields/Fields/RZUserProfileCreditCardExpireDateField.h"
#include "UI/ProfileFields/Fields/RZUserProfileOptionsField.h"
#include "UI/ProfileFields/Fields/RZUserProfileStaticField.h"
#include "UI/ProfileFields/Fields/RZUserProfileSwitchField.h"
#include "UI/ProfileFields/Fields/RZUserProfileTextField.h"
#include "UI/ReservationForm/Pickers/CCTypePicker.h"

// card_ is null exactly when a card is being added, and updating and deleting rely on it being
// set. It is a copy, so saving the business flag does not alter the caller's card.
RZUserProfileAddCCViewController::RZUserProfileAddCCViewController(Editor editor, Palette palette,
                                                                   const std::shared_ptr<const CreditCard> &card,
                                                                   bool addsBusinessCard)
    : ProfileItemViewController(std::move(editor), std::move(palette), !card), card_(card ? card->copy() : nullptr),
      expiry_(std::make_shared<RZUserProfileCreditCardExpireDateField>()),
      business_(std::make_shared<RZUserProfileSwitchField>())
{
    setTitle(isAdding() ? translatedStringForTag("pb_up_add_cc") : translatedStringForTag("pb_up_edit_cc"));
    setButtonTitles({translatedStringForTag("pb_use_this_card"), translatedStringForTag("pb_update_card"),
                     translatedStringForTag("pb_delete_card")});

    expiry_->setTitle(translatedStringForTag("pb_profile_cc_expiry"));
    business_->setTitle(translatedStringForTag("ios_use_card_for_business_resvanas"));
    business_->setFieldValue(card_ ? card_->businessCreditCard : addsBusinessCard);
    business_->setEditable(true);
    RZUserProfileFields fields = isAdding() ? makeNewCardFields() : makeStoredCardFields();
    fields.insert(fields.end(), {expiry_, business_});
    sections() = {{fields, translatedStringForTag("pb_use_new_cc_title"), {}}};
    if (!card_)
        return;
    expiry_->setFieldValue(card_->expirationDate);
    // Set for a stored card only. For a new one, the switch is read along with the other fields
    // when the card is added.
    business_->setFieldValueChanged(guarded(this, [this](bool) { updateBusinessStatus(); }));
}

RZUserProfileFields RZUserProfileAddCCViewController::makeNewCardFields()
{
    number_ = std::make_shared<RZUserProfileTextField>();
    number_->setTitle(translatedStringForTag("pb_profile_cc_number"));
    number_->setKeyboardType(UIKeyboardType::NumberPad);
    holder_ = std::make_shared<RZUserProfileTextField>();
    holder_->setTitle(translatedStringForTag("pb_profile_cc_holder"));
    holder_->inputFieldView().setAutocapitalizationType(UITextAutocapitalizationType::Words);
    type_ = std::make_shared<RZUserProfileOptionsField>();
    type_->setTitle(translatedStringForTag("pb_profile_cc_type"));
    CreditCardTypes types = CreditCardTypesCache::instance().all();
    std::erase_if(types, [](const auto &type) { return !type->isBookable(); });
    type_->setOptions(CCTypePicker::optionsForCreditCardTypes(types));
    return {number_, holder_, type_};
}

RZUserProfileFields RZUserProfileAddCCViewController::makeStoredCardFields() const
{
    const auto summary = std::make_shared<RZUserProfileStaticField>();
    summary->setTitle(card_->maskedNumber());
    summary->setSubtitle(card_->cardholder);
    summary->setImage(cardImage(*card_));
    // The picture alone shows the card's type, so its name is given to VoiceOver as well. A card
    // without a type gives an empty text.
    summary->fieldView()->setAccessibilityValue(card_->type ? card_->type->string() : QString());
    return {summary};
}

// For a new card only, as number_, holder_ and type_ are null for a stored one.
CreditCard RZUserProfileAddCCViewController::cardFromFields() const
{
    CreditCard card;
    // Drops the spaces or dashes that people type: "1234 5678" becomes "12345678".
    card.number = stringByRemovingNonDigits(number_->fieldValue());
    card.cardholder = holder_->fieldValue();
    // A null value means that no type was chosen. Converted to a number it would be 0, and the
    // cache would be asked for a type with that ID.
    if (!type_->fieldValue().isNull())
        card.type = CreditCardTypesCache::instance().forID(type_->fieldValue().toLongLong());
    card.expirationDate = expiry_->fieldValue();
    card.businessCreditCard = business_->fieldValue();
    return card;
}

void RZUserProfileAddCCViewController::fieldBecameFirstResponder(RZUserProfileField &field)
{
    GoogleAnalyticsHelper::trackEvent("Field Select", "Edit Profile", field.trackingLabel());
    ProfileItemViewController::fieldBecameFirstResponder(field);
}

void RZUserProfileAddCCViewController::addButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &)
{
    const CreditCard card = cardFromFields();
    if (const Error missing = card.validateForStoring())
        return showMessage(missing.details()["reason"].toString(), missing.message());
    // Copies the type's name, since the form may be gone when the request fails. Reading it here
    // requires that validateForStoring() has turned away a card without a type. One message is
    // shown however many values were rejected: with number and type both refused, it is about the
    // number.
    const auto failed = [type = card.type->string()](const Error &error) {
        const QString title = translatedStringForTag("form_incomplete_title");
        if (rejects(error, "number"))
            showMessage(translatedStringForTag("resvana_error_ccnumber"), title);
        else if (rejects(error, "expirationDate"))
            showMessage(translatedStringForTag("resvana_error_invalid_cc_expiry_title"), title);
        else if (rejects(error, "type"))
            showMessage(translatedStringForTag("resvana_error_cctype", type), title);
        else
            showMessage(translatedStringForTag("pb_adding_card_failed_msg"),
                        translatedStringForTag("pb_adding_card_failed_title"));
    };
    // Capturing the local card by reference works because run() calls the operation before it
    // returns.
    run(
        translatedStringForTag("pb_adding_card"), [&](auto completion) { editor().addCreditCard(card, completion); },
        failed);
}

// Free of the form, so that both kinds of update can still report a failure after it has closed.
static void showUpdateFailed()
{
    showMessage(translatedStringForTag("pb_updating_card_failed_msg"),
                translatedStringForTag("pb_updating_card_failed_title"));
}

void RZUserProfileAddCCViewController::updateButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &)
{
    // The expiry date is the one value this button is there to save, so without a change the form
    // closes and no request is sent.
    if (expiry_->fieldValue() == card_->expirationDate)
        return dismiss();
    // card_ itself must keep the stored date. If it took over the new one and the request failed,
    // a second tap would find no difference and close the form as if saved.
    const auto changed = card_->copy();
    changed->expirationDate = expiry_->fieldValue();
    run(
        translatedStringForTag("pb_updating_card"),
        [&](auto completion) { editor().updateCreditCard(*changed, completion); },
        [](const Error &error) {
            if (rejects(error, "expirationDate"))
                showMessage(translatedStringForTag("resvana_error_invalid_cc_expiry_title"),
                            translatedStringForTag("form_incomplete_title"));
            else
                showUpdateFailed();
        });
}

void RZUserProfileAddCCViewController::deleteButtonTapped(RZUserProfileAddUpdateDeleteButtonsFooterView &)
{
    run(
        translatedStringForTag("pb_removing_card"),
        [this](auto completion) { editor().removeCreditCard(*card_, completion); },
        [](const Error &) {
            showMessage(translatedStringForTag("pb_removing_card_failed_msg"),
                        translatedStringForTag("pb_removing_card_failed_title"));
        });
}

// Takes effect at once, and leaves the form open.
void RZUserProfileAddCCViewController::updateBusinessStatus()
{
    const bool isBusiness = business_->fieldValue();
    // Also ends the call that may follow when the code below sets the switch back to the stored
    // value.
    if (isBusiness == card_->businessCreditCard)
        return;
    if (asksToSignIn())
        return business_->setFieldValue(card_->businessCreditCard);
    const auto changed = card_->copy();
    changed->businessCreditCard = isBusiness;
    // run() is not used, because it would close the form on success.
    businessLoading_ = std::make_unique<RZLoadingSheet>(translatedStringForTag("pb_updating_card"));
    businessLoading_->show();
    const auto finish = guarded(this, [this, isBusiness](bool isDone) {
        businessLoading_.reset();
        // The form's card takes over the new flag, so that later comparisons and the copy sent by
        // updateButtonTapped() start from it.
        if (isDone)
            card_->businessCreditCard = isBusiness;
        else
            business_->setFieldValue(card_->businessCreditCard);
    });
    editor().updateBusinessStatusForCreditCard(*changed, [finish](const Error &error) {
        finish(!error);
        if (error)
            showUpdateFailed();
    });
}
