/*
 * Derives names, an address and form values from a profile's stored fields. The names build on
 * each other: displayName() falls back to fullNameOrEmail(), which tries fullName() and then the
 * first email address. There are two separate lookups by name: fields() serves layouts, while
 * valueForFieldNamed() serves the reservation form and also gives out the telephone number and
 * address.
 */
#include "Core/DataModel/Profile/RZUserProfile.h"

#include "Core/DataModel/Reservation/RZFullName.h"
#include "Core/Localization/AddressText.h"

// What downloaded layouts may read, so no cards, addresses or telephone numbers.
const Fields &RZUserProfile::fields() const
{
    using Self = RZUserProfile;
    // Built at the first call and then shared by all profiles, which works because it refers to
    // members and not to one profile's values.
    static const Fields table = Object::fields().with({
        field("firstName", &Self::firstName),
        field("lastName", &Self::lastName),
        field("privateDisplayName", &Self::privateDisplayName),
        field("avatarImageUrl", &Self::avatarImageUrl),
        field("isLumaro", &Self::isLumaro),
        field("isBusinessBooker", &Self::isBusinessBooker),
        field("minimumStarRating", &Self::minimumStarRating),
        derived("email", &Self::email),
        derived("fullName", &Self::fullName),
        derived("fullNameOrEmail", &Self::fullNameOrEmail),
        derived("displayName", &Self::displayName),
        derived("friendlyName", &Self::friendlyName),
    });
    return table;
}

QString RZUserProfile::fullName() const
{
    return RZFullName::fullNameWithFirstName(firstName, lastName);
}

QString RZUserProfile::fullNameOrEmail() const
{
    const QString name = fullName();
    // Can still be empty, as email() is empty for a profile without addresses.
    return name.isEmpty() ? email() : name;
}

QString RZUserProfile::displayName() const
{
    return privateDisplayName.isEmpty() ? fullNameOrEmail() : privateDisplayName;
}

QString RZUserProfile::friendlyName() const
{
    // Unlike displayName(), this doesn't go on to the last name or the email address, so it may be
    // empty.
    return privateDisplayName.isEmpty() ? firstName : privateDisplayName;
}

QString RZUserProfile::fullAddress() const
{
    return joinedAddress({street, city, country.name()});
}

bool RZUserProfile::shouldHideFacebookOptions() const
{
    // An empty list of providers hides nothing. The list {2} hides the options, {1, 2} doesn't.
    return !socialAccountProviders.isEmpty() && !socialAccountProviders.contains(facebookProvider);
}

QString RZUserProfile::valueForFieldNamed(const QString &name) const
{
    // The country is given as its code here, but as its name in fullAddress().
    const QHash<QString, QString> values{
        {"first_name", firstName}, {"last_name", lastName}, {"email_address", email()}, {"telephone", phone},
        {"street", street},        {"city", city},          {"zipcode", zipCode},       {"country", country.code()},
    };
    return values.value(name);
}
