/*
 * Opens the confirmation of a reservation and records the entry point it was opened from.
 */
#include "UI/ReservationActions/Kinds/General/RZResvanaActionViewConfirmation.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"

RZResvanaActionViewConfirmation::RZResvanaActionViewConfirmation(std::shared_ptr<RZCompletedResvana> resvana,
                                                                 Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_pb_option_view_confirmation");
    // A default that a list can replace, as the field is public and is read at the tap.
    analyticsMainEventName = "View confirmation";
}

void RZResvanaActionViewConfirmation::handle()
{
    // Checked ahead of the tracking, so no opening is recorded without a controller to open from.
    if (!presentingViewController())
        return;
    leaveBreadcrumb();
    trackEventWithName(analyticsMainEventName);
    openRoute(ConfirmationRoute{resvana()});
}
