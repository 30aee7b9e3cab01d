#include "UI/Navigation/TopLevelScreen.h"

#include "UI/DesignSystem/Icons/IconLabel.h"

std::shared_ptr<SideMenuItem> TopLevelScreen::menuItem() const
{
    const UIImage image = iconImage(icon, 24);
    return std::make_shared<SideMenuItem>(translatedStringForTag(currentTitle ? currentTitle() : title), image);
}
