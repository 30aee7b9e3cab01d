/*
 * Lists the variants held by the world under their tags, with the same answer for each caller.
 */
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

// Returns the base variant unless overridden through the control endpoint.
static QVariant getExperiments(const ServerCall &, World &world)
{
    QVariantMap experiments;
    // The id is the number of entries so far plus one, so the first gets 1.
    for (const auto &[tag, variant] : world.experiments.asKeyValueRange())
        experiments.insert(tag,
                           QVariantMap{{"id", int(experiments.size()) + 1}, {"variant", variant}, {"track", true}});
    return QVariantMap{{"experiments", experiments}};
}
SERVER_METHOD("mobile.getExperiments", getExperiments);
