/*
 * Declares the keyboard view with its target, its layout state and the state of the one key being
 * held.
 */
#pragma once

#include "Platform/TextInput/Keyboard/KeyView.h"
#include "Platform/TextInput/Keyboard/KeyboardArrangement.h"

class KeyBalloon;
class UITextInput;

// The on-screen keyboard.
class KeyboardView : public UIView
{
public:
    KeyboardView();

    static double heightOn(const QSizeF &screen);

    // Sets the text input and the responder that receive the keys.
    void attachTo(UITextInput &input, UIResponder &responder);
    void textChanged();

    void layoutSubviews() override;
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesMoved(const UITouches &touches, const UIEvent &event) override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    void touchesCancelled(const UITouches &touches, const UIEvent &event) override;

private:
    // Next lasts until the text changes, Locked until shift is tapped or another input is
    // attached.
    enum class Capitals { No, Next, Locked };

    // The plain pointer counts only while the responder lives, so use this instead of input_.
    UITextInput *input() const { return responder_ ? input_ : nullptr; }
    const UITextInputTraits &traits() const;
    const KeyboardLanguage &language() const;

    void arrange(KeyboardPlane plane);
    void label();
    KeyView::Label labelFor(const KeyboardKey &key) const;
    KeyView::Look lookOf(const KeyboardKey &key, bool isPad) const;
    QString written(const KeyboardKey &key) const;
    Capitals capitalsAtCaret() const;

    KeyView *keyAt(const QPointF &point) const;
    void press(KeyView *key);
    void offerAlternatives();
    void release(bool isCommitted);
    void perform(const KeyboardKey &key);
    void write(const QString &text);
    void erase();
    void shift();

    UITextInput *input_ = nullptr;
    Weak<UIResponder> responder_;
    // Empty until attachTo(); language() needs at least one entry.
    std::vector<const KeyboardLanguage *> languages_;
    size_t languageIndex_ = 0;
    KeyboardPlane plane_ = KeyboardPlane::Letters;
    Capitals capitals_ = Capitals::No;
    double lastShift_ = 0;

    // Runs parallel to keys_, so both must be changed together.
    std::vector<KeyboardArrangement::Place> places_;
    std::vector<std::shared_ptr<KeyView>> keys_;
    // The size that the places were computed for; layoutSubviews() compares it with the current
    // one.
    QSizeF arrangedFor_;

    // The most recent touch and its key
    std::shared_ptr<UITouch> touch_;
    // Null when no key is held, also while a touch rests on an unusable key.
    std::shared_ptr<KeyView> pressed_;
    std::shared_ptr<KeyBalloon> balloon_;
    bool isChoosing_ = false;
    // The wait for a long press and the repeated deleting that follows it on the Delete key.
    Subscription hold_, repetition_;
};
