#pragma once

#include <QDBusConnection>
#include <QProcess>

// A message bus for one test.
class PrivateBus
{
public:
    PrivateBus()
    {
        daemon_.start("dbus-daemon", {"--session", "--nofork", "--print-address"});
        if (daemon_.waitForReadyRead())
            address_ = QString::fromUtf8(daemon_.readLine()).trimmed();
    }
    ~PrivateBus()
    {
        for (const QString &name : names_)
            QDBusConnection::disconnectFromBus(name);
        daemon_.terminate();
        daemon_.waitForFinished();
    }

    bool isRunning() const { return !address_.isEmpty(); }
    const QString &address() const { return address_; }
    QDBusConnection connect(const QString &name)
    {
        names_ += name;
        return QDBusConnection::connectToBus(address_, name);
    }

private:
    QProcess daemon_;
    QString address_;
    QStringList names_;
};
