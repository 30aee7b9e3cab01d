#pragma once

#include <QVariantMap>

class World;

// Whether the account can message properties: "is_enabled" and "was_enabled".
QVariantMap messagingFeatureOf(qint64 accountID, World &world);
