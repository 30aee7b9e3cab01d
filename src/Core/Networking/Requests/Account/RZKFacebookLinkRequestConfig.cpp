/*
 * Describes the request that links a Facebook user, adding a secret access token and a profile
 * option to the base class's parameters.
 */
#include "Core/Networking/Requests/Account/RZKFacebookLinkRequestConfig.h"

RZKFacebookLinkRequestConfig::RZKFacebookLinkRequestConfig(const QString &fbAccessToken) : fbAccessToken(fbAccessToken)
{
}

const Fields &RZKFacebookLinkRequestConfig::fields() const
{
    using Self = RZKFacebookLinkRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("fb_access_token", &Self::fbAccessToken).secret(),
        field("include_profile", &Self::includeProfile),
    });
    return table;
}
