#pragma once

#include "Platform/Scrolling/UIScrollView.h"

// A view that scrolls a list wherever it is dragged, also beside the list.
class ListDraggingView : public UIView
{
public:
    void setList(UIScrollView &list);

    bool gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer) override;
    bool scrollBy(const QPointF &delta, bool animated) override { return list_ && list_->scrollBy(delta, animated); }

private:
    Weak<UIScrollView> list_;
};
