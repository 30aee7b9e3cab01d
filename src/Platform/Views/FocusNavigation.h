#pragma once

class QKeyEvent;
class UIView;

// The accessibility trait of the keys of the keyboard on the screen, which never have the focus.
constexpr unsigned TraitKeyboardKey = 1 << 16;
// The accessibility trait of a form's row whose value is chosen in a picker, which opens when Tab reaches the row.
constexpr unsigned TraitPickerRow = 1 << 17;
// The accessibility trait of a view that is read after its siblings, wherever it moves to.
constexpr unsigned TraitReadLast = 1 << 18;
// The accessibility trait of a map, which stays where it is when Tab reaches one of its controls.
constexpr unsigned TraitMap = 1 << 19;

// Moves the keyboard focus between controls. Provided by the accessibility layer, which knows their reading order.
class FocusNavigation
{
public:
    virtual ~FocusNavigation() = default;
    // The control that receives keys. Null if the first responder does.
    virtual UIView *focusedView() { return nullptr; }
    virtual bool isFocused(const UIView &) const { return false; }
    // Whether the focus was last moved by a key, so that it must be visible.
    virtual bool showsFocus() const { return false; }
    // Presses the focused control. Called before the responders see the key.
    virtual bool pressWithKey(const QKeyEvent &) { return false; }
    // Moves the focus or scrolls. Called if no responder has handled the key.
    virtual bool moveWithKey(const QKeyEvent &) { return false; }
    // Does what Tab does on the control, for a form that has handled the key.
    virtual void moveOnFrom(UIView &, bool /*goesBack*/) {}
    // Moves the focus within the picker that replaces the keyboard, whose text field stays the first responder. Returns
    // false for any other wheel.
    virtual bool chooseWheel(UIView &) { return false; }
    // The view, which may contain a control with the focus, is about to be removed from its superview.
    virtual void willRemove(const UIView &) {}
    // A mouse or finger takes the focus away from a control.
    virtual void pointerPressed() {}
};
