#include "Shell/StorageWarning.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/UnwrittenData.h"
#include "Platform/Views/UIApplication.h"
#include "Shell/QuitRequest.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

StorageWarning::StorageWarning(Lifecycle &app)
{
    const auto warnOn = [](const QString &notification, const std::function<void()> &warn) {
        return NotificationCenter::observe(notification, [warn](const auto &) { DispatchQueue::main().async(warn); });
    };
    unwrittenData_ = warnOn(DataNotWrittenNotification, guarded(this, [this] { warnOfFullDisk(); }));
    lockedData_ = warnOn(DataLockedNotification, guarded(this, [this] { warnOfLockedKeyring(); }));
    // What still can't be stored is reported again.
    keychainAnswers_ = NotificationCenter::observe(KeychainAnsweredNotification,
                                                   [this](const auto &) { isWarned_ = isLocked_ = false; });
    app.on(AppEvent::DidEnterBackground, [this] { isWarned_ = false; });
}

static bool isActive()
{
    return UIApplication::shared().state() == UIApplicationState::Active;
}

void StorageWarning::warnOfFullDisk()
{
    if (isActive() && !std::exchange(isWarned_, true))
        showMessage(translatedStringForTag("data_not_saved_message"), translatedStringForTag("data_not_saved_title"));
}

void StorageWarning::warnOfLockedKeyring()
{
    isLocked_ = true;
    if (!isActive() || std::exchange(isWarned_, true))
        return;
    showMessage(translatedStringForTag("keyring_locked_message"), translatedStringForTag("keyring_locked_title"),
                translatedStringForTag("ios_secure_resvanas_not_now"), {translatedStringForTag("try_again")},
                [](int button) {
                    if (button == 1)
                        Keychain::shared()->askAgain();
                });
}

bool StorageWarning::mayQuit()
{
    if (!isLocked_)
        return true;
    showMessage(translatedStringForTag("keyring_locked_message"), translatedStringForTag("keyring_locked_title"),
                translatedStringForTag("cancel"),
                {translatedStringForTag("try_again"), translatedStringForTag("close_without_saving")}, [](int button) {
                    if (button == 1)
                        Keychain::shared()->askAgain();
                    else if (button == 2)
                        NotificationCenter::post(ApplicationShouldQuitNotification);
                });
    return false;
}
