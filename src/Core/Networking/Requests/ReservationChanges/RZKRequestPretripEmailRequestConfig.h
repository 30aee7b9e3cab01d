#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKRequestPretripEmailRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKRequestPretripEmailRequestConfig(const QString &bn);
    QString receiver() const override { return "mobile.requestPretripEmail"; }
    const Fields &fields() const override;

    QString bn; // the reservation number
};
