#pragma once

#include <QString>

#include <functional>

// Whether the device can make calls.
bool hasPhoneCapability();
// Dials a number in the format given by a property or server. A device that can't make calls shows the number and
// offers to copy it; `called` doesn't run then.
void callPhone(const QString &number, const std::function<void()> &called = {});
