/*
 * Gives every form field one string that is at once its identity and its translation tag. The
 * rules, the profile lookup and the remembered values all find a field by comparing this string,
 * so two fields with equal tags would share all three. Changing a tag therefore changes more than
 * a title: values remembered under the old string are no longer found.
 */
#pragma once

#include "Core/Localization/TranslationTag.h"

// The fields that have rules or starting values. Each name is also the tag of the field's title.
namespace FieldName {

inline const QString firstName = "first_name"_tag.text();
inline const QString lastName = "last_name"_tag.text();
inline const QString guestName = "full_guest_name"_tag.text();
inline const QString email = "email_address"_tag.text();
inline const QString telephone = "telephone"_tag.text();
inline const QString street = "street"_tag.text();
inline const QString city = "city"_tag.text();
inline const QString zipCode = "zipcode"_tag.text();
inline const QString country = "country"_tag.text();

// The starting values of these six come from the company part of the signed-in profile.
inline const QString companyName = "bb_ios_company_details_name"_tag.text();
inline const QString companyVAT = "bb_ios_company_details_vat"_tag.text();
inline const QString companyStreet = "ios_bp_company_street"_tag.text();
inline const QString companyCity = "ios_bb_company_city"_tag.text();
inline const QString companyZipCode = "ios_bb_company_zipcode"_tag.text();
inline const QString companyCountry = "ios_bb_company_country"_tag.text();

inline const QString cardNumber = "creditcard_number"_tag.text();
inline const QString cardType = "creditcard_type"_tag.text();
inline const QString cardHolder = "holder_name"_tag.text();
inline const QString expiryDate = "expiry_date"_tag.text();
inline const QString cvc = "cvc_code"_tag.text();
// Stands for the whole choice of card: its check covers the stay's card, not the row's text.
inline const QString storedCard = "stored_cc"_tag.text();

} // namespace FieldName
