/*
 * Plugs in the localized country and currency names during the PlugIn launch phase.
 */
#include "Core/DataModel/Locations/LocalizedCodeNames.h"
#include "Core/Support/Lifecycle.h"

void installCoreLocations(Lifecycle &app)
{
    app.on(LaunchPhase::PlugIn, [] { LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>()); });
}
