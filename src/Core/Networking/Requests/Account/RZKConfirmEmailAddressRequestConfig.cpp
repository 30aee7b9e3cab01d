/*
 * Describes the request that confirms an email address with a code, by listing its members under
 * the server's parameter names.
 */
#include "Core/Networking/Requests/Account/RZKConfirmEmailAddressRequestConfig.h"

RZKConfirmEmailAddressRequestConfig::RZKConfirmEmailAddressRequestConfig(const QString &confirmationCode,
                                                                         const QString &email)
    : confirmationCode(confirmationCode), email(email)
{
}

const Fields &RZKConfirmEmailAddressRequestConfig::fields() const
{
    using Self = RZKConfirmEmailAddressRequestConfig;
    // Built once and shared by all instances, since it refers to members and not to values.
    static const Fields table = RZKRequestConfig2::fields().with({
        field("confirmation_code", &Self::confirmationCode).secret(),
        field("email", &Self::email),
    });
    return table;
}
