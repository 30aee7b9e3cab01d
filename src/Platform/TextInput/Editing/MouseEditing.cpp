/*
 * Finds the text editor under a screen point and handles mouse buttons on it. A press focuses the
 * text first, then either opens the menu or inserts the selection clipboard.
 */
#include "Platform/TextInput/Editing/MouseEditing.h"

#include "Platform/TextInput/Editing/TextEditor.h"
#include "Platform/Views/UIApplication.h"

#include <QClipboard>
#include <QGuiApplication>

// The hit view may be a child of the editor, so this climbs until it finds one, or returns null.
static UIView *textAt(const QPointF &point)
{
    UIView *view = UIApplication::shared().hitTest(point);
    while (view && !dynamic_cast<TextEditor *>(view))
        view = view->superview();
    return view;
}

bool pressTextWithButton(Qt::MouseButton button, const QPointF &point)
{
    UIView *const view = textAt(point);
    if (!view || !view->becomeFirstResponder())
        return view != nullptr;
    auto &editor = dynamic_cast<TextEditor &>(*view);
    const qsizetype position = editor.positionAt(view->convertPointFrom(point, nullptr));
    const TextRange selection = editor.selectedRange();
    // Both ends count as inside, but a bare caret doesn't.
    const bool isSelected = position >= selection.start && position <= selection.end() && !selection.isEmpty();
    if (button == Qt::RightButton) {
        if (!isSelected)
            editor.setSelectedRange({position, 0});
        editor.showMenu();
    } else if (const QString text = QGuiApplication::clipboard()->text(QClipboard::Selection);
               !text.isEmpty() && editor.takesKeyboard()) {
        editor.setSelectedRange({position, 0});
        editor.insertText(text);
    }
    return true;
}

bool isEditableTextAt(const QPointF &point)
{
    const auto *editor = dynamic_cast<TextEditor *>(textAt(point));
    return editor && editor->takesKeyboard();
}
