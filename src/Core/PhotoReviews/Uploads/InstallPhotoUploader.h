#pragma once

#include "Core/DataModel/Hotel/UserData/ReservedHotels.h"
#include "Core/Networking/BackgroundSessions/RZBackgroundURLSessionManager.h"
#include "Core/PhotoReviews/Uploads/PhotoUploader.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/NotificationCenter.h"

// Creates the uploader at launch and lets it continue whenever a condition for uploads may have changed. Call it from
// the feature's Install.cpp.
template <std::derived_from<PhotoUploader> Uploader>
void installPhotoUploader(Lifecycle &app)
{
    const auto resume = [] {
        RZBackgroundURLSessionManager::shared()->handlerInstanceByClass<Uploader>()->resumeUploads();
    };
    app.on(LaunchPhase::PlugIn, [] { RZBackgroundURLSessionManager::shared()->addHandlerClass<Uploader>(); });
    app.on(LaunchPhase::Refresh, [&app, resume] {
        for (const QString &change : {ResvanaCloudResvanasUpdatedNotification, UserProfileChangedNotification})
            app.keep(NotificationCenter::observe(change, [resume](const Notification &) { resume(); }));
        resume();
    });
    app.on(AppEvent::ConnectionChanged, resume);
}
