#pragma once

#include <memory>
#include <vector>

class UIView;

// Lists create only their visible rows, so the keyboard's focus has to scroll them on its way.

// Null if there is none.
UIView *listAround(const UIView &view);
// The innermost first.
std::vector<std::shared_ptr<UIView>> listsAround(const UIView *view);
// Whether the list has scrolled as far as this control. Its header and footer exist from the beginning.
bool isInSight(const UIView &control, const UIView &list);
// Scrolls until the whole control can be seen, also beside pinned headers, bars and floating buttons.
void reveal(UIView &view);
// After the last control, Tab starts again at the beginning of the screen, and so do its lists.
void rewindLists(bool toEnd);
