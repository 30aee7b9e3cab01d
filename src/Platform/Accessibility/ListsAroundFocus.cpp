#include "Platform/Accessibility/ListsAroundFocus.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"

#include <set>

UIView *listAround(const UIView &view)
{
    UIView *around = view.superview();
    while (around && !(around->accessibilityTraits() & TraitList))
        around = around->superview();
    return around;
}

void rewindLists(bool toEnd)
{
    constexpr double end = 1e7;
    std::set<std::shared_ptr<UIView>> lists;
    for (const UIView *window : accessibleWindows()) {
        for (const auto &view : accessibleDescendants(*window)) {
            if (UIView *const list = listAround(*view))
                lists.insert(sharedPointerTo(*list));
        }
    }
    for (const auto &list : lists) {
        if (list->scrollBy({0, toEnd ? end : -end}, false))
            list->layoutIfNeeded();
    }
}

// The height by which a pinned header covers the control.
static double coveredHeight(const UIView &control, const UIView &list)
{
    const QRectF seen = visibleFrame(control);
    const UIView *front = UIApplication::shared().hitTest({seen.center().x(), seen.top() + 1});
    while (front && front->superview() != &list)
        front = front->superview();
    return seen.isEmpty() || !front || control.isDescendantOf(front) ? 0
                                                                     : accessibleFrame(*front).bottom() - seen.top();
}

void reveal(UIView &view)
{
    constexpr int most = 3;
    UIView *const list = listAround(view);
    // The list creates rows and headers as it scrolls, which moves the others.
    for (int pass = 0; pass < most; ++pass) {
        view.scrollIntoView(view.bounds());
        if (!list)
            return;
        list->layoutIfNeeded();
        if (const double covered = coveredHeight(view, *list); covered > 0)
            list->scrollBy({0, -covered}, false);
    }
    // The list's header may be a view beside it, which slides away with the first rows.
    if (view.window() && visibleFrame(view).isEmpty())
        rewindLists(false);
}

bool isInSight(const UIView &control, const UIView &list)
{
    const QRectF frame = accessibleFrame(control), seen = accessibleFrame(list);
    return control.isDescendantOf(&list) && frame.bottom() > seen.top() && frame.top() < seen.bottom();
}
