/*
 * Declares the account creation request: three values are given at construction, and the profile
 * details can be filled in before sending.
 */
#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Creates an account.
class RZKCreateUserAccountRequestConfig : public RZKRequestConfig2
{
public:
    RZKCreateUserAccountRequestConfig(const QString &email, const QString &language, const QString &password);

    QString receiver() const override { return "mobile.createUserAccount"; }
    const Fields &fields() const override;

    QString email;
    QString language;
    QString password;
    // From here on the constructor sets nothing; the members keep their defaults unless the caller
    // assigns them.
    QString firstname;
    QString lastname;
    QString nickname;
    QString gender;
    QString dateOfBirth;
    QString address;
    QString city;
    QString zip;
    QString cc1; // country code
    QString ufi; // destination id
    QStringList favDestinations;
    quint8 returnAuthToken = unset;
};
