#pragma once

#include "Platform/Foundation/Subscription.h"

#include <memory>
#include <typeindex>
#include <vector>

class UIViewController;

// A route is a struct in Routes/ that names a destination and carries its arguments. One feature provides it, and any
// other opens it without depending on that feature:
//
//     app.route<HotelRoute>(pushing([](const HotelRoute &route) { return std::make_shared<HotelPage>(route.hotel); }));
//     open(*this, HotelRoute{.hotel = hotel, .reason = "show_hotel"});
//
// Main thread only.
template <class Route>
using RouteHandler = std::function<bool(UIViewController &from, const Route &route)>;

// On a tablet, a handler for tablets takes precedence.
enum class RouteDevices { All, Tablet };

// The untyped table behind provideRoute() and open().
class Router
{
public:
    using Handler = std::function<bool(UIViewController &from, const void *route)>;

    static Subscription provide(std::type_index type, RouteDevices devices, Handler handler);
    static bool open(std::type_index type, UIViewController &from, const void *route);
    // The routes that have a handler on this device.
    static std::vector<std::type_index> providedRoutes();
};

// Features use FeatureRegistry::route(). A route has at most one handler for each value of `devices`.
template <class Route>
Subscription provideRoute(RouteHandler<Route> handler, RouteDevices devices = RouteDevices::All)
{
    return Router::provide(typeid(Route), devices,
                           [handler = std::move(handler)](UIViewController &from, const void *route) {
                               return handler(from, *static_cast<const Route *>(route));
                           });
}

// Returns false if nothing was opened: the route has no handler, or `from` is no longer on top, as after a double tap.
template <class Route>
bool open(UIViewController &from, const Route &route)
{
    return Router::open(typeid(Route), from, &route);
}

// Both call `make` only if the screen can be shown, and return false if it can't or if `make` returns null.
using ScreenFactory = std::function<std::shared_ptr<UIViewController>()>;
bool pushScreen(UIViewController &from, const ScreenFactory &make);
bool presentScreen(UIViewController &from, const ScreenFactory &make);

// A handler that pushes the screen which `make(route)` returns.
auto pushing(auto make)
{
    return [make](UIViewController &from, const auto &route) { return pushScreen(from, [&] { return make(route); }); };
}

// A handler that presents the screen which `make(route)` returns, without adding a navigation controller.
auto presenting(auto make)
{
    return
        [make](UIViewController &from, const auto &route) { return presentScreen(from, [&] { return make(route); }); };
}
