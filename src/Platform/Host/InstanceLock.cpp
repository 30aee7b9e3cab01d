#include "Platform/Host/InstanceLock.h"

#include "Platform/Storage/AppFolders.h"
#include "Platform/Views/BringToFront.h"

#include <QCryptographicHash>
#include <QDeadlineTimer>
#include <QDir>
#include <QLocalSocket>
#include <QStandardPaths>

// The socket is in a folder that only this user can write to, because links contain PINs and sign-in tokens. It is not
// in the data folder, because socket paths are limited to 107 bytes.
static QString instanceSocketPath(const QString &folder)
{
    const QString runtime = QStandardPaths::writableLocation(QStandardPaths::RuntimeLocation);
    const QByteArray path = QDir(folder).canonicalPath().toUtf8();
    return (runtime.isEmpty() ? folder : runtime) + "/resvana-"
        + QCryptographicHash::hash(path, QCryptographicHash::Sha256).toHex().left(16);
}

bool InstanceLock::sendToRunningInstance(const QString &folder, const QString &request)
{
    constexpr int timeout = 1000; // in milliseconds
    QLocalSocket socket;
    socket.connectToServer(instanceSocketPath(folder));
    if (!socket.waitForConnected(timeout))
        return false;
    socket.write(request.toUtf8() + '\n' + ActivationToken::ofThisProcess().toUtf8());
    if (socket.bytesToWrite() > 0)
        socket.waitForBytesWritten(timeout);
    socket.disconnectFromServer();
    return true;
}

// After a power cut the file can be empty, damaged or cut off, and then name another process or machine.
static bool isIntact(const QLockFile &lock)
{
    QFile file(lock.fileName());
    return lock.getLockInfo(nullptr, nullptr, nullptr) && file.open(QIODevice::ReadOnly)
        && file.readAll().endsWith('\n');
}

InstanceLock::InstanceLock(const QString &folder, const QString &request) : lock_(folder + "/instance.lock")
{
    AppFolders::make(folder);
    lock_.setStaleLockTime(0);
    // The other process doesn't receive requests yet if it has just started, and no longer if it is about to end.
    const QDeadlineTimer patience(std::chrono::seconds(10));
    for (int pause = 0; !lock_.tryLock(pause); pause = 100) {
        if (!isAnotherInstanceRunning() || sendToRunningInstance(folder, request) || patience.hasExpired())
            return;
        // A damaged file is stale only by its age, because it is also empty for a moment when an instance starts.
        constexpr int longestStart = 5000; // in milliseconds
        lock_.setStaleLockTime(isIntact(lock_) ? 0 : longestStart);
    }
    QObject::connect(&server_, &QLocalServer::newConnection, &server_,
                     [this] { receive(*server_.nextPendingConnection()); });
    const QString path = instanceSocketPath(folder);
    server_.setSocketOptions(QLocalServer::UserAccessOption);
    QLocalServer::removeServer(path);
    server_.listen(path);
}

// The request is complete once the other process has disconnected.
void InstanceLock::receive(QLocalSocket &socket)
{
    const auto finish = [this, &socket] {
        const QString request = socket.readLine().trimmed();
        const ActivationToken token(socket.readAll());
        socket.deleteLater();
        if (onSecondStart_)
            onSecondStart_(request);
    };
    if (socket.state() == QLocalSocket::UnconnectedState)
        finish();
    else
        QObject::connect(&socket, &QLocalSocket::disconnected, &server_, finish);
}
