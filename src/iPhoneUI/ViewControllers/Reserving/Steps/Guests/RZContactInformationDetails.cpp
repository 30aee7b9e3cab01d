/*
 * Holds the booker's contact rows for one stay and copies what they contain into the reservation's
 * guest details. The constructor decides once which rows exist and in what order. After that, rows
 * are found by field name, so their order matters only for display. Reading a row that doesn't
 * exist gives empty text, which lets the same saving code serve forms with and without an address.
 */
#include "iPhoneUI/ViewControllers/Reserving/Steps/Guests/RZContactInformationDetails.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Fields/FieldName.h"
#include "Core/Reserving/Form/FormOptions.h"

RZContactInformationDetails::RZContactInformationDetails(const std::shared_ptr<Resvana> &stay)
{
    using enum ResvanaDetailType;
    const auto add = [&](const QString &name, ResvanaDetailType type) {
        const ResvanaDetail::Definition definition{.fieldName = name, .type = type, .useUserDefaults = true};
        details_.push_back(std::make_shared<ResvanaDetail>(definition, stay));
    };
    add(FieldName::firstName, Name);
    add(FieldName::lastName, Name);
    // The list holds just the two names at this point, so reversing it swaps them. A row added
    // earlier would move too.
    if (RZFullName::showLastNameFirst())
        std::ranges::reverse(details_);
    add(FieldName::email, Email);
    if (stay->hotel()->addressRequired) {
        add(FieldName::street, Name);
        add(FieldName::zipCode, Text);
        add(FieldName::city, Name);
    }
    add(FieldName::country, Country);
    add(FieldName::telephone, Phone);
    updateTitles();
}

void RZContactInformationDetails::updateTitles()
{
    // The rows all share one stay, so the first can supply it. The constructor must therefore add
    // rows before it calls this method.
    const bool inLatin = asksForLatinNames(*details_.front()->stay()->hotel());
    const auto showTitle = [&](const QString &name, TranslationTag latinTitle) {
        // An empty title is set rather than the call skipped, so that a Latin title from an
        // earlier call doesn't stay.
        detailNamed(name)->setTitle(inLatin ? translatedStringForTag(latinTitle) : QString());
    };
    showTitle(FieldName::firstName, "ios_bp_first_name_en"_tag);
    showTitle(FieldName::lastName, "ios_bp_last_name_en"_tag);
}

std::shared_ptr<ResvanaDetail> RZContactInformationDetails::detailNamed(const QString &fieldName) const
{
    const auto found = std::ranges::find(details_, fieldName, &ResvanaDetail::fieldName);
    return found == details_.end() ? nullptr : *found;
}

QString RZContactInformationDetails::textOf(const QString &fieldName) const
{
    const auto detail = detailNamed(fieldName);
    return detail ? detail->text() : QString();
}

QString RZContactInformationDetails::fullName() const
{
    return RZFullName::fullNameWithFirstName(textOf(FieldName::firstName), textOf(FieldName::lastName));
}

void RZContactInformationDetails::updateDetailsValuesFromDefaults()
{
    for (const auto &detail : details_)
        detail->setDefaults();
}

void RZContactInformationDetails::saveTo(RZGuestDetails &guest) const
{
    guest.firstName = textOf(FieldName::firstName);
    guest.lastName = textOf(FieldName::lastName);
    guest.email = textOf(FieldName::email);
    // If the property requires no address, street, zip and city have no rows, and these
    // assignments empty whatever the guest details held.
    guest.street = textOf(FieldName::street);
    guest.zip = textOf(FieldName::zipCode);
    guest.city = textOf(FieldName::city);
    // The country is saved as a code instead of the text shown. Its row needs no null check
    // because the constructor adds it unconditionally.
    guest.country = detailNamed(FieldName::country)->countryCode();
    guest.telephone = textOf(FieldName::telephone);
}
