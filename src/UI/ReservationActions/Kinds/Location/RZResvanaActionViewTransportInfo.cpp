/*
 * Opens the transport information of the hotel and then records the event. It is offered only for
 * hotels that come with such information.
 */
#include "UI/ReservationActions/Kinds/Location/RZResvanaActionViewTransportInfo.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/TravelRoutes.h"

RZResvanaActionViewTransportInfo::RZResvanaActionViewTransportInfo(std::shared_ptr<RZCompletedResvana> resvana,
                                                                   Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_pb_option_show_transport_info");
    iconString = IconGlyph::train;
    iconColor = resvanaBrightBlueColor01();
}

bool RZResvanaActionViewTransportInfo::isOfferedFor(const RZCompletedResvana &resvana)
{
    // Tests whether the options exist, not whether they hold any entries. orEmpty lets the test
    // run for a reservation without a hotel.
    return orEmpty(resvana.hotel).transportOptions != nullptr;
}

void RZResvanaActionViewTransportInfo::handle()
{
    openRoute(TransportInfoRoute{resvana()});
    trackEventWithName("Open transportation info");
}
