/*
 * Registers the deals page in the catalogue, with showDeals as its builder.
 */
#include "UI/Deals/Catalogue/Pages.h"
#include "UI/Navigation/FeatureRegistry.h"

void installUIDeals(FeatureRegistry &app)
{
    app.addCataloguePage({"Deals", "Badges, tags and the banner", showDeals});
}
