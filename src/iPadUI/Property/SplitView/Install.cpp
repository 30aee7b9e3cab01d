/*
 * Opens properties and their rooms on a tablet in a full-screen split view. Each route handler
 * first looks for a split view around the screen it was called from and reuses it. Otherwise a new
 * one is presented, after the modal screens are closed if the last split view is still open. That
 * last one is remembered through a weak reference, which is replaced whenever a split view is
 * made. A request for rooms also searches the screens beneath the caller, and falls back to
 * opening the property.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Foundation/Singletons.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/PhotoStrips/Catalogue/Pages.h"
#include "iPadUI/Property/SplitView/RZHotelSplitViewController.h"

namespace {

// Decides whether a new split view gets the results list. A property that is found only on the map
// counts as a result too.
bool isAmongResults(qint64 hotelID)
{
    const HotelResults &results = HotelResults::instance();
    return results.hotelForID(hotelID)
        || std::ranges::any_of(results.mapHotels(), [&](const auto &hotel) { return hotel->hotel_id == hotelID; });
}

std::shared_ptr<RZHotelSplitViewController> splitViewAround(const UIViewController &controller)
{
    // The controller may be the sheet itself or a screen inside one, so its navigation controller
    // is tried second.
    const auto *sheet = dynamic_cast<const IPadModelViewController *>(&controller);
    if (!sheet)
        sheet = dynamic_cast<IPadModelViewController *>(navigationController(controller));
    return sheet ? std::dynamic_pointer_cast<RZHotelSplitViewController>(sheet->rootViewController()) : nullptr;
}

// Can't be found from the visible screen, because what is below a popover or a conversation doesn't present it.
Weak<RZHotelSplitViewController> &lastSplitView()
{
    struct Last
    {
        Weak<RZHotelSplitViewController> splitView;
    };
    return singleton<Last>().splitView;
}

bool isAnySplitViewOpen()
{
    const auto &last = lastSplitView();
    // A split view that is already closing doesn't count, nor does one that has been destroyed or
    // isn't presented.
    return last && last->presentingViewController() && !navigationController(*last.get())->isBeingDismissed();
}

// Uses the split view that `from` is in, or else presents one in place of any other, which would work on the same stay.
bool openInSplitView(UIViewController &from, qint64 hotelID,
                     const std::function<void(RZHotelSplitViewController &)> &show)
{
    if (const auto splitView = splitViewAround(from)) {
        // Screens pushed over the page would hide the property, so they go first.
        navigationController(*splitView)->popToRootViewController(true);
        show(*splitView);
        return true;
    }
    const auto presentAbove = [hotelID, show](UIViewController &screen) {
        const auto make = [&] {
            auto splitView = std::make_shared<RZHotelSplitViewController>(
                Resvana::currentResvana(), !isAmongResults(hotelID), enclosingTabletScreen(screen) != nullptr);
            lastSplitView() = splitView;
            // Runs before the split view is handed over for presentation, so `show` can't count on
            // its view being loaded.
            show(*splitView);
            return splitView;
        };
        return presentInSheet(screen, make, UIModalPresentationStyle::FullScreen);
    };
    if (!isAnySplitViewOpen())
        return presentAbove(from);
    // The lambda holds copies and looks up the visible screen when it runs, because the caller's
    // may be gone by then.
    RZUI::shared().closeModalScreens([=] { presentAbove(*RZUI::shared().visibleScreen()); }); // may destroy `from`
    return true;
}

bool openHotel(UIViewController &from, const HotelRoute &route)
{
    return openInSplitView(from, route.hotel->hotel_id,
                           [route](auto &splitView) { splitView.setHotel(route.hotel, route.reason); });
}

bool openHotelWithID(UIViewController &from, const HotelWithIDRoute &route)
{
    return openInSplitView(from, route.hotelID, [route](auto &splitView) {
        splitView.loadHotelWithId(route.hotelID);
        // While the load is running, the split view keeps the follow-up until the property is
        // shown.
        splitView.perform(route.followUp);
    });
}

// The rooms are a section of the property's page, so whatever covers that page is closed.
bool openRooms(UIViewController &from, const AvailabilityRoute &route)
{
    // Goes from the caller down through the screens that present it, and stops at the first split
    // view.
    for (UIViewController *screen = &from; screen; screen = screen->presentingViewController().get()) {
        const auto splitView = splitViewAround(*screen);
        if (!splitView)
            continue;
        UINavigationController &sheet = *navigationController(*splitView);
        if (const auto presented = sheet.presentedViewController())
            presented->dismissViewController(true);
        sheet.popToRootViewController(true);
        // Without a room to display, null scrolls to the start of the rooms.
        splitView->scrollToRoom(route.roomsToDisplay.empty() ? nullptr : route.roomsToDisplay.front().get());
        return true;
    }
    // With neither a split view below nor a property in the route, the request is declined.
    return route.hotel && openHotel(from, {.hotel = route.hotel});
}

} // namespace

void installTabletPropertySplitView(FeatureRegistry &app)
{
    app.route<HotelRoute>(openHotel, RouteDevices::Tablet);
    app.route<HotelWithIDRoute>(openHotelWithID, RouteDevices::Tablet);
    app.route<AvailabilityRoute>(openRooms, RouteDevices::Tablet);
    app.addCataloguePage({"Photo strips", "Thumbnails, grid and pager", showPhotoStrips});
}
