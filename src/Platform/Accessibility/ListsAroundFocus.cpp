#include "Platform/Accessibility/ListsAroundFocus.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/FocusNavigation.h"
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

std::vector<std::shared_ptr<UIView>> listsAround(const UIView *view)
{
    std::vector<std::shared_ptr<UIView>> lists;
    for (UIView *list = view ? listAround(*view) : nullptr; list; list = listAround(*list))
        lists.push_back(sharedPointerTo(*list));
    return lists;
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

// The frame of what covers the control there, such as a pinned header, a bar or a floating button.
static QRectF coverAt(const QPointF &point, const UIView &control)
{
    const UIView *const hit = UIApplication::shared().hitTest(point);
    if (!hit || hit->isDescendantOf(&control) || control.isDescendantOf(hit))
        return {};
    const UIView *whole = hit;
    while (whole->superview() && !control.isDescendantOf(whole->superview()))
        whole = whole->superview();
    // An overlay that lets most touches through is larger than what it shows.
    const QRectF frame = accessibleFrame(*whole);
    return frame.height() < control.window()->bounds().height() / 2 ? frame : accessibleFrame(*hit);
}

// How far to scroll until nothing at the top or the bottom of the list covers the control.
static double distanceFromCover(const UIView &control)
{
    const QRectF seen = visibleFrame(control);
    if (seen.isEmpty())
        return 0;
    const UIView *const list = listAround(control);
    const double middle = accessibleFrame(list ? *list : *control.window()).center().y();
    for (const double edge : {seen.top() + 1, seen.bottom() - 1}) {
        const QRectF cover = coverAt({seen.center().x(), edge}, control);
        if (!cover.isEmpty())
            return cover.center().y() < middle ? seen.top() - cover.bottom() : seen.bottom() - cover.top();
    }
    return 0;
}

static void scrollSurroundings(UIView &view, double distance)
{
    for (UIView *around = view.superview(); around; around = around->superview()) {
        if (around->accessibilityTraits() & TraitMap)
            return;
        if (around->scrollBy({0, distance}, false))
            return around->layoutIfNeeded();
    }
}

void reveal(UIView &view)
{
    constexpr int most = 3;
    UIView *const list = listAround(view);
    // The list creates rows and headers as it scrolls, which moves the others.
    for (int pass = 0; pass < most; ++pass) {
        view.scrollIntoView(view.bounds());
        if (list)
            list->layoutIfNeeded();
        if (const double distance = distanceFromCover(view); distance != 0)
            scrollSurroundings(view, distance);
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
