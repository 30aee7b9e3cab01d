/*
 * Makes random tokens and the hashes under which tokens and passwords are kept. Passwords get a
 * fresh salt each time, tokens none, because a token has to be found again by its hash alone.
 */
#include "servers/Methods/Accounts/Secrets.h"

#include <QCryptographicHash>
#include <QUuid>

#include <openssl/evp.h>

namespace {

QString saltedHash(const QString &password, const QString &salt)
{
    // Far fewer than a production server needs, because every test creates the demonstration accounts.
    constexpr int iterations = 1000;
    const QByteArray text = password.toUtf8();
    const QByteArray saltBytes = salt.toLatin1();
    QByteArray hash(32, 0);
    if (!PKCS5_PBKDF2_HMAC(text.constData(), int(text.size()), reinterpret_cast<const uchar *>(saltBytes.constData()),
                           int(saltBytes.size()), iterations, EVP_sha256(), int(hash.size()),
                           reinterpret_cast<uchar *>(hash.data())))
        qFatal("Hashing a password failed");
    // The salt is put in front so that matchesPasswordHash() can read it back.
    return salt + u':' + QString::fromLatin1(hash.toHex());
}

} // namespace

QString randomToken()
{
    // Id128 gives 32 hexadecimal digits without braces or hyphens. As a salt it therefore contains
    // no colon, the separator in a password hash.
    return QUuid::createUuid().toString(QUuid::Id128);
}

QString tokenHash(const QString &token)
{
    return QString::fromLatin1(QCryptographicHash::hash(token.toUtf8(), QCryptographicHash::Sha256).toHex());
}

QString passwordHash(const QString &password)
{
    return saltedHash(password, randomToken());
}

bool matchesPasswordHash(const QString &password, const QString &hash)
{
    // Repeats the hashing with the stored salt, the part before the first colon, and compares the
    // whole texts.
    return saltedHash(password, hash.section(u':', 0, 0)) == hash;
}
