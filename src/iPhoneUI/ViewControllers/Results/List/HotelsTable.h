#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

// A table with a bar at the top. The bar scrolls with the rows unless it is pinned.
class HotelsTable : public UITableView
{
public:
    explicit HotelsTable(const std::shared_ptr<UIView> &bar);

    // The space that the header reserves for the bar; 0 while it is hidden.
    double barHeight() const;
    void setBarPinned(bool pinned);
    // Shifts the content without interrupting a drag or deceleration.
    void moveContent(double way);
    // To the first row, or to the bar when it is pinned.
    void scrollToStart();
    bool isAtStart() const { return contentOffset() == start(); }

    void layoutSubviews() override;

private:
    QPointF start() const { return clamped({0, isBarPinned_ ? 0 : barHeight()}); }

    const std::shared_ptr<UIView> bar_;
    bool isBarPinned_ = false;
};
