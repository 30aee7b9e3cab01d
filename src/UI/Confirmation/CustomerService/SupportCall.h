#pragma once

#include <QString>

#include <functional>

// Dials customer service. Only if the device did, tracks the request and calls `called`.
void callCustomerService(const QString &number, const std::function<void()> &called = {});
