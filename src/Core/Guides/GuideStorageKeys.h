#pragma once

#include <QString>

// The guides' part of KeyValueStorage.
inline const QString KeyValueStorageCityGuideDomain = QStringLiteral("KeyValueStorageCityGuideDomain");
