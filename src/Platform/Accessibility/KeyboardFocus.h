#pragma once

#include "Platform/Foundation/Subscription.h"
#include "Platform/Foundation/Weak.h"
#include "Platform/Views/FocusNavigation.h"

#include <memory>
#include <vector>

class UIResponder;
class UIView;

// Lets a keyboard reach every accessible control: Tab follows the reading order, the arrow keys move to the nearest
// control in their direction, and Return and Space press.
class KeyboardFocus : public FocusNavigation
{
public:
    // Makes the application use it.
    static void install();

    KeyboardFocus();
    UIView *focusedView() override;
    bool isFocused(const UIView &view) const override { return !focused_.empty() && focused_.back() == &view; }
    bool showsFocus() const override { return showsFocus_; }
    bool pressWithKey(const QKeyEvent &event) override;
    bool moveWithKey(const QKeyEvent &event) override;
    bool chooseWheel(UIView &wheel) override;
    void pointerPressed() override;

private:
    using Controls = std::vector<std::shared_ptr<UIView>>;

    UIView *wheelInPlaceOfKeyboard(const UIResponder &responder, const Controls &controls) const;
    void followFirstResponder();
    void remember(UIView &view);
    bool moveTo(const std::shared_ptr<UIView> &view);
    bool moveToNext(bool goesBack);
    bool moveInDirection(int key);
    bool adjust(int key);
    bool scroll(int key);

    std::vector<Weak<UIView>> focused_; // the latest last; earlier ones get the focus back when a screen closes
    Weak<UIView> wheel_;                // of a picker that replaces the keyboard
    bool showsFocus_ = false;
    Subscription responderChanges_;
};
