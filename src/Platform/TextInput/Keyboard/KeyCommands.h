#pragma once

class QKeyEvent;
class TextEditor;
class UIResponder;
class UIView;

// Handles the shortcuts for the edit actions that the responder currently allows.
bool performEditKey(UIResponder &responder, const QKeyEvent &event);
// Tab and Shift+Tab move the focus between text inputs.
bool performFocusKey(UIView &view, const QKeyEvent &event);
// Applies a hardware key to the text. Returns false if the key isn't handled.
bool performKey(TextEditor &editor, const QKeyEvent &event);
