/*
 * Connects event logging, experiments and copy tests to the application's lifecycle. Calling
 * installCoreReporting only registers handlers; the work happens when their phase or event
 * arrives. Sources and servers are plugged in during launch, experiments refresh at launch and on
 * each return to the foreground, and the start-up response adjusts the settings.
 */
#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdate.h"
#include "Core/Networking/Reporting/EventUpload.h"
#include "Core/Networking/Reporting/RemoteCopySource.h"
#include "Core/Networking/Reporting/RemoteExperimentServer.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Tracking/CopyTesting.h"
#include "Core/Tracking/FirstUse.h"
#include "Core/Tracking/MainThreadWatchdog.h"
#include "Core/Tracking/PreviousRun.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Core/Tracking/RuntimePatches.h"

static void refreshExperiments()
{
    RZFlatExperimentsController::sharedController().etlib().refresh();
}

void installCoreReporting(Lifecycle &app)
{
    app.on(LaunchPhase::PlugIn, [] { CopyTesting::instance().setSource(std::make_shared<RemoteCopySource>()); });
    app.on(LaunchPhase::Services, recordFirstUse);
    app.on(LaunchPhase::Services, reportCrashOfPreviousRun);
    // The flag is true from entering the foreground until the background or a regular end. A run
    // that stops in between leaves it true.
    app.on(AppEvent::WillEnterForeground, [] { rememberWhetherInUse(true); });
    app.on(AppEvent::WillTerminate, [] { rememberWhetherInUse(false); });
    // `app` is captured by reference and must outlive its handlers. It keeps the subscription,
    // which would otherwise have no owner once this handler returns.
    app.on(LaunchPhase::Services, [&app] {
        app.keep(AccountSession::onEnd([](auto) { RZSkrellManager::sharedSkrellManager().protectStoredData(); }));
    });
    app.on(LaunchPhase::Connect, [] {
        RZSkrellManager::sharedSkrellManager().setUpload(uploadEvents);
        RZFlatExperimentsController::sharedController().etlib().setServer(std::make_shared<RemoteExperimentServer>());
    });
    app.on(LaunchPhase::Refresh, refreshExperiments);
    app.on(AppEvent::WillEnterForeground, refreshExperiments);
    // The system may suspend or end the application in the background, so what has been collected
    // is sent now.
    app.on(AppEvent::DidEnterBackground, [] {
        rememberWhetherInUse(false);
        RZSkrellManager::sharedSkrellManager().uploadNow();
        RZFlatExperimentsController::sharedController().etlib().reportNow();
    });
    app.onStartUpResponse([](const RZJSONGetAppUpdate &response) {
        CopyTesting::instance().checkUpdateRequiredSince(response.last_copy_update);
        // The order matters: trackVariant is called only if the response has a threshold. Variant
        // 0 leaves the watchdog unstarted by this response.
        if (response.freeze_threshold && trackVariant("ios_performance_kpi_freeze") != 0) {
            // Set before the watchdog starts, so that the server's value is in place from its
            // beginning.
            RZFlatExperimentsController::sharedController().setFreezeThreshold(*response.freeze_threshold);
            MainThreadWatchdog::shared().start();
        }
        reportIgnoredPatches(response.patch_data);
        RZSkrellManager::sharedSkrellManager().setMutedSkrellMessages(
            {response.mute_skrells.begin(), response.mute_skrells.end()});
    });
}
