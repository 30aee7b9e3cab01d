#pragma once

#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Profile/RZEmailAddress.h"
#include "Core/DataModel/Profile/RZUserProfileLumaroInfo.h"
#include "Core/DataModel/Search/SavedGroupsInProfile.h"
#include "Core/Support/CountryCode.h"

#include <QSet>

enum class Gender { Unknown, Female, Male };

// A user's profile as the server describes it. It is shared as const and may then be read on any thread; an editor
// changes a copy.
struct RZUserProfile : Object
{
    enum class Smoking { NoPreference, Smoking, NonSmoking };
    static constexpr int facebookProvider = 1;

    const Fields &fields() const override;

    QString email() const { return allEmails.value(0); }
    QString fullName() const;
    QString fullNameOrEmail() const;
    QString displayName() const;
    QString friendlyName() const;
    QString fullAddress() const;
    bool facilityIsPreferred(qint64 facility) const { return preferredFacilities.contains(facility); }
    // True for an account that is linked to other social networks only.
    bool shouldHideFacebookOptions() const;
    // The value for a field of the reservation form; empty for other names.
    QString valueForFieldNamed(const QString &name) const;

    qint64 userId = 0;
    QString firstName;
    QString lastName;
    QString privateDisplayName;
    QString nickNameForReviews;
    QDate dateOfBirth;
    Gender gender = Gender::Unknown;
    QUrl avatarImageUrl;

    QString phone;
    QStringList allEmails;
    std::vector<RZEmailAddress> emailAddresses; // only in the multiple emails experiment
    QString street;
    QString city;
    QString zipCode;
    CountryCode country;
    bool isSubscribed = false;

    bool isLumaro = false;
    RZUserProfileLumaroInfo lumaroInfo;
    CreditCards creditCards;
    std::vector<SavedGroup> savedGroups;

    bool facebookHasResvanaPassword = false;
    QString facebookUserId;
    QString facebookLink;
    QList<int> socialAccountProviders;

    Smoking smokingPreference = Smoking::NoPreference;
    std::vector<qint64> preferrableFacilities; // the choices, in display order
    QSet<qint64> preferredFacilities;
    int minimumStarRating = 1;
    qint64 minimumBudgetRange = 0;
    qint64 maximumBudgetRange = 0;

    bool isBusinessBooker = false;
    bool isBusinessToolUser = false;
    bool isBusinessToolAdmin = false;
    QString companyName;
    QString companyId;
    QDateTime companyCreatedOn;
    qint64 companyTripsPerYear = 0;
    QString companyEmail;
    QString companyVAT;
    QString companyPhone;
    QString companyStreet;
    QString companyCity;
    QString companyZipCode;
    CountryCode companyCountry;
    CreditCards companyCreditCards;
};
