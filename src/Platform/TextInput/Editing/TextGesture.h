#pragma once

#include "Platform/TextInput/Editing/TextRange.h"
#include "Platform/Views/Gestures/UIGestureRecognizer.h"

class TextEditor;
class TextMagnifier;

// Touch handling for text. A tap places the caret, a double tap selects a word, a long press drags the caret under a
// magnifier, and the selection handles can be dragged.
class TextGesture : public UIGestureRecognizer
{
public:
    explicit TextGesture(TextEditor &editor);
    ~TextGesture() override;

protected:
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesMoved(const UITouches &touches, const UIEvent &event) override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    bool recognizesTaps() const override { return true; }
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
    QPointF gripOffset_; // from the touch to the dragged caret
    int tapCount_ = 0;
    bool menuWasVisible_ = false;
    std::shared_ptr<TextMagnifier> magnifier_;
};
