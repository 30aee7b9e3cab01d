#pragma once

#include "Platform/Scrolling/UITableView.h"

// A table that begins with a bar. The bar scrolls away with the rows, unless it is pinned: then it stays in sight.
class HotelsTable : public UITableView
{
public:
    explicit HotelsTable(const std::shared_ptr<UIView> &bar);

    // The header leaves that much room for the bar, and none while it is hidden.
    double barHeight() const;
    void setBarPinned(bool pinned);
    // Whatever finger or inertia moves the rows goes on doing so.
    void moveContent(double way) { keepPlace({0, way}); }
    // To the first row, or to the bar when it is pinned.
    void scrollToStart();

    void layoutSubviews() override;

private:
    const std::shared_ptr<UIView> bar_;
    bool isBarPinned_ = false;
};
