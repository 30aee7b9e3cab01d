/*
 * Fills the catalogue's part on trips with a made-up stay, so that the strip, the collapsible page
 * and the guide's page can be seen without real reservations. showTrips adds the parts from top to
 * bottom. Each calls sampleTrip for a new object, so they share no state.
 */
#include "iPhoneUI/ViewControllers/Trips/Catalogue/Pages.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/Router.h"
#include "UI/Trips/Page/ResvanasListResvanaViewController.h"
#include "iPhoneUI/ViewControllers/Trips/RZGuideResvanaViewController.h"
#include "iPhoneUI/ViewControllers/Trips/Strip/UpcomingResvanasView.h"

static std::shared_ptr<RZCompletedResvana> sampleTrip()
{
    const auto trip = std::make_shared<RZCompletedResvana>();
    trip->hotel = std::make_shared<Hotel>();
    trip->hotel->name = "Hotel Aurora";
    trip->hotel->cityName = "Lisbon";
    trip->hotelCity = "Lisbon";
    trip->hotel->currencyCode = CurrencyCode("EUR");
    trip->hotel->checkInFrom = QString("15:00");
    trip->storedTotalPrice = 384;
    // Counted from today, so the sample doesn't go out of date: check-in in 12 days, checkout in
    // 15.
    trip->checkin = Calendar::today().addDays(12);
    trip->checkout = trip->checkin.addDays(3);
    return trip;
}

static void addCollapsiblePage(CatalogueSheet &sheet)
{
    const auto page = std::make_shared<ResvanasListResvanaViewController>();
    page->setResvana(sampleTrip());
    // Captures the page by reference, because a shared pointer in the page's own handler would
    // keep the page alive for ever.
    page->setExpandCollapseHandler([&page = *page] {
        using enum ResvanaActionsViewState;
        page.setResvanaActionsViewState(page.resvanaActionsViewState() == Collapsed ? Expanded : Collapsed, true);
    });
    // The order is that of view controller containment: add the child, then its view, then tell
    // the child that it has moved.
    sheet.addChildViewController(page);
    sheet.add(page->view());
    page->didMoveToParentViewController(&sheet);
}

void showTrips(CatalogueSheet &sheet)
{
    sheet.card("Upcoming stays");
    const auto strip = std::make_shared<UpcomingResvanasView>([](const auto &, const auto &) {});
    strip->setResvanas({sampleTrip()}, "Ada");
    sheet.add(strip);

    sheet.card("Reservation page");
    addCollapsiblePage(sheet);
    // The guide's page is made inside the inner function, not while the sheet is being filled.
    sheet.addButton("Page in a city guide", [&sheet] {
        pushScreen(sheet, [] { return std::make_shared<RZGuideResvanaViewController>(sampleTrip()); });
    });
}
