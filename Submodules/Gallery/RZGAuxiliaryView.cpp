/*
 * Counts a point as inside only where the hit test of some subview accepts it.
 */
#include "Gallery/RZGAuxiliaryView.h"

bool RZGAuxiliaryView::pointInside(const QPointF &point, const UIEvent *event) const
{
    return std::ranges::any_of(subviews(), [&](const auto &subview) {
        return subview->hitTest(convertPointTo(point, subview.get()), event) != nullptr;
    });
}
