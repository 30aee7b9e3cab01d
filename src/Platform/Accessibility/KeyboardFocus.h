#pragma once

#include "Platform/Foundation/Subscription.h"
#include "Platform/Foundation/Weak.h"
#include "Platform/Views/FocusNavigation.h"

#include <QPointF>
#include <QString>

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
    bool isFocused(const UIView &view) const override { return current_ == &view; }
    bool showsFocus() const override { return showsFocus_; }
    bool pressWithKey(const QKeyEvent &event) override;
    bool moveWithKey(const QKeyEvent &event) override;
    bool chooseWheel(UIView &wheel) override;
    void moveOnFrom(UIView &control, bool goesBack) override;
    void willRemove(const UIView &view) override;
    void pointerPressed() override;

private:
    using Controls = std::vector<std::shared_ptr<UIView>>;

    // A control that has or had the focus. When a list reloads or scrolls, another view may take its place.
    struct Focus
    {
        Weak<UIView> control;
        Weak<UIView> container; // from which the control was removed, alone or with its row
        QString name, row;
        QPointF center, centerInRow; // in what is visible of them

        UIView *findIn(const Controls &controls);
    };

    UIView *find();
    UIView *presentChoice(const Controls &controls) const;
    UIView *choiceInPlaceOfKeyboard(const UIResponder &responder, Controls controls);
    void followFirstResponder();
    void remember(UIView &view);
    // Returns false if the view is gone, because ending the earlier field has hidden it.
    bool moveTo(const std::shared_ptr<UIView> &view);
    bool moveToNext(bool goesBack);
    bool moveInDirection(int key);
    bool adjust(int key);
    bool scroll(int key);
    bool moveToEndOf(UIView &list, bool isLast, const QString &nameBefore);

    std::vector<Focus> focused_; // the latest last; earlier ones get the focus back when a screen closes
    Weak<UIView> current_;       // the result of the last focusedView()
    Weak<UIView> wheel_;         // of a picker that replaces the keyboard
    bool showsFocus_ = false;
    Subscription responderChanges_;
};
