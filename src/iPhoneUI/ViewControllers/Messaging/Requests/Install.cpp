/*
 * Adds a page that demonstrates the requests to a property to the app's catalogue.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/Catalogue/Pages.h"

void installMessagingRequests(FeatureRegistry &app)
{
    app.addCataloguePage({"Requests to a property", "What a guest can ask for, and how", showPropertyRequests});
}
