#pragma once

#include <Qt>

class QPointF;

// What a mouse does with text, besides placing the caret and selecting. Points are in screen coordinates.

// The right button opens the edit menu, and the middle one pastes the selected text of any application. Returns false
// if there is no text at the point.
bool pressTextWithButton(Qt::MouseButton button, const QPointF &point);
// Whether the point is in a text that can be edited.
bool isEditableTextAt(const QPointF &point);
