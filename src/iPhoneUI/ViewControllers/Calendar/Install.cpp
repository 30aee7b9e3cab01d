#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Calendar/Catalogue/Pages.h"

void installCalendarScreens(FeatureRegistry &app)
{
    app.addCataloguePage({"Calendar", "Days, dates and months", showCalendar});
}
