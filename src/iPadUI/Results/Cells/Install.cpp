/*
 * Registers the page of narrow rows in the app's catalogue.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "iPadUI/Results/Cells/Catalogue/Pages.h"

void installTabletResultCells(FeatureRegistry &app)
{
    app.addCataloguePage({"Narrow result rows", "The list beside a property's page", showNarrowResultRows});
}
