/*
 * Wraps markTravelPurpose() in a completion that shows an alert after an error and then passes the
 * result on.
 */
#include "UI/Confirmation/CustomerService/TravelPurposeChange.h"

#include "Core/Confirmation/Contact/TravelPurposeUpdate.h"
#include "Core/Confirmation/Summary/TravelPurposeTitle.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Identity/AccountSession.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

void markTravelPurposeWithAlert(const std::shared_ptr<RZCompletedResvana> &resvana, TravelPurpose purpose,
                                ResvanaUpdateCompletion completion)
{
    // The session is taken when the change starts and checked when the answer arrives, so after a
    // change of account nobody sees another user's error. The completion runs in either case.
    const auto finish = [=, session = AccountSession::current()](const Error &error) {
        if (error && session.isCurrent()) {
            showMessage(translatedStringForTag("ios_bb_pb_mark_travel_purpose_error",
                                               orEmpty(resvana->hotel).localizedName(), travelPurposeTitle(purpose)),
                        translatedStringForTag("generic_error"));
        }
        completion(error);
    };
    markTravelPurpose(resvana, purpose, finish);
}
