#pragma once

#include "Platform/Accessibility/AccessibleView.h"

#include <QStringList>

#include <vector>

// The current screen as assistive technology receives it.
class AccessibleControls
{
public:
    AccessibleControls();
    ~AccessibleControls();
    AccessibleControls(const AccessibleControls &) = delete;

    // Those that can be pressed, adjusted or edited now, in reading order.
    const std::vector<AccessibleView *> &usable() const { return usable_; }
    // The names and values of all elements, in reading order.
    QStringList texts() const;
    // What a user of assistive technology can't make sense of: a control without a name, a tag in place of its text.
    QStringList faults() const;

private:
    std::vector<AccessibleView *> all_, usable_;
    std::vector<QAccessible::Id> ids_;
};
