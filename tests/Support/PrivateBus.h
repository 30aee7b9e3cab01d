/*
 * Starts a dbus-daemon with a configuration of its own and hands out named connections to it. The
 * constructor blocks until the daemon prints its address. If none arrives, the address stays empty
 * and isRunning() is false. The destructor closes the connections before it ends the daemon.
 */
#pragma once

#include <QDBusConnection>
#include <QProcess>
#include <QTemporaryFile>

// A message bus for one test. It starts none of the desktop's services, which would take the names of the doubles.
class PrivateBus
{
public:
    PrivateBus()
    {
        if (!configuration_.open())
            return;
        // It lists no service directory, so the daemon finds nothing that it could start on
        // demand.
        configuration_.write(R"(<busconfig>
            <type>session</type>
            <listen>unix:tmpdir=/tmp</listen>
            <policy context="default">
                <allow own="*"/><allow send_destination="*"/><allow receive_sender="*"/>
            </policy>
        </busconfig>)");
        // Writes out the buffered text before the daemon reads the file, which stays on disk as
        // long as this object.
        configuration_.close();
        daemon_.start("dbus-daemon", {"--config-file=" + configuration_.fileName(), "--nofork", "--print-address"});
        if (daemon_.waitForReadyRead())
            address_ = QString::fromUtf8(daemon_.readLine()).trimmed();
    }
    ~PrivateBus()
    {
        // Qt keeps connections by name for the whole process, so they would outlive this object.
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
    QTemporaryFile configuration_;
    QProcess daemon_;
    QString address_;
    QStringList names_;
};
