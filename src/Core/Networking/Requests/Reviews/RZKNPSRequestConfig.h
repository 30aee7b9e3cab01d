#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// An answer to the net promoter score survey.
class RZKNPSRequestConfig : public RZKRequestConfig2
{
public:
    RZKNPSRequestConfig(quint64 bn, const QString &pincode);
    QString receiver() const override { return "mobile.NPS"; }
    const Fields &fields() const override;

    quint64 bn = unset; // the reservation number
    QString pincode;
    QString freeText;
    QString nps;
};
