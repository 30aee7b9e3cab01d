#include "Platform/Accessibility/AccessibilityReporter.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleView.h"
#include "Platform/Accessibility/Announcement.h"
#include "Platform/Accessibility/ListsAroundFocus.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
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
        if (!QAccessible::isActive())
            return;
        waiting_ << notice.info.value("text").toString();
        UIScreen::main().setNeedsFullFrame(); // report() follows, even if nothing else has to be painted
    });
    screenChanges_ = NotificationCenter::observe(UIAccessibilityScreenChangedNotification, [this](Notice notice) {
        readFrom_ = const_cast<UIView *>(dynamic_cast<const UIView *>(notice.object.get()));
        front_ = nullptr; // forces a screen change event in the next report
    });
}

void AccessibilityReporter::report()
{
    // A list that a response has reloaded since the last layout has no rows yet.
    for (const auto &window : UIApplication::shared().windows())
        window->layoutIfNeeded();
    Tree now;
    for (UIView *window : accessibleWindows())
        add(*window, QAccessible::uniqueId(AccessibleScreen::shown()), now);
    if (reported_)
        reportTree(*reported_, now);
    reported_ = std::move(now);
    // During a transition, the focus is still on its way.
    if (UIApplication::shared().isIgnoringInteractionEvents()) {
        UIScreen::main().setNeedsFullFrame(); // report() follows the end, too, even if that paints nothing
        return;
    }
    if (!reportScreen())
        return;
    reportFocus();
    send<QAccessibleEvent>(std::exchange(renamed_, 0), QAccessible::NameChanged);
    // Last, because a screen reader stops speaking when the focus moves.
    for (const QString &text : std::exchange(waiting_, {}))
        announce(text);
}

// Changes

void AccessibilityReporter::add(UIView &view, QAccessible::Id parent, Tree &tree) const
{
    AccessibleView *const interface = AccessibleView::of(view);
    interface->setReportedParent(parent);
    const QAccessible::State state = interface->state();
    // Any other element would look for its role first, which takes long in a list.
    const int cursor = state.selectableText ? interface->textInterface()->cursorPosition() : -1;
    tree[interface->id()] = {parent, interface->text(QAccessible::Name), interface->text(QAccessible::Value), state,
                             cursor};
    for (UIView *child : accessibleChildren(view))
        add(*child, interface->id(), tree);
}

void AccessibilityReporter::reportTree(const Tree &before, const Tree &now)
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

// Unlike "3 / 28", a number such as "1 234" has no-break spaces.
static bool isNumber(const QString &value)
{
    return std::ranges::all_of(
        value, [](QChar sign) { return sign.isDigit() || sign.isPunct() || (sign.isSpace() && sign != ' '); });
}

// What to announce about a change, because what a screen reader says by itself about the control in focus depends on
// Qt's version and on the key that was pressed.
QString AccessibilityReporter::newTextOf(QAccessibleInterface &control, const Snapshot &before, const Snapshot &now,
                                         bool hasFocus)
{
    if (UIApplication::shared().isIgnoringInteractionEvents())
        return {}; // the next screen says enough
    const bool hasNewValue = before.value != now.value && now.cursor < 0 && !now.state.checkable;
    // Screen readers speak a slider's number by themselves, but nothing else of "12 January" or "€ 50". The number of a
    // filter changes with every choice.
    if (hasNewValue && !isNumber(now.value) && (hasFocus || control.valueInterface()))
        return now.value;
    const bool isChosen = now.state.selected && !before.state.selected;
    const bool isRenamed = hasFocus && before.name != now.name;
    // Only a button says its new name: that of a row may contain an age, which changes every minute.
    const bool isSpoken =
        (isChosen && hasFocus) || ((isChosen || isRenamed) && control.role() == QAccessible::PushButton);
    return isSpoken ? now.name : QString();
}

void AccessibilityReporter::reportChange(QAccessible::Id id, const Snapshot &before, const Snapshot &now)
{
    QAccessibleInterface &control = *QAccessible::accessibleInterface(id);
    // Pressing it may have disabled it.
    const bool hasFocus = id == focus_ && (now.state.focused || now.state.disabled);
    if (const QString text = newTextOf(control, before, now, hasFocus); !text.isEmpty())
        waiting_.prepend(text);
    // Newer versions of Qt have the new name of the control in focus spoken, so that event waits until sendFocus().
    if (before.name != now.name && id != focus_)
        send<QAccessibleEvent>(id, QAccessible::NameChanged);
    else if (before.name != now.name && !hasFocus)
        renamed_ = id;
    if (before.value != now.value && isNumber(now.value) && control.valueInterface())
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

    // Qt passes a selection on for these events only.
    if (before.state.selected != now.state.selected)
        send<QAccessibleEvent>(id, now.state.selected ? QAccessible::SelectionAdd : QAccessible::SelectionRemove);
    QAccessible::State changed;
    changed.checked = before.state.checked != now.state.checked;
    changed.disabled = before.state.disabled != now.state.disabled;
    if (changed.checked || changed.disabled)
        send<QAccessibleStateChangeEvent>(id, changed);
}

// The focus

void AccessibilityReporter::sendFocus(QAccessible::Id id)
{
    focus_ = id;
    // Screen readers keep a control's texts until these events.
    send<QAccessibleEvent>(id, QAccessible::NameChanged);
    send<QAccessibleEvent>(id, QAccessible::DescriptionChanged);
    send<QAccessibleEvent>(id, QAccessible::Focus);
}

void AccessibilityReporter::reportFocus()
{
    const QAccessibleInterface *child = AccessibleScreen::shown()->focusChild();
    const QAccessible::Id focus = child ? QAccessible::uniqueId(const_cast<QAccessibleInterface *>(child)) : 0;
    if (focus && focus != focus_)
        sendFocus(focus);
}

// New screens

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

// The innermost visible controller, because a container stays while its screens change. A row of a list is none.
static const UIViewController *innermostScreen(const UIViewController &controller)
{
    const auto &children = controller.childViewControllers();
    const auto child = std::find_if(children.rbegin(), children.rend(), [](const auto &one) {
        return one->isVisibleOrAppearing() && one->view()->window() && !listAround(*one->view());
    });
    return child == children.rend() ? &controller : innermostScreen(**child);
}

static void addSentence(QString &text, const QString &sentence)
{
    if (!sentence.isEmpty())
        text += (text.isEmpty() ? "" : text.back().isPunct() ? " " : ". ") + sentence;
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
        if (isText)
            addSentence(text, view->accessibilityLabel());
    }
    return elements.size() <= most ? text : QString();
}

// What a menu offers, or how a list begins: "Standard. Satellite. Cancel".
static QString firstChoices(const std::vector<std::shared_ptr<UIView>> &elements)
{
    constexpr int enough = 120;
    QString text;
    for (const auto &view : elements) {
        if (isOperable(*view) && text.size() < enough)
            addSentence(text, view->accessibilityLabel());
    }
    return text;
}

void AccessibilityReporter::startWithoutHeading(const std::vector<std::shared_ptr<UIView>> &elements,
                                                bool isPartOfScreen)
{
    const auto first = std::ranges::find_if(elements, [](const auto &view) { return view->isAccessibilityElement(); });
    if (first == elements.end())
        return;
    if (isPartOfScreen || !isOperable(**first))
        return sendFocus(AccessibleView::of(**first)->id());
    // A menu opens without a focus, because Return mustn't press its first choice, which may delete something.
    focus_ = 0; // what has the focus is spoken, also if it had it before
    if (!AccessibleScreen::shown()->focusChild())
        waiting_ << firstChoices(elements);
}

bool AccessibilityReporter::reportScreen()
{
    UIWindow *const window = UIApplication::shared().keyWindow();
    if (!window)
        return true;
    UIView &front = frontView(*window);
    const UIViewController *const controller = controllerIn(front);
    const UIViewController *const screen = controller ? innermostScreen(*controller) : nullptr;
    const UIResponder *const shown = screen ? static_cast<const UIResponder *>(screen) : &front;
    if (shown == front_)
        return true;
    // During the transition its texts may still be invisible.
    if (screen && screen->isVisibleOrAppearing() && !screen->isVisible())
        return false;
    // Before a screen reader was started, another screen may have been shown.
    if (readFrom_ && !readFrom_->isDescendantOf(&front))
        readFrom_ = nullptr;
    auto elements = accessibleDescendants(readFrom_ ? *readFrom_.get() : front);
    // A popover's surroundings, which close it.
    std::erase_if(elements, [&](const auto &view) { return accessibleFrame(*view).contains(window->frame()); });
    const auto heading = std::ranges::find_if(elements, [](const auto &view) {
        return accessibleRole(*view) == QAccessible::Heading && !view->accessibilityLabel().isEmpty();
    });
    const bool isLoading = std::ranges::any_of(
        elements, [](const auto &view) { return view->accessibilityTraits() & TraitUpdatesFrequently; });
    const bool isDialog = &front != window && !(isLoading && heading != elements.end());
    const QString text = isDialog ? textOfDialog(elements) : QString();
    if (heading == elements.end() && text.isEmpty() && isLoading && &front != window)
        return true; // there is nothing to read yet
    front_ = shown;
    const bool isPartOfScreen = bool(std::exchange(readFrom_, nullptr));
    if (!text.isEmpty())
        waiting_ << text;
    else if (heading != elements.end())
        sendFocus(AccessibleView::of(**heading)->id());
    else
        startWithoutHeading(elements, isPartOfScreen);
    return true;
}

void AccessibilityReporter::announce(const QString &text) const
{
    if (text.isEmpty())
        return;
    const QAccessible::Id id = QAccessible::registerAccessibleInterface(new Announcement(text));
    send<QAccessibleEvent>(id, QAccessible::ObjectShow);
    // The screen reader queries the text later, so the interface must stay alive for a while.
    Clock::after(10, [id] { QAccessible::deleteAccessibleInterface(id); }).release();
}
