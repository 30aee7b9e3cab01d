/*
 * Edits a document on behalf of a field or view and keeps the display, the input method and the
 * edit menu in step with it. Typed, pasted and committed text goes through replace(), which adapts
 * it to the keyboard type and asks shouldChange() before put() changes the document. Setters skip
 * that check. Changes end in showText(), which gives the area new content and requests layout,
 * after which the caret and handles are placed. Composed text stays outside the document and is
 * only merged for display, so positions must be converted between the two.
 */
#include "Platform/TextInput/Editing/TextEditor.h"

#include "Platform/Foundation/Singletons.h"
#include "Platform/TextInput/Editing/SelectionHandle.h"
#include "Platform/TextInput/Editing/TextArea.h"
#include "Platform/TextInput/Editing/TextBoundaries.h"
#include "Platform/TextInput/Editing/UIMenuController.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/Views/UIWindow.h"

#include <QGuiApplication>
#include <QInputMethodEvent>
#include <QRegularExpression>

TextEditor::TextEditor(std::shared_ptr<TextArea> area) : area_(std::move(area))
{
    UIKeyboard::shared(); // starts observing the first responder
}

// Text and appearance

void TextEditor::changeText(const std::function<void()> &apply)
{
    view().willChange("text");
    view().willChange("attributedText");
    apply();
    // Composed text belongs to the cursor in the old text. It is dropped before observers hear of
    // the change.
    composed_.clear();
    view().didChange("attributedText");
    view().didChange("text");
    view().invalidateIntrinsicContentSize();
    showText();
}

void TextEditor::setAttributedText(const AttributedString &text)
{
    // Setting equal text notifies nobody and leaves composed text alone.
    if (text != attributedText())
        changeText([&] { document_.setText(text); });
}

void TextEditor::setFont(const UIFont &font)
{
    font_ = font;
    // Fonts set on parts of the text would win over the common one that showText() passes to the
    // area.
    document_.changeAttributes([](TextAttributes &attributes) { attributes.font.reset(); });
    view().invalidateIntrinsicContentSize();
    showText();
}

void TextEditor::setTextColor(const QColor &color)
{
    textColor_ = color;
    document_.changeAttributes([](TextAttributes &attributes) { attributes.color.reset(); });
    showText();
}

void TextEditor::setTextAlignment(TextAlignment alignment)
{
    textAlignment_ = alignment;
    document_.changeAttributes([alignment](TextAttributes &attributes) {
        // Text without a paragraph style takes the alignment from the area's content.
        if (attributes.paragraphStyle)
            attributes.paragraphStyle->alignment = alignment;
    });
    showText();
}

TextAttributes TextEditor::typingAttributes() const
{
    // Attributes that were set explicitly win. Otherwise new text continues the character before
    // the selection: at position 5 that is character 4, and at 0 it is character 0.
    if (typingAttributes_ || text().isEmpty())
        return typingAttributes_.value_or(TextAttributes());
    TextAttributes attributes = attributedText().attributesAt(std::max<qsizetype>(selectedRange().start - 1, 0));
    // Typing after a link or an attachment must not extend it.
    attributes.link.reset();
    attributes.attachment.reset();
    return attributes;
}

QString TextEditor::readableText() const
{
    // One dot for each UTF-16 unit keeps the length, so positions mean the same in the masked and
    // the real text.
    return isSecureTextEntry() ? QString(text().size(), u'\u2022') : text();
}

AttributedString TextEditor::visibleText() const
{
    AttributedString visible = isSecureTextEntry() ? AttributedString(readableText()) : attributedText();
    if (!composed_.isEmpty()) {
        TextAttributes attributes = typingAttributes();
        attributes.underline = true;
        // Inserted at the cursor without replacing anything. From here on, visible positions after
        // the cursor differ from those in the document.
        visible.replace(selectionCursor(), 0, AttributedString(composed_, attributes));
    }
    decorate(visible);
    return visible;
}

void TextEditor::showText()
{
    // A single line is clipped while it is edited, because truncation would replace characters
    // that the caret has to reach.
    area_->setContent({.text = visibleText(),
                       .font = font_,
                       .color = textColor_,
                       .alignment = textAlignment_,
                       .lineBreakMode = isMultiline() ? LineBreakMode::WordWrapping
                           : isEditing()              ? LineBreakMode::Clipping
                                                      : LineBreakMode::TruncatingTail,
                       .numberOfLines = isMultiline() ? 0 : 1,
                       .isRightToLeft = view().isRightToLeft()});
    view().setNeedsLayout();
    if (isEditing()) {
        UIKeyboard::shared().textChanged();
        QGuiApplication::inputMethod()->update(Qt::ImQueryInput);
    }
}

// Selection

void TextEditor::moveSelection(qsizetype anchor, qsizetype cursor)
{
    // Must come before the selection changes, because composed text is committed at the current
    // cursor.
    endComposing();
    document_.select(anchor, cursor);
    typingAttributes_.reset();
    showText();
    selectionWasMoved();
}

QRectF TextEditor::caretRectForPosition(qsizetype position) const
{
    // Layout positions the area, so a pending one would make the conversion to the view's
    // coordinates wrong.
    view().layoutIfNeeded();
    // Converts a document position to a visible one. With the cursor at 2, "xy" composed and the
    // input method's cursor after "x", position 1 stays 1, 2 becomes 3 and 3 becomes 5.
    const qsizetype inComposed = position == selectionCursor() ? cursorInComposed_ : composed_.size();
    const qsizetype visible = position < selectionCursor() || composed_.isEmpty() ? position : position + inComposed;
    QRectF caret = area_->layout().caretRect(visible);
    // A caret at the end of a full line would stick out of the area. The inner maximum keeps the
    // limits in order if the area is narrower than the caret.
    caret.moveLeft(std::clamp(caret.left(), 0.0, std::max(0.0, area_->bounds().width() - caret.width())));
    return area_->convertRectTo(caret, &view());
}

qsizetype TextEditor::positionAt(const QPointF &point) const
{
    view().layoutIfNeeded();
    const qsizetype position = area_->layout().caretPositionAt(area_->convertPointFrom(point, &view()));
    // The reverse of caretRectForPosition(). With the cursor at 2 and "xy" composed, visible
    // position 5 becomes 3, and a point within "xy" gives the cursor.
    return position <= selectionCursor() ? position : std::max(selectionCursor(), position - composed_.size());
}

void TextEditor::placeCaret()
{
    // The writing direction can change without a change of text, and the area would keep the old
    // one.
    if (area_->content().isRightToLeft != view().isRightToLeft())
        showText();
    const bool hasCaret = isEditing() && selectedRange().isEmpty();
    // Takes the detour through the view's coordinates because caretRectForPosition() can be
    // overridden to hide the caret.
    area_->setCaret(hasCaret ? area_->convertRectFrom(caretRectForPosition(selectionCursor()), &view()) : QRectF());
    // Needs only first responder status, not a keyboard, so read-only text shows its selection
    // too.
    area_->setSelection(view().isFirstResponder() ? selectedRange() : TextRange());
    placeHandles();
}

void TextEditor::placeHandles()
{
    const TextRange selection = selectedRange();
    // They are for fingers.
    const bool hasHandles = UIKeyboard::shared().areKeysEnabled() && view().isFirstResponder() && !selection.isEmpty();
    // Once created, the handles remain as subviews. Without a selection, both are given an empty
    // rectangle.
    if (!startHandle_) {
        if (!hasHandles)
            return;
        startHandle_ = std::make_shared<SelectionHandle>(SelectionHandle::End::Start);
        endHandle_ = std::make_shared<SelectionHandle>(SelectionHandle::End::End);
        view().addSubview(startHandle_);
        view().addSubview(endHandle_);
    }
    // A selection end that is scrolled out of view has no handle.
    const QRectF seen = inset(view().bounds(), -2, -2);
    const auto place = [&](qsizetype position) {
        const QRectF caret = hasHandles ? caretRectForPosition(position) : QRectF();
        return seen.contains(caret.center()) ? caret : QRectF();
    };
    startHandle_->placeAt(place(selection.start));
    endHandle_->placeAt(place(selection.end()));
}

std::optional<qsizetype> TextEditor::anchorForHandleAt(const QPointF &point) const
{
    const auto distance = [&](const std::shared_ptr<SelectionHandle> &handle) {
        const QPointF way = handle->center() - point;
        // A hidden handle is infinitely far away and so can't be grabbed.
        return handle->isHidden() ? std::numeric_limits<double>::infinity() : std::hypot(way.x(), way.y());
    };
    constexpr double fingertip = 24;
    if (!startHandle_ || std::min(distance(startHandle_), distance(endHandle_)) > fingertip)
        return {};
    // For a selection from 3 to 8, grabbing the start handle returns 8. If both are equally near,
    // the end handle is taken.
    return distance(startHandle_) < distance(endHandle_) ? selectedRange().end() : selectedRange().start;
}

// Editing

static bool takesNumber(UIKeyboardType keyboard)
{
    using enum UIKeyboardType;
    return keyboard == NumberPad || keyboard == PhonePad || keyboard == NumbersAndPunctuation;
}

// Arabic keyboards and Japanese input methods type digits that validation and servers don't read.
static QString withLatinDigits(QString text)
{
    constexpr QChar widePlus(u'\uFF0B');
    for (QChar &character : text) {
        // Goes by the Unicode digit value, so an Arabic three becomes "3" whatever its script's
        // code points are.
        if (character.isDigit())
            character = QChar(u'0' + character.digitValue());
        else if (character == widePlus)
            character = u'+';
    }
    return text;
}

// Copied text can have invisible characters, "mailto:" or a name, such as "Ada <ada@example.com>". Input methods also
// type wide letters.
static QString emailAddressIn(const QString &text)
{
    // It begins where a word does. Otherwise a long text would take quadratic time.
    static const QRegularExpression address(R"((?<![^\s<>:;,"()])[^\s<>:;,"()]+@[^\s<>:;,"()?]+)");
    // Spaces and line breaks are kept at first, because they separate an address from the words
    // around it.
    const auto isInvisible = [](QChar character) { return !character.isPrint() && !character.isSpace(); };
    const auto isSpace = [](QChar character) { return character.isSpace(); };
    // Compatibility normalization turns wide letters and a wide @ into plain ones, which has to
    // happen before the search.
    QString visible = text.normalized(QString::NormalizationForm_KC).removeIf(isInvisible);
    const QRegularExpressionMatch found = address.match(visible);
    // Without a complete address, the text is kept except for its spaces. This lets an address be
    // typed one key at a time: "a" alone doesn't match.
    return found.hasMatch() ? found.captured() : visible.removeIf(isSpace);
}

static QString textForKeyboard(UIKeyboardType keyboard, const QString &text)
{
    if (keyboard == UIKeyboardType::EmailAddress)
        return emailAddressIn(text);
    return takesNumber(keyboard) ? withLatinDigits(text) : text;
}

bool TextEditor::replace(const TextRange &range, const QString &text)
{
    // Converted first, so that shouldChange() judges exactly the text that will be inserted.
    const QString typed = textForKeyboard(traits_.keyboardType, text);
    if (!takesKeyboard() || !shouldChange(range, typed))
        return false;
    put(range, typed);
    return true;
}

void TextEditor::put(const TextRange &range, const QString &text)
{
    // The attributes are taken before the replacement, from the text that surrounds the range at
    // that time.
    changeText([&] { document_.replace(range, AttributedString(text, typingAttributes())); });
    wasEdited();
}

void TextEditor::wasEdited()
{
    // The menu was placed for the selection before the edit.
    UIMenuController::shared().setMenuVisible(false);
    selectionWasMoved();
    textWasEdited();
}

// A cell or a line is copied with the line break at its end, which a password field wouldn't show.
static QString inOneLine(QString text)
{
    // "a\nb\r\n" becomes "a b": breaks at the end are removed, and one in the middle becomes a
    // space.
    while (text.endsWith(u'\n') || text.endsWith(u'\r'))
        text.chop(1);
    return text.replace(u'\n', u' ');
}

void TextEditor::insertText(const QString &text)
{
    // In a single line, a line break on its own is the return key. Longer text is flattened
    // instead.
    if (isMultiline())
        replace(selectedRange(), text);
    else if (text == "\n")
        returnKeyPressed();
    else
        replace(selectedRange(), inOneLine(text));
}

void TextEditor::deleteBackward()
{
    TextRange range = selectedRange();
    // Without a selection, the whole character before the caret goes, even if it consists of
    // several UTF-16 units, as many emoji do. At the start of the text the range stays empty, and
    // the delegate isn't asked.
    if (range.isEmpty())
        range = TextRange::between(boundaryBefore(text(), range.start, TextUnit::Character), range.start);
    if (!range.isEmpty())
        replace(range, {});
}

void TextEditor::undo()
{
    bool isUndone = false;
    // Doesn't ask shouldChange(). The edit is reported only if the document had something to undo.
    changeText([&] { isUndone = document_.undo(); });
    if (isUndone)
        wasEdited();
}

void TextEditor::redo()
{
    bool isRedone = false;
    changeText([&] { isRedone = document_.redo(); });
    if (isRedone)
        wasEdited();
}

// The edit menu

bool TextEditor::canEdit(UIEditAction action) const
{
    // Secure text can be neither cut nor copied, but it can be pasted into.
    const bool isSelected = !selectedRange().isEmpty();
    switch (action) {
    case UIEditAction::Cut: return isSelected && takesKeyboard() && !isSecureTextEntry();
    case UIEditAction::Copy: return isSelected && !isSecureTextEntry();
    case UIEditAction::Select: return hasText() && !isSelected;
    case UIEditAction::SelectAll: return hasText() && selectedRange().length < text().size();
    case UIEditAction::Paste: return takesKeyboard() && !UIPasteboard::general().string().isEmpty();
    }
    return false;
}

void TextEditor::edit(UIEditAction action)
{
    const TextRange selection = selectedRange();
    switch (action) {
    case UIEditAction::Cut:
        // Copied first, because the range no longer fits the text after the deletion.
        UIPasteboard::general().setString(selection.in(text()));
        replace(selection, {});
        break;
    case UIEditAction::Copy: UIPasteboard::general().setString(selection.in(text())); break;
    case UIEditAction::Select: setSelectedRange(wordAt(readableText(), selection.start)); break;
    case UIEditAction::SelectAll: setSelectedRange({0, text().size()}); break;
    case UIEditAction::Paste: insertText(UIPasteboard::general().string()); break;
    }
    // Cutting and pasting hide the menu through wasEdited(), so it normally moves along only after
    // the other actions.
    if (UIMenuController::shared().isMenuVisible())
        showMenu(); // for the new selection
}

void TextEditor::showMenu()
{
    QRectF place = caretRectForPosition(selectedRange().start);
    // Uniting the carets at both ends makes the menu point at the whole selection, even across
    // lines.
    if (!selectedRange().isEmpty())
        place |= caretRectForPosition(selectedRange().end());
    UIMenuController::shared().setTargetRect(place, view());
    UIMenuController::shared().setMenuVisible(true);
}

// Input methods

// The text that endComposing() has just committed. ibus commits a Korean syllable once more, even if another text is
// being edited by then.
static QString &justCommitted()
{
    return singleton([] { return QString(); });
}

void TextEditor::endComposing()
{
    // Cleared before the input method is called, because its commit can come back through
    // compose(). A nested endComposing() then finds nothing to do.
    const QString composed = std::exchange(composed_, {}), before = text();
    if (composed.isEmpty())
        return;
    QGuiApplication::inputMethod()->commit();
    QGuiApplication::inputMethod()->reset(); // only then does fcitx commit
    // Newer versions of Qt discard what ibus composes in Chinese, and on Wayland any composed text.
    if (text() == before)
        insertText(composed);
    // Remembered only now. During the commit above, compose() would mistake the real commit for
    // the repetition and drop it.
    justCommitted() = composed;
}

bool TextEditor::compose(const QInputMethodEvent &event)
{
    // ibus sends an empty event before the repetition.
    const bool isNew = !event.preeditString().isEmpty() || !event.commitString().isEmpty();
    // Any event with text forgets the remembered commit, so only the very next one can be dropped
    // as a repetition. The same syllable typed again later gets through. This comes before the
    // keyboard check because the repetition can reach another editor.
    if (isNew && std::exchange(justCommitted(), {}) == event.commitString() && !event.commitString().isEmpty())
        return true;
    if (!takesKeyboard())
        return false;
    // Each event brings the complete preedit text, so the old one is discarded. With it gone,
    // moveSelection() below has nothing to commit.
    const bool wasComposing = !std::exchange(composed_, {}).isEmpty();
    for (const QInputMethodEvent::Attribute &attribute : event.attributes()) {
        if (attribute.type == QInputMethodEvent::Selection)
            moveSelection(attribute.start, attribute.start + attribute.length);
    }
    // The start is relative to the cursor: with the cursor at 5, a start of -2 and a length of 2
    // replace 3 to 5.
    if (event.replacementLength() > 0)
        replace({selectionCursor() + event.replacementStart(), event.replacementLength()}, event.commitString());
    else if (!event.commitString().isEmpty())
        insertText(event.commitString());
    // Composing over a selection replaces it, as typing would.
    if (!event.preeditString().isEmpty() && !selectedRange().isEmpty())
        replace(selectedRange(), {});
    // Set after the edits above, because changeText() clears it.
    composed_ = event.preeditString();
    // The cursor is at the end of the composed text unless the event places it elsewhere.
    cursorInComposed_ = composed_.size();
    for (const QInputMethodEvent::Attribute &attribute : event.attributes()) {
        if (attribute.type == QInputMethodEvent::Cursor)
            cursorInComposed_ = attribute.start;
    }
    showText();
    // Also runs when composing has just ended without a commit, since the visible text shrinks
    // although the document stays the same.
    if (wasComposing || !composed_.isEmpty()) {
        UIMenuController::shared().setMenuVisible(false);
        view().invalidateIntrinsicContentSize();
        selectionWasMoved();
        // The placeholder and the height follow it. Those who listen to a field would search for the same text again.
        if (isMultiline())
            textWasEdited();
    }
    return true;
}

static Qt::InputMethodHints hintsFor(const UITextInputTraits &traits, bool isMultiline)
{
    // The hints add up. Secure text turns off prediction and automatic capitals whatever the other
    // traits say.
    Qt::InputMethodHints hints;
    if (traits.isSecureTextEntry)
        hints |= Qt::ImhHiddenText | Qt::ImhSensitiveData | Qt::ImhNoPredictiveText | Qt::ImhNoAutoUppercase;
    if (traits.autocorrectionType == UITextAutocorrectionType::No)
        hints |= Qt::ImhNoPredictiveText;
    if (traits.autocapitalizationType == UITextAutocapitalizationType::None)
        hints |= Qt::ImhNoAutoUppercase;
    if (isMultiline)
        hints |= Qt::ImhMultiLine;
    switch (traits.keyboardType) {
    case UIKeyboardType::NumberPad: return hints | Qt::ImhDigitsOnly;
    case UIKeyboardType::DecimalPad: return hints | Qt::ImhFormattedNumbersOnly;
    case UIKeyboardType::PhonePad: return hints | Qt::ImhDialableCharactersOnly;
    case UIKeyboardType::EmailAddress: return hints | Qt::ImhEmailCharactersOnly;
    case UIKeyboardType::URL: return hints | Qt::ImhUrlCharactersOnly;
    case UIKeyboardType::ASCIICapable: return hints | Qt::ImhLatinOnly;
    case UIKeyboardType::NumbersAndPunctuation: return hints | Qt::ImhPreferNumbers;
    case UIKeyboardType::Default: return hints;
    }
    return hints;
}

QVariant TextEditor::answer(Qt::InputMethodQuery query) const
{
    switch (query) {
    case Qt::ImEnabled: return takesKeyboard();
    case Qt::ImCursorRectangle: return view().convertRectTo(caretRectForPosition(selectionCursor()), nullptr);
    // The input method gets dots for secure text. Composed text is left out, which matches the
    // cursor and anchor positions below: they count in the document.
    case Qt::ImSurroundingText: return readableText();
    case Qt::ImCurrentSelection: return selectedRange().in(readableText());
    case Qt::ImCursorPosition: return selectionCursor();
    case Qt::ImAnchorPosition: return selectionAnchor();
    case Qt::ImHints: return int(hintsFor(traits_, isMultiline()));
    default: return {};
    }
}

void TextEditor::traitsChanged()
{
    // A change to secure entry masks or reveals the text, so it is shown anew before the input
    // views are reloaded.
    showText();
    view().reloadInputViews();
}
