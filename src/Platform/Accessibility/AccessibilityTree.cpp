/*
 * Derives the tree that screen readers see from the view hierarchy. Views that merely arrange
 * others drop out, and their contents move up to the nearest view that has something to say.
 * collect() descends until hasAccessibleContent() accepts a view, and accessibleParent() climbs by
 * the same test, so a change to that test affects both directions. For containers the test itself
 * asks for accessibleChildren(), a recursion that ends because it only goes down the hierarchy.
 * Nothing is cached, and the order depends on frames, so layout has to be up to date.
 */
#include "Platform/Accessibility/AccessibilityTree.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

#include <cmath>

static constexpr unsigned containerTraits = TraitList | TraitTabBar | TraitToolbar;
static constexpr unsigned interactiveTraits =
    TraitButton | TraitLink | TraitSearchField | TraitTextField | TraitSwitch | TraitAdjustable;

static bool isReachable(const UIView &view)
{
    // Looks at the view alone, not at its ancestors. That is enough for collect(), which doesn't
    // descend into a view that fails here.
    return !view.isHidden() && view.alpha() >= 0.01 && !view.accessibilityElementsHidden();
}

// An element's label covers the labels and images inside it, but not its interactive subviews.
static bool isCoveredByParentLabel(const UIView &view)
{
    if (view.isAccessibilityElement() && (view.accessibilityTraits() & interactiveTraits))
        return false;
    // Goes all the way up, because plain layout views may lie between a label and the element that
    // speaks for it.
    for (const UIView *around = view.superview(); around; around = around->superview()) {
        if (around->isAccessibilityElement())
            return true;
    }
    return false;
}

static bool hasAccessibleContent(const UIView &view)
{
    if (isCoveredByParentLabel(view))
        return false;
    if (view.isAccessibilityElement()) {
        // A button counts even without a label, because it can be operated. A plain element with
        // neither label nor value has nothing to say.
        return (view.accessibilityTraits() & interactiveTraits) || !view.accessibilityLabel().isEmpty()
            || !view.accessibilityValue().isEmpty();
    }
    const bool isContainer = (view.accessibilityTraits() & containerTraits) || !view.accessibilityLabel().isEmpty();
    // A list without readable rows drops out, but a modal view counts even when empty. The cheap
    // tests come first, because accessibleChildren() searches and sorts the subtree.
    return view.accessibilityViewIsModal() || (isContainer && !accessibleChildren(view).empty());
}

// Bars are read before or after the content that extends under them.
static int barReadingOrder(const UIView &view)
{
    if (view.accessibilityTraits() & TraitReadLast)
        return 1;
    const bool isBar = view.accessibilityTraits() & (TraitTabBar | TraitToolbar);
    // In a superview 800 high, a bar centred at 40 is read first (-1) and one centred at 770 last
    // (1). The view must have a superview, so this can't be used for windows.
    return !isBar ? 0 : view.frame().center().y() < view.superview()->bounds().center().y() ? -1 : 1;
}

// Sorts line by line, each line in reading direction.
static void sortForReading(std::vector<UIView *> &views, bool isRightToLeft)
{
    // Tops that differ only by a rounding error count as equal, which keeps the order of the subviews.
    std::ranges::stable_sort(views, {}, [](const UIView *view) {
        return std::pair(barReadingOrder(*view), std::round(view->frame().top() * 1000));
    });
    for (auto line = views.begin(); line != views.end();) {
        // The limit shrinks to the smallest bottom in the line, so that a tall view doesn't draw
        // several rows into one line. Beside a picture from 0 to 100, a label from 10 to 30 lowers
        // it to 30, and a label from 40 to 60, centred at 50, starts the next line.
        double bottom = (*line)->frame().bottom();
        const auto next = std::find_if(line + 1, views.end(), [&](const UIView *view) {
            const bool isBesideBar = barReadingOrder(*view) != barReadingOrder(**line);
            const bool isInLine = view->frame().center().y() < bottom && !isBesideBar;
            bottom = std::min(bottom, view->frame().bottom());
            return !isInLine;
        });
        // Compares the edges at which reading begins. Views with equal edges stay in order from
        // top to bottom.
        std::stable_sort(line, next, [&](const UIView *a, const UIView *b) {
            return isRightToLeft ? a->frame().right() > b->frame().right() : a->frame().left() < b->frame().left();
        });
        line = next;
    }
}

// A modal view hides the views behind it.
static std::vector<UIView *> inFront(std::vector<UIView *> views)
{
    // Has to come first, or a hidden modal view would remove the visible views behind it.
    std::erase_if(views, [](const UIView *view) { return !isReachable(*view); });
    // Searches from the end, because later subviews lie in front of earlier ones.
    const auto modal =
        std::find_if(views.rbegin(), views.rend(), [](const UIView *view) { return view->accessibilityViewIsModal(); });
    // The modal view itself and those in front of it stay: back, modal, front becomes modal,
    // front.
    if (modal != views.rend())
        views.erase(views.begin(), modal.base() - 1);
    return views;
}

static void collect(const UIView &view, std::vector<UIView *> &found)
{
    std::vector<UIView *> subviews;
    for (const auto &subview : view.subviews())
        subviews.push_back(subview.get());
    subviews = inFront(std::move(subviews));
    // A title that its field speaks would otherwise separate the field from a button beside both.
    std::erase_if(subviews,
                  [](const UIView *view) { return view->subviews().empty() && !hasAccessibleContent(*view); });
    sortForReading(subviews, view.isRightToLeft());
    for (UIView *subview : subviews) {
        // The search stops at a view that is found. Its own contents are its children in the tree
        // and need a separate call.
        if (hasAccessibleContent(*subview))
            found.push_back(subview);
        else
            collect(*subview, found);
    }
}

std::vector<UIView *> accessibleWindows()
{
    std::vector<UIView *> windows;
    for (const auto &window : UIApplication::shared().windows())
        windows.push_back(window.get());
    windows = inFront(std::move(windows));
    // Done after inFront(), so that a modal window hides those behind it even if it has nothing to
    // read yet.
    std::erase_if(windows, [](const UIView *window) { return accessibleChildren(*window).empty(); });
    return windows;
}

std::vector<UIView *> accessibleChildren(const UIView &view)
{
    std::vector<UIView *> children;
    collect(view, children);
    return children;
}

UIView *accessibleParent(const UIView &view)
{
    UIView *parent = view.superview();
    // Stops at the topmost view even if that has no content of its own, so elements outside any
    // container belong to the window. The result is null only for a view without a superview.
    while (parent && parent->superview() && !hasAccessibleContent(*parent))
        parent = parent->superview();
    return parent;
}

std::vector<std::shared_ptr<UIView>> accessibleDescendants(const UIView &view)
{
    std::vector<std::shared_ptr<UIView>> found;
    for (UIView *child : accessibleChildren(view)) {
        // Each view comes before its own descendants, which gives the order of reading. The shared
        // pointers keep the views alive while the caller works with the list.
        found.push_back(sharedPointerTo(*child));
        std::ranges::move(accessibleDescendants(*child), std::back_inserter(found));
    }
    return found;
}

bool isHidden(const UIView &view)
{
    const UIView *around = &view;
    // Unlike isReachable(), this includes the ancestors but ignores transparency. The loop ends at
    // the hidden view, or at null if there is none.
    while (around && !around->isHidden())
        around = around->superview();
    return around;
}

bool isOperable(const UIView &view)
{
    constexpr unsigned passiveTraits = TraitStaticText | TraitImage | TraitHeader | TraitUpdatesFrequently;
    const unsigned traits = view.accessibilityTraits();
    if (!view.isAccessibilityElement() || (traits & (TraitNotEnabled | TraitKeyboardKey)))
        return false;
    // An element without any of these traits counts as operable. A static text does only if it has
    // a gesture recognizer, and a disabled button was already ruled out above.
    return (traits & interactiveTraits) || !(traits & passiveTraits) || !view.gestureRecognizers().empty();
}

QAccessible::Role accessibleRole(const UIView &view)
{
    const unsigned traits = view.accessibilityTraits();
    const UIView *parent = accessibleParent(view);
    const unsigned around = parent ? parent->accessibilityTraits() : TraitNone;
    // The first match wins, so the order matters. A switch in a list is a CheckBox and not a
    // ListItem, whereas a button there is a ListItem and not a PushButton. A header in a list
    // remains a Heading.
    const std::pair<bool, QAccessible::Role> roles[] = {
        {!parent, QAccessible::Pane},
        {view.accessibilityViewIsModal() && !view.isAccessibilityElement(), QAccessible::Dialog},
        {bool(traits & (TraitTextField | TraitSearchField)), QAccessible::EditableText},
        {bool(traits & TraitSwitch), QAccessible::CheckBox},
        {bool(traits & TraitAdjustable), QAccessible::Slider},
        {(traits & TraitButton) && (around & TraitTabBar), QAccessible::PageTab},
        {view.isAccessibilityElement() && (around & TraitList) && !(traits & TraitHeader), QAccessible::ListItem},
        {bool(traits & TraitHeader), QAccessible::Heading},
        {bool(traits & TraitLink), QAccessible::Link},
        {bool(traits & TraitButton), QAccessible::PushButton},
        {bool(traits & TraitList), QAccessible::List},
        {bool(traits & TraitTabBar), QAccessible::PageTabList},
        {bool(traits & TraitToolbar), QAccessible::ToolBar},
        {bool(traits & TraitUpdatesFrequently), QAccessible::ProgressBar},
        {bool(traits & TraitImage), QAccessible::Graphic},
        {view.isAccessibilityElement(), QAccessible::StaticText},
    };
    const auto found = std::ranges::find(roles, true, &std::pair<bool, QAccessible::Role>::first);
    return found == std::end(roles) ? QAccessible::Grouping : found->second;
}

QRectF accessibleFrame(const UIView &view)
{
    const UIWindow *window = view.window();
    // Adds the window's own position: a view at (10, 20) in a window at (100, 50) is at (110, 70).
    return view.convertRectTo(view.bounds(), nullptr).translated(window ? window->frame().topLeft() : QPointF());
}

QRectF visibleFrame(const UIView &view)
{
    const UIWindow *const window = view.window();
    if (!window)
        return {};
    QRectF seen = view.bounds();
    for (const UIView *around = &view; around->superview(); around = around->superview()) {
        seen = around->convertRectTo(seen, around->superview());
        // Only superviews that clip cut something off. Of a row from 380 to 424 in a list showing
        // 0 to 400, the part from 380 to 400 is left.
        if (around->superview()->clipsToBounds())
            seen &= around->superview()->bounds();
    }
    return (seen & window->bounds()).translated(window->frame().topLeft());
}
