/*
 * Moves and sizes views through their frames, with leading and trailing positions measured from
 * the reading edge. Mirroring uses the current widths of the view and its superview, so set the
 * width before the position.
 */
#include "UI/ViewUtilities/FrameArithmetic.h"

#include "Platform/Views/UIApplication.h"

void setOrigin(UIView &view, const QPointF &origin)
{
    view.setFrame({origin, view.frame().size()});
}

void setWidth(UIView &view, double width)
{
    setSize(view, {std::ceil(width), height(view)});
}

void setHeight(UIView &view, double height)
{
    setSize(view, {width(view), std::ceil(height)});
}

void setSize(UIView &view, const QSizeF &size)
{
    view.setFrame({view.frame().topLeft(), size});
}

double invertOrigin(const UIView &view, double x)
{
    // In a superview 100 wide, a view 30 wide at x 10 mirrors to 60. Without a superview its width
    // counts as 0.
    return (view.superview() ? width(*view.superview()) : 0) - (width(view) + x);
}

static double inReadingDirection(const UIView &view, double x)
{
    return UIApplication::shared().isRightToLeft() ? invertOrigin(view, x) : x;
}

double leading(const UIView &view)
{
    return inReadingDirection(view, left(view));
}

double trailing(const UIView &view)
{
    // This is the distance from the view's trailing edge to the superview's, not a coordinate of
    // the view's right side.
    return invertOrigin(view, leading(view));
}

void setLeading(UIView &view, double x)
{
    setLeft(view, inReadingDirection(view, x));
}

void setTrailing(UIView &view, double x)
{
    setLeading(view, invertOrigin(view, x));
}
