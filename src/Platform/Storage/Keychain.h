#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/Error.h"

#include <optional>

// Secrets by service and account. Stored in the desktop's secret service if available, otherwise in an owner-only file.
// Calls time out after one second; a write that takes longer still completes.
class Keychain
{
public:
    // With an empty entry name, only the file is used.
    explicit Keychain(const QString &file, const QString &secretEntry = {});

    static std::shared_ptr<Keychain> shared();

    // std::nullopt if there is no such secret, or if the lookup failed and `error` is set.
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
