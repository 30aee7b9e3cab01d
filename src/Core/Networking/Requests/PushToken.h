#pragma once

#include <QString>

// The push token in the server's format; null until the device has registered.
QString pushToken();
