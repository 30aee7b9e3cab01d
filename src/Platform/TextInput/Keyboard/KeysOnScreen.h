#pragma once

#include <QString>

// Whether text inputs show keys on the screen: not while the user types on a real keyboard.
bool areKeysOnScreenEnabled();
void setKeysOnScreenEnabled(bool enabled);

inline const QString KeysOnScreenDidChangeNotification = QStringLiteral("KeysOnScreenDidChangeNotification");
