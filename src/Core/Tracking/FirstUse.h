#pragma once

#include <QtGlobal>

// Stores the current time, unless an earlier launch has.
void recordFirstUse();
// Seconds since 1970; 0 before it is recorded.
qint64 firstUseInSeconds();
