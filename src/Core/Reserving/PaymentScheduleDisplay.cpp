/*
 * Decides from experiments and the property's way of payment whether payment details are shown.
 */
#include "Core/Reserving/PaymentScheduleDisplay.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Reservation/RZDirectPaymentDetails.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

bool mustShowPaymentScheduleAsPaymentDetails(const Hotel &hotel)
{
    // Both are read each time, because reading reports the variant as seen.
    const bool clarifiesTransfers = trackVariant(tagForDevice("payment_transfer_by_resvana_clarity_p2")) != 0;
    // A trackVariant() call inside the condition below would be skipped whenever clarifiesAll is
    // true.
    const bool clarifiesAll = isPaymentScheduleClear();
    return clarifiesAll || (clarifiesTransfers && hotel.usesTransferByResvana);
}

bool mustShowPaymentDetailsInPhoneForm(const Resvana &stay)
{
    return isPaymentScheduleClear() || orEmpty(stay.hotel()).usesTransferByResvana;
}
