/*
 * Reads and writes the confirmed email address; both directions must use the same key and account
 * domain, or a stored address would not be found again.
 */
#include "Core/DataModel/Reservation/RZGuestDetails.h"

#include "Core/Support/Storage/KeyValueStorage.h"

static const QString verifiedEmailKey = QStringLiteral("verified_email_address");

QString RZGuestDetails::verifiedEmail()
{
    return KeyValueStorage::defaultStorage().objectForKey(verifiedEmailKey, KeyValueStorageAccountDomain).toString();
}

void RZGuestDetails::setVerifiedEmail(const QString &address)
{
    KeyValueStorage::defaultStorage().storeObject(address, verifiedEmailKey, KeyValueStorageAccountDomain);
}
