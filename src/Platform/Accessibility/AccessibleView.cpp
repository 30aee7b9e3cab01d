/*
 * Answers assistive technology's questions about a view and carries out actions on it. Each
 * interface is registered with Qt, and its id is stored on the view, so that of() finds the same
 * object again. Hierarchy, geometry and state are computed from the view in each query, while
 * text, heading and value access go to member objects that interface_cast() hands out by trait and
 * role. Once the view is gone, queries give empty or invalid results, but parent() can still name
 * the last reported parent.
 */
#include "Platform/Accessibility/AccessibleView.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleScreen.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Views/FocusNavigation.h"

#include <ranges>

static constexpr unsigned textTraits = TraitTextField | TraitSearchField;

namespace {

// Attached to the view, so that its interface is stable.
struct InterfaceOfView
{
    QAccessible::Id id = 0;
};

} // namespace

AccessibleView *AccessibleView::of(UIView &view)
{
    // The id is kept rather than a pointer: Qt returns null for an id whose interface has been
    // deleted, and a new one is then created, whereas a pointer would dangle.
    auto &attached = view.attached<InterfaceOfView>();
    auto *interface =
        attached.id ? static_cast<AccessibleView *>(QAccessible::accessibleInterface(attached.id)) : nullptr;
    if (!interface) {
        interface = new AccessibleView(view); // deleted once AccessibilityReporter has reported the view's removal
        attached.id = interface->id();
    }
    return interface;
}

// The traits are examined only here, so a view that becomes a text field later gets no text
// interface from this object.
AccessibleView::AccessibleView(UIView &view)
    : view_(&view), id_(QAccessible::registerAccessibleInterface(this)), heading_(*this), value_(view)
{
    if (view.accessibilityTraits() & textTraits)
        text_.emplace(view);
}

QWindow *AccessibleView::window() const
{
    return AccessibleScreen::shown() ? AccessibleScreen::shown()->window() : nullptr;
}

// Hierarchy

QAccessibleInterface *AccessibleView::parent() const
{
    // A view outside any window has no place in the tree, so the parent stored by
    // setReportedParent() answers for it. The initial id 0 gives null.
    if (!view_ || !view_->window())
        return QAccessible::accessibleInterface(reportedParent_);
    UIView *const parent = accessibleParent(*view_.get());
    // A window has no accessible parent, which makes the screen its parent and matches
    // AccessibleScreen::child().
    return parent ? static_cast<QAccessibleInterface *>(of(*parent)) : AccessibleScreen::shown();
}

QAccessibleInterface *AccessibleView::child(int index) const
{
    const auto children = view_ ? accessibleChildren(*view_.get()) : std::vector<UIView *>();
    // An index out of range, negative ones included, gives null.
    return size_t(index) < children.size() ? of(*children[size_t(index)]) : nullptr;
}

int AccessibleView::childCount() const
{
    return view_ ? int(accessibleChildren(*view_.get()).size()) : 0;
}

int AccessibleView::indexOfChild(const QAccessibleInterface *child) const
{
    const auto *view = dynamic_cast<const AccessibleView *>(child);
    const auto children = view_ ? accessibleChildren(*view_.get()) : std::vector<UIView *>();
    const auto found = std::ranges::find(children, view ? view->view() : nullptr);
    return found == children.end() ? -1 : int(found - children.begin());
}

QAccessibleInterface *AccessibleView::childAt(int x, int y) const
{
    if (!view_ || !rect().contains(x, y))
        return nullptr;
    // Later children are taken to be in front, so the list is walked backwards. Bars are moved to
    // its end to be tried first: title, toolbar, list becomes title, list, toolbar, and the
    // toolbar is tested before the list. The partition must be stable to keep the reading order
    // within both groups.
    std::vector<UIView *> children = accessibleChildren(*view_.get());
    // A bar is in front of what is read after it.
    std::ranges::stable_partition(
        children, [](const UIView *child) { return !(child->accessibilityTraits() & (TraitToolbar | TraitTabBar)); });
    for (UIView *child : children | std::views::reverse) {
        AccessibleView *const found = of(*child);
        // The rectangle alone is not enough, as a child clipped away by its ancestors must not
        // catch the point. The result is a direct child, not the deepest view there.
        if (found->rect().contains(x, y) && !found->state().offscreen)
            return found;
    }
    return nullptr;
}

// Properties

QString AccessibleView::text(QAccessible::Text kind) const
{
    if (!view_)
        return {};
    switch (kind) {
    case QAccessible::Name: return view_->accessibilityLabel();
    // This goes through the text interface, so a secure field's value is masked here as well.
    case QAccessible::Value: return text_ ? text_->text(0, -1) : view_->accessibilityValue();
    case QAccessible::Description: {
        // The value goes into the description unless the text interface or the checked state exposes it.
        const bool exposesValue = text_ || (view_->accessibilityTraits() & TraitSwitch);
        QStringList parts = {exposesValue ? QString() : view_->accessibilityValue(), view_->accessibilityHint()};
        // A null string equals an empty one, so this drops both kinds and join() leaves no stray
        // comma: the value "40%" with no hint gives just "40%".
        parts.removeAll(QString());
        return parts.join(", ");
    }
    default: return {};
    }
}

void AccessibleView::setText(QAccessible::Text kind, const QString &text)
{
    // Only the value of a text field can be set, by replacing all of its text. Other kinds are
    // ignored.
    if (kind == QAccessible::Value && text_)
        text_->replaceText(0, text_->characterCount(), text);
}

QRect AccessibleView::rect() const
{
    return view_ ? AccessibleScreen::toDesktop(accessibleFrame(*view_.get())) : QRect();
}

QAccessible::Role AccessibleView::role() const
{
    return view_ ? accessibleRole(*view_.get()) : QAccessible::NoRole;
}

QAccessible::State AccessibleView::state() const
{
    QAccessible::State state;
    if (!view_) {
        state.invalid = true;
        return state;
    }
    const unsigned traits = view_->accessibilityTraits();
    state.disabled = bool(traits & TraitNotEnabled);
    // Also true of a view that is inside the window but entirely clipped by an ancestor.
    state.offscreen = visibleFrame(*view_.get()).isEmpty();
    state.focusable = view_->canBecomeFirstResponder() || isOperable(*view_.get());
    // Either kind of focus counts, the first responder or the control that focus navigation has
    // reached.
    state.focused = view_->isFirstResponder() || PluggedIn<FocusNavigation>::get().isFocused(*view_.get());
    state.modal = view_->accessibilityViewIsModal();
    state.passwordEdit = bool(traits & TraitSecure);
    state.searchEdit = bool(traits & TraitSearchField);
    state.editable = text_ && !state.disabled;
    state.selectableText = bool(text_);
    // The same trait means "on" for a switch and "selected" for other views, so a switch is never
    // reported as selected.
    if (traits & TraitSwitch) {
        state.checkable = true;
        state.checked = bool(traits & TraitSelected);
    } else {
        state.selected = bool(traits & TraitSelected);
    }
    return state;
}

void *AccessibleView::interface_cast(QAccessible::InterfaceType type)
{
    // The result is a void pointer that the caller casts straight to the requested interface. Each
    // case must therefore first convert to exactly that base class, because the bases of one
    // object can lie at different addresses.
    switch (type) {
    case QAccessible::ActionInterface: return static_cast<QAccessibleActionInterface *>(this);
    case QAccessible::TextInterface:
        if (text_)
            return static_cast<QAccessibleTextInterface *>(&*text_);
        // A heading offers its name as read-only text. Other views without a text field have no
        // text interface.
        return role() == QAccessible::Heading ? static_cast<QAccessibleTextInterface *>(&heading_) : nullptr;
    case QAccessible::EditableTextInterface:
        return text_ ? static_cast<QAccessibleEditableTextInterface *>(&*text_) : nullptr;
    case QAccessible::ValueInterface:
        return view_ && (view_->accessibilityTraits() & TraitAdjustable)
            ? static_cast<QAccessibleValueInterface *>(&value_)
            : nullptr;
    default: return nullptr;
    }
}

// Actions

QStringList AccessibleView::actionNames() const
{
    QStringList names;
    // A list contains only its visible rows.
    if (view_ && (view_->accessibilityTraits() & TraitList))
        names << scrollUpAction() << scrollDownAction();
    // The scroll actions above are offered even if the list itself is not an element. Those below
    // require one.
    if (!view_ || !view_->isAccessibilityElement())
        return names;
    const unsigned traits = view_->accessibilityTraits();
    // The first match wins: an adjustable view is stepped and a switch toggled, and neither offers
    // a press. Setting the focus is independent of these.
    if (traits & TraitAdjustable)
        names << increaseAction() << decreaseAction();
    else if (traits & TraitSwitch)
        names << toggleAction();
    else if (isOperable(*view_.get()))
        names << pressAction();
    if (view_->canBecomeFirstResponder())
        names << setFocusAction();
    return names;
}

// As with a tap, a view without an action of its own leaves it to those around it.
static bool activate(UIView &view)
{
    // Starts with the view itself and stops at the first one that handles the activation.
    for (UIView *around = &view; around; around = around->superview()) {
        if (around->accessibilityActivate())
            return true;
    }
    return false;
}

void AccessibleView::doAction(const QString &action)
{
    // The strong reference keeps the view alive until the end, even if the action removes it from
    // its window.
    const std::shared_ptr<UIView> view = view_.lock();
    if (!view)
        return;
    if (action == scrollUpAction() || action == scrollDownAction()) {
        // Scrolling by four fifths of the height keeps some context: a list 500 points high moves
        // by 400, and 100 points of the old content stay visible.
        const double page = view->bounds().height() * 0.8;
        view->scrollBy({0, action == scrollUpAction() ? -page : page}, false);
        return;
    }
    view->scrollIntoView(view->bounds());
    // Names not listed here, such as press and toggle, activate the view. Without a text interface
    // the activation may pass on to the superviews. A text field tries only itself and otherwise
    // becomes first responder, so that editing begins.
    if (action == increaseAction())
        view->accessibilityIncrement();
    else if (action == decreaseAction())
        view->accessibilityDecrement();
    else if (action == setFocusAction())
        view->becomeFirstResponder();
    else if (!text_)
        activate(*view);
    else if (!view->accessibilityActivate())
        view->becomeFirstResponder();
}
