#pragma once

#include <QDBusConnection>
#include <QDBusMessage>
#include <QObject>

#include <functional>

// One availability check or one verification with fprintd. Any D-Bus error completes it with false.
class FprintdSession : public QObject
{
    Q_OBJECT

public:
    FprintdSession(const QDBusConnection &bus, std::function<void(bool)> completion);

    void checkAvailability();
    void verify();
    // Drops the completion, and releases the device for other programs.
    void end();

private Q_SLOTS:
    void verifyStatusDidChange(const QString &result, bool isDone);

private:
    using Then = std::function<void(const QVariant &result)>;

    void findDevice(std::function<void()> then);
    QDBusMessage deviceCall(const QString &method, const QVariantList &arguments = {}) const;
    void send(const QDBusMessage &call, Then then);
    void finish(bool result);

    QDBusConnection bus_;
    std::function<void(bool)> completion_;
    QString devicePath_;
    bool isClaimed_ = false;
};
