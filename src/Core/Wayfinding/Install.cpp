#include "Core/Support/Lifecycle.h"
#include "Core/Wayfinding/Package/OfflineMapDownloader.h"

void installCoreWayfinding(Lifecycle &app)
{
    app.on(LaunchPhase::Refresh, [] { OfflineMapDownloader::sharedInstance(); }); // removes abandoned downloads
}
