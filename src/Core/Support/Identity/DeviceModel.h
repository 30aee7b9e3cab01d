#pragma once

#include "Core/Support/Identity/RequestIdentity.h"

// The marketing name of a device model, or the machine identifier if unknown.
QString deviceModelName(const QString &machine = hardwareMachineName());
// Whether the device is fast enough for live blur.
bool blurSupported(const QString &machine = hardwareMachineName());
// Also checks the user's reduced transparency setting.
bool isBlurAvailable();
