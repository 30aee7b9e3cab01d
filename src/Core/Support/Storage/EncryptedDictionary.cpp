#include "Core/Support/Storage/EncryptedDictionary.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/Storage/StorageCipher.h"
#include "Platform/Storage/UnwrittenData.h"

// The stored value is a list of encrypted dictionaries, oldest first. It has more than one only if the key has changed.
struct EncryptedDictionary::Contents
{
    QVariantMap values;
    QVariantList unreadable;
    bool isPlain = false;
    Error error;
};

EncryptedDictionary::Contents EncryptedDictionary::load() const
{
    Contents contents;
    const QVariant stored = KeyValueStorage::defaultStorage().objectForKey(key_, domain_);
    contents.values = stored.toMap();
    contents.isPlain = !contents.values.isEmpty();
    const QVariantList entries = stored.toList();
    const auto cipher = entries.isEmpty() ? std::nullopt : StorageCipher::load(contents.error);
    if (!cipher)
        return contents;
    for (const QVariant &entry : entries) {
        if (const auto bytes = cipher->decrypted(entry.toByteArray()))
            contents.values.insert(PropertyList::read(*bytes).toMap());
        else
            contents.unreadable << entry;
    }
    return contents;
}

Error EncryptedDictionary::save(const Contents &contents) const
{
    Error error;
    const QByteArray bytes = PropertyList::write(contents.values, &error);
    const auto cipher = error ? std::nullopt : StorageCipher::load(error);
    const auto value = cipher ? cipher->encrypted(bytes, error) : std::nullopt;
    if (!value)
        return error;
    KeyValueStorage::defaultStorage().storeObject(contents.unreadable + QVariantList{*value}, key_, domain_);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
    return {};
}

QVariantMap EncryptedDictionary::read(Error *error) const
{
    const Contents contents = load();
    *error = contents.error;
    if (error->is(Keychain::errorDomain, Keychain::Refused))
        NotificationCenter::post(DataUnreadNotification);
    if (contents.isPlain)
        logIfFailed("Encrypting stored data", save(contents));
    return contents.values;
}

Error EncryptedDictionary::modify(const std::function<void(QVariantMap &)> &change) const
{
    Contents contents = load();
    change(contents.values);
    const Error error = contents.error ? contents.error : save(contents);
    if (error.is(Keychain::errorDomain, Keychain::Refused))
        NotificationCenter::post(DataLockedNotification);
    return error;
}

void EncryptedDictionary::removeAll() const
{
    KeyValueStorage::defaultStorage().removeObjectForKey(key_, domain_);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}
