/*
 * Helpers that empty, search or walk a tree of views, going down through the subviews or up
 * through the superviews. None of them keeps state between calls.
 */
#include "UI/ViewUtilities/ViewTree.h"

#include <deque>

void removeAllSubviews(UIView &view)
{
    // The temporary shared_ptr keeps the subview alive until its own removal has returned.
    while (!view.subviews().empty())
        std::shared_ptr(view.subviews().back())->removeFromSuperview();
}

void replaceContent(UIView &view, std::shared_ptr<UIView> &present, const std::shared_ptr<UIView> &content)
{
    if (content == present)
        return;
    if (present)
        present->removeFromSuperview();
    present = content;
    if (present)
        view.addSubview(present);
}

UIView *findFirstResponder(UIView &view)
{
    if (view.isFirstResponder())
        return &view;
    for (const auto &subview : view.subviews()) {
        if (UIView *found = findFirstResponder(*subview))
            return found;
    }
    return nullptr;
}

bool userInteractionDisabled(const UIView &view)
{
    return !view.isUserInteractionEnabled() || (view.superview() && userInteractionDisabled(*view.superview()));
}

void enumerateSubviews(UIView &view, const std::function<void(UIView &)> &visit,
                       const std::function<bool(const UIView &)> &test)
{
    std::deque<std::shared_ptr<UIView>> waiting;
    const auto take = [&](UIView &next) {
        if (test && !test(next))
            return;
        // The children are queued before the visit, so those that a visit removes are still walked
        // and those that it adds to this view are not.
        std::ranges::copy(next.subviews(), std::back_inserter(waiting));
        visit(next);
    };
    take(view);
    while (!waiting.empty()) {
        const std::shared_ptr<UIView> next = std::move(waiting.front());
        waiting.pop_front();
        take(*next);
    }
}
