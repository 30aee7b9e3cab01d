#pragma once

#include "Core/DataModel/Reservation/RZFullName.h"
#include "Core/Support/CountryCode.h"

#include <optional>

// The guest's name and contact details.
struct RZGuestDetails
{
    QString firstName, lastName;
    QString email;
    QString street, zip, city;
    CountryCode country;
    QString telephone;
    std::optional<QString> comments; // only what the traveller wrote; see specialRequest()

    QString fullName() const { return RZFullName::fullNameWithFirstName(firstName, lastName); }

    // The email address that the user last confirmed; stored with the account.
    static QString verifiedEmail();
    static void setVerifiedEmail(const QString &address);
};
