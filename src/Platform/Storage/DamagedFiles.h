#pragma once

#include <QString>

// Keeps a corrupt file as "<path>.damaged", in place of an earlier one. It may hold data of the user, so the
// application removes all of them when the user signs out.
void moveDamagedAside(const QString &path);
QString damagedCopyOf(const QString &path);
void removeDamaged(const QString &path);
// In all data folders. Takes long.
void removeAllDamaged();
