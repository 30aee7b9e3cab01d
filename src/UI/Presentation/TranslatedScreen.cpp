/*
 * Passes language changes on, either directly down a navigation stack or through a subscription
 * stored with the table or screen that it reloads.
 */
#include "UI/Presentation/TranslatedScreen.h"

#include "Core/Support/CoreNotifications.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/Tables/UITableView.h"

struct ShownLanguage
{
    Subscription changes;
};

void languageChange(UIViewController &controller)
{
    // Tested first, so a navigation controller that is itself a TranslatedScreen is told directly
    // and its screens are not.
    if (auto *screen = dynamic_cast<TranslatedScreen *>(&controller)) {
        screen->languageChange();
        return;
    }
    if (const auto *navigation = dynamic_cast<const UINavigationController *>(&controller)) {
        for (const auto &screen : navigation->viewControllers())
            languageChange(*screen);
    }
}

void reloadWithLanguage(UITableView &table)
{
    table.attached<ShownLanguage>().changes =
        NotificationCenter::observe(RZLanguageChange, [&table](const Notification &) { table.reloadData(); });
}

void reloadWithLanguage(UIViewController &screen)
{
    screen.attached<ShownLanguage>().changes = NotificationCenter::observe(RZLanguageChange, [&screen](const auto &) {
        // A view that isn't loaded yet is filled when it loads, so there is nothing to renew.
        if (screen.isViewLoaded())
            screen.viewDidLoad();
    });
}
