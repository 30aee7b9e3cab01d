/*
 * Shows where the property is, on one of three maps. Without a wayfinder the tap goes to route
 * planning. With one, variant 1 of the experiment goes to the in-app map, and the other variants
 * let the user choose between online and offline.
 */
#include "UI/ReservationActions/Kinds/Location/RZResvanaActionViewPropertyOnMap.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/TravelRoutes.h"

static constexpr std::string_view inAppMapExperiment = "destos_in_app_map_iphone";

RZResvanaActionViewPropertyOnMap::RZResvanaActionViewPropertyOnMap(std::shared_ptr<RZCompletedResvana> resvana,
                                                                   Weak<UIViewController> presenter)
    : RZResvanaAction(std::move(resvana), std::move(presenter))
{
    title = translatedStringForTag("ios_pb_option_view_property_location");
    iconString = IconGlyph::searchPlace;
    iconColor = resvanaBrightBlueColor02();
}

void RZResvanaActionViewPropertyOnMap::handle()
{
    // Recorded before the branches, so it counts each tap whichever map follows.
    trackCustomGoal(2, inAppMapExperiment);
    if (!resvana()->isWayfinderAvailable())
        return showRoute();
    if (trackVariant(inAppMapExperiment) == 1)
        return showInAppMap();
    // The callback holds the action, as the list may reload before the user has chosen. Any result
    // other than OnlineMap leads to the offline map.
    openRoute(WayfinderChoiceRoute{resvana(), [self = retained(this)](WayfinderActionSheetResult result) {
                                       if (result == WayfinderActionSheetResult::OnlineMap)
                                           self->showRoute();
                                       else
                                           self->showOfflineMap();
                                   }});
}

void RZResvanaActionViewPropertyOnMap::showInAppMap() const
{
    openRoute(DestinationMapRoute{resvana()});
}

void RZResvanaActionViewPropertyOnMap::showRoute() const
{
    const std::shared_ptr<Hotel> &hotel = resvana()->hotel;
    if (!hotel)
        return;
    leaveBreadcrumb();
    trackEventWithName("Directions to property");
    // In variant 1, handle comes here only when there is no wayfinder. A hotel without a location
    // then still goes to the route planner.
    if (trackVariant(inAppMapExperiment) == 1 && hasLocation(*hotel))
        showInAppMap();
    else
        openRoute(PlanRouteRoute{.hotel = hotel, .eventLogKey = "resvanas_list", .showsOnlyLocation = true});
}

void RZResvanaActionViewPropertyOnMap::showOfflineMap() const
{
    leaveBreadcrumb();
    const bool isStored = OfflineMapStore::hasSavedMapForHotelId(orEmpty(resvana()->hotel).hotel_id);
    // Stops only when the map is neither saved nor can be fetched. A saved map opens without a
    // connection, and a missing one still opens the screen while online.
    if (!isStored && !ApplicationServices::shared().online())
        return trackEventWithName("Show offline map - map missing and offline");
    trackEventWithName("Show offline map");
    openRoute(OfflineMapRoute{.resvana = resvana(), .isPushed = true});
}
