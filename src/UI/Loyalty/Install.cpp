/*
 * Registers the loyalty pages with the catalogue, each with a title, a short description and the
 * function that fills its sheet.
 */
#include "UI/Loyalty/Catalogue/Pages.h"
#include "UI/Navigation/FeatureRegistry.h"

void installUILoyalty(FeatureRegistry &app)
{
    app.addCataloguePage({"Loyalty banners", "For members and those who nearly are", showLoyaltyBanners});
    app.addCataloguePage({"Loyalty benefits", "What a property gives to members", showLoyaltyBenefits});
    app.addCataloguePage({"Loyalty marks", "Icons and the members' check-in note", showLoyaltyMarks});
}
