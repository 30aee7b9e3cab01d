#pragma once

#include "Core/Localization/TranslatedStrings.h"
#include "UI/Navigation/SideMenuItem.h"

#include <functional>
#include <vector>

// A screen reachable from the menu or the tab bar.
struct TopLevelScreen
{
    QString identifier; // used in links
    TranslationTag title;
    QString icon;
    std::function<std::shared_ptr<UIViewController>()> make;
    bool isTab = false; // has its own tab in tab mode; other screens are listed under the last tab

    std::shared_ptr<SideMenuItem> menuItem() const;
};

// In menu order; the first is the start screen. Features add their entries here.
std::vector<TopLevelScreen> topLevelScreens();

// The start screen's sections from top to bottom, each sized by its constraints. Features add their entries here.
std::vector<std::shared_ptr<UIViewController>> startScreenParts();
