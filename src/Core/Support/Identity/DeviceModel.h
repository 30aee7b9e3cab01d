#pragma once

#include "Core/Support/Identity/RequestIdentity.h"

// The name that people know a machine by; the machine's own where there is none.
QString deviceModelName(const QString &machine = hardwareMachineName());
// Whether the machine is quick enough to blur what moves.
bool blurSupported(const QString &machine = hardwareMachineName());
// And whether the user wants to see it.
bool isBlurAvailable();
