#pragma once

#include <QString>

// Whether text inputs show keys on the screen: not while the user types on a real keyboard.
bool areKeysOnScreenEnabled();
void setKeysOnScreenEnabled(bool enabled);
// Shows or hides the keys if that has changed. Call it after a press: earlier, another control would be below the
// finger when it is lifted.
void updateKeysOnScreen();

inline const QString KeysOnScreenDidChangeNotification = QStringLiteral("KeysOnScreenDidChangeNotification");
