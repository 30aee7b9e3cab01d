/*
 * Adapts the application object to the user's language and decides where links go. Text direction,
 * language and system texts come from the settings and from ResvanaI18N. A link takes one of three
 * ways: the link to the system settings shows the permissions screen, a link of the application's
 * own scheme goes to RZApplicationURLHandler, and the rest go to the base class. The constructor
 * plugs in the opener for links that leave the application.
 */
#include "Shell/RZApplication.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Host/DesktopOpener.h"
#include "Platform/Permissions/ApplicationPermissions.h"
#include "Platform/Storage/AppFolders.h"
#include "UI/Links/RZApplicationURLHandler.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/CatalogueSettings.h"

namespace {

class BrowserOpener : public DesktopOpener
{
public:
    BrowserOpener()
    {
        notOpened = [](const QUrl &url) {
            // Other schemes, such as mailto, fail without a message. The message shows the
            // readable form of the address, while the copied form is fully percent-encoded.
            if (url.scheme().startsWith("http"))
                showMessageOfferingCopy(keptLeftToRight(url.toString()), translatedStringForTag("no_browser_title"),
                                        translatedStringForTag("system_copy"), url.toString(QUrl::FullyEncoded));
        };
    }

    bool open(const QUrl &url) override { return DesktopOpener::open(ServerURLFunctions::forBrowsers(url)); }
    void whenOpened(const QUrl &url, std::function<void(bool isOpened)> completion) override
    {
        DesktopOpener::whenOpened(ServerURLFunctions::forBrowsers(url), std::move(completion));
    }
};

} // namespace

RZApplication::RZApplication()
{
    // A test must not open anything on the user's desktop.
    PluggedIn<URLOpener>::set(AppFolders::areTemporary() ? std::make_shared<URLOpener>()
                                                         : std::make_shared<BrowserOpener>());
}

bool RZApplication::isRightToLeft() const
{
    // Either source is enough, so the developer setting can force right-to-left but can't turn it
    // off for a right-to-left language.
    return CatalogueSettings::isRightToLeft() || RZSettings::shared()->isRTL();
}

QString RZApplication::language() const
{
    // A language without an entry in the map gives a null string.
    return ResvanaI18N::appToSystemLanguagesMap().value(ResvanaI18N::currentLanguageCode().code());
}

QString RZApplication::systemText(const QString &english) const
{
    // For example, "Select All" becomes the tag "system_select_all".
    const QString tag = "system_" + english.toLower().replace(' ', '_');
    const QString text = ResvanaI18N::instance()->translationForTag(tag, true);
    // Only a null text falls back to English. An empty text that isn't null is returned as it is.
    return text.isNull() ? english : text;
}

bool RZApplication::openURL(const QUrl &url)
{
    if (url == QUrl(UIApplicationOpenSettingsURLString)) {
        const auto screen = RZUI::shared().visibleScreen();
        if (screen)
            screen->presentViewController(makeApplicationPermissions(), true);
        // Without a visible screen nothing was presented, and the caller learns that the link
        // wasn't opened.
        return screen != nullptr;
    }
    return url.scheme() == applicationScheme ? RZApplicationURLHandler::shared()->handleLaunchURL(url)
                                             : UIApplication::openURL(url);
}

bool RZApplication::canOpenURL(const QUrl &url) const
{
    return url.scheme() == applicationScheme || UIApplication::canOpenURL(url);
}
