#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

// Not used yet.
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
