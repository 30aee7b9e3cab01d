/*
 * Lists the screens of the menu and the sections of the start screen. An entry holds a function
 * that makes its screen, so building the list creates no view controllers, whereas
 * startScreenParts makes new ones at each call.
 */
#include "Shell/TopLevelScreens.h"

#include "Core/Support/Identity/RequestIdentity.h"
#include "Shell/StartupViewController.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"
#include "iPhoneUI/ViewControllers/Search/YellowSearchOptionsViewController.h"

template <class Screen>
static std::shared_ptr<UIViewController> make()
{
    return std::make_shared<Screen>();
}

std::vector<TopLevelScreen> topLevelScreens()
{
    std::vector<TopLevelScreen> screens{
        {"home", "home"_tag, "ricon-search", make<StartupViewController>, true},
    };
    // Without a value for isTab the entry has no tab of its own and is listed under the last one.
    if (isDevelopmentBuild)
        screens.push_back({"components", "components"_tag, "ricon-settings", componentList});
    return screens;
}

std::vector<std::shared_ptr<UIViewController>> startScreenParts()
{
    return {std::make_shared<YellowSearchOptionsViewController>()};
}

std::shared_ptr<SideMenuItem> TopLevelScreen::menuItem() const
{
    // The icon is a glyph of the icon font, so it is drawn as a label of size 24 and turned into
    // an image.
    const UIImage image = imageFromIcon(*labelWithCustomFont(resvanaFontWithSize(24), icon));
    return std::make_shared<SideMenuItem>(translatedStringForTag(title), image);
}
