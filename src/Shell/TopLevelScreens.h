#pragma once

#include "Core/Localization/TranslatedStrings.h"

#include <memory>
#include <vector>

class UIViewController;

// A screen that the traveller can go to from anywhere.
struct TopLevelScreen
{
    QString identifier;
    TranslationTag title;
    QString icon;
    std::function<std::shared_ptr<UIViewController>()> make;
};

// In the order in which the menu lists them; the first one is the start. A feature adds its line.
const std::vector<TopLevelScreen> &topLevelScreens();

// What the start screen shows, from top to bottom, each part as high as its constraints say. A feature adds its line.
std::vector<std::shared_ptr<UIViewController>> startScreenParts();
