#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

// Reports the experiments and goals that the user has reached. Not used yet.
class RZKLogVisitorRequestConfig : public RZKRequestConfig1
{
public:
    QString receiver() const override { return "mobile.logVisitor"; }
    const Fields &fields() const override;

    QVariantList experimentId;
    quint8 explanatoryResponse = unset;
    QVariantList firstSeen;
    QVariantList goal;
    quint8 isCopy = unset;
    quint8 slimProtocol = unset;
    quint8 stagesFirstSeens = unset;
    QVariantList variant;
};
