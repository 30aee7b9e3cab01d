#pragma once

#include "ReactiveValues/RVNode.h"

#include <string_view>

// Optional hooks for classes whose properties are observed through RVProperty.
class RVPropertyHost
{
public:
    virtual ~RVPropertyHost() = default;

    // A custom expression to use instead of observing the property.
    virtual std::shared_ptr<RVNode> reactive(std::string_view) const { return nullptr; }

    // Called when the first observer is added and the last is removed, to start and stop updating the property.
    virtual void willStartObservingProperty(std::string_view) const {}
    virtual void didStopObservingProperty(std::string_view) const {}
};
