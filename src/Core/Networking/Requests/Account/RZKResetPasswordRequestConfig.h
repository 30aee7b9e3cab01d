#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Sends a link for choosing a new password.
class RZKResetPasswordRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKResetPasswordRequestConfig(const QString &email);

    QString receiver() const override { return "mobile.resetPassword"; }
    const Fields &fields() const override;

    QString email;
};
