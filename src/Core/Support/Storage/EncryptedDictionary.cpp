#include "Core/Support/Storage/EncryptedDictionary.h"

#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/PropertyList.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

namespace {

// A sealed value is the nonce, the ciphertext and the tag.
constexpr int secretKeySize = 32, nonceSize = 12, tagSize = 16;

using CipherContext = std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)>;

uchar *bytesOf(QByteArray &data)
{
    return reinterpret_cast<uchar *>(data.data());
}

// Encrypts or decrypts in place. Encrypting writes the tag; decrypting verifies it.
bool runCipher(bool encrypt, QByteArray key, QByteArray nonce, QByteArray &data, QByteArray &tag)
{
    const CipherContext owner(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    EVP_CIPHER_CTX *context = owner.get();
    uchar *bytes = bytesOf(data);
    int length = 0;
    return context && EVP_CipherInit_ex(context, EVP_aes_256_gcm(), nullptr, bytesOf(key), bytesOf(nonce), encrypt) == 1
        && EVP_CipherUpdate(context, bytes, &length, bytes, int(data.size())) == 1
        && (encrypt || EVP_CIPHER_CTX_ctrl(context, EVP_CTRL_GCM_SET_TAG, tagSize, bytesOf(tag)) == 1)
        && EVP_CipherFinal_ex(context, bytes + length, &length) == 1
        && (!encrypt || EVP_CIPHER_CTX_ctrl(context, EVP_CTRL_GCM_GET_TAG, tagSize, bytesOf(tag)) == 1);
}

std::optional<QByteArray> sealed(QByteArray data, const QByteArray &key)
{
    QByteArray nonce(nonceSize, 0), tag(tagSize, 0);
    if (RAND_bytes(bytesOf(nonce), nonceSize) != 1 || !runCipher(true, key, nonce, data, tag))
        return std::nullopt;
    return nonce + data + tag;
}

std::optional<QByteArray> unsealed(const QByteArray &value, const QByteArray &key)
{
    if (value.size() <= nonceSize + tagSize)
        return std::nullopt;
    QByteArray data = value.sliced(nonceSize).chopped(tagSize), tag = value.last(tagSize);
    return runCipher(false, key, value.first(nonceSize), data, tag) ? std::optional(data) : std::nullopt;
}

// Creates the key on first use.
Error loadSecretKey(QByteArray &key)
{
    static std::mutex creation;
    const std::lock_guard guard(creation);
    const QString service = "EncryptedDictionary", account = "key";
    Error error;
    if (const auto stored = Keychain::shared()->value(service, account, &error)) {
        key = QByteArray::fromHex(*stored);
        return key.size() == secretKeySize ? Error()
                                           : Error(EncryptedDictionary::errorDomain, EncryptedDictionary::InvalidKey);
    }
    if (error)
        return error;
    key.resize(secretKeySize);
    if (RAND_priv_bytes(bytesOf(key), secretKeySize) != 1)
        return {EncryptedDictionary::errorDomain, EncryptedDictionary::EncryptionFailed};
    return Keychain::shared()->set(service, account, key.toHex());
}

} // namespace

// The stored value is a list of sealed dictionaries, oldest first. It has more than one only if the key has changed.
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
    QByteArray key;
    if (entries.isEmpty() || (contents.error = loadSecretKey(key)))
        return contents;
    for (const QVariant &entry : entries) {
        if (const auto bytes = unsealed(entry.toByteArray(), key))
            contents.values.insert(PropertyList::read(*bytes).toMap());
        else
            contents.unreadable << entry;
    }
    return contents;
}

Error EncryptedDictionary::save(const Contents &contents) const
{
    Error error;
    QByteArray key;
    const QByteArray bytes = PropertyList::write(contents.values, &error);
    if (error || (error = loadSecretKey(key)))
        return error;
    const auto value = sealed(bytes, key);
    if (!value)
        return {errorDomain, EncryptionFailed};
    KeyValueStorage::defaultStorage().storeObject(contents.unreadable + QVariantList{*value}, key_, domain_);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
    return {};
}

QVariantMap EncryptedDictionary::read(Error *error) const
{
    const Contents contents = load();
    *error = contents.error;
    if (contents.isPlain)
        logIfFailed("Encrypting stored data", save(contents));
    return contents.values;
}

Error EncryptedDictionary::modify(const std::function<void(QVariantMap &)> &change) const
{
    Contents contents = load();
    if (contents.error)
        return contents.error;
    change(contents.values);
    return save(contents);
}

void EncryptedDictionary::removeAll() const
{
    KeyValueStorage::defaultStorage().removeObjectForKey(key_, domain_);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
}
