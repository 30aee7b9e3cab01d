#pragma once

#include "ExperimentLibrary/ExperimentServer.h"

// Fetches this device's variants and reports exposures, stages and goals.
class RemoteExperimentServer : public ExperimentServer
{
public:
    void fetchExperiments(std::function<void(const QVariantMap &, const Error &)> completion) override;
    void report(const QVariantMap &payload, std::function<void(const Error &)> completion) override;
};
