/*
 * Describes the request that removes a Facebook link, with an optional profile and a new password.
 */
#include "Core/Networking/Requests/Account/RZKFacebookUnlinkRequestConfig.h"

RZKFacebookUnlinkRequestConfig::RZKFacebookUnlinkRequestConfig(quint64 affiliate, const LanguageCode &language)
{
    // Inherited members can't appear in the initializer list, so they are assigned here.
    affiliateId = affiliate;
    languagecode = language;
    parametersForPost = {"new_password"};
}

const Fields &RZKFacebookUnlinkRequestConfig::fields() const
{
    using Self = RZKFacebookUnlinkRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("include_profile", &Self::includeProfile),
        field("new_password", &Self::newPassword).secret(),
    });
    return table;
}
