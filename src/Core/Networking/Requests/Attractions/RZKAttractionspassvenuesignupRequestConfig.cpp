#include "Core/Networking/Requests/Attractions/RZKAttractionspassvenuesignupRequestConfig.h"

RZKAttractionspassvenuesignupRequestConfig::RZKAttractionspassvenuesignupRequestConfig(
    const QString &email, const QString &name, const QString &password, const QString &username,
    const QString &venueName, const QString &venueUsername)
    : email(email), name(name), password(password), username(username), venueName(venueName),
      venueUsername(venueUsername)
{
    setHTTPMethod(RZKHTTPMethod::POST);
    sendJSONFormattedRequest = true;
}

const Fields &RZKAttractionspassvenuesignupRequestConfig::fields() const
{
    using Self = RZKAttractionspassvenuesignupRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("email", &Self::email),
        field("name", &Self::name),
        field("password", &Self::password).secret(),
        field("username", &Self::username),
        field("venue_name", &Self::venueName),
        field("venue_username", &Self::venueUsername),
        field("currency", &Self::currency),
    });
    return table;
}
