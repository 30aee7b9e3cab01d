#pragma once

#include "UI/Navigation/Router.h"

#include <QSizeF>

// Opens the introduction to the loyalty programme.
struct LumaroIntroductionRoute
{
    // For a user who isn't a member yet.
    bool forAspiringLumaro = false;
    // Pushed instead of presented.
    bool isPushed = false;
    // The button that closes the screen says "Close" instead of "Cancel".
    bool fixedNavigationItem = false;
    // On a tablet; the default is the size of a form.
    QSizeF preferredContentSize = {};
    // Closes the screen and starts a search. If null, the search button is hidden. Tablets have none.
    std::function<void()> didSelectSearchNow = {};
};
