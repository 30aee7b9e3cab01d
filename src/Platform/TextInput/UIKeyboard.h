#pragma once

#include "Platform/Foundation/Weak.h"

#include <QRectF>

#include <vector>

class InputDock;
class InputWindow;
class KeyboardView;
class UIResponder;
class UITextInput;
class UIView;
class UIViewController;

// What stands at the bottom of the screen for whoever has the focus: the keyboard or what takes its place, with an
// accessory view on top. It announces itself before it moves; see UIKeyboardNotifications.h.
class UIKeyboard : public Object
{
public:
    static UIKeyboard &shared();
    ~UIKeyboard() override;

    // On the screen, where it stands or is going to; empty while there is none.
    const QRectF &frame() const { return frame_; }

    // For texts: what stands before the caret has changed.
    void textChanged();

private:
    struct Content;

    UIKeyboard();
    void follow();
    bool giveFocusBack();
    Content contentFor(UIResponder &responder);
    void show(const Content &content, bool isForAnother);
    void moveTo(const QRectF &frame, bool isShown);
    QRectF wantedFrame() const;
    void accessoryChanged();

    Weak<UIResponder> responder_;
    Weak<UIResponder> accessoryOwner_;
    std::shared_ptr<InputWindow> window_;
    std::shared_ptr<InputDock> dock_;
    std::shared_ptr<KeyboardView> keys_;
    std::shared_ptr<UIViewController> controller_; // whose view takes the keyboard's place
    QRectF frame_;
    int movements_ = 0;
    std::vector<Subscription> watching_;
};
