/*
 * Encrypts and decrypts byte arrays with keys that the keychain holds as hex text. Loading yields
 * a cipher with all usable keys, after creating one if the keychain is empty. New values use the
 * first key, while decryption tries each in turn, so values written under another stored key stay
 * readable.
 */
#include "Platform/Storage/StorageCipher.h"

#include "Platform/Storage/Keychain.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

namespace {

// An encrypted value is the nonce, the ciphertext and the tag.
constexpr int secretKeySize = 32, nonceSize = 12, tagSize = 16;

using CipherContext = std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)>;

// Calling data() detaches a shared array, so writing through the pointer leaves other copies
// alone.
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
    // GCM needs the expected tag before the final step when decrypting, and has the new tag only
    // after it when encrypting. The final step fails on a mismatch; by then the data is already
    // overwritten and must be discarded.
    return context && EVP_CipherInit_ex(context, EVP_aes_256_gcm(), nullptr, bytesOf(key), bytesOf(nonce), encrypt) == 1
        && EVP_CipherUpdate(context, bytes, &length, bytes, int(data.size())) == 1
        && (encrypt || EVP_CIPHER_CTX_ctrl(context, EVP_CTRL_GCM_SET_TAG, tagSize, bytesOf(tag)) == 1)
        && EVP_CipherFinal_ex(context, bytes + length, &length) == 1
        && (!encrypt || EVP_CIPHER_CTX_ctrl(context, EVP_CTRL_GCM_GET_TAG, tagSize, bytesOf(tag)) == 1);
}

} // namespace

std::optional<StorageCipher> StorageCipher::load(Error &error)
{
    // Without the lock, two threads could both find the keychain empty and each create a key.
    static std::mutex creation;
    const std::lock_guard guard(creation);
    const QByteArrayList stored = Keychain::shared()->keys(&error);
    if (error)
        return std::nullopt;
    QByteArrayList keys;
    for (const QByteArray &key : stored)
        keys << QByteArray::fromHex(key);
    keys.removeIf([](const QByteArray &key) { return key.size() != secretKeySize; });
    // A key is created only if nothing is stored. Entries that are all unusable give InvalidKey
    // instead, so existing data isn't silently left behind under a new key.
    if (stored.isEmpty()) {
        QByteArray key(secretKeySize, 0);
        // If the key can't be saved, loading fails, since nothing encrypted with it could be read
        // later.
        error = RAND_priv_bytes(bytesOf(key), secretKeySize) == 1 ? Keychain::shared()->addKey(key.toHex())
                                                                  : Error(errorDomain, EncryptionFailed);
        keys << key;
    } else if (keys.isEmpty()) {
        error = Error(errorDomain, InvalidKey);
    }
    return error ? std::nullopt : std::optional(StorageCipher(keys));
}

std::optional<QByteArray> StorageCipher::encrypted(QByteArray data, Error &error) const
{
    // Each value needs a fresh nonce, because repeating one under the same key breaks GCM. The
    // result is 28 bytes longer than the data.
    QByteArray nonce(nonceSize, 0), tag(tagSize, 0);
    if (RAND_bytes(bytesOf(nonce), nonceSize) == 1 && runCipher(true, keys_.front(), nonce, data, tag))
        return nonce + data + tag;
    error = Error(errorDomain, EncryptionFailed);
    return std::nullopt;
}

std::optional<QByteArray> StorageCipher::decrypted(const QByteArray &value) const
{
    if (value.size() <= nonceSize + tagSize)
        return std::nullopt;
    for (const QByteArray &key : keys_) {
        // Copied anew for each key, as a failed attempt overwrites the data.
        QByteArray data = value.sliced(nonceSize).chopped(tagSize), tag = value.last(tagSize);
        if (runCipher(false, key, value.first(nonceSize), data, tag))
            return data;
    }
    return std::nullopt;
}
