/*
 * Turns the status in the start-up response into an alert. The status "fallback" leads to the web
 * site and has translated texts of its own, while other statuses show the server's message and may
 * lead to the store. The response's proceed flag says whether the user may go on using the
 * application: without it, the web site alert offers no refusal, and an answer to the store alert
 * posts the quit request. A weak pointer to the alert keeps a second one from appearing over the
 * first.
 */
#include "Shell/RZGetAppUpdateDeprecationHandler.h"

#include "Core/DataModel/Responses/Application/RZJSONGetAppUpdate.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Reserving/Submission/ResvanaSubmission.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIApplication.h"
#include "Shell/QuitRequest.h"
#include "UI/AppStore/AppstoreAppHelper.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

static void openWebSite()
{
    const auto servers = RZServerConfigurationManager::serverConfiguration();
    UIApplication::shared().openURL(Device::isTablet() ? servers->webUrl : servers->webMobileUrl);
}

static std::shared_ptr<UIAlertController> webSiteAlert(bool proceed)
{
    const QString title = translatedStringForTag("important_info");
    // There is a single button here, so whatever the answer, the web site opens.
    if (!proceed)
        return alertWithMessage(translatedStringForTag("redirect_message"), title, translatedStringForTag("OK"), {},
                                [](int) { openWebSite(); });
    return alertWithMessage(translatedStringForTag("redirect_proceedmessage"), title, translatedStringForTag("no"),
                            {translatedStringForTag("yes")}, [](int button) {
                                if (button == 1)
                                    openWebSite();
                            });
}

static std::shared_ptr<UIAlertController> storeAlert(const QString &status, const QString &message, bool proceed)
{
    // Only the first letter changes: "upgrade" becomes "Upgrade".
    const QString title = status.left(1).toUpper() + status.mid(1);
    const bool isUpgrade = status == "upgrade", isObsolete = status == "obsolete";
    // The values are captured by copy because the answer comes after this function has returned.
    // For "upgrade" without proceed, "yes" opens the store and then quits, and "no" just quits.
    // For "obsolete" the one button opens the store. Any other status only shows its message, and
    // quits if proceed is false.
    const auto answered = [=](int button) {
        if (isObsolete || (isUpgrade && button == 1))
            AppstoreAppHelper::launchItunesAppPage();
        // An order that is being sent must finish. The next start-up request repeats the message.
        if (!proceed && !ResvanaSubmission::instance().isSubmitting())
            NotificationCenter::post(ApplicationShouldQuitNotification);
    };
    if (isUpgrade)
        return alertWithMessage(message, title, translatedStringForTag("no"), {translatedStringForTag("yes")},
                                answered);
    return alertWithMessage(message, title, translatedStringForTag("OK"), {}, answered);
}

void RZGetAppUpdateDeprecationHandler::handleMappedResponse(const RZJSONGetAppUpdate &response)
{
    // A null status means that there is nothing to tell. The weak pointer is expired before the
    // first alert and again once the last one has been destroyed.
    if (response.status.isNull() || !alert_.expired())
        return;
    const QString status = response.status.toLower();
    // The fallback alert doesn't use the server's message, so it is the one status that may come
    // without it.
    if (status != "fallback" && response.message.isEmpty())
        return;
    const auto alert =
        status == "fallback" ? webSiteAlert(response.proceed) : storeAlert(status, response.message, response.proceed);
    alert_ = alert;
    showNotice(alert);
}
