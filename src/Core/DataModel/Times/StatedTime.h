#pragma once

#include "Core/DataModel/Times/RZTime.h"

// A time of day as entered by the property.
struct StatedTime
{
    QString words;

    StatedTime() = default;
    StatedTime(const QString &words) : words(words) {}

    // Returns nullopt if the text can't be parsed.
    std::optional<RZTime> time() const { return RZTime::timeWithString(words); }
    // Formatted for display.
    QString text() const;

    friend bool operator==(const StatedTime &, const StatedTime &) = default;
};
