#pragma once

#include <QString>

#include <optional>

// Texts that developers type in place of a destination. In what travellers get they mean nothing.

// The property that goes by the name of a test property.
std::optional<qint64> testHotelNamed(const QString &text);
// Whether the text was a command; it has been carried out then.
bool runDeveloperKeyword(const QString &text);
