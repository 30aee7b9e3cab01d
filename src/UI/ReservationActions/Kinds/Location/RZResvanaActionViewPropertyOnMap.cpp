#include "UI/ReservationActions/Kinds/Location/RZResvanaActionViewPropertyOnMap.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/ReservationActions/OfflineMapStore.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/TravelRoutes.h"

static constexpr std::string_view inAppMapExperiment = "destos_in_app_map_iphone";

RZResvanaActionViewPropertyOnMap::RZResvanaActionViewPropertyOnMap(std::shared_ptr<RZCompletedResvana> resvana,
                                                                   Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_pb_option_view_property_location");
    iconString = QChar(0xB344);
    iconColor = resvanaBrightBlueColor02();
}

void RZResvanaActionViewPropertyOnMap::handle()
{
    trackCustomGoal(2, inAppMapExperiment);
    if (!resvana()->isWayfinderAvailable())
        return showRoute();
    if (trackVariant(inAppMapExperiment) == 1)
        return showInAppMap();
    if (!canOpen<WayfinderChoiceRoute>())
        return showRoute();
    openRoute(WayfinderChoiceRoute{.resvana = resvana(),
                                   .choseOfflineMap = [self = retained(this)] { self->showOfflineMap(); },
                                   .choseOnlineMap = [self = retained(this)] { self->showRoute(); }});
}

void RZResvanaActionViewPropertyOnMap::showInAppMap() const
{
    openRoute(ReservedPropertyMapRoute{resvana()});
}

void RZResvanaActionViewPropertyOnMap::showRoute() const
{
    const std::shared_ptr<Hotel> &hotel = resvana()->hotel;
    if (!hotel)
        return;
    leaveBreadcrumb();
    trackEventWithName("Directions to property");
    if (trackVariant(inAppMapExperiment) == 1)
        showInAppMap();
    else if (canOpen<PlanRouteRoute>())
        openRoute(PlanRouteRoute{.hotel = hotel, .eventLogKey = "resvanas_list"});
    else // TODO(route planning): remove this and both canOpen() checks once the routes are provided.
        openRoute(HotelMapRoute{.hotel = hotel, .hidesBottomBar = true});
}

void RZResvanaActionViewPropertyOnMap::showOfflineMap() const
{
    leaveBreadcrumb();
    const bool isStored = OfflineMapStore::shared().hasSavedMapForHotelId(orEmpty(resvana()->hotel).hotel_id);
    if (!isStored && !ApplicationServices::shared().online())
        return trackEventWithName("Show offline map - map missing and offline");
    trackEventWithName("Show offline map");
    openRoute(OfflineMapRoute{resvana()});
}
