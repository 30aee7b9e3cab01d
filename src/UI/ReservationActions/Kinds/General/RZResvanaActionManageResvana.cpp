/*
 * Opens the management of a reservation, after leaving a breadcrumb and an event.
 */
#include "UI/ReservationActions/Kinds/General/RZResvanaActionManageResvana.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/Navigation/Routes/ReservationRoutes.h"

RZResvanaActionManageResvana::RZResvanaActionManageResvana(std::shared_ptr<RZCompletedResvana> resvana,
                                                           Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_pb_option_manage_resvana");
}

void RZResvanaActionManageResvana::handle()
{
    leaveBreadcrumb();
    trackEventWithName("Manage resvana");
    // Passes the shared pointer on, so the route refers to the same reservation object as this
    // action.
    openRoute(ManageReservationRoute{resvana()});
}
