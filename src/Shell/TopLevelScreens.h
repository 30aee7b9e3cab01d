#pragma once

#include "Core/Localization/TranslatedStrings.h"
#include "UI/Navigation/SideMenuItem.h"

#include <functional>
#include <vector>

// A screen that the traveller can go to from anywhere.
struct TopLevelScreen
{
    QString identifier; // as links name it
    TranslationTag title;
    QString icon;
    std::function<std::shared_ptr<UIViewController>()> make;
    bool isTab = false; // where tabs stand in for the menu; the others are then found behind the last tab

    std::shared_ptr<SideMenuItem> menuItem() const;
};

// In the order in which the menu lists them; the first one is the start. A feature adds its line.
std::vector<TopLevelScreen> topLevelScreens();

// What the start screen shows, from top to bottom, each part as high as its constraints say. A feature adds its line.
std::vector<std::shared_ptr<UIViewController>> startScreenParts();
