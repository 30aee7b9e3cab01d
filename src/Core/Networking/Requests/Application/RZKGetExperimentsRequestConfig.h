#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Requests the assigned experiment variants. Not used yet.
class RZKGetExperimentsRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getExperiments"; }
    const Fields &fields() const override;

    QString experiments;
    quint8 isCopy = unset;
    quint8 lastCopyUpdate = unset;
    quint8 showSid = unset;
    quint8 showSrvtest = unset;
};
