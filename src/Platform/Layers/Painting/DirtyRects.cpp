/*
 * Collects repaint areas as pixel rectangles within the image. A new one swallows those it
 * overlaps, so the list stays disjoint.
 */
#include "Platform/Layers/Painting/DirtyRects.h"

#include <algorithm>

bool DirtyRects::add(const QRectF &area)
{
    constexpr size_t mostRects = 8;
    if (area.isEmpty())
        return false;
    // Images and text are rounded to whole pixels, up to one pixel outside.
    QRect rect = area.toAlignedRect().adjusted(-1, -1, 1, 1) & image_;
    if (rect.isEmpty() || std::ranges::any_of(rects_, [&](const QRect &one) { return one.contains(rect); }))
        return false;
    const auto overlaps = [&](const QRect &one) { return rects_.size() >= mostRects || one.intersects(rect); };
    // The search restarts after each merge, as the grown rectangle can reach ones already passed.
    // With eight in the list the first is merged regardless, so eight remains the limit.
    for (auto found = rects_.begin(); (found = std::ranges::find_if(rects_, overlaps)) != rects_.end();) {
        rect |= *found;
        rects_.erase(found);
    }
    rects_.push_back(rect);
    return true;
}

bool DirtyRects::intersects(const QRectF &area) const
{
    return std::ranges::any_of(rects_, [&](const QRect &one) { return area.intersects(one); });
}
