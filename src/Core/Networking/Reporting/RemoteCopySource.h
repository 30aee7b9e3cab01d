#pragma once

#include "Core/Tracking/CopyTesting.h"

// Asks the servers for the texts that they try out, and keeps them from run to run.
class RemoteCopySource : public CopyTestingSource
{
public:
    void requestOverrides(const QString &language, std::function<void(const QVariantMap &)> completion) override;
    QVariantMap savedOverrides() override;
    void saveOverrides(const QVariantMap &overrides) override;
};
