/*
 * Opens customer care through a route that carries no reservation data, after leaving a breadcrumb
 * and an event.
 */
#include "UI/ReservationActions/Kinds/Contact/RZResvanaActionContactCustomerService.h"

#include "Core/Localization/TranslatedStrings.h"
#include "UI/Navigation/Routes/HelpRoutes.h"

RZResvanaActionContactCustomerService::RZResvanaActionContactCustomerService(
    std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    // No icon is set, so the base class's values stay.
    title = translatedStringForTag("ios_pb_option_customer_service");
}

void RZResvanaActionContactCustomerService::handle()
{
    leaveBreadcrumb();
    trackEventWithName("Open customer care");
    openRoute(CustomerCareRoute{});
}
