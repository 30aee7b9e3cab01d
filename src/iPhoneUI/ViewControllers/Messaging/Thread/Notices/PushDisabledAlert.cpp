/*
 * Asks the user, in one of two alert designs, to turn on notifications, and remembers that it has
 * asked. The experiment's variant picks the design, but both offer the same two answers and end in
 * answerPushDisabledAlert(), which logs the choice and then either opens the settings or calls
 * `declined`. The alert itself is returned, so that the caller can hold it.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/PushDisabledAlert.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Presentation/Alerts/RZCustomAlertViewController.h"
#include "UI/Presentation/Popups/RZPopupAlertController.h"
#include "UI/Presentation/Popups/RZPopupController.h"

#include <QUrl>

static const QString pushModalShownKey = QStringLiteral("user_shown_push_modal");

bool wasPushDisabledAlertShown()
{
    // Only the presence of the key counts, not the value stored under it.
    return !KeyValueStorage::defaultStorage().objectForKey(pushModalShownKey).isNull();
}

static void answerPushDisabledAlert(bool enables, const std::function<void()> &declined)
{
    EventLog::skrell("push_notifications_enabled_messaging", {{"chose_to_enable", int(enables)}});
    if (enables)
        UIApplication::shared().openURL(QUrl(UIApplicationOpenSettingsURLString));
    else
        declined();
}

std::shared_ptr<UIViewController> showCustomAlertForPushDisabled(UIViewController &screen,
                                                                 const std::function<void()> &declined)
{
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    // Stored before the alert appears, so it counts as shown even if the user never answers.
    storage.storeObject(true, pushModalShownKey);
    storage.synchronizeOnBackground();

    const QString message = translatedStringForTag("ios_p2g_notifications_header");
    const QString enable = translatedStringForTag("ios_p2g_notifications_go_settings");
    const QString decline = translatedStringForTag("ios_p2g_notifications_no_thanks");
    const UIImage image = UIImage::named("push_alert");
    if (trackVariant("ios_shared_popup_component_image_alerts") != 0) {
        const auto alert = std::make_shared<RZPopupAlertController>(image, message);
        // This lambda is used only within this function and may capture by reference. The action
        // inside it outlives the call, so it copies `enables` and `declined`.
        const auto answer = [&](const QString &title, bool enables) {
            return std::make_shared<RZPopupAction>(title, [=] { answerPushDisabledAlert(enables, declined); }, true);
        };
        alert->setPopupActions({answer(enable, true), answer(decline, false)});
        alert->setPreferredPopupAction(alert->popupActions().front());
        // The popup controller is what gets presented; the alert it wraps is what gets returned.
        screen.presentViewController(std::make_shared<RZPopupController>(alert), true);
        return alert;
    }
    const auto alert = std::make_shared<RZCustomAlertViewController>(message);
    alert->setCustomView(std::make_shared<UIImageView>(image));
    const auto add = [&](const QString &title, RZCustomAlertActionStyle style, bool enables) {
        alert->addAction(std::make_shared<RZCustomAlertAction>(
            title, style, [=](RZCustomAlertAction &) { answerPushDisabledAlert(enables, declined); }));
    };
    add(enable, RZCustomAlertActionStyle::Main, true);
    add(decline, RZCustomAlertActionStyle::Secondary, false);
    alert->show();
    return alert;
}
