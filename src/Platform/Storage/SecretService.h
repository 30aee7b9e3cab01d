#pragma once

#include <QByteArray>
#include <QString>

#include <memory>

// One entry in the desktop's secret service. Calls block, for as long as the user takes to unlock it, so they don't
// belong on the main thread.
class SecretService
{
public:
    enum class Status {
        Success,
        NoService,
        Refused, // locked or access denied
    };

    static std::shared_ptr<SecretService> desktop(const QString &entry);
    // Used with temporary data folders, which must not touch the user's keyring. Null unless a test sets it.
    static std::shared_ptr<SecretService> &temporary();
    virtual ~SecretService() = default;

    // An entry that doesn't exist yet is read as empty.
    virtual Status read(QByteArray &data) = 0;
    virtual Status write(const QByteArray &data) = 0;
    // Whether it can be written without a question to the user. False if that isn't known.
    virtual bool isUnlocked() = 0;
};
