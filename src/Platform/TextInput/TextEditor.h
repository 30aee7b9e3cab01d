#pragma once

#include "Platform/TextInput/EditedText.h"
#include "Platform/TextInput/UITextInput.h"
#include "Platform/Views/UIView.h"

class QInputMethodEvent;
class SelectionHandle;
class TextArea;

// What fields and text views have in common: a text, how it looks, what is selected in it, and all ways of writing.
class TextEditor : public UITextInput
{
public:
    const QString &text() const { return document_.string(); }
    // A new text has no attributes of its own. Nobody is asked or told, as by the user's changes.
    virtual void setText(const QString &text) { setAttributedText(text); }
    const AttributedString &attributedText() const { return document_.text(); }
    virtual void setAttributedText(const AttributedString &text);

    // These three hold for the whole text, whatever its attributes say so far.
    const UIFont &font() const { return font_; }
    virtual void setFont(const UIFont &font);
    const QColor &textColor() const { return textColor_; }
    virtual void setTextColor(const QColor &color);
    TextAlignment textAlignment() const { return textAlignment_; }
    virtual void setTextAlignment(TextAlignment alignment);
    // How the next characters look, until the caret is set down elsewhere.
    TextAttributes typingAttributes() const;
    void setTypingAttributes(const TextAttributes &attributes) { typingAttributes_ = attributes; }

    TextRange selectedRange() const { return document_.selection(); }
    void setSelectedRange(const TextRange &range) { moveSelection(range.start, range.end()); }
    // The end that stays when the selection grows, and the one that moves.
    qsizetype selectionAnchor() const { return document_.anchor(); }
    qsizetype selectionCursor() const { return document_.cursor(); }
    void moveSelection(qsizetype anchor, qsizetype cursor);

    // In the coordinates of the view. A view whose caret is not to be seen gives an empty one.
    virtual QRectF caretRectForPosition(qsizetype position) const;
    qsizetype positionAt(const QPointF &point) const;
    const std::shared_ptr<TextArea> &area() const { return area_; }

    // What the keyboard is to be like
    const UITextInputTraits &textInputTraits() const override { return traits_; }
    void setKeyboardType(UIKeyboardType type) { changeTrait(traits_.keyboardType, type); }
    void setReturnKeyType(UIReturnKeyType type) { changeTrait(traits_.returnKeyType, type); }
    void setAutocapitalizationType(UITextAutocapitalizationType type)
    {
        changeTrait(traits_.autocapitalizationType, type);
    }
    void setAutocorrectionType(UITextAutocorrectionType type) { changeTrait(traits_.autocorrectionType, type); }
    void setEnablesReturnKeyAutomatically(bool enables) { changeTrait(traits_.enablesReturnKeyAutomatically, enables); }
    // Shows dots in place of the text, which no menu copies and no assistive technology reads.
    bool isSecureTextEntry() const { return traits_.isSecureTextEntry; }
    void setSecureTextEntry(bool isSecure) { changeTrait(traits_.isSecureTextEntry, isSecure); }

    // Changes as the user makes them: somebody may refuse them, and is told.
    void insertText(const QString &text) override;
    void deleteBackward() override;
    bool replace(const TextRange &range, const QString &text);
    void undo();
    void redo();

    QString textBeforeCaret() const override { return text().left(selectedRange().start); }
    bool hasText() const override { return !text().isEmpty(); }
    bool isEditing() const { return takesKeyboard() && view().isFirstResponder(); }
    virtual bool isMultiline() const = 0;

    // The end of the selection that a finger there takes hold of: the position of the other end.
    std::optional<qsizetype> anchorForHandleAt(const QPointF &point) const;
    void showMenu();
    // What the text itself does with a tap, instead of taking the caret.
    virtual bool takesTap(const QPointF &) { return false; }

protected:
    explicit TextEditor(std::shared_ptr<TextArea> area);

    virtual UIView &view() const = 0;

    virtual void returnKeyPressed() = 0;
    virtual bool shouldChange(const TextRange &range, const QString &replacement) = 0;
    virtual void textWasEdited() = 0;
    virtual void selectionWasMoved() {}
    // How the text is shown, beyond its own attributes.
    virtual void decorate(AttributedString &) const {}

    // The view places the area when it is laid out, and then the caret.
    void showText();
    void placeCaret();
    void endComposing();
    // Replaces without asking.
    void put(const TextRange &range, const QString &text);

    bool canEdit(UIEditAction action) const;
    void edit(UIEditAction action);
    bool compose(const QInputMethodEvent &event);
    QVariant answer(Qt::InputMethodQuery query) const;
    // Dots for a secret.
    QString readableText() const;

private:
    template <class T>
    void changeTrait(T &trait, T value)
    {
        if (std::exchange(trait, value) != value)
            traitsChanged();
    }
    void traitsChanged();
    void changeText(const std::function<void()> &apply);
    void wasEdited();
    AttributedString visibleText() const;
    void placeHandles();

    std::shared_ptr<TextArea> area_;
    std::shared_ptr<SelectionHandle> startHandle_, endHandle_; // once something was selected
    EditedText document_;
    UIFont font_;
    QColor textColor_{Qt::black};
    TextAlignment textAlignment_ = TextAlignment::Natural;
    std::optional<TextAttributes> typingAttributes_;
    UITextInputTraits traits_;

    // What an input method is still putting together: seen at the cursor, but no part of the text yet.
    QString composed_;
    qsizetype cursorInComposed_ = 0;
};
