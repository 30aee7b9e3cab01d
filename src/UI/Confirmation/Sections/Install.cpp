/*
 * Registers the catalogue page that shows the parts of a confirmation.
 */
#include "UI/Navigation/FeatureRegistry.h"

#include "UI/Confirmation/Sections/Catalogue/Pages.h"

void installUIConfirmationSections(FeatureRegistry &app)
{
    app.addCataloguePage({"Confirmation", "The survey and the sections of a confirmation", showConfirmationParts});
}
