#pragma once

class QKeyEvent;
class TextEditor;
class UIResponder;
class UIView;

// Handles the shortcuts for the edit actions that the responder currently allows.
bool performEditKey(UIResponder &responder, const QKeyEvent &event);
// Tab and Shift+Tab go through the fields in the order of the form around the view. Returns false if it has none.
bool performFocusKey(UIView &view, const QKeyEvent &event);
// Applies a hardware key to the text. Returns false if the key isn't handled.
bool performKey(TextEditor &editor, const QKeyEvent &event);
