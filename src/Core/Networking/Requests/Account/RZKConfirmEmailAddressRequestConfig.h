/*
 * Declares a request made of a confirmation code and an email address, both given at construction
 * and readable through `fields`.
 */
#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Not used yet.
class RZKConfirmEmailAddressRequestConfig : public RZKRequestConfig2
{
public:
    RZKConfirmEmailAddressRequestConfig(const QString &confirmationCode, const QString &email);
    QString receiver() const override { return "mobile.confirmEmailAddress"; }
    const Fields &fields() const override;

    QString confirmationCode;
    QString email;
};
