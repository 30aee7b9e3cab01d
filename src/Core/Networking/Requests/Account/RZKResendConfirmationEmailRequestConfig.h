#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Sends another link for confirming an address of the account.
class RZKResendConfirmationEmailRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKResendConfirmationEmailRequestConfig(const QString &email);

    QString receiver() const override { return "mobile.resendConfirmationEmail"; }
    const Fields &fields() const override;

    QString email;
};
