#include "Platform/Accessibility/AccessibilityReporter.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleView.h"
#include "Platform/Accessibility/Announcement.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIViewController.h"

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
        const auto view = std::dynamic_pointer_cast<const UIView>(notice.object);
        if (view && reported_)
            send<QAccessibleEvent>(AccessibleView::of(const_cast<UIView &>(*view))->id(), QAccessible::Focus);
        else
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
        send<QAccessibleValueChangeEvent>(id, now.value);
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
}

void AccessibilityReporter::reportFocus()
{
    const QAccessibleInterface *child = AccessibleScreen::shown()->focusChild();
    const QAccessible::Id focus = child ? QAccessible::uniqueId(const_cast<QAccessibleInterface *>(child)) : 0;
    if (std::exchange(focus_, focus) != focus && focus)
        send<QAccessibleEvent>(focus, QAccessible::Focus);
}

void AccessibilityReporter::reportScreen()
{
    UIViewController *const front = UIApplication::shared().frontViewController();
    if (std::exchange(front_, front) == front || !front || !front->isViewLoaded())
        return;
    const std::vector<UIView *> elements = accessibleChildren(*front->view());
    if (!elements.empty())
        send<QAccessibleEvent>(AccessibleView::of(*elements.front())->id(), QAccessible::Focus);
}

void AccessibilityReporter::announce(const QString &text)
{
    if (!reported_)
        return;
    const QAccessible::Id id = QAccessible::registerAccessibleInterface(new Announcement(text));
    send<QAccessibleEvent>(id, QAccessible::ObjectShow);
    // The screen reader queries the text later, so the interface must stay alive for a while.
    Clock::after(10, [id] { QAccessible::deleteAccessibleInterface(id); }).release();
}
