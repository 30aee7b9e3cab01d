#include "Shell/StorageWarning.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/UnwrittenData.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

void warnOfUnwrittenData(Lifecycle &app)
{
    const auto isWarned = std::make_shared<bool>(false); // main thread only
    const auto warn = [isWarned] {
        if (UIApplication::shared().state() == UIApplicationState::Active && !std::exchange(*isWarned, true))
            showMessage(translatedStringForTag("data_not_saved_message"),
                        translatedStringForTag("data_not_saved_title"));
    };
    app.keep(NotificationCenter::observe(DataNotWrittenNotification,
                                         [warn](const Notification &) { DispatchQueue::main().async(warn); }));
    app.on(AppEvent::DidEnterBackground, [isWarned] { *isWarned = false; });
}
