/*
 * Adds a catalogue page for the result cards, drawn by showResultCards.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Results/Card/Catalogue/Pages.h"

void installResultCard(FeatureRegistry &app)
{
    app.addCataloguePage({"Result cards", "Prices, scores, urgency, badges", showResultCards});
}
