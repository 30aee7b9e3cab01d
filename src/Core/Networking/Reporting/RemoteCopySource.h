#pragma once

#include "Core/Tracking/CopyTesting.h"

// Fetches copy experiment texts and persists them.
class RemoteCopySource : public CopyTestingSource
{
public:
    void requestOverrides(const QString &language, std::function<void(const QVariantMap &)> completion) override;
    QVariantMap savedOverrides() override;
    void saveOverrides(const QVariantMap &overrides) override;
};
