/*
 * Logs cut, copy, paste and select-all before passing them to UITextView, and stores the
 * controller that replaces the keyboard.
 */
#include "iPhoneUI/ViewControllers/Messaging/Views/Input/P2GTextView.h"

#include "Core/Tracking/EventLog.h"

static void trackEdit(const char *type)
{
    EventLog::skrell("p2g_track_long_press_input", {{"type", type}});
}

void P2GTextView::setInputViewController(std::shared_ptr<UIInputViewController> controller)
{
    inputViewController_ = std::move(controller);
    // Without this, a field already being edited would keep its present keyboard until editing
    // begins again.
    reloadInputViews();
}

void P2GTextView::cut()
{
    trackEdit("Cut");
    UITextView::cut();
}

void P2GTextView::copy()
{
    trackEdit("Copy");
    UITextView::copy();
}

void P2GTextView::paste()
{
    trackEdit("Paste");
    UITextView::paste();
}

void P2GTextView::selectAll()
{
    trackEdit("SelectAll");
    UITextView::selectAll();
}
