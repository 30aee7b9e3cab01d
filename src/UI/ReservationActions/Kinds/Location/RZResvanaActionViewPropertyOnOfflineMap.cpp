/*
 * Opens the guide map of the hotel's city and records that twice, as a reservation action and in
 * Google Analytics. The second record carries the city and the phase of the stay.
 */
#include "UI/ReservationActions/Kinds/Location/RZResvanaActionViewPropertyOnOfflineMap.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "UI/Navigation/Routes/GuideRoutes.h"

RZResvanaActionViewPropertyOnOfflineMap::RZResvanaActionViewPropertyOnOfflineMap(
    std::shared_ptr<RZCompletedResvana> resvana, Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_pb_option_view_property_location");
}

void RZResvanaActionViewPropertyOnOfflineMap::handle()
{
    trackEventWithName("Show hotel on map");
    const qint64 city = orEmpty(resvana()->hotel).city_id;
    leaveBreadcrumb("showHotelOnMap");
    openRoute(GuideMapRoute{city});
    // A reservation that isn't upcoming counts as post-checkin; there is no third phase. For city
    // 42 the label below is "City 42".
    const QString phase = resvana()->isUpcoming() ? "pre-checkin" : "post-checkin";
    GoogleAnalyticsHelper::trackEvent("Show hotel on map during " + phase, "Cityguide Map Opened",
                                      QString("City %1").arg(city));
}
