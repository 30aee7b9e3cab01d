/*
 * Recomputes a frame when its superview changes size. Each axis is handled alone by the same
 * function, as a start margin, a length and an end margin.
 */
#include "Platform/Views/UIViewAutoresizing.h"

#include <algorithm>

// Distributes a change of length over the flexible parts, in proportion to their sizes.
static void stretch(double &start, double &length, double before, double after, bool startIsFlexible,
                    bool lengthIsFlexible, bool endIsFlexible)
{
    const double change = after - before;
    const double end = before - start - length;
    const int giving = startIsFlexible + lengthIsFlexible + endIsFlexible;
    if (giving == 0 || change == 0)
        return;
    const double total = (startIsFlexible ? start : 0) + (lengthIsFlexible ? length : 0) + (endIsFlexible ? end : 0);
    // With 20 + 60 + 20 in 100, growing to 140 with length and end flexible, the length gets 40 *
    // 60 / 80 = 30. If the flexible parts are all zero, they share equally.
    const auto share = [&](double part) { return total > 0 ? change * part / total : change / giving; };
    const double startChange = startIsFlexible ? share(start) : 0;
    const double lengthChange = lengthIsFlexible ? share(length) : 0;
    start += startChange;
    length += lengthChange;
}

QRectF autoresized(const QRectF &frame, unsigned mask, const QSizeF &before, const QSizeF &after)
{
    double x = frame.x(), y = frame.y(), width = frame.width(), height = frame.height();
    stretch(x, width, before.width(), after.width(), mask & FlexibleLeftMargin, mask & FlexibleWidth,
            mask & FlexibleRightMargin);
    stretch(y, height, before.height(), after.height(), mask & FlexibleTopMargin, mask & FlexibleHeight,
            mask & FlexibleBottomMargin);
    // A flexible width of 60 in 100 would become -20 when the superview shrinks to 20.
    return {x, y, std::max(0.0, width), std::max(0.0, height)};
}
