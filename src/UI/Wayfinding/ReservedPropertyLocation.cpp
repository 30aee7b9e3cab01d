#include "UI/Wayfinding/ReservedPropertyLocation.h"

#include "Core/Confirmation/Details/ConfirmationTracking.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/TravelRoutes.h"

void showReservedPropertyLocation(UIViewController &from, const std::shared_ptr<RZCompletedResvana> &resvana)
{
    using enum WayfinderActionSheetResult;
    const auto show = [&from, resvana](WayfinderActionSheetResult result) {
        if (result == OfflineMap) {
            trackConfirmationEvent("Get directions to property - offline");
            open(from, OfflineMapRoute{resvana});
        } else if (result == OnlineMap) {
            trackConfirmationEvent("View property location - online");
            open(from,
                 PlanRouteRoute{.hotel = resvana->hotel, .eventLogKey = "confirmation", .showsOnlyLocation = true});
        }
    };
    open(from, WayfinderChoiceRoute{resvana, guarded(&from, show)});
}
