#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "Platform/Foundation/Weak.h"

#include <QRectF>

class InputDock;
class InputWindow;
class KeyboardView;
class UIResponder;
class UITextInput;
class UIView;
class UIViewController;

// Shows the first responder's keyboard or input view at the bottom of the screen, with its accessory view on top. Posts
// notifications before it moves; see UIKeyboardNotifications.h.
class UIKeyboard : public Object
{
public:
    static UIKeyboard &shared();
    ~UIKeyboard() override;

    // The final frame in screen coordinates; empty while hidden.
    const QRectF &frame() const { return frame_; }

    // Whether text inputs show keys on the screen: not while the user types on a real keyboard. The text that is being
    // edited follows only with updateKeys(). Call that after a press: earlier, another control would be below the
    // finger when it is lifted.
    bool areKeysEnabled() const { return areKeysEnabled_; }
    void setKeysEnabled(bool enabled) { areKeysEnabled_ = enabled; }
    void updateKeys();

    // Called by text inputs when the text before the caret has changed.
    void textChanged();

private:
    struct Content;

    UIKeyboard();
    void follow();
    bool giveFocusBack();
    Content contentFor(UIResponder &responder);
    UIResponder *responderAfter(const UIResponder &responder) const;
    void show(const Content &content, bool isForAnother);
    void moveTo(const QRectF &frame, bool isShown);
    QRectF wantedFrame() const;
    void accessoryChanged();
    void followDrag(const QVariantMap &info);

    Weak<UIResponder> responder_;
    Weak<UIResponder> accessoryOwner_;
    // The last persistent accessory bar and its owner.
    Weak<UIView> bar_;
    Weak<UIResponder> barOwner_;
    std::shared_ptr<InputWindow> window_;
    std::shared_ptr<InputDock> dock_;
    std::shared_ptr<KeyboardView> keys_;
    bool areKeysEnabled_ = true;
    bool showsKeys_ = true;                        // for the text that is being edited
    std::shared_ptr<UIViewController> controller_; // the input view controller, if any
    QRectF frame_; // null while it is hidden, and without height while it is only a collapsed bar
    int movements_ = 0;
    Subscriptions watching_;
};
