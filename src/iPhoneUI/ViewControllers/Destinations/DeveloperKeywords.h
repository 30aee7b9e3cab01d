#pragma once

#include <QString>

#include <optional>

// Developer commands typed into the destination field. Ignored in release builds.

// The ID of the test property with that name, if any.
std::optional<qint64> testHotelNamed(const QString &text);
// Runs the text as a command; returns false if it isn't one.
bool runDeveloperKeyword(const QString &text);
