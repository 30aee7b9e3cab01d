#pragma once

#include "ReactiveValues/RVNode.h"

#include <string_view>

// What a class may add for those who follow its properties.
class RVPropertyHost
{
public:
    virtual ~RVPropertyHost() = default;

    // An expression of the class's own, which is followed in place of the property.
    virtual std::shared_ptr<RVNode> reactive(std::string_view) const { return nullptr; }

    // The first observer of a property has come, the last one has left: time to begin and to end what keeps it fresh.
    virtual void willStartObservingProperty(std::string_view) const {}
    virtual void didStopObservingProperty(std::string_view) const {}
};
