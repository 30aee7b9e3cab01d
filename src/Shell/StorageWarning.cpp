/*
 * Turns storage notifications into alerts and decides whether the application may quit. Each
 * notification is passed to the main queue, where a flag keeps the same alert from being repeated.
 * A full disk and a locked keyring share isWarned_, so a warning about one also holds back the
 * other until the flag is reset. isLocked_ is kept apart from it, because mayQuit needs it even
 * when no warning was shown.
 */
#include "Shell/StorageWarning.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/UnwrittenData.h"
#include "Platform/Views/UIApplication.h"
#include "Shell/QuitRequest.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

StorageWarning::StorageWarning(Lifecycle &app)
{
    // The alert is queued and not shown at once, because the observer runs inside the code that
    // posted the notification.
    const auto warnOn = [](const QString &notification, const std::function<void()> &warn) {
        return NotificationCenter::observe(notification, [warn](const auto &) { DispatchQueue::main().async(warn); });
    };
    unwrittenData_ = warnOn(DataNotWrittenNotification, guarded(this, [this] { warnOfFullDisk(); }));
    lockedData_ = warnOn(DataLockedNotification, guarded(this, [this] { warnOfLockedKeyring(); }));
    unreadData_ = warnOn(DataUnreadNotification, guarded(this, [this] { explainMissingData(); }));
    // What still can't be stored or read is reported again.
    keychainAnswers_ = NotificationCenter::observe(
        KeychainAnsweredNotification, [this](const auto &) { isWarned_ = isLocked_ = isExplained_ = false; });
    // Only the warning may be repeated after this. isLocked_ stays, since going to the background
    // doesn't store the waiting data.
    app.on(AppEvent::DidEnterBackground, [this] { isWarned_ = false; });
}

static bool isActive()
{
    return UIApplication::shared().state() == UIApplicationState::Active;
}

void StorageWarning::warnOfFullDisk()
{
    // The state is tested first: in an inactive application the flag stays false, so a later
    // report can still warn.
    if (isActive() && !std::exchange(isWarned_, true))
        showMessage(translatedStringForTag("data_not_saved_message"), translatedStringForTag("data_not_saved_title"));
}

void StorageWarning::warnOfLockedKeyring()
{
    // Recorded even when the application is inactive and no alert appears, so that mayQuit still
    // asks.
    isLocked_ = true;
    if (isActive() && !std::exchange(isWarned_, true))
        offerToUnlock("keyring_locked_message"_tag);
}

void StorageWarning::explainMissingData()
{
    // Also in an inactive window, because the desktop's question may still have the focus.
    if (!isLocked_ && !std::exchange(isExplained_, true))
        offerToUnlock("keyring_unread_message"_tag);
}

void StorageWarning::offerToUnlock(TranslationTag message)
{
    // Button 0 is the refusal and needs no action; 1 is the first entry of the list of other
    // buttons.
    const auto answered = [](int button) {
        if (button == 1)
            Keychain::shared()->askAgain();
    };
    showNotice(alertWithMessage(translatedStringForTag(message), translatedStringForTag("keyring_locked_title"),
                                translatedStringForTag("ios_secure_resvanas_not_now"),
                                {translatedStringForTag("try_again")}, answered));
}

bool StorageWarning::mayQuit()
{
    if (!isLocked_)
        return true;
    showMessage(translatedStringForTag("keyring_locked_message"), translatedStringForTag("keyring_locked_title"),
                translatedStringForTag("cancel"),
                {translatedStringForTag("try_again"), translatedStringForTag("close_without_saving")}, [](int button) {
                    // Button 0 cancels and leaves everything as it is, 1 tries the keyring again,
                    // and 2 accepts the loss.
                    if (button == 1)
                        Keychain::shared()->askAgain();
                    else if (button == 2)
                        NotificationCenter::post(ApplicationShouldQuitNotification);
                });
    // The answer comes after this method has returned. Quitting then starts from the notification,
    // not from the return value.
    return false;
}
