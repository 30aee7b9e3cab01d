/*
 * Provides the one shared state and the table of its observable properties, whose names must equal
 * those that the setters pass to change() and the observers to observe().
 */
#include "iPadUI/Root/TabletMenuState.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/Singletons.h"

TabletMenuState &TabletMenuState::shared()
{
    return *singleton([] { return std::make_shared<TabletMenuState>(); });
}

const Fields &TabletMenuState::fields() const
{
    static const Fields table = Object::fields().with({
        observable("notViewedResvanas"),
        observable("unviewedNotifications"),
        observable("unreadThreads"),
        observable("messagingEnabled"),
    });
    return table;
}
