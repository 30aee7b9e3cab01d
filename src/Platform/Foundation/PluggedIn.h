#pragma once

#include "Platform/Foundation/Singletons.h"

#include <map>
#include <memory>
#include <typeindex>
#include <utility>

// Whether each interface has a provider, for the test that looks for missing ones.
inline std::map<std::type_index, bool> &pluggedInInterfaces()
{
    return singleton([] { return std::map<std::type_index, bool>(); });
}

// Who answers what a floor asks of those above it: the floor owns the interface, and whoever implements it plugs itself
// in at start. Before that, and after null, `Nobody` answers. It is never destroyed: work that goes on while the
// application ends may still ask.
template <class Interface, class Nobody = Interface>
class PluggedIn
{
public:
    static Interface &get() { return *slot(); }
    static void set(std::shared_ptr<Interface> answering)
    {
        pluggedInInterfaces()[typeid(Interface)] = answering != nullptr;
        slot() = answering ? std::move(answering) : std::make_shared<Nobody>();
    }

private:
    static std::shared_ptr<Interface> &slot()
    {
        return singleton([] { return std::shared_ptr<Interface>(std::make_shared<Nobody>()); });
    }
};
