/*
 * Fills a vertical stack with the payment texts of a reservation, in one of four forms that the
 * constructor chooses. Without a managed payment it shows how the card is used, and the note if
 * there is one. With a managed payment, the hotel decides between the schedule form and the
 * details form, and the details differ for full and future payment. The constructor doesn't repeat
 * the test in isShownFor, so callers make it first.
 */
#include "UI/Confirmation/Sections/Payment/ConfirmationPaymentView.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Rooms/CardCharge.h"
#include "Core/Localization/PercentText.h"
#include "Core/Localization/Strings/ReservationStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/PaymentScheduleDisplay.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/Payment/Schedule/ResvanaPaymentScheduleView.h"

// Both callers check hasSchedule first; this function doesn't, and would show the title in any
// case.
static std::shared_ptr<UIView> titledSchedule(const ResvanaManagedPayment &payment, const QString &title,
                                              const UIFont &font)
{
    const auto schedule = std::make_shared<ResvanaPaymentScheduleView>();
    schedule->setupWithPaymentSchedules(payment.paymentSchedule);
    return columnOf({confirmationLabel(title, font), schedule});
}

// Three cases in order: no card gives the text on paying the property; a card with a charge text
// gives that text; a card without one gives the guarantee text.
static QString cardUseText(const RZCompletedResvana &resvana)
{
    if (!resvana.hasCard)
        return translatedStringForTag("ios_bp_payment_total_to_property");
    const QString charge = cardChargeText(resvana.roomBlocks());
    return charge.isEmpty() ? translatedStringForTag("you_guaranteed_resvana") : charge;
}

bool ConfirmationPaymentView::isShownFor(const RZCompletedResvana &resvana)
{
    // A managed payment is shown even for a cancelled stay. Without one, the hotel must require a
    // card and the stay must not be cancelled, so cancelling such a stay removes the view.
    return resvana.resvanaManagedPayment || (resvana.hotel->ccRequired && !resvana.cancelled);
}

ConfirmationPaymentView::ConfirmationPaymentView(const RZCompletedResvana &resvana, const QString &guaranteeNote)
{
    setAxis(UILayoutConstraintAxis::Vertical);
    setSpacing(13);
    const auto &payment = resvana.resvanaManagedPayment;
    if (!payment) {
        addArrangedSubview(confirmationLabel(cardUseText(resvana), resvanaBody()));
        if (!guaranteeNote.isEmpty())
            addArrangedSubview(confirmationLabel(guaranteeNote, resvanaBody()));
        return;
    }

    // The stages are tracked after the early return and before the form is chosen, so they count
    // each managed payment, whichever form it gets, and no card guarantee.
    trackStage(3, "payment_transfer_by_resvana_clarity_p2_ipad");
    trackStage(3, "rmp_properties_payment_schedule_clarity_ipad");
    // The hotel's answer comes first: isFullyPaid selects a form only when the schedule has to
    // appear as payment details.
    if (!mustShowPaymentScheduleAsPaymentDetails(*resvana.hotel))
        addPaymentSchedule(*payment, resvana.cancelled);
    else if (payment->isFullyPaid)
        addFullyPaidPaymentDetails(*payment);
    else
        addFuturePaymentDetails(*payment);
}

// The amount paid and the method are shown in any case. A cancelled stay then gets neither the
// confirmed nor the guaranteed line, but still gets its schedule.
void ConfirmationPaymentView::addPaymentSchedule(const ResvanaManagedPayment &payment, bool isCancelled)
{
    addArrangedSubview(columnOf({
        confirmationLabel(payment.paymentAmountPaidPretty, resvanaHeading1()),
        confirmationLabel(localizedIosManagedPaymentPaidVia(payment.paymentMethod), resvanaBodyLight(),
                          resvanaNavyBlueColor03()),
    }));
    if (payment.isFullyPaid && !isCancelled)
        addArrangedSubview(confirmationLabel(translatedStringForTag("ios_rmp_resvana_confirmed"), resvanaSubtitle(),
                                             resvanaGreenColor()));
    else if (!isCancelled)
        addArrangedSubview(confirmationLabel(translatedStringForTag("ios_rmp_resvana_guaranteed"), resvanaBody()));

    if (!payment.hasSchedule)
        return;
    // This tests whether a percentage is present, not its value, so a present 0 still gives the
    // title with a percentage. Only a missing one gives the general title.
    const QString title = payment.paymentPercentPaid
        ? localizedIosManagedPaymentPercentageCompleted(percentText(*payment.paymentPercentPaid))
        : translatedStringForTag("ios_rmp_percentage");
    addArrangedSubview(titledSchedule(payment, title, resvanaBodyLight()));
}

void ConfirmationPaymentView::addFullyPaidPaymentDetails(const ResvanaManagedPayment &payment)
{
    const QString paid =
        localizedIosConfirmationPageManagedPaymentPaidWithCard(payment.paymentAmountPaidPretty, payment.paymentMethod);
    addArrangedSubview(confirmationLabel(paid, resvanaBody()));
    // Without a reference the line is left out, so no label appears with an empty value.
    if (payment.paymentReference.isEmpty())
        return;
    const QString reference = localizedIosConfirmationPageManagedPaymentPaymentReference(payment.paymentReference);
    addArrangedSubview(confirmationLabel(reference, resvanaBodySmall(), resvanaGrayColor()));
}

// States the full amount of the payment, where the other two forms state the amount already paid.
// The schedule follows the notice about it and has the general title, without a percentage.
void ConfirmationPaymentView::addFuturePaymentDetails(const ResvanaManagedPayment &payment)
{
    const QString confirmed =
        localizedIosConfirmationPageManagedPaymentConfirmedWithCard(payment.paymentAmountPretty, payment.paymentMethod);
    addArrangedSubview(confirmationLabel(confirmed, resvanaBody()));
    addArrangedSubview(confirmationLabel(translatedStringForTag("ios_bp_pay_schedule_notification"), resvanaBody()));
    if (payment.hasSchedule)
        addArrangedSubview(titledSchedule(payment, translatedStringForTag("ios_rmp_percentage"), resvanaBody()));
}
