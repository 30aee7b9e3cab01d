#pragma once

#include "Core/DataModel/Times/RZTime.h"

// A time of day in a property's own words.
struct StatedTime
{
    QString words;

    StatedTime() = default;
    StatedTime(const QString &words) : words(words) {}

    // Nothing when the words don't tell.
    std::optional<RZTime> time() const { return RZTime::timeWithString(words); }
    // As the application shows it.
    QString text() const;

    friend bool operator==(const StatedTime &, const StatedTime &) = default;
};
