#pragma once

#include "Platform/Views/UIView.h"

// The actions that a downloaded layout may connect to its controls, by name.
using SSVActions = QHash<QString, std::function<void()>>;

// The object that a layout is instantiated for. Its outlets are its writable fields that hold views or constraints; a
// downloaded layout must connect those marked required().
struct SSVOwner
{
    Object &object;
    SSVActions actions = {};
};

// Builds the views of a component.
class SSVLayout
{
public:
    using Views = std::vector<std::shared_ptr<UIView>>;

    virtual ~SSVLayout() = default;
    // Returns the top-level views and connects the owner's outlets. On failure, it returns none and leaves the owner
    // unchanged.
    virtual Views instantiate(const SSVOwner &owner) const = 0;
};
