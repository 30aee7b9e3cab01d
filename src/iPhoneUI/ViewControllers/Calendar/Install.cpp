/*
 * Registers the simple date view by name for server-driven layouts, and adds the calendar samples
 * to the app's catalogue.
 */
#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Calendar/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleDateView.h"

void installCalendarScreens(FeatureRegistry &app)
{
    SSVViewRegistry::shared().add<RZSimpleDateView>("RZSimpleDateView");
    app.addCataloguePage({"Calendar", "Days, dates and months", showCalendar});
}
