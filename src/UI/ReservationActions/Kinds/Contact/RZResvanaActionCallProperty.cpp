/*
 * Calls the property of a reservation. It is meant for reservations that pass isOfferedFor(),
 * because handle() uses the hotel without checking it again.
 */
#include "UI/ReservationActions/Kinds/Contact/RZResvanaActionCallProperty.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/PhoneCalls.h"

RZResvanaActionCallProperty::RZResvanaActionCallProperty(std::shared_ptr<RZCompletedResvana> resvana,
                                                         Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_pb_option_call_property");
    iconString = IconGlyph::phone;
    iconColor = resvanaGreenColor02();
}

bool RZResvanaActionCallProperty::isOfferedFor(const RZCompletedResvana &resvana)
{
    // The hotel is tested first, so a reservation without one gives false.
    return resvana.hotel && !resvana.hotel->phoneNumber.isEmpty();
}

void RZResvanaActionCallProperty::handle()
{
    // Tracking covers devices that can make calls, while callPhone() runs either way.
    if (hasPhoneCapability()) {
        leaveBreadcrumb();
        trackEventWithName("Call property");
    }
    callPhone(resvana()->hotel->phoneNumber);
}
