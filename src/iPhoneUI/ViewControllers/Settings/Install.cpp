/*
 * Adds the settings and about screens to the menu and arranges the roaming question for the
 * Connect phase of the launch. The menu entries hold factories, so a screen is made only when its
 * entry's function is called.
 */
#include "Core/Networking/RoamingProtection.h"
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "iPhoneUI/ViewControllers/Settings/AboutViewController.h"
#include "iPhoneUI/ViewControllers/Settings/RoamingPrompt.h"
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

// Tablets have buttons for both screens in their navigation bar.
static bool isPhone()
{
    return !Device::isTablet();
}

void installSettingsScreens(FeatureRegistry &app)
{
    app.addMenuEntry({.order = 1000,
                      .identifier = "settings",
                      .title = "settings"_tag,
                      .icon = "ricon-settings",
                      .make = [] { return std::make_shared<SettingsViewController>(); },
                      .isListed = isPhone});
    app.addMenuEntry({.order = 1100,
                      .identifier = "about",
                      .title = "about"_tag,
                      .icon = "ricon-info",
                      .make = [] { return std::make_shared<AboutViewController>(); },
                      .isListed = isPhone});
    // The registry is captured by reference and must still exist when the phase runs.
    app.on(LaunchPhase::Connect, [&app] {
        // Observing first and then asking directly covers a detection before or after this point.
        // Both may call the function, which remembers that it has asked.
        app.keep(RoamingProtection::shared()->observe("detectedModestMode", offerRoamingProtection));
        offerRoamingProtection(); // the response with the country may have been faster
    });
}
