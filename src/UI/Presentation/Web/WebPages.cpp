/*
 * Creates web screens and shows them pushed or presented. Only pushing checks the connection
 * first; a presented page reports a failed load itself.
 */
#include "UI/Presentation/Web/WebPages.h"

#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Foundation/Device.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "UI/Presentation/Web/WebViewController.h"

void pushWebPage(UIViewController &from, const QUrl &page, const QString &action)
{
    if (!ApplicationServices::shared().online())
        return showNoInternetMessage();
    const auto screen = std::make_shared<WebViewController>(page);
    // Set before the push, because the screen reads it when it moves to its parent.
    screen->setHidesBackButton(true);
    RZCrashlyticsWrapper::setSelector(action, from);
    safePushViewController(from, screen, true);
}

std::shared_ptr<UIViewController> makeWebPage(const QUrl &page)
{
    const auto screen = std::make_shared<WebViewController>(page);
    const auto navigation = std::make_shared<ResvanaNavigationController>(screen);
    // On phones the page has a back button.
    if (Device::isTablet()) {
        navigation->setModalPresentationStyle(UIModalPresentationStyle::PageSheet);
        // Keeps the screen's showBackButton() away from the left bar button, as the dismiss button
        // closes the page here.
        screen->setOverridesLeftBarButtonItem(false);
        addDismissButton(*screen);
    }
    return navigation;
}

void presentWebPage(UIViewController &from, const QUrl &page)
{
    from.presentViewController(makeWebPage(page), true);
}
