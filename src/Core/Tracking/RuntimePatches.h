#pragma once

#include <QVariantMap>

#include <vector>

// The launch response may contain code patches. They are logged and never executed.
void reportIgnoredPatches(const std::vector<QVariantMap> &patches);
