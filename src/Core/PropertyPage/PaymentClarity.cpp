/*
 * Tracks stage 1 of two independent experiments, each under its own condition on the property's
 * payment data. A property can count for both, for one or for neither, so the checks are not
 * alternatives.
 */
#include "Core/PropertyPage/PaymentClarity.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static constexpr std::string_view paymentTransferExperiment = "payment_transfer_by_resvana_clarity_p2";
static constexpr std::string_view scheduleClarityExperiment = "rmp_properties_payment_schedule_clarity";

void trackPaymentPoliciesShown(const Hotel &hotel)
{
    if (hotel.usesTransferByResvana)
        trackStage(1, tagForDevice(paymentTransferExperiment));
    if (allBookableCreditCardsAreForDirectPaymentOnly(hotel))
        trackStage(1, tagForDevice(scheduleClarityExperiment));
}
