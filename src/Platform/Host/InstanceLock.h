#pragma once

#include <QLocalServer>
#include <QLockFile>

#include <functional>

class QLocalSocket;

// Allows one process for each data folder, because the stores cache their files and would overwrite each other's
// changes. A lock left by a crashed process is taken over.
class InstanceLock
{
public:
    // If another process holds the lock, sends it the request, which may be empty.
    explicit InstanceLock(const QString &folder, const QString &request = {});
    // Returns false if no process holds the lock.
    static bool sendToRunningInstance(const QString &folder, const QString &request);

    bool isAnotherInstanceRunning() const { return lock_.error() == QLockFile::LockFailedError; }
    // Before the process ends. A start that follows waits for that.
    void stopReceiving() { server_.close(); }
    void onSecondStart(std::function<void(const QString &request)> callback) { onSecondStart_ = std::move(callback); }

private:
    void receive(QLocalSocket &socket);

    QLockFile lock_;
    QLocalServer server_;
    std::function<void(const QString &request)> onSecondStart_;
};
