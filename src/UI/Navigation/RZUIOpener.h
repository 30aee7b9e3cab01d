#pragma once

#include "UI/Navigation/RZUI.h"
#include "UI/Navigation/Router.h"

// Opens routes for callers that have no screen of their own, such as link and notification handlers.
class RZUIOpener
{
public:
    template <class Route>
    static bool openFromVisibleScreen(const Route &route)
    {
        const auto from = RZUI::shared().visibleScreen();
        return from && open(*from, route);
    }

    // Closes popovers and sheets first, such as the one that holds the caller.
    template <class Route>
    static bool openAfterClosingModalScreens(const Route &route)
    {
        RZUI::shared().hideModalScreens();
        return openFromVisibleScreen(route);
    }

    // Closes all other screens first.
    template <class Route>
    static bool openFromHomePage(const Route &route)
    {
        RZUI::shared().openHomePage();
        const auto from = RZUI::shared().homePage();
        return from && open(*from, route);
    }
};
