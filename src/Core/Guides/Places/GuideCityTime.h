#pragma once

#include <QTimeZone>

#include <optional>

// "+05:30" or "+0530". Nullopt for anything else.
std::optional<QTimeZone> timeZoneWithStringOffset(const QString &offset);
// The time there now and, on a second line, how many hours that is ahead of or behind the device's.
QString cityTimeText(const QTimeZone &zone);
