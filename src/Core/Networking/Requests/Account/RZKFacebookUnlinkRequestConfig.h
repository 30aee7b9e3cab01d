#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

// Removes the link between the account and its Facebook user. Not used yet.
class RZKFacebookUnlinkRequestConfig : public RZKRequestConfig1
{
public:
    RZKFacebookUnlinkRequestConfig(quint64 affiliate, const LanguageCode &language);

    QString receiver() const override { return "mobile.facebookUnlink"; }
    const Fields &fields() const override;

    quint8 includeProfile = unset;
    QString newPassword;
};
