/*
 * Keeps a root certificate with its key in a folder and signs server certificates for loopback
 * hosts with it. The constructor locks the folder, reuses the stored pair if it is usable, and
 * otherwise creates, signs and writes a new one. Each issued configuration gets a new key and
 * certificate, which are not stored. OpenSSL builds and signs; PEM text carries the results to the
 * files and to Qt's TLS types.
 */
#include "servers/Http/LocalAuthority.h"

#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QLockFile>
#include <QSslCertificate>
#include <QSslKey>

#include <openssl/bio.h>
#include <openssl/evp.h>
#include <openssl/pem.h>
#include <openssl/rand.h>
#include <openssl/x509v3.h>

#include <memory>

namespace {

// Makes a deleter type of an OpenSSL function, so that the pointers below free their objects on
// each way out of a scope.
template <auto free>
struct Free
{
    void operator()(auto *object) const { free(object); }
};
using Key = std::unique_ptr<EVP_PKEY, Free<EVP_PKEY_free>>;
using Certificate = std::unique_ptr<X509, Free<X509_free>>;
using Memory = std::unique_ptr<BIO, Free<BIO_free_all>>;

QByteArray contents(const Memory &memory)
{
    char *bytes = nullptr;
    // The pointer leads into the buffer of the BIO, so the bytes are copied before that is freed.
    const long size = BIO_get_mem_data(memory.get(), &bytes);
    return QByteArray(bytes, size);
}

// The BIO reads the bytes in place, so they must outlive it. issue() passes members, which do.
Memory memoryBuffer(const QByteArray &bytes)
{
    return Memory(BIO_new_mem_buf(bytes.constData(), int(bytes.size())));
}

QByteArray pem(const Certificate &certificate)
{
    const Memory memory(BIO_new(BIO_s_mem()));
    PEM_write_bio_X509(memory.get(), certificate.get());
    return contents(memory);
}

QByteArray pem(const Key &key)
{
    const Memory memory(BIO_new(BIO_s_mem()));
    // Without a cipher, the key is written unencrypted and can be read back without a passphrase.
    PEM_write_bio_PrivateKey(memory.get(), key.get(), nullptr, nullptr, 0, nullptr, nullptr);
    return contents(memory);
}

Key newKey()
{
    return Key(EVP_EC_gen("P-256"));
}

// The context lets OpenSSL derive values. "hash" comes from the certificate's own public key,
// which must be set before, and "keyid" from the subject key identifier of the issuer, which the
// root therefore needs.
void extend(const Certificate &certificate, X509 *issuer, int kind, const char *value)
{
    X509V3_CTX context;
    X509V3_set_ctx(&context, issuer, certificate.get(), nullptr, nullptr, 0);
    X509_EXTENSION *extension = X509V3_EXT_conf_nid(nullptr, &context, kind, value);
    // Adds a copy, so the extension is still freed here.
    X509_add_ext(certificate.get(), extension, -1);
    X509_EXTENSION_free(extension);
}

// The caller still has to set the issuer, add extensions and sign. Days count from now: -60 and
// -30 give a certificate that expired 30 days ago.
Certificate newCertificate(const Key &key, const char *name, int firstDay, int lastDay)
{
    constexpr long day = 24 * 60 * 60;
    Certificate certificate(X509_new());
    // Versions count from 0, so 2 means version 3, the one that allows extensions.
    X509_set_version(certificate.get(), 2);
    unsigned char serial[16];
    RAND_bytes(serial, sizeof serial);
    // Clears the top bit, so 0xff becomes 0x7f. The number then fits into 16 bytes in DER, which
    // would otherwise put a zero byte in front to keep it positive.
    serial[0] &= 0x7f;
    BIGNUM *number = BN_bin2bn(serial, sizeof serial, nullptr);
    BN_to_ASN1_INTEGER(number, X509_get_serialNumber(certificate.get()));
    BN_free(number);
    X509_gmtime_adj(X509_getm_notBefore(certificate.get()), firstDay * day);
    X509_gmtime_adj(X509_getm_notAfter(certificate.get()), lastDay * day);
    X509_set_pubkey(certificate.get(), key.get());
    X509_NAME_add_entry_by_txt(X509_get_subject_name(certificate.get()), "CN", MBSTRING_UTF8,
                               reinterpret_cast<const unsigned char *>(name), -1, -1, 0);
    return certificate;
}

// Empty or unreadable bytes are not usable. The root needs more than a year left, so that a server
// certificate of 365 days issued right after the start doesn't outlive it.
bool isUsable(const QByteArray &certificate, const QByteArray &key)
{
    const auto read = QSslCertificate::fromData(certificate);
    return !read.isEmpty() && read.first().expiryDate() > QDateTime::currentDateTimeUtc().addYears(1)
        && !QSslKey(key, QSsl::Ec).isNull();
}

} // namespace

LocalAuthority::LocalAuthority(const QString &folder) : certificatePath_(folder + QStringLiteral("/authority.pem"))
{
    AppFolders::make(folder);
    QLockFile onlyOne(folder + QStringLiteral("/authority.lock")); // several servers may start concurrently
    // Waits for the lock and holds it until the constructor returns, so a second server then finds
    // the pair that the first one wrote.
    onlyOne.lock();
    const QString keyPath = folder + QStringLiteral("/authority.key");
    certificate_ = readFile(certificatePath_);
    key_ = readFile(keyPath);
    if (isUsable(certificate_, key_))
        return;

    const Key key = newKey();
    const Certificate certificate = newCertificate(key, "Stand-in servers of this machine", -1, 3650);
    // A root is its own issuer, which is why it also passes itself to extend().
    X509_set_issuer_name(certificate.get(), X509_get_subject_name(certificate.get()));
    // A path length of 0 lets the root sign server certificates but no further authorities.
    extend(certificate, certificate.get(), NID_basic_constraints, "critical,CA:TRUE,pathlen:0");
    extend(certificate, certificate.get(), NID_key_usage, "critical,keyCertSign");
    extend(certificate, certificate.get(), NID_subject_key_identifier, "hash");
    // Clients that check these constraints refuse other names under this root. The alternative
    // names in issue() have to stay within them.
    extend(certificate, certificate.get(), NID_name_constraints,
           "critical,permitted;IP:127.0.0.0/255.0.0.0,permitted;DNS:localhost");
    // Signing comes last, because the signature covers all fields and extensions.
    X509_sign(certificate.get(), key.get(), EVP_sha256());
    certificate_ = pem(certificate);
    key_ = pem(key);
    // If the key can't be written, the certificate isn't written either. The new pair stays in
    // memory, so issue() can still use it.
    if (replaceFile(keyPath, key_) || replaceFile(certificatePath_, certificate_))
        error_ = QStringLiteral("The certificates can't be written to %1").arg(folder);
}

QSslConfiguration LocalAuthority::issue(int firstDay, int lastDay) const
{
    const Certificate issuer(PEM_read_bio_X509(memoryBuffer(certificate_).get(), nullptr, nullptr, nullptr));
    const Key issuerKey(PEM_read_bio_PrivateKey(memoryBuffer(key_).get(), nullptr, nullptr, nullptr));
    const Key key = newKey();
    const Certificate certificate = newCertificate(key, "localhost", firstDay, lastDay);
    X509_set_issuer_name(certificate.get(), X509_get_subject_name(issuer.get()));
    extend(certificate, issuer.get(), NID_basic_constraints, "critical,CA:FALSE");
    extend(certificate, issuer.get(), NID_key_usage, "critical,digitalSignature");
    extend(certificate, issuer.get(), NID_ext_key_usage, "serverAuth");
    extend(certificate, issuer.get(), NID_authority_key_identifier, "keyid");
    // Clients compare the host with these names, so an address that a server listens on has to be
    // listed here.
    extend(certificate, issuer.get(), NID_subject_alt_name, "DNS:localhost,IP:127.0.0.1,IP:127.0.0.2");
    X509_sign(certificate.get(), issuerKey.get(), EVP_sha256());

    QSslConfiguration configuration = QSslConfiguration::defaultConfiguration();
    configuration.setLocalCertificateChain(QSslCertificate::fromData(pem(certificate)));
    configuration.setPrivateKey(QSslKey(pem(key), QSsl::Ec));
    // The server doesn't ask clients for a certificate.
    configuration.setPeerVerifyMode(QSslSocket::VerifyNone);
    return configuration;
}
