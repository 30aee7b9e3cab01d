#pragma once

#include "Platform/TextInput/Editing/EditedText.h"
#include "Platform/TextInput/UITextInput.h"
#include "Platform/Views/UIView.h"

class QInputMethodEvent;
class SelectionHandle;
class TextArea;

// Shared by text fields and text views: the text, its attributes, the selection and all editing operations.
class TextEditor : public UITextInput
{
public:
    const QString &text() const { return document_.string(); }
    // Discards the previous text's attributes. Unlike user edits, this doesn't call the delegate.
    virtual void setText(const QString &text) { setAttributedText(text); }
    const AttributedString &attributedText() const { return document_.text(); }
    virtual void setAttributedText(const AttributedString &text);

    // These three apply to the whole text and override its existing attributes.
    const UIFont &font() const { return font_; }
    virtual void setFont(const UIFont &font);
    const QColor &textColor() const { return textColor_; }
    virtual void setTextColor(const QColor &color);
    TextAlignment textAlignment() const { return textAlignment_; }
    virtual void setTextAlignment(TextAlignment alignment);
    // The attributes for newly typed text, until the caret is moved.
    TextAttributes typingAttributes() const;
    void setTypingAttributes(const TextAttributes &attributes) { typingAttributes_ = attributes; }

    TextRange selectedRange() const { return document_.selection(); }
    void setSelectedRange(const TextRange &range) { moveSelection(range.start, range.end()); }
    // The end that stays when the selection grows, and the one that moves.
    qsizetype selectionAnchor() const { return document_.anchor(); }
    qsizetype selectionCursor() const { return document_.cursor(); }
    void moveSelection(qsizetype anchor, qsizetype cursor);

    // In the view's coordinates. Override to return an empty rectangle to hide the caret.
    virtual QRectF caretRectForPosition(qsizetype position) const;
    qsizetype positionAt(const QPointF &point) const;
    const std::shared_ptr<TextArea> &area() const { return area_; }

    // Keyboard traits
    const UITextInputTraits &textInputTraits() const override { return traits_; }
    void setKeyboardType(UIKeyboardType type) { changeTrait(traits_.keyboardType, type); }
    void setReturnKeyType(UIReturnKeyType type) { changeTrait(traits_.returnKeyType, type); }
    void setAutocapitalizationType(UITextAutocapitalizationType type)
    {
        changeTrait(traits_.autocapitalizationType, type);
    }
    void setAutocorrectionType(UITextAutocorrectionType type) { changeTrait(traits_.autocorrectionType, type); }
    void setEnablesReturnKeyAutomatically(bool enables) { changeTrait(traits_.enablesReturnKeyAutomatically, enables); }
    // Masks the text with dots, disables copying and hides it from assistive technology.
    bool isSecureTextEntry() const { return traits_.isSecureTextEntry; }
    void setSecureTextEntry(bool isSecure) { changeTrait(traits_.isSecureTextEntry, isSecure); }
    // Masked for secure text entry. Look for words here, or the selection would reveal where those of a password end.
    QString readableText() const;

    // User edits: the delegate can reject them and is notified.
    void insertText(const QString &text) override;
    void deleteBackward() override;
    bool replace(const TextRange &range, const QString &text);
    // Commits the input method's preedit text.
    void endComposing();
    void undo();
    void redo();

    QString textBeforeCaret() const override { return text().left(selectedRange().start); }
    // Composed text counts, because it is visible.
    bool hasText() const override { return !text().isEmpty() || !composed_.isEmpty(); }
    bool isEditing() const { return takesKeyboard() && view().isFirstResponder(); }
    virtual bool isMultiline() const = 0;

    // If a selection handle is at the point, returns the position of the selection's other end.
    std::optional<qsizetype> anchorForHandleAt(const QPointF &point) const;
    void showMenu();
    // Return true to handle a tap instead of moving the caret.
    virtual bool takesTap(const QPointF &) { return false; }

protected:
    explicit TextEditor(std::shared_ptr<TextArea> area);

    virtual UIView &view() const = 0;

    virtual void returnKeyPressed() = 0;
    virtual bool shouldChange(const TextRange &range, const QString &replacement) = 0;
    virtual void textWasEdited() = 0;
    virtual void selectionWasMoved() {}
    // Adds display-only attributes.
    virtual void decorate(AttributedString &) const {}

    // The view positions the text area during layout, and then the caret.
    void showText();
    void placeCaret();
    // Replaces text without calling shouldChange().
    void put(const TextRange &range, const QString &text);

    bool canEdit(UIEditAction action) const;
    void edit(UIEditAction action);
    bool compose(const QInputMethodEvent &event);
    QVariant answer(Qt::InputMethodQuery query) const;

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
    std::shared_ptr<SelectionHandle> startHandle_, endHandle_; // created on the first selection
    EditedText document_;
    UIFont font_;
    QColor textColor_{Qt::black};
    TextAlignment textAlignment_ = TextAlignment::Natural;
    std::optional<TextAttributes> typingAttributes_;
    UITextInputTraits traits_;

    // The input method's preedit text: shown at the cursor, but not yet committed.
    QString composed_;
    qsizetype cursorInComposed_ = 0;
};
