#pragma once

#include <QByteArray>
#include <QString>

#include <memory>

// One entry in the desktop's secret service. Calls block, so they don't belong on the main thread.
class SecretService
{
public:
    enum class Status {
        Success,
        NoService,
        Refused, // locked, access denied or timed out
    };

    static std::shared_ptr<SecretService> desktop(const QString &entry);
    virtual ~SecretService() = default;

    // An entry that doesn't exist yet is read as empty.
    virtual Status read(QByteArray &data) = 0;
    virtual Status write(const QByteArray &data) = 0;
};
