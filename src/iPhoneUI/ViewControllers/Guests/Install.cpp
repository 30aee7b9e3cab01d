#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Guests/Catalogue/Pages.h"

void installGuests(FeatureRegistry &app)
{
    app.addCataloguePage({"Guests", "Rooms, adults, children and their ages", showGuests});
}
