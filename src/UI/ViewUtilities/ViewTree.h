#pragma once

#include "Platform/Views/UIView.h"

void removeAllSubviews(UIView &view);
// Puts a view, or none, in the place of the one that is held as its present content.
void replaceContent(UIView &view, std::shared_ptr<UIView> &present, const std::shared_ptr<UIView> &content);
// The view itself or one in it; null when neither takes the keys.
UIView *findFirstResponder(UIView &view);
// By the view itself or by any that it stands in.
bool userInteractionDisabled(const UIView &view);
// Level by level, beginning with the view itself. What fails the test is passed over with all in it.
void enumerateSubviews(UIView &view, const std::function<void(UIView &)> &visit,
                       const std::function<bool(const UIView &)> &test = {});

// The view itself or the nearest one of that class that it stands in.
template <class View>
View *superviewOfClass(UIView *view)
{
    while (view && !dynamic_cast<View *>(view))
        view = view->superview();
    return dynamic_cast<View *>(view);
}

template <class View>
View *subviewOfClass(const UIView &view, bool recursive = false)
{
    for (const auto &subview : view.subviews()) {
        if (const auto found = dynamic_cast<View *>(subview.get()))
            return found;
        if (View *deeper = recursive ? subviewOfClass<View>(*subview, true) : nullptr)
            return deeper;
    }
    return nullptr;
}
