#include "Core/Networking/Requests/Application/RZKGetCopyExperimentsRequestConfig.h"

const Fields &RZKGetCopyExperimentsRequestConfig::fields() const
{
    using Self = RZKGetCopyExperimentsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("hash_sum", &Self::hashSum),
        field("known_experiments", &Self::knownExperiments),
    });
    return table;
}
