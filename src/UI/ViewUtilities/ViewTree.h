#pragma once

#include "Platform/Views/UIView.h"

void removeAllSubviews(UIView &view);
// Replaces the stored content view with another, which may be null.
void replaceContent(UIView &view, std::shared_ptr<UIView> &present, const std::shared_ptr<UIView> &content);
// The first responder among the view and its descendants, or null.
UIView *findFirstResponder(UIView &view);
// True if disabled on the view or any ancestor.
bool userInteractionDisabled(const UIView &view);
// Breadth-first, starting with the view. A view that fails the test is skipped with its subtree.
void enumerateSubviews(UIView &view, const std::function<void(UIView &)> &visit,
                       const std::function<bool(const UIView &)> &test = {});

// The view itself or its nearest ancestor of that class.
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
