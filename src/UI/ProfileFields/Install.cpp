/*
 * Registers showProfileFields as a page of the app's catalogue.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/ProfileFields/Catalogue/Pages.h"

void installUIProfileFields(FeatureRegistry &app)
{
    app.addCataloguePage({"Profile fields", "The rows of the profile's forms", showProfileFields});
}
