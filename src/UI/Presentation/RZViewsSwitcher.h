#pragma once

#include "Platform/Layout/NSLayoutConstraint.h"

#include <map>
#include <memory>
#include <vector>

class UIView;

// Switches between alternative layouts: the current set's views are shown and its constraints are active.
class RZViewsSwitcher
{
public:
    using Views = std::vector<std::shared_ptr<UIView>>;

    size_t currentSet() const { return currentSet_; }
    void setCurrentSet(size_t set);
    void setViews(size_t set, Views views);
    void setConstraints(size_t set, LayoutConstraints constraints);

private:
    std::map<size_t, Views> views_;
    std::map<size_t, LayoutConstraints> constraints_;
    size_t currentSet_ = 0;
};
