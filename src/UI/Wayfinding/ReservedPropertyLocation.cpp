/*
 * Lets the user choose between the offline and an online map of a property, and opens the chosen
 * one. showReservedPropertyLocation() supplies the online route and the tracking, while
 * openMapOfChoice() handles the result of the choice screen.
 */
#include "UI/Wayfinding/ReservedPropertyLocation.h"

#include "Core/Confirmation/Details/ConfirmationTracking.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/Router.h"

void openMapOfChoice(UIViewController &from, const std::shared_ptr<RZCompletedResvana> &resvana,
                     const PlanRouteRoute &online, std::function<void(bool isOffline)> willOpen)
{
    const auto show = [&from, resvana, online, willOpen](WayfinderActionSheetResult result) {
        // A finished download opens no map, so `willOpen` is not called for it either.
        if (result == WayfinderActionSheetResult::MapDownloaded)
            return;
        const bool isOffline = result == WayfinderActionSheetResult::OfflineMap;
        if (willOpen)
            willOpen(isOffline);
        if (isOffline)
            open(from, OfflineMapRoute{resvana});
        else
            open(from, online);
    };
    // `show` holds `from` by reference, so the callback is tied to that controller by guarded().
    open(from, WayfinderChoiceRoute{resvana, guarded(&from, show)});
}

void showReservedPropertyLocation(UIViewController &from, const std::shared_ptr<RZCompletedResvana> &resvana)
{
    openMapOfChoice(from, resvana, {.hotel = resvana->hotel, .eventLogKey = "confirmation", .showsOnlyLocation = true},
                    [](bool isOffline) {
                        trackConfirmationEvent(isOffline ? "Get directions to property - offline"
                                                         : "View property location - online");
                    });
}
