#pragma once

#include "Platform/Views/UIView.h"

// A view's position in its superview. Leading and trailing follow the layout direction.
inline double left(const UIView &view)
{
    return view.frame().left();
}
inline double top(const UIView &view)
{
    return view.frame().top();
}
inline double right(const UIView &view)
{
    return view.frame().right();
}
inline double bottom(const UIView &view)
{
    return view.frame().bottom();
}
inline double width(const UIView &view)
{
    return view.frame().width();
}
inline double height(const UIView &view)
{
    return view.frame().height();
}

void setOrigin(UIView &view, const QPointF &origin);
inline void setLeft(UIView &view, double x)
{
    setOrigin(view, {x, top(view)});
}
inline void setTop(UIView &view, double y)
{
    setOrigin(view, {left(view), y});
}
inline void setRight(UIView &view, double x)
{
    setLeft(view, x - width(view));
}
inline void setBottom(UIView &view, double y)
{
    setTop(view, y - height(view));
}
inline void setCenterX(UIView &view, double x)
{
    view.setCenter({x, view.center().y()});
}
inline void setCenterY(UIView &view, double y)
{
    view.setCenter({view.center().x(), y});
}

// These two round up to whole points, setSize doesn't.
void setWidth(UIView &view, double width);
void setHeight(UIView &view, double height);
void setSize(UIView &view, const QSizeF &size);

// The view's x origin when mirrored in its superview.
double invertOrigin(const UIView &view, double x);
double leading(const UIView &view);
double trailing(const UIView &view);
void setLeading(UIView &view, double x);
void setTrailing(UIView &view, double x);
