#pragma once

#include <QString>

#include <functional>

// Whether the device can make calls.
bool hasPhoneCapability();
// Calls the number, as a property or a server wrote it. Nothing happens on devices that can't.
void callPhone(const QString &number, const std::function<void()> &called = {});
