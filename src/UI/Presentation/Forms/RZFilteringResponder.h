/*
 * Provides a mixin that asks a weakly held filter whether an edit action may be performed.
 * Deriving classes combine the answer with their own checks.
 */
#pragma once

#include "Platform/Views/UIResponder.h"

class RZContextMenuFilterDelegate
{
public:
    virtual ~RZContextMenuFilterDelegate() = default;
    virtual bool shouldAllowPerformingAction(UIEditAction action) = 0;
};

// Lets another object filter the actions in its edit menu.
class RZFilteringResponder
{
public:
    RZContextMenuFilterDelegate *contextMenuFilterDelegate() const { return filter_.get(); }
    void setContextMenuFilterDelegate(Weak<RZContextMenuFilterDelegate> delegate) { filter_ = std::move(delegate); }

protected:
    // Without a filter the answer is yes, so setting one is optional.
    bool isAllowed(UIEditAction action) const { return !filter_ || filter_->shouldAllowPerformingAction(action); }

private:
    Weak<RZContextMenuFilterDelegate> filter_;
};
