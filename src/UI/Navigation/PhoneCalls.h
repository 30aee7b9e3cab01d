#pragma once

#include <QString>

#include <functional>

// Whether the device can make calls.
bool hasPhoneCapability();
// Dials a number in the format given by a property or server. Does nothing on devices that can't make calls.
void callPhone(const QString &number, const std::function<void()> &called = {});
