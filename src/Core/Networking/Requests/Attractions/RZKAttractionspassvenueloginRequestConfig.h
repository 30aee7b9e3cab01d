#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

// Not used yet.
class RZKAttractionspassvenueloginRequestConfig : public RZKRequestConfig1
{
public:
    RZKAttractionspassvenueloginRequestConfig();
    QString receiver() const override { return "mobile.attractionspassvenuelogin"; }
    const Fields &fields() const override;

    QString password;
    QString username;
    QString venueUsername;
};
