#include "Platform/Accessibility/KeyboardFocus.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Accessibility/AccessibleView.h"
#include "Platform/Accessibility/ListsAroundFocus.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"

#include <QKeyEvent>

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

static std::vector<std::shared_ptr<UIView>> accessibleElements()
{
    std::vector<std::shared_ptr<UIView>> elements;
    for (const UIView *window : accessibleWindows())
        std::ranges::move(accessibleDescendants(*window), std::back_inserter(elements));
    return elements;
}

static bool isBackdrop(const std::shared_ptr<UIView> &view)
{
    return dynamic_cast<const PopoverBackdrop *>(view.get());
}

// In reading order. Escape closes a popover, so that its backdrop isn't needed.
static std::vector<std::shared_ptr<UIView>> focusableControls()
{
    std::vector<std::shared_ptr<UIView>> controls = accessibleElements();
    std::erase_if(controls,
                  [](const auto &view) { return !isOperable(*view) || view->bounds().isEmpty() || isBackdrop(view); });
    // A row around a field, slider or switch is the same to the user as what it contains.
    const auto isSameAsNext = [](const auto &view, const auto &next) {
        const bool isButton = view->accessibilityTraits() & (TraitButton | TraitLink);
        return !isButton && (next->accessibilityTraits() & (typingTraits | TraitAdjustable | TraitSwitch))
            && next->isDescendantOf(view.get()) && view->accessibilityLabel().contains(next->accessibilityLabel());
    };
    for (auto view = controls.begin(); controls.end() - view > 1;)
        view = isSameAsNext(view[0], view[1]) ? controls.erase(view) : view + 1;
    return controls;
}

static UIResponder *firstResponder()
{
    const UIWindow *window = UIApplication::shared().keyWindow();
    return window ? window->firstResponder() : nullptr;
}

// Unlike the handle of a slider, a wheel takes touches.
static bool isWheel(const UIView &view)
{
    return view.canBecomeFirstResponder() && view.isUserInteractionEnabled()
        && (view.accessibilityTraits() & TraitAdjustable);
}

// Whether the control belongs to what replaces the keyboard for this responder.
static bool isInPlaceOfKeyboard(const UIView &control, const UIResponder &responder)
{
    const auto controller = responder.inputViewController();
    const std::shared_ptr<UIView> input = controller ? controller->view() : responder.inputView();
    return input && control.isDescendantOf(input.get());
}

// The wheel that was chosen last, or else the first. Without wheels, such as in a list of requests to the property, it
// is the latest control, or else the first, but not after a click: Return mustn't press what isn't marked.
UIView *KeyboardFocus::choiceInPlaceOfKeyboard(const UIResponder &responder, Controls controls)
{
    std::erase_if(controls, [&](const auto &view) { return !isInPlaceOfKeyboard(*view, responder); });
    UIView *wheel = nullptr;
    for (const auto &view : controls) {
        if (isWheel(*view) && (!wheel || wheel_ == view.get()))
            wheel = view.get();
    }
    if (wheel || !showsFocus_ || controls.empty())
        return wheel;
    for (auto earlier = focused_.rbegin(); earlier != focused_.rend(); ++earlier) {
        if (UIView *const view = earlier->findIn(controls))
            return view;
    }
    return controls.front().get();
}

bool KeyboardFocus::chooseWheel(UIView &wheel)
{
    const UIResponder *const first = firstResponder();
    if (!first || !isWheel(wheel) || !isInPlaceOfKeyboard(wheel, *first))
        return false;
    wheel_ = &wheel;
    followFirstResponder(); // or Tab would stay on a button beside the wheel
    return true;
}

// The focus

static bool isViewOfScreen(const UIView &view)
{
    return dynamic_cast<const UIViewController *>(view.nextResponder());
}

// Null outside of screens.
static const UIView *screenAround(const UIView *view)
{
    while (view && !isViewOfScreen(*view))
        view = view->superview();
    return view;
}

// In the visible part of the container.
static QPointF centerIn(const UIView &container, const UIView &view)
{
    return view.convertRectTo(view.bounds(), &container).center() - container.bounds().topLeft();
}

static bool isInBar(const UIView &view)
{
    const UIView *around = &view;
    while (around && !(around->accessibilityTraits() & (TraitToolbar | TraitTabBar)))
        around = around->superview();
    return around;
}

// Whether its container, such as a navigation controller, now shows another page.
static bool isOnCoveredPage(const UIView *view)
{
    while (view && view->superview())
        view = view->superview();
    const auto *page = view ? dynamic_cast<const UIViewController *>(view->nextResponder()) : nullptr;
    UIViewController *const container = page ? page->parentViewController() : nullptr;
    return container && container->isViewLoaded() && container->view()->window();
}

static const UIView &rowOf(const UIView &view, const UIView &container)
{
    const UIView *row = &view;
    while (row->superview() != &container)
        row = row->superview();
    return *row;
}

// After an update, the focus is at the same place of the same row, or else on the nearest row. Outside of lists, only a
// control of the same name takes the place of another.
UIView *KeyboardFocus::Focus::findIn(const Controls &controls)
{
    if (!container) {
        const auto found = std::ranges::find(controls, control.get(), &std::shared_ptr<UIView>::get);
        return found == controls.end() ? nullptr : found->get();
    }
    const auto distance = [](const QPointF &a, const QPointF &b) { return (a - b).manhattanLength(); };
    const bool isList = container->accessibilityTraits() & TraitList;
    std::tuple<bool, double, double> least;
    UIView *best = nullptr;
    for (const auto &view : controls) {
        if (view == container.lock() || !view->isDescendantOf(container.get())
            || (!isList && view->accessibilityLabel() != name))
            continue;
        const UIView &around = rowOf(*view, *container.get());
        const bool isOtherRow = around.accessibilityLabel() != row;
        const std::tuple cost(isOtherRow, isOtherRow ? 0 : distance(centerIn(around, *view), centerInRow),
                              distance(centerIn(*container.get(), *view), center));
        if (!best || cost < least) {
            least = cost;
            best = view.get();
        }
    }
    if (best && !std::get<0>(least)) {
        control = best;
        container = nullptr;
    }
    return best;
}

UIView *KeyboardFocus::focusedView()
{
    UIView *const view = find();
    current_ = view;
    return view;
}

// The row of a control that can't be pressed at present.
static UIView *rowAround(const UIView *control, const std::vector<std::shared_ptr<UIView>> &controls)
{
    for (const UIView *around = control; around; around = around->superview()) {
        if (const auto row = std::ranges::find(controls, around, &std::shared_ptr<UIView>::get); row != controls.end())
            return row->get();
    }
    return nullptr;
}

UIView *KeyboardFocus::find()
{
    const Controls controls = focusableControls();
    UIResponder *const first = firstResponder();
    UIView *const latest = focused_.empty() ? nullptr : focused_.back().findIn(controls);
    if (latest && latest != first)
        return latest;
    if (first) {
        // Who answers a question of the property stays at its message. Return mustn't press a request next. While
        // the field in a row is edited, the keys belong to its picker instead.
        const UIView *const control = latest || focused_.empty() ? nullptr : focused_.back().control.get();
        if (UIView *const row = control == first ? nullptr : rowAround(control, controls))
            return row;
        UIView *const choice = choiceInPlaceOfKeyboard(*first, controls);
        return choice ? choice : latest;
    }
    const bool isOnNextPage = !focused_.empty() && isOnCoveredPage(focused_.back().control.get());
    for (auto earlier = focused_.rbegin(); earlier != focused_.rend(); ++earlier) {
        UIView *const view = earlier->findIn(controls);
        if (view && !(isOnNextPage && isInBar(*view)))
            return view;
    }
    const auto wheel = std::ranges::find_if(controls, [](const auto &view) { return isWheel(*view); });
    return wheel == controls.end() ? presentChoice(controls) : wheel->get();
}

// Where the keys start in a popover or a sheet with a calendar or a list of options. After a click they begin with the
// next key, so that Return doesn't press what isn't marked.
UIView *KeyboardFocus::presentChoice(const Controls &controls) const
{
    if (!showsFocus_ || std::ranges::none_of(accessibleElements(), isBackdrop))
        return nullptr;
    const auto choice = std::ranges::find_if(controls, [](const auto &view) {
        return (view->accessibilityTraits() & (TraitSelected | TraitSwitch)) == TraitSelected && !isInBar(*view);
    });
    return choice == controls.end() ? nullptr : choice->get();
}

void KeyboardFocus::willRemove(const UIView &view)
{
    for (Focus &focus : focused_) {
        const UIView *around = focus.control.get();
        while (around && around != &view && !isViewOfScreen(*around))
            around = around->superview();
        if (around != &view || focus.container)
            continue;
        // A screen that is removed with its control gets the focus back when it returns. The same goes for an overlay
        // and for the screen's part of a bar: "Close" and "Back" are other controls on the next screen.
        const bool isPartOfBar = &view != focus.control.get() && isInBar(*view.superview());
        const bool isOverlay = view.accessibilityViewIsModal() || view.accessibilityElementsHidden();
        if (isViewOfScreen(view) || isOverlay || isPartOfBar)
            continue;
        focus.container = view.superview();
        focus.name = focus.control->accessibilityLabel();
        focus.row = view.accessibilityLabel();
        focus.center = centerIn(*view.superview(), *focus.control.get());
        focus.centerInRow = centerIn(view, *focus.control.get());
    }
}

void KeyboardFocus::followFirstResponder()
{
    if (auto *const view = dynamic_cast<UIView *>(firstResponder()))
        remember(*view);
}

void KeyboardFocus::remember(UIView &view)
{
    constexpr int most = 20;
    std::erase_if(focused_,
                  [&](const Focus &other) { return (!other.control && !other.container) || other.control == &view; });
    focused_.push_back({.control = &view});
    current_ = &view;
    // Other screens keep their places, however much of this one is seen.
    const auto isOnSameScreen = [screen = screenAround(&view)](const Focus &focus) {
        return screenAround((focus.container ? focus.container : focus.control).get()) == screen;
    };
    if (std::ranges::count_if(focused_, isOnSameScreen) > most)
        focused_.erase(std::ranges::find_if(focused_, isOnSameScreen));
    UIScreen::main().requestFrame();
}

void KeyboardFocus::pointerPressed()
{
    const UIResponder *const first = firstResponder();
    std::erase_if(focused_,
                  [&](const Focus &focus) { return static_cast<const UIResponder *>(focus.control.get()) != first; });
    if (std::exchange(showsFocus_, false))
        UIScreen::main().requestFrame();
}

bool KeyboardFocus::moveTo(const std::shared_ptr<UIView> &view)
{
    showsFocus_ = true;
    reveal(*view);
    if (chooseWheel(*view))
        return true;
    UIWindow *const window = view->window();
    if (!window)
        return false;
    const UIWindow::FocusChange keepsKeyboard(*window);
    // A control in a picker's toolbar would disappear with the picker.
    auto *const typing = dynamic_cast<UIView *>(firstResponder());
    if (typing && typing != view.get() && typing->window() == window && isOperable(*typing) && !isHidden(*typing)) {
        if (!typing->resignFirstResponder()) {
            reveal(*typing); // its text isn't accepted
            return true;
        }
        window->layoutIfNeeded();
        if (!std::ranges::count(focusableControls(), view))
            return false;
    }
    const bool takesKeys = (view->accessibilityTraits() & (typingTraits | TraitAdjustable));
    if (!takesKeys || !view->becomeFirstResponder())
        remember(*view);
    return true;
}

void KeyboardFocus::moveOnFrom(UIView &control, bool goesBack)
{
    // What was typed or chosen may have reloaded the list, which then adds its rows again.
    if (UIWindow *const window = UIApplication::shared().keyWindow())
        window->layoutIfNeeded();
    if (control.window())
        remember(control);
    moveToNext(goesBack);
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
    remember(*view); // or a later control that was disabled takes the focus back if this press enables it
    AccessibleView::of(*view)->doAction(QAccessibleActionInterface::pressAction());
    return true;
}

bool KeyboardFocus::moveWithKey(const QKeyEvent &event)
{
    if (event.modifiers() & (Qt::ControlModifier | Qt::AltModifier | Qt::MetaModifier))
        return false;
    const bool hadFocus = current_ != nullptr, showedFocus = std::exchange(showsFocus_, true);
    const bool isTab = event.key() == Qt::Key_Tab || event.key() == Qt::Key_Backtab;
    // After a click, Tab first marks where the keys start.
    if (UIView *const start = isTab && !hadFocus ? focusedView() : nullptr)
        return moveTo(sharedPointerTo(*start));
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
    default: showsFocus_ = showedFocus; return false;
    }
}

// The first control, or the last one.
static std::shared_ptr<UIView> outermostControl(bool isLast, const UIView *list = nullptr)
{
    std::vector<std::shared_ptr<UIView>> controls = focusableControls();
    std::erase_if(controls, [&](const auto &view) { return list && !isInSight(*view, *list); });
    return controls.empty() ? nullptr : isLast ? controls.back() : controls.front();
}

bool KeyboardFocus::moveToNext(bool goesBack)
{
    auto *const first = dynamic_cast<UIView *>(firstResponder());
    UIView *from = focusedView();
    // Tab leaves a picker in place of the keyboard as a whole, for the control beside its field.
    const auto picker = first ? first->inputView() : nullptr;
    if (!from || (picker && from->isDescendantOf(picker.get())))
        from = first;
    const auto keptAlive = from ? sharedPointerTo(*from) : nullptr;
    // Null at the end.
    const auto next = [&]() -> std::shared_ptr<UIView> {
        Controls controls = focusableControls();
        if (goesBack)
            std::ranges::reverse(controls);
        const auto present = std::ranges::find(controls, from, &std::shared_ptr<UIView>::get);
        if (present == controls.end())
            return controls.empty() ? nullptr : controls.front();
        return controls.end() - present > 1 ? present[1] : nullptr;
    };
    // Its view may show another row now.
    const auto isScrolledAway = [&] {
        return !from->window() || std::ranges::any_of(focused_, [&](const Focus &focus) {
            return focus.control == from && focus.container;
        });
    };
    const std::shared_ptr<UIView> beyond = next();
    std::shared_ptr<UIView> found = beyond;
    for (const auto &list : listsAround(from)) {
        // Scroll in small steps, so that no row is skipped.
        const double step = list->bounds().height() / 4 * (goesBack ? -1 : 1);
        while ((!found || !isInSight(*found, *list)) && list->scrollBy({0, step}, false)) {
            list->layoutIfNeeded();
            // Once the present row has been scrolled away, all others follow it.
            found = isScrolledAway() ? outermostControl(goesBack, list.get()) : next();
        }
        if (found && isInSight(*found, *list))
            break;
    }
    if (!found)
        found = beyond;
    if (!found) {
        rewindLists(goesBack);
        found = outermostControl(goesBack);
    }
    if (found && !moveTo(found)) {
        found = next();
        if (!found || !moveTo(found))
            return false;
    }
    if (found && (found->accessibilityTraits() & TraitPickerRow) && focusedView() == found.get())
        AccessibleView::of(*found)->doAction(QAccessibleActionInterface::pressAction());
    return found != nullptr;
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
            if (view.get() == from || !view->isDescendantOf(container) || ahead < 1 || aside >= reach
                || (list && !isInSight(*view, *list)))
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

// Returns what has scrolled.
static UIView *scrollAround(UIView *view, int key)
{
    constexpr double line = 60, end = 1e7;
    for (; view; view = view->superview()) {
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
            return view;
    }
    return nullptr;
}

bool KeyboardFocus::moveToEndOf(UIView &list, bool isLast, const QString &nameBefore)
{
    constexpr double end = 1e7;
    constexpr int most = 20;
    const UIView *const before = current_.get();
    // The list measures its rows when it shows them, which moves its end.
    for (int pass = 0; pass < most && (pass == 0 || list.scrollBy({0, isLast ? end : -end}, false)); ++pass)
        list.layoutIfNeeded();
    const std::shared_ptr<UIView> found = outermostControl(isLast, &list);
    // Its view may show another row now.
    if (found && found.get() == before && found->accessibilityLabel() != nameBefore)
        announceToAccessibility(found->accessibilityLabel());
    return found && moveTo(found);
}

bool KeyboardFocus::scroll(int key)
{
    UIView *const focused = focusedView();
    UIView *const list = focused ? listAround(*focused) : nullptr;
    const QString name = focused ? focused->accessibilityLabel() : QString();
    // The selected day, at which a calendar starts, may be scrolled away.
    if (list)
        remember(*focused);
    const bool isForEnd = key == Qt::Key_Home || key == Qt::Key_End;
    if (const UIView *const scrolled = focused ? scrollAround(focused, key) : nullptr)
        return !isForEnd || scrolled != list || moveToEndOf(*list, key == Qt::Key_End, name);
    // With the focus on a toolbar, these keys scroll the list beside it.
    const bool isForWholeScreen = isForEnd || key == Qt::Key_PageUp || key == Qt::Key_PageDown;
    if ((!focused || isForWholeScreen)
        && scrollAround(UIApplication::shared().hitTest(UIScreen::main().bounds().center()), key))
        return true;
    return isForEnd && list && moveToEndOf(*list, key == Qt::Key_End, name);
}
