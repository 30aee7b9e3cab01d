#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"
#include "Core/Support/CurrencyCode.h"

// Not used yet.
class RZKAttractionspassvenuesignupRequestConfig : public RZKRequestConfig1
{
public:
    RZKAttractionspassvenuesignupRequestConfig(const QString &email, const QString &name, const QString &password,
                                               const QString &username, const QString &venueName,
                                               const QString &venueUsername);
    QString receiver() const override { return "mobile.attractionspassvenuesignup"; }
    const Fields &fields() const override;

    QString email;
    QString name;
    QString password;
    QString username;
    QString venueName;
    QString venueUsername;
    CurrencyCode currency;
};
