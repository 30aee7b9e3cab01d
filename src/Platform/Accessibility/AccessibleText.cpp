/*
 * Reads and changes a field's text without touching its storage: text, cursor and anchor are
 * queried from the view in each call, and changes reach it as input method events. Once the view
 * is gone, reads give an empty text or zero and edits do nothing.
 */
#include "Platform/Accessibility/AccessibleText.h"

#include "Platform/Accessibility/AccessibleScreen.h"

#include <QInputMethodEvent>

QString AccessibleText::text() const
{
    const QString text = view_ ? view_->inputMethodQuery(Qt::ImSurroundingText).toString() : QString();
    // One bullet stands for each UTF-16 unit, so that offsets and the character count still fit
    // the field.
    return view_ && (view_->accessibilityTraits() & TraitSecure) ? QString(text.size(), u'•') : text;
}

QString AccessibleText::text(int start, int end) const
{
    // A negative end means the rest of the text. Otherwise mid() needs a length: 2 to 5 becomes 3
    // characters from 2.
    return text().mid(start, end < 0 ? -1 : end - start);
}

int AccessibleText::cursorPosition() const
{
    return view_ ? view_->inputMethodQuery(Qt::ImCursorPosition).toInt() : 0;
}

void AccessibleText::selection(int, int *start, int *end) const
{
    const int anchor = view_ ? view_->inputMethodQuery(Qt::ImAnchorPosition).toInt() : 0;
    // The anchor lies behind the cursor after a backward selection: anchor 7 and cursor 3 are
    // reported as 3 to 7.
    std::tie(*start, *end) = std::minmax({anchor, cursorPosition()});
}

int AccessibleText::selectionCount() const
{
    int start, end;
    selection(0, &start, &end);
    return start != end;
}

void AccessibleText::setSelection(int, int start, int end)
{
    if (view_)
        view_->inputMethod(QInputMethodEvent({}, {{QInputMethodEvent::Selection, start, end - start, {}}}));
}

void AccessibleText::replaceText(int start, int end, const QString &text)
{
    const std::shared_ptr<UIView> view = view_.lock();
    if (!view || !view->becomeFirstResponder()) // a screen may replace its field when editing begins
        return;
    // The commit below counts from the cursor, so the cursor has to be at the start first. To
    // replace 2 to 5 it moves to 2, and then 3 characters after it are removed and the new text is
    // inserted. An empty text only deletes.
    setCursorPosition(start);
    QInputMethodEvent replacement;
    replacement.setCommitString(text, 0, end - start);
    view->inputMethod(replacement);
}

QRect AccessibleText::characterRect(int offset) const
{
    if (!view_)
        return {};
    // Input method queries only provide the cursor's rectangle.
    const QRectF place = offset == cursorPosition() ? view_->inputMethodQuery(Qt::ImCursorRectangle).toRectF()
                                                    : view_->convertRectTo(view_->bounds(), nullptr);
    return AccessibleScreen::toDesktop(place);
}

void AccessibleText::scrollToSubstring(int, int)
{
    if (view_)
        view_->scrollIntoView(view_->bounds());
}

QString AccessibleText::attributes(int, int *start, int *end) const
{
    *start = 0;
    *end = characterCount();
    return {};
}
