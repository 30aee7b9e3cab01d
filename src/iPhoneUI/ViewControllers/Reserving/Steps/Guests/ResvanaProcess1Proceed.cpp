/*
 * Leads from the filled-in form to step two or, if no card is needed, straight to the reservation.
 * actionProceed is a row of gates: a lost stay, old prices, a past check-in, an empty field or a
 * wrong format each end the normal path. Once they are passed, the fields are saved to the stay,
 * and the later methods read the guest's details from there instead of from the rows. The user's
 * answer about the email address then decides whether the flow goes on or returns to that field.
 */
#include "Core/DataModel/Reservation/FormInProgress.h"
#include "Core/DataModel/Reservation/ResvanaDates.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/Fields/FieldRules.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Rooms/RoomSelection.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZIADSegmentsManager.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/Guests/ResvanaProcess1ViewController.h"

#include "iPhoneUI/ViewControllers/Reserving/Steps/Card/ResvanaProcess2ViewController.h"

static bool usesChineseWording()
{
    return ResvanaI18N::currentLanguageCode().isSimplifiedChinese();
}

// For simplified Chinese the error is built here, with a general header as its message and the
// sentence naming the field as its reason. Other languages get the common error for a missing
// field.
static Error emptyGuestFieldError(const QString &title)
{
    if (!usesChineseWording())
        return missingFieldError(title);
    return {RZFieldsValidatingDomain,
            0,
            {{"message", translatedStringForTag("ios_bp1_error_header_zhcn")},
             {"reason", translatedStringForTag("ios_bp1_please_fill_in_zhcn", title)}}};
}

void ResvanaProcess1ViewController::actionProceed()
{
    if (isSubmitting() || prices_.isLoading())
        return;
    if (hasLostStay()) // while a panel was open, below which the form doesn't appear again
        return returnToRoomSelection();
    setUserFillsOutResvanaProcessForm(true);
    endEditing();
    // The user must see the total that will be sent.
    if (!prices_.areCurrent())
        return reloadPrices(FormPrices::Dialog::PleaseWait);
    // The submission refuses a past check-in, and no field can mend that.
    if (!isCheckinDateAllowed(*resvana()))
        return confirmAndBook();
    // The formats are checked only when no required field is empty, so the user gets one error at
    // a time.
    if (checkRequiredFields() && checkContactFormats()) {
        // This must come before the question, which shows the address from the stay.
        fields_.saveToResvana();
        askToVerifyEmail();
    }
}

ResvanaOrder ResvanaProcess1ViewController::currentOrder()
{
    // An outdated form must not write its fields to the stay, so the order is then made from the
    // stay as it is.
    if (!isOutdated()) {
        fields_.saveToResvana();
        // Cards are set up here only if a step two is due but hasn't been created yet.
        if (!nextVC_ && !fields_.shouldSkipLastStep())
            initializeCreditCards(*resvana(), true); // as step two will
    }
    return FormStepViewController::currentOrder();
}

bool ResvanaProcess1ViewController::checkRequiredFields()
{
    const auto empty = firstEmptyRequiredDetail();
    if (empty)
        rejectDetail(empty, emptyGuestFieldError(empty->title()), "Empty Input Error");
    return !empty;
}

bool ResvanaProcess1ViewController::checkContactFormats()
{
    // The first wrong field in this order stops the loop. Street and city have no row if the
    // property requires no address, and then pass as valid.
    for (const QString &name : {FieldName::email, FieldName::telephone, FieldName::street, FieldName::city}) {
        const auto detail = fields_.contact().detailNamed(name);
        if (const auto message = detail ? detail->validationMessage() : std::nullopt) {
            rejectDetail(detail, fieldError(*message), "Incorrect Input Error");
            return false;
        }
    }
    return true;
}

void ResvanaProcess1ViewController::askToVerifyEmail()
{
    // After a sign-out, the reservation still has the previous account's details.
    const auto didAnswer = AccountSession::current().guard(guarded(this, [this](int button) {
        // Button 1 confirms the address. Any other answer selects the email field for correction.
        if (button == 1)
            proceedWithVerifiedEmail();
        else
            selectDetail(fields_.contact().detailNamed(FieldName::email));
    }));
    const bool isChinese = usesChineseWording();
    // A long address continues on the next line behind its "@", not within a word.
    const QString email = QString(resvana()->guestDetails.email).replace('@', "@\u200b");
    // Only the text shown contains the zero-width space. The address in the stay, which
    // proceedWithVerifiedEmail stores, is unchanged.
    showMessage(translatedStringForTag(isChinese ? "ios_bp1_check_email_address_zhcn"_tag : "verify_email_message"_tag),
                email, translatedStringForTag(isChinese ? "cancel"_tag : "no"_tag),
                {translatedStringForTag(isChinese ? "OK"_tag : "yes"_tag)}, didAnswer);
}

void ResvanaProcess1ViewController::proceedWithVerifiedEmail()
{
    RZGuestDetails::setVerifiedEmail(resvana()->guestDetails.email);
    if (fields_.shouldSkipLastStep())
        reserveWithoutCard();
    else
        pushStepTwo();
    // Two rooms count for this goal, a single one doesn't.
    if (totalNumberOfRooms(*resvana()) > 1)
        trackCustomGoal(2, roomSelectionExperiment);
}

void ResvanaProcess1ViewController::reserveWithoutCard()
{
    // A card that the stay still holds must not go along with a reservation that needs none.
    resvana()->creditCard = nullptr;
    RZIADSegmentsManager::addClientToSegment(submitSegment);
    confirmAndBook();
}

void ResvanaProcess1ViewController::pushStepTwo()
{
    // Step two is reused when the user goes back and proceeds again. Only leaveStepTwo drops it,
    // after a change of account.
    if (!nextVC_)
        nextVC_ = std::make_shared<ResvanaProcess2ViewController>(resvana());
    nextVC_->setReservationFlowTrackingContext(reservationFlowTrackingContext());
    // A reused step two was built before the latest edits to this form, so its sections are
    // refreshed before each push.
    nextVC_->updateSections();
    RZIADSegmentsManager::addClientToSegment(stepTwoSegment);
    RZCrashlyticsWrapper::setSelector("actionProceed", *this);
    if (UINavigationController *navigation = navigationController(*this))
        navigation->pushViewController(nextVC_, true);
}

// The base class handles the failure first. The account check comes after it because it does
// nothing while a submission is still running.
void ResvanaProcess1ViewController::resvanaDidFail(const ResvanaFailure &failure)
{
    FormStepViewController::resvanaDidFail(failure);
    reloadIfAccountChanged();
}
