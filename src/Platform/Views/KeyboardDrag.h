#pragma once

#include <QString>

// Posted while a touch drags content that lets the user push the keyboard away, with the touch's position on the screen
// as "y". When the touch ends, the info holds its velocity as "velocity" instead. Both count downwards.
inline const QString UIKeyboardDragNotification = QStringLiteral("UIKeyboardDragNotification");
