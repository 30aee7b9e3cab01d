/*
 * Builds a menu entry whose title is computed again at each language change, by currentTitle if
 * that is set.
 */
#include "UI/Navigation/TopLevelScreen.h"

#include "UI/DesignSystem/Icons/IconLabel.h"

std::shared_ptr<SideMenuItem> TopLevelScreen::menuItem() const
{
    auto item = std::make_shared<SideMenuItem>(QString(), iconImage(icon, 24));
    item->setTitle([title = title, current = currentTitle] { return current ? current() : title; });
    return item;
}
