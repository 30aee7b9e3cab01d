#pragma once

#include "Core/Localization/TranslatedStrings.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/SideMenuItem.h"

// An entry of the side menu or the tab bar.
struct TopLevelScreen
{
    int order;          // ascending, in steps of 100; the first entry is the start screen
    QString identifier; // as used in links
    TranslationTag title;
    QString icon;
    ScreenFactory make;                         // may return its own ResvanaNavigationController
    bool isTab = false;                         // with the tab bar, other entries are listed under "More"
    std::function<bool()> isListed = {};        // evaluated when the menu is built; null means always
    bool hasOwnMenuItem = false;                // the screen sets and updates its side menu item
    TranslationTag (*currentTitle)() = nullptr; // replaces the title where an experiment varies it

    std::shared_ptr<SideMenuItem> menuItem() const;
};
