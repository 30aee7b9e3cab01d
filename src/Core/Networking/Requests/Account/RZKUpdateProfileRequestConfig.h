#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"
#include "Core/Support/CountryCode.h"

// One change of the profile: plain values, or one card, email or group operation. Not used yet.
class RZKUpdateProfileRequestConfig : public RZKRequestConfig1
{
public:
    // Takes the names of the arguments that change.
    explicit RZKUpdateProfileRequestConfig(const QStringList &changedFields);

    QString receiver() const override { return "mobile.updateProfile"; }
    const Fields &fields() const override;

    QStringList changedFields;
    QStringList return_;
    LanguageCode returnLanguagecode;
    quint8 includeBusinessData = unset;
    LanguageCode language;
    QString firstname;
    QString lastname;
    QString gender;
    QDate dateOfBirth;
    QString phone;
    QString address;
    QString city;
    QString zip;
    CountryCode cc1;
    QString emailOp;
    QString emailAddress;
    quint8 emailIsPrimary = unset;
    quint8 emailIsBusiness = unset;
    quint64 ccId = unset;
    QString ccCardholder;
    QString ccNumber;
    quint64 ccType = unset;
    QDate ccExpirationDate;
    quint8 ccIsBusiness = unset;
    QString bbtoolCompanyName;
    QString bbtoolEmailAddress;
    QString bbtoolStreet;
    QString bbtoolCity;
    QString bbtoolZipcode;
    CountryCode bbtoolCountry;
    QString bbtoolTelephone;
    QString bbtoolVatNumber;
    QString companyName;
    QString vatNumber;
    QString bsAddress;
    QString bsCity;
    QString bsZip;
    CountryCode bsCc1;
    QString bsPhone;
    qint64 preferredStarRating = unset;
    qint64 lowerPriceBucket = unset;
    qint64 higherPriceBucket = unset;
    QStringList preferredMealplan;
    QStringList preferredFacility;
    QString preferredTravelPurpose;
    quint8 smokePreference = unset;
    QString travellerPartyOp;
    quint64 travellerPartyId = unset;
    QString travellerPartyName;
    QStringList travellerPartyMembers;
    qint64 travellerPartyRooms = unset;
};
