#pragma once

#include "UI/Navigation/Router.h"

// For fixtures of a screen that opens other features: provides their routes and keeps what was opened.
class RecordedRoutes
{
protected:
    template <class Route>
    std::vector<Route> &record()
    {
        const auto opened = std::make_shared<std::vector<Route>>();
        providers.push_back(provideRoute<Route>([opened](UIViewController &, const Route &route) {
            opened->push_back(route);
            return true;
        }));
        return *opened;
    }

    std::vector<Subscription> providers;
};
