#pragma once

#include <QVariant>

// Reads the answer in every way that the application reads answers, and uses what comes of it. True when each property
// that was read can be saved and found again.
bool canParseResponse(const QVariant &response);
