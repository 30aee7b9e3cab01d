/*
 * Ties localization to the application's lifecycle: urgency settings are set up once services
 * launch, while the reporting of unused tags is switched on or off by its experiment at each
 * activation.
 */
#include "Core/Localization/ClearUrgency.h"
#include "Core/Localization/UnusedTranslationTags.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

void installCoreLocalization(Lifecycle &app)
{
    app.on(LaunchPhase::Services, [] { setupClearUrgencySettings(); });
    app.on(AppEvent::DidBecomeActive,
           [] { setUnusedTagReportingEnabled(trackVariant("log_usage_of_unused_tags") != 0); });
}
