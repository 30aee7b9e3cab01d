#pragma once

#include <QDateTime>

#include <optional>

// The UTC time of a number in a response or file. Invalid for null, and for numbers too large to be a date.
QDateTime dateFromEpochSeconds(std::optional<double> seconds);
