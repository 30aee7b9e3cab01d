#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

class RZKAttractionspassvalidateRequestConfig : public RZKRequestConfig1
{
public:
    explicit RZKAttractionspassvalidateRequestConfig(const QString &group);
    QString receiver() const override { return "mobile.attractionspassvalidate"; }
    RZKHost host() const override { return RZKHost::SecureJSON; }
    const Fields &fields() const override;

    QString group;
    LanguageCode language;
};
