/*
 * Registers the routes that open the settings and the about screen as popovers of the tablet
 * screen around the caller. Both handlers return false when there is no such screen, and then
 * nothing is shown.
 */
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/Routes/TabletMenuRoutes.h"
#include "iPadUI/Root/IPadViewController.h"
#include "iPhoneUI/ViewControllers/Settings/AboutViewController.h"
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

static constexpr QSizeF menuPopoverSize(320, 544);

static bool showSettings(UIViewController &from, const TabletSettingsRoute &route)
{
    IPadViewController *const screen = enclosingTabletScreen(from);
    if (!screen)
        return false;
    const auto settings = std::make_shared<SettingsViewController>();
    screen->showPopover(settings, route.source, menuPopoverSize);
    // Has to follow showPopover(), which makes the new popover the current one; before it,
    // settings would get the previous popover or none.
    settings->setPopover(screen->currentPopover());
    return true;
}

static bool showAbout(UIViewController &from, const TabletAboutRoute &route)
{
    IPadViewController *const screen = enclosingTabletScreen(from);
    if (screen)
        screen->showPopover(std::make_shared<AboutViewController>(), route.source, menuPopoverSize);
    return screen;
}

void installTabletSettings(FeatureRegistry &app)
{
    app.route<TabletSettingsRoute>(showSettings);
    app.route<TabletAboutRoute>(showAbout);
}
