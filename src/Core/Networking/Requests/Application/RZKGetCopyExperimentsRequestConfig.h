#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Requests the running copy experiments. Not used yet.
class RZKGetCopyExperimentsRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getCopyExperiments"; }
    const Fields &fields() const override;

    QString hashSum;
    QVariantList knownExperiments;
};
