#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"

#include <optional>

// Secrets, by service and account. They are kept by the desktop's secret service where one answers, else in a file that
// only its owner can read. No call waits for longer than a second; a change that takes longer is still carried out.
class Keychain
{
public:
    // Without the name of an entry in the secret service there is only the file.
    explicit Keychain(const QString &file, const QString &secretEntry = {});

    static std::shared_ptr<Keychain> shared();

    // Nothing when there is no such secret; the error tells when that isn't known.
    std::optional<QByteArray> value(const QString &service, const QString &account, Error *error = nullptr) const;
    Error set(const QString &service, const QString &account, const QByteArray &value) const;
    Error remove(const QString &service, const QString &account) const;
    Error removeAll(const QString &service) const;

    static inline const QString errorDomain = QStringLiteral("KeychainError");
    enum ErrorCode { NoAnswer = 1 };

private:
    class Vault;
    Error ask(std::function<Error(Vault &)> question) const;

    const DispatchQueue queue_{"Keychain"};
    const std::shared_ptr<Vault> vault_;
};
