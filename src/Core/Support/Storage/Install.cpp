#include "Core/Support/Lifecycle.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Support/Storage/RZMigrationAssistant.h"
#include "Core/Support/Storage/URLCache.h"
#include "Platform/Foundation/PluggedIn.h"

void installCoreStorage(Lifecycle &app)
{
    app.on(LaunchPhase::Refresh, [] { URLCache::removeFormerFolder(); });
    app.on(LaunchPhase::Refresh, [] {
        RZMigrationAssistant([] {
            return PluggedIn<GuidePhotosMigration>::get().moveGuidesPhotosToDocuments();
        }).startAsynchronousMigration();
    });
    app.on(AppEvent::WillResignActive, [] { KeyValueStorage::defaultStorage().synchronize(); });
    app.on(AppEvent::DidEnterBackground, [] {
        KeyValueStorage::defaultStorage().synchronize();
        URLCache::sharedCache().removeExpiredItems();
    });
    app.on(AppEvent::WillTerminate, [] { URLCache::sharedCache().flush(); });
}
