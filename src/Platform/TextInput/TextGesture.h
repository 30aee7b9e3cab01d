#pragma once

#include "Platform/TextInput/TextRange.h"
#include "Platform/Views/UIGestureRecognizer.h"

class InputWindow;
class TextEditor;
class TextMagnifier;

// Fingers on a text. A tap sets down the caret and two select a word; a finger that rests carries the caret under a
// magnifier; the ends of a selection can be drawn.
class TextGesture : public UIGestureRecognizer
{
public:
    explicit TextGesture(TextEditor &editor);
    ~TextGesture() override;

protected:
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesMoved(const UITouches &touches, const UIEvent &event) override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    void reset() override;

private:
    enum class Movement { None, Caret, SelectionEnd };

    void act();
    void tap();
    void begin();
    void follow();
    void dragEnded();

    TextEditor &editor_;
    QPointF start_;
    Subscription rest_;
    Movement movement_ = Movement::None;
    qsizetype anchor_ = 0;
    QPointF gripOffset_; // from the finger to the caret it carries
    int tapCount_ = 0;
    bool menuWasVisible_ = false;
    std::shared_ptr<InputWindow> window_;
    std::shared_ptr<TextMagnifier> magnifier_;
};
