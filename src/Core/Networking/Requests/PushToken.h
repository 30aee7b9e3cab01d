#pragma once

#include <QString>

// What notifications reach this device by, as the servers know it; null until the device has registered for them.
QString pushToken();
