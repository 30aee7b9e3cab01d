#pragma once

#include "Core/DataModel/Reservation/RZFullName.h"
#include "Core/Support/CountryCode.h"

// Who reserves, and where they can be reached.
struct RZGuestDetails
{
    QString firstName, lastName;
    QString email;
    QString street, zip, city;
    CountryCode country;
    QString telephone;
    QString comments; // what the guest asks of the property

    QString fullName() const { return RZFullName::fullNameWithFirstName(firstName, lastName); }

    // The address that the user has last confirmed to be right; kept with the account.
    static QString verifiedEmail();
    static void setVerifiedEmail(const QString &address);
};
