#include "Shell/MoreViewController.h"

#include "Platform/Containers/UINavigationController.h"
#include "Shell/TopLevelScreens.h"
#include "UI/Navigation/SideMenuList.h"

static std::vector<const TopLevelScreen *> screensWithoutTab()
{
    std::vector<const TopLevelScreen *> screens;
    for (const TopLevelScreen &screen : topLevelScreens()) {
        if (!screen.isTab)
            screens.push_back(&screen);
    }
    return screens;
}

MoreViewController::MoreViewController() : screens_(screensWithoutTab())
{
    languageChange();
}

void MoreViewController::loadView()
{
    list_ = std::make_shared<SideMenuList>([this](size_t index) { open(*screens_[index], true); });
    setView(list_);
    languageChange();
}

void MoreViewController::open(const TopLevelScreen &screen, bool animated)
{
    UINavigationController &navigation = *navigationController(*this);
    navigation.popToRootViewController(false);
    navigation.pushViewController(screen.make(), animated);
}

void MoreViewController::languageChange()
{
    setTitle(translatedStringForTag("more"));
    if (!list_)
        return;
    std::vector<std::shared_ptr<SideMenuItem>> items;
    for (const TopLevelScreen *screen : screens_)
        items.push_back(screen->menuItem());
    list_->setItems(items);
}
