#pragma once

#include <QVariantMap>

#include <vector>

// The answer at the start may bring code to run in place of the application's own. It never runs: that there was some
// is reported, and that is all.
void reportIgnoredPatches(const std::vector<QVariantMap> &patches);
