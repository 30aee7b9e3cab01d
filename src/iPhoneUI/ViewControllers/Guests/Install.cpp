/*
 * Makes the guest summary available to server-driven layouts under its class name and adds the
 * guest page to the catalogue, both when installGuests is called.
 */
#include "ServerDrivenViews/Layouts/SSVViewRegistry.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Guests/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Guests/RZGroupSearchDetailsView.h"

void installGuests(FeatureRegistry &app)
{
    SSVViewRegistry::shared().add<RZGroupSearchDetailsView>("RZGroupSearchDetailsView");
    app.addCataloguePage({"Guests", "Rooms, adults, children and their ages", showGuests});
}
