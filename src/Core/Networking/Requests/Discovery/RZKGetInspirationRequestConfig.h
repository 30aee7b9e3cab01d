#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The inspiration themes.
class RZKGetInspirationRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getInspiration"; }
    const Fields &fields() const override;

    quint8 includeCities = unset;
    quint8 includeBestThisMonth = unset;
};
