/*
 * Registers the stay summary page, with its title and description, in the catalogue.
 */
#include "UI/Navigation/FeatureRegistry.h"

#include "UI/StaySummary/Catalogue/Pages.h"

void installUIStaySummary(FeatureRegistry &app)
{
    app.addCataloguePage({"Stay summary", "Messages and notes of the reservation forms", showStaySummary});
}
