#pragma once

#include "Kernio/RZKXMLRequestConfig.h"

// A command of the mobile API, named by its receiver.
class RZKXYRequestConfig2 : public RZKXMLRequestConfig
{
public:
    RZKXYRequestConfig2();
    RZKHost host() const override { return RZKHost::MobileAPI; }
    QString path() const override { return "v3/execute"; }
    const Fields &fields() const override;

    QString authToken;
    QString languagecode;
    double userLatitude = unset;
    double userLongitude = unset;
};
