#pragma once

class QKeyEvent;
class TextEditor;
class UIResponder;
class UIView;

// The keys that stand for the edit menu, as far as the responder offers it now.
bool performEditKey(UIResponder &responder, const QKeyEvent &event);
// Tab leads to the next text on the screen, and back.
bool performFocusKey(UIView &view, const QKeyEvent &event);
// What a key of a real keyboard means to a text. False when it means nothing.
bool performKey(TextEditor &editor, const QKeyEvent &event);
