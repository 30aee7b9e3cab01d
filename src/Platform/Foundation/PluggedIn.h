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

// Lets a lower layer call a higher one: the lower layer owns the interface, and the implementation registers itself at
// startup. A default implementation is used before that and after setting null. Never destroyed, because background
// work may still call it during shutdown.
template <class Interface, class Default = Interface>
class PluggedIn
{
public:
    static Interface &get() { return *slot(); }
    static void set(std::shared_ptr<Interface> provider)
    {
        pluggedInInterfaces()[typeid(Interface)] = provider != nullptr;
        slot() = provider ? std::move(provider) : std::make_shared<Default>();
    }

private:
    static std::shared_ptr<Interface> &slot()
    {
        return singleton([] { return std::shared_ptr<Interface>(std::make_shared<Default>()); });
    }
};
