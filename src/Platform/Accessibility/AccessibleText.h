/*
 * Bridges Qt's accessible text and editing interfaces to a single view. Insertion and deletion are
 * forms of replaceText(), while cursor moves and added or removed selections are forms of
 * setSelection(), so a change to those two affects every edit. There is at most one selection, and
 * the index passed for it is ignored.
 */
#pragma once

#include "Platform/Views/UIView.h"

#include <QAccessible>

// Reads and edits a text field's text through input method queries and events.
class AccessibleText : public QAccessibleTextInterface, public QAccessibleEditableTextInterface
{
public:
    explicit AccessibleText(UIView &view) : view_(&view) {}

    void selection(int index, int *start, int *end) const override;
    int selectionCount() const override;
    void addSelection(int start, int end) override { setSelection(0, start, end); }
    // Selecting from the cursor to the cursor leaves an empty selection and keeps the cursor where
    // it is.
    void removeSelection(int) override { setCursorPosition(cursorPosition()); }
    void setSelection(int index, int start, int end) override;
    int cursorPosition() const override;
    void setCursorPosition(int position) override { setSelection(0, position, position); }

    QString text(int start, int end) const override;
    int characterCount() const override { return int(text().size()); }
    QRect characterRect(int offset) const override;
    int offsetAtPoint(const QPoint &) const override { return -1; }
    void scrollToSubstring(int start, int end) override;
    QString attributes(int offset, int *start, int *end) const override;

    void deleteText(int start, int end) override { replaceText(start, end, {}); }
    void insertText(int offset, const QString &text) override { replaceText(offset, offset, text); }
    void replaceText(int start, int end, const QString &text) override;

private:
    // Masked for secure text entry.
    QString text() const;

    // Weak, because the interface can outlive its view. Methods have to test it before each use.
    Weak<UIView> view_;
};
