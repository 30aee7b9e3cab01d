#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Not used yet.
class RZKGetMobileComponentsRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getMobileComponents"; }
    const Fields &fields() const override;

    QVariantList components;
    quint64 version = unset;
    quint8 incremental = unset;
    quint8 isDebug = unset;
    quint8 getOnlyDebugComponents = unset;
    quint8 useDummyCookie = unset;
};
