#include "Core/Networking/Requests/Account/RZKResetPasswordRequestConfig.h"

RZKResetPasswordRequestConfig::RZKResetPasswordRequestConfig(const QString &email) : email(email) {}

const Fields &RZKResetPasswordRequestConfig::fields() const
{
    using Self = RZKResetPasswordRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("email", &Self::email),
    });
    return table;
}
