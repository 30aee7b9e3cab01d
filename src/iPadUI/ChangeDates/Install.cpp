/*
 * Adds a catalogue page that shows the date picker for a stay of two nights from today, with a
 * callback that ignores changes.
 */
#include "Platform/Foundation/Calendar.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "iPadUI/ChangeDates/ChangeDatesViewController.h"

static void showChangeDates(CatalogueSheet &sheet)
{
    const QDate today = Calendar::today();
    const auto dates = std::make_shared<ChangeDatesViewController>(today, today.addDays(2), [](QDate, QDate) {});
    sheet.card("Check-in and check-out");
    sheet.addChildViewController(dates);
    sheet.add(dates->view(), dates->preferredContentSize().height());
    // Completes the containment, after the controller and then its view have been added.
    dates->didMoveToParentViewController(&sheet);
}

void installTabletChangeDates(FeatureRegistry &app)
{
    app.addCataloguePage({"Tablet dates", "Two days with their calendars", showChangeDates});
}
