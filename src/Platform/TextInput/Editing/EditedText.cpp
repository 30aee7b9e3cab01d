/*
 * Applies edits to the text and records each as a step with the removed and inserted text and the
 * earlier selection. Undo and redo move steps between two stacks and swap those texts back and
 * forth. Successive edits merge into one step until the selection is set, or an undo or redo
 * happens.
 */
#include "Platform/TextInput/Editing/EditedText.h"

void EditedText::setText(const AttributedString &text)
{
    text_ = text;
    anchor_ = cursor_ = text.length();
    done_.clear();
    undone_.clear();
}

void EditedText::changeAttributes(const std::function<void(TextAttributes &)> &change)
{
    if (text_.hasAttributes())
        text_.changeAttributes(0, text_.length(), change);
}

void EditedText::select(qsizetype anchor, qsizetype cursor)
{
    anchor_ = std::clamp<qsizetype>(anchor, 0, text_.length());
    cursor_ = std::clamp<qsizetype>(cursor, 0, text_.length());
    // Typing after the caret was placed starts a new undo step, even at the same position.
    isWriting_ = false;
}

void EditedText::put(qsizetype start, qsizetype length, const AttributedString &text)
{
    text_.replace(start, length, text);
    anchor_ = cursor_ = start + text.length();
}

void EditedText::replace(const TextRange &range, const AttributedString &replacement)
{
    const TextRange place = range.within(text_.length());
    if (place.isEmpty() && replacement.isEmpty())
        return;
    // Built before put(), which overwrites the old text and selection.
    Step step{place.start, text_.mid(place.start, place.length), replacement, anchor_, cursor_};
    put(place.start, place.length, replacement);
    undone_.clear();
    if (!isWriting_ || done_.empty() || !done_.back().coalesce(step))
        done_.push_back(std::move(step));
    isWriting_ = true;
}

// A typed word is one undo step, and so is a run of deletions.
bool EditedText::Step::coalesce(const Step &next)
{
    const bool continuesTyping =
        next.removed.isEmpty() && next.start == start + inserted.length() && !inserted.isEmpty();
    // Backspacing "c" and then "b" from "abc" gives starts 2 and 1; 1 + 1 == 2, so they merge into
    // "bc" at 1. Deleting forwards keeps the same start and doesn't merge.
    const bool continuesDeleting =
        next.inserted.isEmpty() && inserted.isEmpty() && next.start + next.removed.length() == start;
    if (continuesDeleting) {
        AttributedString all = next.removed;
        all.append(removed);
        removed = all;
        start = next.start;
        return true;
    }
    // Typing "ab c" gives the steps "ab " and "c". front() is valid because replace() drops edits
    // that neither remove nor insert.
    const bool beginsWord =
        continuesTyping && inserted.string().back().isSpace() && !next.inserted.string().front().isSpace();
    if (!continuesTyping || beginsWord)
        return false;
    inserted.append(next.inserted);
    return true;
}

bool EditedText::undo()
{
    if (done_.empty())
        return false;
    Step step = std::move(done_.back());
    done_.pop_back();
    put(step.start, step.inserted.length(), step.removed);
    // Comes after put(), which moves the cursor.
    select(step.anchor, step.cursor);
    undone_.push_back(std::move(step));
    return true;
}

bool EditedText::redo()
{
    if (undone_.empty())
        return false;
    Step step = std::move(undone_.back());
    undone_.pop_back();
    put(step.start, step.removed.length(), step.inserted);
    isWriting_ = false;
    done_.push_back(std::move(step));
    return true;
}
