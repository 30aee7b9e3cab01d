/*
 * Offers a heading's name through Qt's text interface, without a selection and with setters that
 * do nothing. The name is fetched in each call, so the count and ranges follow a changed label.
 */
#pragma once

#include <QAccessible>

// A heading's name as a text without a cursor, because Orca 48 to 50 speak only a heading's text.
class HeadingText : public QAccessibleTextInterface
{
public:
    explicit HeadingText(const QAccessibleInterface &heading) : heading_(heading) {}

    void selection(int, int *start, int *end) const override { *start = *end = 0; }
    int selectionCount() const override { return 0; }
    void addSelection(int, int) override {}
    void removeSelection(int) override {}
    void setSelection(int, int, int) override {}
    int cursorPosition() const override { return -1; }
    void setCursorPosition(int) override {}

    // A negative end means the rest of the text, so 0 to -1 gives the whole name.
    QString text(int start, int end) const override { return text().mid(start, end < 0 ? -1 : end - start); }
    int characterCount() const override { return int(text().size()); }
    // The whole heading's rectangle stands for each character.
    QRect characterRect(int) const override { return heading_.rect(); }
    int offsetAtPoint(const QPoint &) const override { return -1; }
    void scrollToSubstring(int, int) override {}
    QString attributes(int, int *start, int *end) const override
    {
        *start = 0;
        *end = characterCount();
        // No attributes, for a single run that spans the whole text.
        return {};
    }

private:
    QString text() const { return heading_.text(QAccessible::Name); }

    // Not owned. The heading must live at least as long as this object, which holds when this is
    // its member.
    const QAccessibleInterface &heading_;
};
