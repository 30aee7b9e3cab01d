/*
 * Presents the host window to assistive technology as the root of a tree whose children are the
 * windows from accessibleWindows(). The list is asked for again in each query, so an index is only
 * good until the windows change. A file-wide pointer holds the most recently constructed instance,
 * through which the views' interfaces find the host window and convert their rectangles to desktop
 * pixels.
 */
#include "Platform/Accessibility/AccessibleScreen.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleView.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

#include <QGuiApplication>

static AccessibleScreen *shownScreen = nullptr;

AccessibleScreen::AccessibleScreen(QWindow *window) : window_(window)
{
    shownScreen = this;
}

AccessibleScreen::~AccessibleScreen()
{
    // A newer instance may have taken the pointer already, and the end of an older one must not
    // clear it.
    if (shownScreen == this)
        shownScreen = nullptr;
}

AccessibleScreen *AccessibleScreen::shown()
{
    return shownScreen;
}

QRect AccessibleScreen::toDesktop(const QRectF &rect)
{
    const QWindow *window = shownScreen ? shownScreen->window() : nullptr;
    // Without a host window the rectangle is only rounded. Rounding goes outwards, so a span from
    // 10.4 to 20.2 becomes 10 to 21 and no part of the view is cut off.
    return rect.translated(window ? window->mapToGlobal(QPoint()) : QPoint()).toAlignedRect();
}

QAccessibleInterface *AccessibleScreen::parent() const
{
    return QAccessible::queryAccessibleInterface(qApp);
}

QAccessibleInterface *AccessibleScreen::child(int index) const
{
    const std::vector<UIView *> windows = accessibleWindows();
    // A negative index turns into a huge size_t, so this one comparison rejects both ends of the
    // range.
    return size_t(index) < windows.size() ? AccessibleView::of(*windows[size_t(index)]) : nullptr;
}

int AccessibleScreen::childCount() const
{
    return int(accessibleWindows().size());
}

int AccessibleScreen::indexOfChild(const QAccessibleInterface *child) const
{
    const std::vector<UIView *> windows = accessibleWindows();
    const auto *view = dynamic_cast<const AccessibleView *>(child);
    // An interface of another class, or one whose view is gone, is looked up as null and gives -1.
    const auto found = std::ranges::find(windows, view ? view->view() : nullptr);
    return found == windows.end() ? -1 : int(found - windows.begin());
}

QAccessibleInterface *AccessibleScreen::childAt(int x, int y) const
{
    // The windows are ordered lowest first, so counting down finds the frontmost hit. A window
    // answers with one of its children, and if none is hit the search goes on below it.
    for (int index = childCount() - 1; index >= 0; --index) {
        if (QAccessibleInterface *found = child(index)->childAt(x, y))
            return found;
    }
    return nullptr;
}

UIView *AccessibleScreen::focusedView()
{
    if (UIView *const control = PluggedIn<FocusNavigation>::get().focusedView())
        return control;
    const UIWindow *key = UIApplication::shared().keyWindow();
    auto *const first = key ? dynamic_cast<UIView *>(key->firstResponder()) : nullptr;
    // The first responder need not be a view, and a view counts only if it is an accessibility
    // element that is not hidden.
    return first && first->isAccessibilityElement() && !isHidden(*first) ? first : nullptr;
}

QAccessibleInterface *AccessibleScreen::focusChild() const
{
    UIView *const view = focusedView();
    return view ? AccessibleView::of(*view) : nullptr;
}

QString AccessibleScreen::text(QAccessible::Text kind) const
{
    return kind == QAccessible::Name ? QGuiApplication::applicationDisplayName() : QString();
}

QRect AccessibleScreen::rect() const
{
    return toDesktop(UIScreen::main().bounds());
}

QAccessible::State AccessibleScreen::state() const
{
    QAccessible::State state;
    state.active = window_ && window_->isActive();
    state.invisible = !window_ || !window_->isVisible();
    return state;
}
