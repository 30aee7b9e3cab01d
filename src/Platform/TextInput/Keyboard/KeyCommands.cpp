#include "Platform/TextInput/Keyboard/KeyCommands.h"

#include "Platform/Text/ReadingDirection.h"
#include "Platform/TextInput/Editing/TextArea.h"
#include "Platform/TextInput/Editing/TextBoundaries.h"
#include "Platform/TextInput/Editing/TextEditor.h"
#include "Platform/TextInput/FocusOrder.h"
#include "Platform/Views/UIWindow.h"

#include <QKeyEvent>

namespace {

enum class Way { Back, On, Left, Right, Up, Down, StartOfLine, EndOfLine };

struct Movement
{
    QKeySequence::StandardKey key, selectingKey;
    Way way;
    TextUnit unit = TextUnit::Character;
};

constexpr Movement movements[] = {
    {QKeySequence::MoveToPreviousChar, QKeySequence::SelectPreviousChar, Way::Left},
    {QKeySequence::MoveToNextChar, QKeySequence::SelectNextChar, Way::Right},
    {QKeySequence::MoveToPreviousWord, QKeySequence::SelectPreviousWord, Way::Left, TextUnit::Word},
    {QKeySequence::MoveToNextWord, QKeySequence::SelectNextWord, Way::Right, TextUnit::Word},
    {QKeySequence::MoveToStartOfDocument, QKeySequence::SelectStartOfDocument, Way::Back, TextUnit::Text},
    {QKeySequence::MoveToEndOfDocument, QKeySequence::SelectEndOfDocument, Way::On, TextUnit::Text},
    {QKeySequence::MoveToPreviousLine, QKeySequence::SelectPreviousLine, Way::Up},
    {QKeySequence::MoveToNextLine, QKeySequence::SelectNextLine, Way::Down},
    {QKeySequence::MoveToStartOfLine, QKeySequence::SelectStartOfLine, Way::StartOfLine},
    {QKeySequence::MoveToEndOfLine, QKeySequence::SelectEndOfLine, Way::EndOfLine},
};

struct Deletion
{
    QKeySequence::StandardKey key;
    bool goesBack;
    TextUnit unit;
};

constexpr Deletion deletions[] = {
    {QKeySequence::Delete, false, TextUnit::Character},
    {QKeySequence::DeleteEndOfWord, false, TextUnit::Word},
    {QKeySequence::DeleteStartOfWord, true, TextUnit::Word},
};

struct Command
{
    QKeySequence::StandardKey key;
    void (TextEditor::*perform)();
};

constexpr Command commands[] = {
    {QKeySequence::Undo, &TextEditor::undo},
    {QKeySequence::Redo, &TextEditor::redo},
};

constexpr std::pair<QKeySequence::StandardKey, UIEditAction> editActions[] = {
    {QKeySequence::Cut, UIEditAction::Cut},
    {QKeySequence::Copy, UIEditAction::Copy},
    {QKeySequence::Paste, UIEditAction::Paste},
    {QKeySequence::SelectAll, UIEditAction::SelectAll},
};

// Maps the left and right arrow keys to logical directions, according to the line's writing direction.
Way inReadingOrder(const TextEditor &editor, Way way)
{
    if (way != Way::Left && way != Way::Right)
        return way;
    const QStringView paragraph = paragraphAt(editor.text(), editor.selectionCursor());
    const bool isRightToLeft = readsRightToLeft(paragraph, editor.area()->content().isRightToLeft);
    return (way == Way::Left) == isRightToLeft ? Way::On : Way::Back;
}

qsizetype moved(const TextEditor &editor, qsizetype from, Way way, TextUnit unit)
{
    const TextArea &area = *editor.area();
    const QString text = unit == TextUnit::Word ? editor.readableText() : editor.text();
    switch (way) {
    case Way::Back: return boundaryBefore(text, from, unit);
    case Way::On: return boundaryAfter(text, from, unit);
    case Way::Up: return area.positionOnLine(-1, from);
    case Way::Down: return area.positionOnLine(1, from);
    case Way::StartOfLine: return area.lineAround(from).start;
    case Way::EndOfLine: return area.lineAround(from).end();
    default: return from;
    }
}

void move(TextEditor &editor, const Movement &movement, bool selects)
{
    const TextRange selection = editor.selectedRange();
    const Way way = inReadingOrder(editor, movement.way);
    // An arrow key collapses a selection to the end that it points to.
    const bool isStep = movement.unit == TextUnit::Character && (way == Way::Back || way == Way::On);
    const qsizetype cursor = isStep && !selects && !selection.isEmpty()
        ? (way == Way::Back ? selection.start : selection.end())
        : moved(editor, editor.selectionCursor(), way, movement.unit);
    editor.moveSelection(selects ? editor.selectionAnchor() : cursor, cursor);
}

TextRange deleted(const TextEditor &editor, const Deletion &deletion)
{
    const TextRange selection = editor.selectedRange();
    if (!selection.isEmpty())
        return selection;
    const Way way = deletion.goesBack ? Way::Back : Way::On;
    return TextRange::between(selection.start, moved(editor, selection.start, way, deletion.unit));
}

} // namespace

bool performFocusKey(UIView &view, const QKeyEvent &event)
{
    const bool goesBack = event.key() == Qt::Key_Backtab;
    if (!view.window() || (event.key() != Qt::Key_Tab && !goesBack))
        return false;
    for (UIResponder *responder = &view; responder; responder = responder->nextResponder()) {
        auto *order = dynamic_cast<FocusOrder *>(responder);
        if (order && order->moveFocus(goesBack ? FocusOrder::Direction::Previous : FocusOrder::Direction::Next))
            return true;
    }
    return false;
}

bool performEditKey(UIResponder &responder, const QKeyEvent &event)
{
    for (const auto &[key, action] : editActions) {
        if (event.matches(key) && responder.canPerformAction(action)) {
            responder.performAction(action);
            return true;
        }
    }
    return false;
}

bool performKey(TextEditor &editor, const QKeyEvent &event)
{
    for (const Movement &movement : movements) {
        const bool selects = event.matches(movement.selectingKey);
        if (selects || event.matches(movement.key)) {
            move(editor, movement, selects);
            return true;
        }
    }
    if (!editor.takesKeyboard())
        return false;
    for (const auto &[key, perform] : commands) {
        if (event.matches(key)) {
            (editor.*perform)();
            return true;
        }
    }
    if (event.key() == Qt::Key_Backspace && !(event.modifiers() & Qt::ControlModifier)) {
        editor.deleteBackward();
        return true;
    }
    for (const Deletion &deletion : deletions) {
        if (!event.matches(deletion.key))
            continue;
        if (const TextRange range = deleted(editor, deletion); !range.isEmpty())
            editor.replace(range, {});
        return true;
    }
    const bool isReturn = event.key() == Qt::Key_Return || event.key() == Qt::Key_Enter || event.text() == "\n";
    const QList<uint> characters = event.text().toUcs4();
    const bool isText = !characters.isEmpty() && QChar::isPrint(characters.front())
        && !(event.modifiers() & (Qt::ControlModifier | Qt::MetaModifier));
    if (isReturn || isText)
        editor.insertText(isReturn ? QStringLiteral("\n") : event.text());
    return isReturn || isText;
}
