#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/CardInput.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/Fields/FieldRules.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Reserving/ResvanaPayments.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZIADSegmentsManager.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Card/ResvanaProcess2ViewController.h"

void ResvanaProcess2ViewController::actionProceed()
{
    if (isSubmitting())
        return;
    endEditing();
    trackBusinessFunnelStep("bbse_aa_book", *resvana()->searchOptions());
    // The rooms or the account have changed under the form. The first step loads and shows the new prices.
    if (!resvana()->priceBreakdown() || !showsSelection() || !session_.isCurrent())
        return returnToStepOne();
    // The submission refuses a past check-in, and no field can mend that.
    if (!isCheckinDateAllowed(*resvana()))
        return confirmAndBook();
    if (!checkRequiredFields() || !checkCard() || !checkCVC() || (banker_ && !takeOverNewCard()))
        return;
    resvana()->creditCard->cvc = enteredCVC();
    RZIADSegmentsManager::addClientToSegment(submitSegment);
    closing_.saveToResvana();
    confirmAndBook();
}

bool ResvanaProcess2ViewController::checkRequiredFields()
{
    const auto empty = firstEmptyRequiredDetail();
    if (empty)
        rejectDetail(empty, missingFieldError(empty->title()), "Empty Input Error");
    return !empty;
}

bool ResvanaProcess2ViewController::checkCard()
{
    if (resvana()->creditCard)
        return true;
    showErrorForDetail(fieldError(translatedStringForTag("ios_bp_no_picked_cc_error")), nullptr);
    trackValidationError("Empty Input Error", "Credit Card Not Selected");
    return false;
}

bool ResvanaProcess2ViewController::checkCVC()
{
    const CreditCard &card = *resvana()->creditCard;
    const Error error = isCVCRequiredForCreditCard(*resvana(), card) ? validateCVC(enteredCVC(), card) : Error();
    if (!error)
        return true;
    showMessage(failureReason(error), error.message(), translatedStringForTag("OK"), {},
                guarded(this, [this](int) { editCVC(); }));
    trackValidationError("Card CVC Error", FieldName::cvc);
    return false;
}

bool ResvanaProcess2ViewController::takeOverNewCard()
{
    if (const Error error = validateCreditCard(*resvana())) {
        rejectDetail(resvanaDetailOfType(sections(), ResvanaDetailType::ExpiryDate), error,
                     "Card Expiration Date Error");
        trackCustomGoal(4, improvedCardValidationExperiment);
        return false;
    }
    CreditCard &card = *resvana()->creditCard;
    card.number = banker_->creditCardNumber().remove(' ');
    if (usesImprovedCardValidation() && !validateCreditCardNumberDetails())
        return false;
    const auto holder = resvanaDetailForFieldName(sections(), FieldName::cardHolder);
    card.cardholder = holder ? holder->text() : QString();
    return true;
}

QString ResvanaProcess2ViewController::enteredCVC() const
{
    if (!isCVCRequiredForCreditCard(*resvana(), *resvana()->creditCard))
        return {};
    return storedCard_ ? storedCard_->CVCCode() : banker_->CVCForSelectedCreditCard();
}

void ResvanaProcess2ViewController::editCVC()
{
    if (banker_)
        return selectDetail(resvanaDetailOfType(sections(), ResvanaDetailType::CVC));
    selectDetail(storedCard_->CVCRow());
    storedCard_->editCVC();
}

void ResvanaProcess2ViewController::resvanaDidFail(const ResvanaFailure &failure)
{
    using enum ResvanaFailure::Kind;
    const ResvanaFailure::Kind kind = failure.kind();
    // The first step doesn't follow a sign-out during the request, so the previous account's card is still shown.
    if (kind == SessionExpired || (!session_.isCurrent() && !failure.isAboutOffers()))
        returnToStepOne();
    else if (kind == CardCVC)
        editCVC();
    else if (storedCard_ && (kind == CardNumber || kind == CardExpiry || kind == CardType))
        showCCManager();
    else
        FormStepViewController::resvanaDidFail(failure);
}

void ResvanaProcess2ViewController::returnToStepOne()
{
    if (UINavigationController *navigation = navigationController(*this))
        navigation->popViewController(true);
}
