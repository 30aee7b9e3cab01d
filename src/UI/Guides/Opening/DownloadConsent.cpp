/*
 * Decides whether a guide download may start, judging by the connection. Offline it shows a
 * warning and stops, on Wi-Fi it downloads at once, and on other connections it asks first.
 */
#include "UI/Guides/Opening/DownloadConsent.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

bool canDownloadGuide()
{
    const bool isOnline = ApplicationServices::shared().online();
    if (!isOnline)
        showMessage(translatedStringForTag("ios_explorer_warning_reload_body"),
                    translatedStringForTag("ios_explorer_warning_download_header"));
    return isOnline;
}

void downloadGuideWithConsent(const std::function<void()> &download, const std::function<void()> &declined)
{
    // Offline, neither callback runs; the warning is the only result.
    if (!canDownloadGuide())
        return;
    if (ApplicationServices::shared().isOnWiFi())
        return download();
    showMessage(translatedStringForTag("ios_explorer_no_wifi_description"),
                translatedStringForTag("ios_explorer_no_wifi_header"),
                translatedStringForTag("ios_explorer_no_wifi_no"), {translatedStringForTag("ios_explorer_no_wifi_yes")},
                [=](int index) {
                    // Index 1 is the "yes" button. Any other answer counts as declined, and
                    // `declined` may be empty, as it is by default.
                    if (index == 1)
                        download();
                    else if (declined)
                        declined();
                });
}
