/*
 * Keeps a table from route types to handlers, and shows the screens that handlers make. The table
 * holds only weak pointers: the Subscription from provide() owns the handler, so a route
 * disappears when its last subscription copy does. open() picks the handler for the device and
 * returns its result, which for pushing() and presenting() comes from pushScreen() or
 * presentScreen().
 */
#include "UI/Navigation/Router.h"

#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/NavigationSteps.h"

#include <map>

namespace {

// The subscriptions own the handlers.
struct RouteHandlers
{
    std::shared_ptr<Router::Handler> forThisDevice() const
    {
        // A tablet without a live tablet handler falls back to `all`; a phone ignores `tablet`, so
        // a route provided only there gives null.
        return Device::isTablet() && !tablet.expired() ? tablet.lock() : all.lock();
    }

    std::weak_ptr<Router::Handler> all, tablet;
};

auto &routeTable()
{
    return singleton<std::map<std::type_index, RouteHandlers>>();
}

} // namespace

Subscription Router::provide(std::type_index type, RouteDevices devices, Handler handler)
{
    RouteHandlers &handlers = routeTable()[type];
    auto &slot = devices == RouteDevices::Tablet ? handlers.tablet : handlers.all;
    // An expired slot can be filled again, so a feature may provide its route anew after dropping
    // the old subscription.
    if (!slot.expired())
        qFatal("The route %s is provided twice.", type.name());
    const auto owner = std::make_shared<Handler>(std::move(handler));
    slot = owner;
    return Subscription([owner] {});
}

bool Router::open(std::type_index type, UIViewController &from, const void *route)
{
    assertMainThread();
    // The locked pointer keeps the handler alive during the call, even if its subscription ends
    // meanwhile. Looking up an unknown type adds an empty entry, which providedRoutes() skips.
    const auto handler = routeTable()[type].forThisDevice();
    if (!handler)
        qWarning("The route %s has no handler.", type.name());
    return handler && (*handler)(from, route);
}

std::vector<std::type_index> Router::providedRoutes()
{
    std::vector<std::type_index> types;
    for (const auto &[type, handlers] : routeTable()) {
        if (handlers.forThisDevice())
            types.push_back(type);
    }
    return types;
}

bool pushScreen(UIViewController &from, const ScreenFactory &make)
{
    const auto screen = canPushViewController(from) ? make() : nullptr;
    return screen && safePushViewController(from, screen, true);
}

bool presentScreen(UIViewController &from, const ScreenFactory &make)
{
    // A presentation that is requested during a dismissal starts when that ends.
    const auto presented = from.presentedViewController();
    // The window check applies only when nothing is presented.
    const bool canPresent = presented ? presented->isBeingDismissed() : from.isViewLoaded() && from.view()->window();
    const auto screen = canPresent ? make() : nullptr;
    if (screen)
        from.presentViewController(screen, true);
    return screen != nullptr;
}
