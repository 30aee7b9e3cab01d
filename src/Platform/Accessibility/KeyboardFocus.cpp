#include "Platform/Accessibility/KeyboardFocus.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleView.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"

#include <QKeyEvent>

#include <set>

static constexpr unsigned typingTraits = TraitTextField | TraitSearchField;

void KeyboardFocus::install()
{
    PluggedIn<FocusNavigation>::set(std::make_shared<KeyboardFocus>());
}

KeyboardFocus::KeyboardFocus()
{
    responderChanges_ = NotificationCenter::observe(UIFirstResponderDidChangeNotification,
                                                    [this](const Notification &) { followFirstResponder(); });
}

// In reading order.
static std::vector<std::shared_ptr<UIView>> focusableControls()
{
    std::vector<std::shared_ptr<UIView>> controls;
    for (const UIView *window : accessibleWindows())
        std::ranges::move(accessibleDescendants(*window), std::back_inserter(controls));
    std::erase_if(controls, [](const auto &view) { return !isOperable(*view) || view->bounds().isEmpty(); });
    return controls;
}

static UIResponder *firstResponder()
{
    const UIWindow *window = UIApplication::shared().keyWindow();
    return window ? window->firstResponder() : nullptr;
}

static bool isWheel(const UIView &view)
{
    return view.canBecomeFirstResponder() && (view.accessibilityTraits() & TraitAdjustable);
}

// Whether the wheel belongs to the picker that replaces the keyboard for this responder.
static bool isInPlaceOfKeyboard(const UIView &wheel, const UIResponder &responder)
{
    const auto controller = responder.inputViewController();
    const std::shared_ptr<UIView> input = controller ? controller->view() : responder.inputView();
    return input && wheel.isDescendantOf(input.get()) && isWheel(wheel);
}

// The wheel that was chosen last, or else the first.
UIView *KeyboardFocus::wheelInPlaceOfKeyboard(const UIResponder &responder, const Controls &controls) const
{
    UIView *found = nullptr;
    for (const auto &view : controls) {
        if (isInPlaceOfKeyboard(*view, responder) && (!found || wheel_ == view.get()))
            found = view.get();
    }
    return found;
}

bool KeyboardFocus::chooseWheel(UIView &wheel)
{
    const UIResponder *const first = firstResponder();
    if (!first || !isInPlaceOfKeyboard(wheel, *first))
        return false;
    wheel_ = &wheel;
    UIScreen::main().requestFrame();
    return true;
}

// The focus

UIView *KeyboardFocus::focusedView()
{
    const Controls controls = focusableControls();
    const auto isThere = [&](const Weak<UIView> &view) {
        return std::ranges::any_of(controls, [&](const auto &control) { return control.get() == view.get(); });
    };
    UIResponder *const first = firstResponder();
    const bool isTyping = !focused_.empty() && static_cast<UIResponder *>(focused_.back().get()) == first;
    if (UIView *const wheel =
            first && (focused_.empty() || isTyping) ? wheelInPlaceOfKeyboard(*first, controls) : nullptr)
        return wheel;
    if (!focused_.empty() && isThere(focused_.back()))
        return focused_.back().get();
    if (first)
        return nullptr;
    const auto earlier = std::find_if(focused_.rbegin(), focused_.rend(), isThere);
    if (earlier != focused_.rend())
        return earlier->get();
    const auto wheel = std::ranges::find_if(controls, [](const auto &view) { return isWheel(*view); });
    return wheel == controls.end() ? nullptr : wheel->get();
}

void KeyboardFocus::followFirstResponder()
{
    if (auto *const view = dynamic_cast<UIView *>(firstResponder()))
        remember(*view);
}

void KeyboardFocus::remember(UIView &view)
{
    constexpr size_t most = 20;
    std::erase_if(focused_, [&](const auto &other) { return !other || other == &view; });
    focused_.emplace_back(&view);
    if (focused_.size() > most)
        focused_.erase(focused_.begin());
    UIScreen::main().requestFrame();
}

void KeyboardFocus::pointerPressed()
{
    const UIResponder *const first = firstResponder();
    std::erase_if(focused_, [&](const auto &view) { return static_cast<const UIResponder *>(view.get()) != first; });
    if (std::exchange(showsFocus_, false))
        UIScreen::main().requestFrame();
}

bool KeyboardFocus::moveTo(const std::shared_ptr<UIView> &view)
{
    showsFocus_ = true;
    view->scrollIntoView(view->bounds());
    if (chooseWheel(*view))
        return true;
    UIResponder *const before = firstResponder();
    const bool takesKeys = (view->accessibilityTraits() & (typingTraits | TraitAdjustable));
    if (takesKeys && view->becomeFirstResponder())
        return true; // or the responder that has replaced it
    // A control in a picker's toolbar would disappear with the picker.
    const auto *typing = dynamic_cast<UIView *>(before);
    if (typing && typing->window() == view->window() && isOperable(*typing))
        before->resignFirstResponder();
    remember(*view);
    return true;
}

// Keys

bool KeyboardFocus::pressWithKey(const QKeyEvent &event)
{
    const bool presses = event.key() == Qt::Key_Return || event.key() == Qt::Key_Enter || event.key() == Qt::Key_Space;
    UIView *const view = presses && event.modifiers() == Qt::NoModifier ? focusedView() : nullptr;
    if (!view || view->isFirstResponder() || (view->accessibilityTraits() & TraitAdjustable)
        || UIApplication::shared().isIgnoringInteractionEvents())
        return false;
    showsFocus_ = true;
    AccessibleView::of(*view)->doAction(QAccessibleActionInterface::pressAction());
    return true;
}

bool KeyboardFocus::moveWithKey(const QKeyEvent &event)
{
    if (event.modifiers() & (Qt::ControlModifier | Qt::AltModifier | Qt::MetaModifier))
        return false;
    switch (event.key()) {
    case Qt::Key_Tab: return moveToNext(event.modifiers() & Qt::ShiftModifier);
    case Qt::Key_Backtab: return moveToNext(true);
    case Qt::Key_Left:
    case Qt::Key_Right:
    case Qt::Key_Up:
    case Qt::Key_Down: return adjust(event.key()) || moveInDirection(event.key()) || scroll(event.key());
    case Qt::Key_PageUp:
    case Qt::Key_PageDown:
    case Qt::Key_Home:
    case Qt::Key_End: return scroll(event.key());
    default: return false;
    }
}

// The list around a control, which creates only its visible rows.
static UIView *listAround(const UIView &view)
{
    UIView *around = view.superview();
    while (around && !(around->accessibilityTraits() & TraitList))
        around = around->superview();
    return around;
}

// The first control, or the last one.
static std::shared_ptr<UIView> outermostControl(bool isLast, const UIView *container = nullptr)
{
    std::vector<std::shared_ptr<UIView>> controls = focusableControls();
    std::erase_if(controls, [&](const auto &view) { return container && !view->isDescendantOf(container); });
    return controls.empty() ? nullptr : isLast ? controls.back() : controls.front();
}

// After the last control, Tab starts again at the beginning of the screen, and so do its lists.
static void rewindLists(bool toEnd)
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

bool KeyboardFocus::moveToNext(bool goesBack)
{
    const auto keptAlive = focusedView() ? sharedPointerTo(*focusedView()) : nullptr;
    const auto *first = dynamic_cast<UIView *>(firstResponder());
    const UIView *const from = keptAlive ? keptAlive.get() : first;
    const auto next = [&]() -> std::shared_ptr<UIView> {
        const Controls controls = focusableControls();
        if (controls.empty())
            return nullptr;
        const auto present = std::ranges::find(controls, from, &std::shared_ptr<UIView>::get);
        if (present == controls.end())
            return goesBack ? controls.back() : controls.front();
        const size_t count = controls.size(), index = size_t(present - controls.begin());
        return controls[(index + (goesBack ? count - 1 : 1)) % count];
    };
    const std::shared_ptr<UIView> beyond = next();
    std::shared_ptr<UIView> found = beyond;
    if (UIView *const list = from ? listAround(*from) : nullptr) {
        // Scroll in small steps, so that no row is skipped.
        const double step = list->bounds().height() / 4 * (goesBack ? -1 : 1);
        while (found && !found->isDescendantOf(list) && list->scrollBy({0, step}, false)) {
            list->layoutIfNeeded();
            // Once the present row has been scrolled away, all others follow it.
            found = from->window() ? next() : outermostControl(goesBack, list);
            if (!found)
                found = beyond;
        }
    }
    if (found && from && found == outermostControl(goesBack)) {
        rewindLists(goesBack);
        found = outermostControl(goesBack);
    }
    return found && moveTo(found);
}

// Moves between the controls of one container, such as a list, a calendar or a row of segments.
bool KeyboardFocus::moveInDirection(int key)
{
    const UIView *const from = focusedView();
    if (!from)
        return false;
    const bool isAcross = key == Qt::Key_Left || key == Qt::Key_Right;
    const double way = key == Qt::Key_Left || key == Qt::Key_Up ? -1 : 1;
    const UIView *const list = listAround(*from);
    const UIView *const container = list ? list : accessibleParent(*from);
    const auto nearest = [&] {
        const QRectF start = accessibleFrame(*from);
        std::pair<double, std::shared_ptr<UIView>> best;
        for (const auto &view : focusableControls()) {
            const QRectF frame = accessibleFrame(*view);
            const QPointF distance = frame.center() - start.center();
            const double ahead = way * (isAcross ? distance.x() : distance.y());
            const double aside = std::abs(isAcross ? distance.y() : distance.x());
            const double reach = isAcross ? (start.height() + frame.height()) / 2 : HUGE_VAL;
            if (view.get() == from || !view->isDescendantOf(container) || ahead < 1 || aside >= reach)
                continue;
            if (const double cost = ahead + 2 * aside; !best.second || cost < best.first)
                best = {cost, view};
        }
        return best.second;
    };
    std::shared_ptr<UIView> found = nearest();
    if (!found && !isAcross && list
        && const_cast<UIView *>(list)->scrollBy({0, way * from->bounds().height()}, false)) {
        const_cast<UIView *>(list)->layoutIfNeeded();
        found = nearest();
        if (!found)
            return true; // it has scrolled
    }
    return found && moveTo(found);
}

bool KeyboardFocus::adjust(int key)
{
    UIView *const view = focusedView();
    if (!view || !(view->accessibilityTraits() & TraitAdjustable))
        return false;
    const int right = view->isRightToLeft() ? Qt::Key_Left : Qt::Key_Right;
    key == right || key == Qt::Key_Up ? view->accessibilityIncrement() : view->accessibilityDecrement();
    return true;
}

bool KeyboardFocus::scroll(int key)
{
    constexpr double line = 60, end = 1e7;
    UIView *view = focusedView();
    const QPointF middle = UIScreen::main().bounds().center();
    for (view = view ? view : UIApplication::shared().hitTest(middle); view; view = view->superview()) {
        const double page = view->bounds().height() * 0.9;
        const auto delta = [&]() -> QPointF {
            switch (key) {
            case Qt::Key_Left: return {-line, 0};
            case Qt::Key_Right: return {line, 0};
            case Qt::Key_Up: return {0, -line};
            case Qt::Key_Down: return {0, line};
            case Qt::Key_PageUp: return {0, -page};
            case Qt::Key_PageDown: return {0, page};
            default: return {0, key == Qt::Key_Home ? -end : end};
            }
        };
        if (view->scrollBy(delta(), false))
            return true;
    }
    return false;
}
