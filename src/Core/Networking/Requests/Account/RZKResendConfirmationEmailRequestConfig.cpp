#include "Core/Networking/Requests/Account/RZKResendConfirmationEmailRequestConfig.h"

RZKResendConfirmationEmailRequestConfig::RZKResendConfirmationEmailRequestConfig(const QString &email) : email(email) {}

const Fields &RZKResendConfirmationEmailRequestConfig::fields() const
{
    using Self = RZKResendConfirmationEmailRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("email", &Self::email),
    });
    return table;
}
