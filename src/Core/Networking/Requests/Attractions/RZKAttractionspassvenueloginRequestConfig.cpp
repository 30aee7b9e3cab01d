#include "Core/Networking/Requests/Attractions/RZKAttractionspassvenueloginRequestConfig.h"

RZKAttractionspassvenueloginRequestConfig::RZKAttractionspassvenueloginRequestConfig()
{
    setHTTPMethod(RZKHTTPMethod::POST);
    sendJSONFormattedRequest = true;
}

const Fields &RZKAttractionspassvenueloginRequestConfig::fields() const
{
    using Self = RZKAttractionspassvenueloginRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("password", &Self::password).secret(),
        field("username", &Self::username),
        field("venue_username", &Self::venueUsername),
    });
    return table;
}
