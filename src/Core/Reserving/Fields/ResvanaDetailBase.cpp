/*
 * Implements what the rows of both reservation forms share: titles, starting values, remembering
 * and validation. Text reaches a row through the subclass's setText(), which can use cleanedText()
 * and rememberValue() from here. Live feedback comes from shouldValidate() and
 * validationMessage(), while validate() is the check before submitting and records its result in
 * validationState_. Card rules read the shared reservation's card, so the result for a CVC or card
 * row can change without its own text changing.
 */
#include "Core/Reserving/Fields/ResvanaDetailBase.h"

#include "Core/Account/RememberedFormValues.h"
#include "Core/Account/SignedInProfile.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/Fields/FieldRules.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "FoundationExtensions/StringUtilities.h"

#include <QLocale>

static QString companyValueForFieldNamed(const RZUserProfile &profile, const QString &name)
{
    const QHash<QString, QString> values{
        {FieldName::companyName, profile.companyName},       {FieldName::companyVAT, profile.companyVAT},
        {FieldName::companyStreet, profile.companyStreet},   {FieldName::companyCity, profile.companyCity},
        {FieldName::companyZipCode, profile.companyZipCode}, {FieldName::companyCountry, profile.companyCountry.code()},
    };
    // Empty for every other field, which lets startingValue() go on to the remembered text.
    return values.value(name);
}

ResvanaDetailBase::ResvanaDetailBase(Definition definition, std::shared_ptr<Resvana> stay)
    : definition_(std::move(definition)), stay_(std::move(stay))
{
}

QString ResvanaDetailBase::title() const
{
    // A finished title wins. A row without a field name has no tag to translate, so its title is
    // returned even when empty.
    if (!definition_.title.isEmpty() || fieldName().isEmpty())
        return definition_.title;
    return ResvanaI18N::instance()->translationForTag(fieldName());
}

QString ResvanaDetailBase::titleWithOptionalMark() const
{
    if (!isOptional())
        return title();
    return translatedStringForTag("resvanaform_fieldname_optional", title(),
                                  translatedStringForTag("optional").toLower());
}

void ResvanaDetailBase::setCountryCode(const CountryCode &country)
{
    // Stored before the text, because setText() may call rememberValue(), which saves this code
    // and not the name.
    countryCode_ = country;
    setText(country ? country.name() : QString());
}

QString ResvanaDetailBase::cleanedText(const QString &text) const
{
    // Decided by the row's type, whereas the format rules go by its field name.
    return type() == ResvanaDetailType::Phone ? sanitizedPhone(text) : trim(text);
}

void ResvanaDetailBase::setDefaults()
{
    if (type() == ResvanaDetailType::Country)
        showStartingCountry(startingValue());
    else if (type() == ResvanaDetailType::CardType)
        setText({});
    else
        setText(cleanedText(startingValue()));
}

QString ResvanaDetailBase::startingValue() const
{
    const RZUserProfile &profile = signedInProfile();
    for (const QString &value :
         {profile.valueForFieldNamed(fieldName()), companyValueForFieldNamed(profile, fieldName())}) {
        // A value of only spaces counts as missing, so it can't hide the next source.
        if (!trim(value).isEmpty())
            return value;
    }
    return rememberedFormText(fieldName());
}

void ResvanaDetailBase::showStartingCountry(const QString &code)
{
    // The starting value of a country is a code, as rememberValue() saves it. If it gives no
    // country, the device's region is tried, and if that fails too, the code itself is shown.
    countryCode_ = CountryCode(code);
    if (!countryCode_)
        countryCode_ = CountryCode(QLocale::territoryToCode(QLocale::system().territory()));
    setText(countryCode_ ? countryCode_.name() : code);
}

bool ResvanaDetailBase::isSecret() const
{
    // Tests the name as well as the type, so that a plain text row named as a card number or CVC
    // is neither remembered nor logged.
    return type() == ResvanaDetailType::CVC || type() == ResvanaDetailType::CardNumber || fieldName() == FieldName::cvc
        || fieldName() == FieldName::cardNumber;
}

void ResvanaDetailBase::rememberValue() const
{
    // A room guest's email field has the same name as the booker's.
    const bool isRoomGuest = room || type() == ResvanaDetailType::StayerEmail;
    if (!useUserDefaults() || isSecret() || isRoomGuest)
        return;
    switch (type()) {
    // Saves the code, which, unlike the shown name, doesn't depend on the app's language.
    case ResvanaDetailType::Country: return rememberFormValue(countryCode_.code(), fieldName());
    case ResvanaDetailType::CardType: return rememberFormValue(orEmpty(stay_->creditCard).typeID(), fieldName());
    default: return rememberFormValue(text(), fieldName());
    }
}

bool ResvanaDetailBase::shouldValidate() const
{
    // An empty field isn't marked while the user is still filling in the form; validate() reports
    // it later.
    return !isPickerType(type()) && !isOptional() && !text().isEmpty();
}

std::optional<QString> ResvanaDetailBase::validationMessage() const
{
    const QString value = text();
    if (value.size() < minimumLengthOfField(fieldName()))
        return translatedStringForTag("form_tooshort_message", title());
    if (const auto message = formatMessageForField(fieldName(), value, orEmpty(stay_->creditCard)))
        return message;
    // An empty message still counts as a fault: isValid() returns false, but there is no text to
    // show. Only nullopt means that the value is fine.
    if (value.isEmpty() && (type() == ResvanaDetailType::Country || type() == ResvanaDetailType::CardType))
        return QString();
    return std::nullopt;
}

bool ResvanaDetailBase::isValid() const
{
    return (isOptional() || !text().isEmpty()) && !validationMessage();
}

Error ResvanaDetailBase::validate()
{
    // Leaves validationState_ as it was, so these rows are never marked by this check.
    if (isOptional() || !isEditable())
        return {};
    const Error error = firstError();
    validationState_ = error ? ValidationState::Invalid : ValidationState::Valid;
    return error;
}

Error ResvanaDetailBase::firstError() const
{
    if (fieldName() == FieldName::storedCard)
        return validateChosenCard(*stay_);
    if (fieldName() == FieldName::expiryDate)
        return validateCreditCard(*stay_);
    // Comes before the test for emptiness, so an empty email is reported as a wrong address and
    // not as a missing field. An empty city has no format and is reported as missing, and a city
    // of one letter as too short.
    if (const auto message = formatMessageForField(fieldName(), text(), orEmpty(stay_->creditCard)))
        return fieldError(*message);
    if (text().isEmpty())
        return missingFieldError(title());
    const auto message = validationMessage();
    return message ? fieldError(*message) : Error();
}

QString ResvanaDetailBase::debugDescription() const
{
    return QStringLiteral("ResvanaDetail (text=%1, fieldName=%2)").arg(isSecret() ? "***" : text(), fieldName());
}
