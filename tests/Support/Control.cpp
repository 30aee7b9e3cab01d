/*
 * Reads a view through its accessibility properties and operates it the way the driver's current
 * input would. tap() and step() choose the path: the keyboard first moves the focus with Tab, the
 * screen reader performs an accessibility action, and a finger scrolls, settles and checks what a
 * touch would hit. A control shares ownership of its view, so the view can outlive its place on
 * the screen. That is why some steps check whether it still has a window, and look for its
 * successor by name.
 */
#include "Support/Control.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleView.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Foundation/TypeName.h"
#include "Platform/Views/FocusNavigation.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"

#include <QKeyEvent>

QString Control::name() const
{
    return view_->accessibilityLabel();
}

QString Control::value() const
{
    return view_->accessibilityValue();
}

bool Control::isEnabled() const
{
    return !(view_->accessibilityTraits() & TraitNotEnabled);
}

bool Control::isSelected() const
{
    return view_->accessibilityTraits() & TraitSelected;
}

QRectF Control::frame() const
{
    return accessibleFrame(*view_);
}

Control Control::find(const ViewQuery &query) const
{
    const std::vector<Control> found = findAll(query);
    // fail() has to leave the function here, as front() needs at least one element.
    if (found.empty())
        fail(QStringLiteral("Can't find %1 in \"%2\"").arg(query.description(), name()));
    return found.front();
}

std::vector<Control> Control::findAll(const ViewQuery &query) const
{
    std::vector<Control> found;
    for (const auto &view : query.findIn({view_.get()}))
        found.emplace_back(*driver_, view);
    return found;
}

static const UIView *focusedControl()
{
    return PluggedIn<FocusNavigation>::get().focusedView();
}

void Control::reachWithTab() const
{
    constexpr int most = 400;
    const QString wanted = name();
    // For a picker row, focus on the row itself isn't enough. Tab goes on until another view with
    // the same label has the focus, or a heading with that name is on the screen.
    const bool opensPicker = view_->accessibilityTraits() & TraitPickerRow;
    const auto isReached = [&] {
        const UIView *const focused = focusedControl();
        if (opensPicker)
            return (focused && focused != view_.get() && focused->accessibilityLabel() == wanted)
                || driver_->sees({QAccessible::Heading, wanted});
        // While the list scrolls, another view may have taken its place.
        const bool isReplaced = !view_->window() || name() != wanted;
        // A view that can't be operated itself counts as reached when the focus is on a view
        // around it.
        return focused
            && (focused == view_.get() || (!isOperable(*view_) && view_->isDescendantOf(focused))
                || (isReplaced && focused->accessibilityLabel() == wanted));
    };
    QStringList reached;
    for (int presses = 0; !isReached(); ++presses) {
        // Without a limit, a control outside the Tab order would keep the loop running forever.
        // After 400 presses, mid(350) leaves the last 50 stops for the message.
        if (presses == most)
            fail(QStringLiteral("Tab doesn't reach \"%1\". It goes to %2")
                     .arg(wanted, reached.mid(most - 50).join(", ")));
        const UIView *const focused = focusedControl();
        reached << (focused ? focused->accessibilityLabel() : QStringLiteral("nothing"));
        UIApplication::shared().sendKey(QKeyEvent(QEvent::KeyPress, Qt::Key_Tab, Qt::NoModifier));
        driver_->wait(Clock::frameTime);
    }
}

void Control::step(bool up) const
{
    if (driver_->input() == Driver::Input::Keyboard) {
        const bool isWheel = typeName(typeid(*view_)) == "PickerWheel";
        // In a form, Tab leaves the picker.
        constexpr int mostWheels = 5;
        for (int wheel = 0; isWheel && wheel < mostWheels && focusedControl() != view_.get(); ++wheel)
            driver_->press(Qt::Key_Right);
        // Presses nothing if Right has already brought the focus to the wheel. The key that
        // follows raises a wheel with Down and other controls with Up: with up true and isWheel
        // false, the comparison is false and picks Up.
        reachWithTab();
        // The rows of a wheel follow each other downwards.
        driver_->press(up == isWheel ? Qt::Key_Down : Qt::Key_Up);
    } else {
        // There is no finger gesture for a step, so finger and screen reader share this action.
        up ? view_->accessibilityIncrement() : view_->accessibilityDecrement();
        driver_->settle();
    }
}

// Climbs from the view through its accessible parents to the first that offers press, toggle or
// focus, preferred in that order. A nearer view wins even if it only offers focus.
void Control::pressWithScreenReader() const
{
    for (UIView *view = view_.get(); view; view = accessibleParent(*view)) {
        QAccessibleActionInterface *const actions = AccessibleView::of(*view)->actionInterface();
        const QStringList names = actions->actionNames();
        for (const QString &action :
             {QAccessibleActionInterface::pressAction(), QAccessibleActionInterface::toggleAction(),
              QAccessibleActionInterface::setFocusAction()}) {
            if (names.contains(action)) {
                actions->doAction(action);
                return driver_->settle();
            }
        }
    }
    fail(QStringLiteral("\"%1\" has no action").arg(name()));
}

void Control::tap() const
{
    if (driver_->input() == Driver::Input::Keyboard) {
        reachWithTab();
        // For text fields, search fields and picker rows, reaching them is the whole tap.
        if (!(view_->accessibilityTraits() & (TraitTextField | TraitSearchField | TraitPickerRow)))
            driver_->press(Qt::Key_Return);
        return;
    }
    if (driver_->input() == Driver::Input::ScreenReader)
        return pressWithScreenReader();
    // Read before settle(), since the name is needed to find the successor if the view is replaced
    // meanwhile.
    const QString wanted = name();
    view_->scrollIntoView(view_->bounds());
    driver_->settle();
    if (!view_->window()) // a response has replaced it
        return driver_->find(wanted).tap();
    const QPointF middle = frame().center();
    const UIView *hit = UIApplication::shared().hitTest(middle);
    // The hit view may lie inside the control, as a label in a button does, or around it.
    if (!hit || !(hit->isDescendantOf(view_.get()) || view_->isDescendantOf(hit)))
        fail(QStringLiteral("\"%1\" can't be tapped: %2 is in front")
                 .arg(name(), hit ? typeName(typeid(*hit)) : "nothing"));
    // Starts over after the wait, because the view may have moved or been replaced, which makes
    // the point and the hit view stale.
    if (HastyTaps::shared().isHasty(*hit, middle)) {
        driver_->wait(0.1);
        return tap();
    }
    driver_->tap(middle);
    driver_->settle();
}

void Control::type(const QString &text) const
{
    // Has to come first, as Driver::type() sends the text to whatever has the focus.
    tap();
    driver_->type(text);
}
