#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Whether the user can message properties. With an action it also changes that.
class RZKGetP2GFeatureStatusRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetP2GFeatureStatusRequestConfig();
    QString receiver() const override { return "mobile.getP2GFeatureStatus"; }
    const Fields &fields() const override;

    QString action;                    // "UPDATE" or "DELETE"
    quint64 disabledTimestamp = unset; // seconds since 1970
};
