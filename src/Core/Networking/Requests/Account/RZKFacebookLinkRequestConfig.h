#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

// Links a Facebook user to the account. Not used yet.
class RZKFacebookLinkRequestConfig : public RZKRequestConfig1
{
public:
    explicit RZKFacebookLinkRequestConfig(const QString &fbAccessToken);

    QString receiver() const override { return "mobile.facebookLink"; }
    const Fields &fields() const override;

    QString fbAccessToken;
    quint8 includeProfile = unset;
};
