#pragma once

#include <QLocalServer>
#include <QLockFile>

#include <functional>

// Allows one process for each data folder, because the stores cache their files and would overwrite each other's
// changes. A lock left by a crashed process is taken over.
class InstanceLock
{
public:
    // If another process holds the lock, notifies that process.
    explicit InstanceLock(const QString &folder);

    bool isAnotherInstanceRunning() const { return lock_.error() == QLockFile::LockFailedError; }
    void onSecondStart(std::function<void()> callback) { onSecondStart_ = std::move(callback); }

private:
    QLockFile lock_;
    QLocalServer server_;
    std::function<void()> onSecondStart_;
};
