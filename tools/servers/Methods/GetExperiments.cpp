#include "servers/Methods/ServerCall.h"
#include "servers/World/World.h"

// Everybody sees the base variant unless somebody at the controls wants another.
QVariant getExperiments(const ServerCall &, World &world)
{
    QVariantList experiments;
    for (const auto &[tag, variant] : world.experiments.asKeyValueRange())
        experiments += QVariantMap{{"tag", tag}, {"variant", variant}};
    return QVariantMap{{"experiments", experiments}};
}
