/*
 * Logs one event with the number of patches, without their contents, and nothing for an empty
 * list.
 */
#include "Core/Tracking/RuntimePatches.h"

#include "Core/Tracking/EventLog.h"

void reportIgnoredPatches(const std::vector<QVariantMap> &patches)
{
    if (!patches.empty())
        EventLog::skrell("runtime_patches_ignored", QVariantMap{{"count", qlonglong(patches.size())}});
}
