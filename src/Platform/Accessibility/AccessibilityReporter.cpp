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
    if (std::exchange(focus_, focus) != focus && focus)
        send<QAccessibleEvent>(focus, QAccessible::Focus);
}

// The innermost visible controller, because a container stays while its screens change. `front` becomes the last
// presented controller on the way, which may be an alert that covers only a part.
static const UIViewController *innermostScreen(const UIViewController &controller, const UIViewController *&front)
{
    if (const auto presented = controller.presentedViewController()) {
        front = presented.get();
        return innermostScreen(*presented, front);
    }
    const auto &children = controller.childViewControllers();
    const auto child = std::find_if(children.rbegin(), children.rend(), [](const auto &one) {
        return one->isVisibleOrAppearing() && one->view()->window();
    });
    return child == children.rend() ? &controller : innermostScreen(**child, front);
}

// An alert, as opposed to a screen, has a few texts and buttons.
static QString textOfDialog(const std::vector<std::shared_ptr<UIView>> &elements)
{
    constexpr size_t most = 8;
    QStringList texts;
    for (const auto &view : elements) {
        if (!isOperable(*view) && view->isAccessibilityElement())
            texts << view->accessibilityLabel();
    }
    return elements.size() <= most ? texts.join(QStringLiteral(". ")) : QString();
}

void AccessibilityReporter::reportScreen()
{
    const UIWindow *const window = UIApplication::shared().keyWindow();
    const UIViewController *front = window ? window->rootViewController().get() : nullptr;
    const UIViewController *const screen = front ? innermostScreen(*front, front) : nullptr;
    // During the transition its texts may still be invisible.
    if ((screen && !screen->isVisible()) || std::exchange(front_, screen) == screen || !screen)
        return;
    const auto elements = accessibleDescendants(*const_cast<UIViewController *>(front)->view());
    if (const QString text = front->presentingViewController() ? textOfDialog(elements) : QString(); !text.isEmpty())
        return announce(text);
    auto start = std::ranges::find_if(elements, [](const auto &view) {
        return accessibleRole(*view) == QAccessible::Heading && !view->accessibilityLabel().isEmpty();
    });
    if (start == elements.end())
        start = std::ranges::find_if(elements, [](const auto &view) { return view->isAccessibilityElement(); });
    if (start != elements.end())
        send<QAccessibleEvent>(AccessibleView::of(**start)->id(), QAccessible::Focus);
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
