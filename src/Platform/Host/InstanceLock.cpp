#include "Platform/Host/InstanceLock.h"

#include "Platform/Storage/AppFolders.h"

#include <QCryptographicHash>
#include <QDir>
#include <QLocalSocket>

// The socket is not in the folder itself, because socket paths are limited to 107 bytes.
static QString instanceSocketName(const QString &folder)
{
    const QByteArray path = QDir(folder).canonicalPath().toUtf8();
    return "resvana-" + QCryptographicHash::hash(path, QCryptographicHash::Sha256).toHex().left(16);
}

InstanceLock::InstanceLock(const QString &folder) : lock_(folder + "/instance.lock")
{
    AppFolders::make(folder);
    const QString name = instanceSocketName(folder);
    lock_.setStaleLockTime(0);
    if (!lock_.tryLock()) {
        QLocalSocket socket;
        socket.connectToServer(name);
        socket.waitForConnected(1000);
        return;
    }
    QObject::connect(&server_, &QLocalServer::newConnection, &server_, [this] {
        delete server_.nextPendingConnection();
        if (onSecondStart_)
            onSecondStart_();
    });
    server_.setSocketOptions(QLocalServer::UserAccessOption);
    QLocalServer::removeServer(name);
    server_.listen(name);
}
