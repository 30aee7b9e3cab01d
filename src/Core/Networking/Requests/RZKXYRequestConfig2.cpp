#include "Core/Networking/Requests/RZKXYRequestConfig2.h"

RZKXYRequestConfig2::RZKXYRequestConfig2()
{
    setHTTPMethod(RZKHTTPMethod::POST);
    sendJSONFormattedRequest = true;
}

const Fields &RZKXYRequestConfig2::fields() const
{
    using Self = RZKXYRequestConfig2;
    static const Fields table = RZKXMLRequestConfig::fields().with({
        field("auth_token", &Self::authToken).secret(),
        field("languagecode", &Self::languagecode),
        field("user_latitude", &Self::userLatitude),
        field("user_longitude", &Self::userLongitude),
    });
    return table;
}
