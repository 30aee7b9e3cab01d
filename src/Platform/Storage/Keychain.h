#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"

#include <QByteArrayList>

#include <future>
#include <optional>

class SecretService;

// Secrets, by service and account. They are stored in the desktop's secret service or, if there is none, in a file that
// only its owner can read. While the service is locked or refuses access, every call returns an error. The user is
// asked to unlock it once. No call waits longer than a second; a change that takes longer is still carried out.
class Keychain
{
public:
    explicit Keychain(const QString &file, std::shared_ptr<SecretService> service = nullptr);

    static std::shared_ptr<Keychain> shared();

    // std::nullopt if there is no such secret, or if the lookup failed and `error` is set.
    std::optional<QByteArray> value(const QString &service, const QString &account, Error *error = nullptr) const;
    Error set(const QString &service, const QString &account, const QByteArray &value) const;
    Error remove(const QString &service, const QString &account) const;
    Error removeAll(const QString &service) const;

    // The keys of encrypted data. Unlike other secrets, a key is never replaced: one that is added while there is no
    // secret service joins those that the service holds, because older data still needs them.
    QByteArrayList keys(Error *error) const;
    Error addKey(const QByteArray &key) const;

    // Asks the user once more to unlock the service. KeychainAnsweredNotification follows.
    void askAgain() const;

    static inline const QString errorDomain = QStringLiteral("KeychainError");
    enum ErrorCode { TimedOut = 1, Refused };

private:
    class Store;
    std::future<Error> start(std::function<Error(Store &)> work) const;
    Error perform(std::function<Error(Store &)> work) const;

    const DispatchQueue queue_{"Keychain"};
    const std::shared_ptr<Store> store_;
};

// Posted on the main thread when the secret service answers after a call has timed out, and when it works again after a
// failure. Repeat what has failed.
inline const QString KeychainAnsweredNotification = QStringLiteral("KeychainAnsweredNotification");
