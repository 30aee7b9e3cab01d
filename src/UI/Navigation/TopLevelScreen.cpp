#include "UI/Navigation/TopLevelScreen.h"

#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"

std::shared_ptr<SideMenuItem> TopLevelScreen::menuItem() const
{
    const UIImage image = imageFromIcon(*labelWithCustomFont(resvanaFontWithSize(24), icon));
    return std::make_shared<SideMenuItem>(translatedStringForTag(currentTitle ? currentTitle() : title), image);
}
