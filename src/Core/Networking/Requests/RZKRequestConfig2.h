#pragma once

#include "Core/Networking/Requests/RZKCommonRequestConfig.h"

// The newer family of methods, whose responses may be paged.
class RZKRequestConfig2 : public RZKCommonRequestConfig
{
public:
    const Fields &fields() const override;

    quint64 offset = unset;
    QString rows;
    quint8 showTest = unset;
    quint8 testMode = unset;
};
