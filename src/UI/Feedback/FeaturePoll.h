#pragma once

#include <QString>

// Records whether a feature was useful, and why. The answer reaches the server with the other events. Without a
// feature's name nothing is recorded.
void sendToPollFeature(const QString &featureName, bool wasUseful, const QString &details = {});
