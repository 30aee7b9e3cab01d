#include "Platform/Accessibility/AccessibilityReporter.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleView.h"
#include "Platform/Accessibility/Announcement.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"

template <class Event, class... Details>
static void send(QAccessible::Id id, Details &&...details)
{
    if (QAccessibleInterface *interface = QAccessible::accessibleInterface(id)) {
        Event event(interface, std::forward<Details>(details)...);
        QAccessible::updateAccessibility(&event);
    }
}

AccessibilityReporter::AccessibilityReporter()
{
    using Notice = const Notification &;
    announcements_ = NotificationCenter::observe(UIAccessibilityAnnouncementNotification, [this](Notice notice) {
        announce(notice.info.value("text").toString());
    });
    screenChanges_ = NotificationCenter::observe(UIAccessibilityScreenChangedNotification, [this](Notice notice) {
        readFrom_ = const_cast<UIView *>(dynamic_cast<const UIView *>(notice.object.get()));
        front_ = nullptr; // forces a screen change event in the next report
    });
}

void AccessibilityReporter::report()
{
    Tree now;
    for (UIView *window : accessibleWindows())
        add(*window, QAccessible::uniqueId(AccessibleScreen::shown()), now);
    if (reported_)
        reportTree(*reported_, now);
    reported_ = std::move(now);
    if (UIApplication::shared().isIgnoringInteractionEvents())
        return; // during a transition, the focus is still on its way
    reportScreen();
    reportFocus();
}

void AccessibilityReporter::add(UIView &view, QAccessible::Id parent, Tree &tree) const
{
    AccessibleView *const interface = AccessibleView::of(view);
    interface->setReportedParent(parent);
    const QAccessibleTextInterface *text = interface->textInterface();
    tree[interface->id()] = {parent, interface->text(QAccessible::Name), interface->text(QAccessible::Value),
                             interface->state(), text ? text->cursorPosition() : -1};
    for (UIView *child : accessibleChildren(view))
        add(*child, interface->id(), tree);
}

void AccessibilityReporter::reportTree(const Tree &before, const Tree &now) const
{
    // When a subtree is added or removed, only its root is reported.
    for (const auto &[id, snapshot] : before) {
        if (!now.contains(id) && (now.contains(snapshot.parent) || !before.contains(snapshot.parent)))
            send<QAccessibleEvent>(id, QAccessible::ObjectDestroyed);
    }
    for (const auto &[id, snapshot] : before) {
        if (!now.contains(id))
            QAccessible::deleteAccessibleInterface(id);
    }
    for (const auto &[id, snapshot] : now) {
        const auto old = before.find(id);
        if (old != before.end())
            reportChange(id, old->second, snapshot);
        else if (before.contains(snapshot.parent) || !now.contains(snapshot.parent))
            send<QAccessibleEvent>(id, QAccessible::ObjectCreated);
    }
}

void AccessibilityReporter::reportChange(QAccessible::Id id, const Snapshot &before, const Snapshot &now) const
{
    if (before.name != now.name)
        send<QAccessibleEvent>(id, QAccessible::NameChanged);
    if (before.value != now.value && now.cursor < 0)
        reportValue(id, now.value);
    if (before.value != now.value && now.cursor >= 0) {
        const auto [a, b] = std::ranges::mismatch(before.value, now.value);
        const auto start = a - before.value.begin();
        const auto most = std::min(before.value.size(), now.value.size()) - start;
        qsizetype same = 0; // length of the common suffix
        while (same < most && before.value[before.value.size() - 1 - same] == now.value[now.value.size() - 1 - same])
            ++same;
        send<QAccessibleTextUpdateEvent>(id, int(start), before.value.mid(start, before.value.size() - same - start),
                                         now.value.mid(start, now.value.size() - same - start));
    }
    if (before.cursor != now.cursor)
        send<QAccessibleTextCursorEvent>(id, now.cursor);

    QAccessible::State changed;
    changed.selected = before.state.selected != now.state.selected;
    changed.checked = before.state.checked != now.state.checked;
    changed.disabled = before.state.disabled != now.state.disabled;
    if (changed.selected || changed.checked || changed.disabled)
        send<QAccessibleStateChangeEvent>(id, changed);
    // Screen readers only speak the selection of list items and tabs.
    const QAccessibleInterface *const interface = QAccessible::accessibleInterface(id);
    if (changed.selected && now.state.selected && interface && interface->role() == QAccessible::PushButton)
        announce(now.name);
}

// Screen readers speak the value interface's number, which isn't enough for "12 January" or "€ 50".
void AccessibilityReporter::reportValue(QAccessible::Id id, const QString &value) const
{
    const bool isNumber = std::ranges::all_of(value, [](QChar sign) { return sign.isDigit() || sign.isPunct(); });
    const QAccessibleInterface *const interface = QAccessible::accessibleInterface(id);
    if (!isNumber && interface && const_cast<QAccessibleInterface *>(interface)->valueInterface())
        announce(value);
    else
        send<QAccessibleValueChangeEvent>(id, value);
}

void AccessibilityReporter::reportFocus()
{
    const QAccessibleInterface *child = AccessibleScreen::shown()->focusChild();
    const QAccessible::Id focus = child ? QAccessible::uniqueId(const_cast<QAccessibleInterface *>(child)) : 0;
    if (focus && std::exchange(focus_, focus) != focus)
        send<QAccessibleEvent>(focus, QAccessible::Focus);
}

// The innermost modal view, such as an alert or a popover, or else the window.
static UIView &frontView(UIWindow &window)
{
    UIView *front = &window;
    for (bool isFound = true; isFound;) {
        const std::vector<UIView *> children = accessibleChildren(*front);
        const auto modal = std::ranges::find_if(children, &UIView::accessibilityViewIsModal);
        isFound = modal != children.end();
        front = isFound ? *modal : front;
    }
    return *front;
}

static const UIViewController *controllerIn(const UIView &view)
{
    if (const auto *controller = dynamic_cast<const UIViewController *>(view.nextResponder()))
        return controller;
    for (const auto &subview : view.subviews()) {
        if (const UIViewController *const controller = controllerIn(*subview))
            return controller;
    }
    return nullptr;
}

// The innermost visible controller, because a container stays while its screens change.
static const UIViewController *innermostScreen(const UIViewController &controller)
{
    const auto &children = controller.childViewControllers();
    const auto child = std::find_if(children.rbegin(), children.rend(), [](const auto &one) {
        return one->isVisibleOrAppearing() && one->view()->window();
    });
    return child == children.rend() ? &controller : innermostScreen(**child);
}

// An alert, as opposed to a screen, has a few texts and buttons.
static QString textOfDialog(const std::vector<std::shared_ptr<UIView>> &elements)
{
    constexpr size_t most = 8;
    QString text;
    for (const auto &view : elements) {
        if (view->accessibilityTraits() & (TraitTextField | TraitSearchField | TraitList))
            return {};
        const bool isText = view->isAccessibilityElement() && !isOperable(*view)
            && !(view->accessibilityTraits() & TraitUpdatesFrequently);
        const QString part = isText ? view->accessibilityLabel() : QString();
        if (!part.isEmpty())
            text += (text.isEmpty() ? "" : text.back().isPunct() ? " " : ". ") + part;
    }
    return elements.size() <= most ? text : QString();
}

void AccessibilityReporter::reportScreen()
{
    UIWindow *const window = UIApplication::shared().keyWindow();
    if (!window)
        return;
    UIView &front = frontView(*window);
    const UIViewController *const controller = controllerIn(front);
    const UIViewController *const screen = controller ? innermostScreen(*controller) : nullptr;
    const void *const shown = screen ? static_cast<const void *>(screen) : &front;
    // During the transition its texts may still be invisible.
    if (shown == front_ || (screen && screen->isVisibleOrAppearing() && !screen->isVisible()))
        return;
    auto elements = accessibleDescendants(readFrom_ ? *readFrom_.get() : front);
    // A popover's surroundings, which close it.
    std::erase_if(elements, [&](const auto &view) { return accessibleFrame(*view).contains(window->frame()); });
    auto start = std::ranges::find_if(elements, [](const auto &view) {
        return accessibleRole(*view) == QAccessible::Heading && !view->accessibilityLabel().isEmpty();
    });
    const bool isLoading = std::ranges::any_of(
        elements, [](const auto &view) { return view->accessibilityTraits() & TraitUpdatesFrequently; });
    const bool isDialog = &front != window && !(isLoading && start != elements.end());
    const QString text = isDialog ? textOfDialog(elements) : QString();
    if (start == elements.end() && text.isEmpty() && isLoading && &front != window)
        return; // there is nothing to read yet
    front_ = shown;
    readFrom_ = nullptr;
    if (!text.isEmpty())
        return announce(text);
    if (start == elements.end())
        start = std::ranges::find_if(elements, [](const auto &view) { return view->isAccessibilityElement(); });
    if (start == elements.end())
        return;
    focus_ = AccessibleView::of(**start)->id(); // not again if it also has or gets the keyboard's focus
    send<QAccessibleEvent>(focus_, QAccessible::Focus);
}

void AccessibilityReporter::announce(const QString &text) const
{
    if (!reported_)
        return;
    const QAccessible::Id id = QAccessible::registerAccessibleInterface(new Announcement(text));
    send<QAccessibleEvent>(id, QAccessible::ObjectShow);
    // The screen reader queries the text later, so the interface must stay alive for a while.
    Clock::after(10, [id] { QAccessible::deleteAccessibleInterface(id); }).release();
}
