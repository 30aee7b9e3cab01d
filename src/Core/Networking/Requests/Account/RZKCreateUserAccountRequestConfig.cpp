/*
 * Describes the request that creates an account. The constructor takes the required values and
 * arranges the POST, while the table links each member to its parameter name.
 */
#include "Core/Networking/Requests/Account/RZKCreateUserAccountRequestConfig.h"

RZKCreateUserAccountRequestConfig::RZKCreateUserAccountRequestConfig(const QString &email, const QString &language,
                                                                     const QString &password)
    : email(email), language(language), password(password)
{
    setHTTPMethod(RZKHTTPMethod::POST);
    // These are parameter names from the table below, not member names. Renaming one there means
    // renaming it here, or the email and password are no longer the parameters listed for POST.
    parametersForPost = {"email", "password"};
}

const Fields &RZKCreateUserAccountRequestConfig::fields() const
{
    using Self = RZKCreateUserAccountRequestConfig;
    // Extends the base class's table, so inherited parameters stay included. The password is
    // marked secret.
    static const Fields table = RZKRequestConfig2::fields().with({
        field("email", &Self::email),
        field("language", &Self::language),
        field("password", &Self::password).secret(),
        field("firstname", &Self::firstname),
        field("lastname", &Self::lastname),
        field("nickname", &Self::nickname),
        field("gender", &Self::gender),
        field("date_of_birth", &Self::dateOfBirth),
        field("address", &Self::address),
        field("city", &Self::city),
        field("zip", &Self::zip),
        field("cc1", &Self::cc1),
        field("ufi", &Self::ufi),
        field("fav_destinations", &Self::favDestinations),
        field("return_auth_token", &Self::returnAuthToken),
    });
    return table;
}
