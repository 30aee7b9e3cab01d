/*
 * Files strings as UTF-8 under one service name in the platform's keychain. Reading gives an empty
 * string for a missing key, which fits setObject(), where storing an empty string removes the key.
 */
#include "Kernio/RZKKeyChain.h"

#include "Platform/Storage/Keychain.h"

// Part of each entry's identity: with another name, secrets already stored would no longer be
// found.
static const QString service = QStringLiteral("com.resvana.authentication");

const RZKKeyChain &RZKKeyChain::localKeychain()
{
    static const RZKKeyChain keychain;
    return keychain;
}

QString RZKKeyChain::objectForKey(const QString &key) const
{
    return QString::fromUtf8(Keychain::shared()->value(service, key).value_or(QByteArray()));
}

bool RZKKeyChain::setObject(const QString &object, const QString &key) const
{
    if (key.isEmpty())
        return false;
    const auto keychain = Keychain::shared();
    return !(object.isEmpty() ? keychain->remove(service, key) : keychain->set(service, key, object.toUtf8()));
}

void RZKKeyChain::removeAllObjects() const
{
    logIfFailed("Clearing the keychain", Keychain::shared()->removeAll(service));
}
