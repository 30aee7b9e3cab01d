/*
 * Fills a catalogue sheet with sample request screens: a dashboard with fixed items, then three
 * pickers that differ in their number of options. Each screen becomes a child view controller of
 * the sheet with a fixed height. The pickers get handlers that do nothing, so choosing or
 * cancelling leads nowhere.
 */
#include "iPhoneUI/ViewControllers/Messaging/Requests/Catalogue/Pages.h"

#include "Core/Messaging/Entities/GuestRequestType.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Dashboard/P2GRequestListDashboardViewController.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Pickers/P2GRequestHorizontalPickerViewController.h"

// Keeps UIKit's order for embedding a screen: the parent takes the child, then the child's view is
// added, and last the child is told that it has moved.
static void addScreen(CatalogueSheet &sheet, const std::shared_ptr<UIViewController> &screen, double height)
{
    sheet.addChildViewController(screen);
    sheet.add(screen->view(), height);
    screen->didMoveToParentViewController(&sheet);
}

static void addPicker(CatalogueSheet &sheet, const QStringList &options)
{
    const auto picker = std::make_shared<P2GRequestHorizontalPickerViewController>("How many?", "Step 1 of 2", options);
    picker->setCancelHandler([] {});
    picker->setPickHandler([](int) {});
    addScreen(sheet, picker, 104);
}

void showPropertyRequests(CatalogueSheet &sheet)
{
    using enum P2GRequestDashboardItemStatus;
    sheet.card("What became of a request");
    const auto dashboard = std::make_shared<P2GRequestListDashboardViewController>();
    // The items cover each status except Stopped, and the last one is disabled. None has an
    // action, so a tap runs nothing.
    dashboard->setItems({
        {.type = BedPreferenceRequestType, .title = "beds", .subtitle = "Answered", .status = OpenAnswer},
        {.type = ExtraBedRequestType, .title = "extra bed", .subtitle = "Several rooms", .status = MultipleRequests},
        {.type = ParkingPlaceRequestType, .title = "parking", .subtitle = "Beside the entrance", .status = Approved},
        {.type = CheckinTimeRequestType, .title = "check-in time", .subtitle = "Sent", .status = Pending},
        {.type = CheckoutTimeRequestType, .title = "check-out time", .subtitle = "Not possible", .status = Declined},
        {.type = OtherRequestType, .title = "late arrival", .subtitle = "If possible", .status = SubjectToAvailability},
        {.type = OtherRequestType, .title = "not offered", .subtitle = "Closed", .status = Neutral, .enabled = false},
    });
    addScreen(sheet, dashboard, 360);
    sheet.card("Choices side by side");
    addPicker(sheet, {"One"});
    addPicker(sheet, {"One", "Two"});
    addPicker(sheet, {"One", "Two", "Three", "Four"});
}
