#pragma once

#include "Core/Networking/Requests/RZKCommonRequestConfig.h"

// The older family of methods.
class RZKRequestConfig1 : public RZKCommonRequestConfig
{
public:
    const Fields &fields() const override;

    QString deviceToken;
    quint8 forceMobile = unset;
    QString ipContext;
    QString userId;
};
