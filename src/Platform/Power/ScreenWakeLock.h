#pragma once

#include "Platform/Foundation/Subscription.h"

#include <QString>

class QDBusConnection;

// Keeps the screen on for as long as the subscription lives, if the desktop has a service for that. The reason is for
// its settings, such as "Showing the way".
Subscription keepScreenOn(const QString &reason);
Subscription keepScreenOn(const QString &reason, const QDBusConnection &bus);
