#pragma once

#include "ExperimentLibrary/ExperimentServer.h"

// Asks the servers' methods which variants this device has, and tells them what its user saw and did.
class RemoteExperimentServer : public ExperimentServer
{
public:
    void fetchExperiments(std::function<void(const QVariantMap &, const Error &)> completion) override;
    void report(const QVariantMap &payload, std::function<void(const Error &)> completion) override;
};
