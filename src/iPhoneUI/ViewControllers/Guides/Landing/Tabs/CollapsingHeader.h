#pragma once

#include "Platform/Scrolling/UIScrollView.h"

// Moves a header up while the list below it scrolls. Once the header has gone, it stays away until the list is pulled
// down well beyond its top.
class CollapsingHeader : public Object
{
public:
    // `move` places the header between 0 (shown completely) and `travel` points higher.
    CollapsingHeader(double travel, std::function<void(double distance)> move);

    // Places the list's content below the header as it is now, and follows the list instead of the previous one.
    void follow(UIScrollView &list);

private:
    void listDidScroll();
    void updateUnlockedHeader();
    void updateLockedHeader();
    void moveTo(double distance);

    const double travel_;
    const std::function<void(double)> move_;
    Weak<UIScrollView> list_;
    Subscription scrolling_;
    double distance_ = 0;
    bool headerLocked_ = false;
    bool softenIt_ = false; // the next move is animated
};
