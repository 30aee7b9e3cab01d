/*
 * Registers a catalogue page that shows the map pins and property cards.
 */
#include "UI/Maps/Catalogue/Pages.h"
#include "UI/Navigation/FeatureRegistry.h"

void installUIMaps(FeatureRegistry &app)
{
    app.addCataloguePage({"Map pins", "Pins and property cards of the results maps", showMapPinsAndCards});
}
