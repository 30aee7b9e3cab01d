#include "Core/Networking/Requests/Account/RZKUpdateProfileRequestConfig.h"

RZKUpdateProfileRequestConfig::RZKUpdateProfileRequestConfig(const QStringList &changedFields)
    : changedFields(changedFields)
{
    parametersForPost = {"cc_number", "cc_cardholder", "cc_expiration_date"};
}

const Fields &RZKUpdateProfileRequestConfig::fields() const
{
    using Self = RZKUpdateProfileRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("fields", &Self::changedFields),
        field("return", &Self::return_),
        field("return_languagecode", &Self::returnLanguagecode),
        field("include_business_data", &Self::includeBusinessData),
        field("language", &Self::language),
        field("firstname", &Self::firstname),
        field("lastname", &Self::lastname),
        field("gender", &Self::gender),
        field("date_of_birth", &Self::dateOfBirth),
        field("phone", &Self::phone),
        field("address", &Self::address),
        field("city", &Self::city),
        field("zip", &Self::zip),
        field("cc1", &Self::cc1),
        field("email_op", &Self::emailOp),
        field("email_address", &Self::emailAddress),
        field("email_is_primary", &Self::emailIsPrimary),
        field("email_is_business", &Self::emailIsBusiness),
        field("cc_id", &Self::ccId).secret(),
        field("cc_cardholder", &Self::ccCardholder).secret(),
        field("cc_number", &Self::ccNumber).secret(),
        field("cc_type", &Self::ccType),
        field("cc_expiration_date", &Self::ccExpirationDate).secret(),
        field("cc_is_business", &Self::ccIsBusiness),
        field("bbtool_company_name", &Self::bbtoolCompanyName),
        field("bbtool_email_address", &Self::bbtoolEmailAddress),
        field("bbtool_street", &Self::bbtoolStreet),
        field("bbtool_city", &Self::bbtoolCity),
        field("bbtool_zipcode", &Self::bbtoolZipcode),
        field("bbtool_country", &Self::bbtoolCountry),
        field("bbtool_telephone", &Self::bbtoolTelephone),
        field("bbtool_vat_number", &Self::bbtoolVatNumber),
        field("company_name", &Self::companyName),
        field("vat_number", &Self::vatNumber),
        field("bs_address", &Self::bsAddress),
        field("bs_city", &Self::bsCity),
        field("bs_zip", &Self::bsZip),
        field("bs_cc1", &Self::bsCc1),
        field("bs_phone", &Self::bsPhone),
        field("preferred_star_rating", &Self::preferredStarRating),
        field("lower_price_bucket", &Self::lowerPriceBucket),
        field("higher_price_bucket", &Self::higherPriceBucket),
        field("preferred_mealplan", &Self::preferredMealplan),
        field("preferred_facility", &Self::preferredFacility),
        field("preferred_travel_purpose", &Self::preferredTravelPurpose),
        field("smoke_preference", &Self::smokePreference),
        field("traveller_party_op", &Self::travellerPartyOp),
        field("traveller_party_id", &Self::travellerPartyId),
        field("traveller_party_name", &Self::travellerPartyName),
        field("traveller_party_members", &Self::travellerPartyMembers),
        field("traveller_party_rooms", &Self::travellerPartyRooms),
    });
    return table;
}
