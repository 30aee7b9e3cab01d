#pragma once

#include "Shell/ServersAtStart.h"

#include <QProcess>
#include <QTemporaryDir>

// The stand-in servers in a process of their own, so that their memory and time aren't counted. The application uses
// them in this process and in those that it starts.
class StartedServers
{
public:
    StartedServers()
    {
        process_.start(SERVERS, {"--database", folder_.filePath("world.sqlite"), "--certificates", folder_.path()});
        while (!process_.canReadLine() && process_.waitForReadyRead(60'000)) {
        }
        qputenv("RESVANA_SERVERS", process_.readLine());
        useServersNamedAtStart();
    }
    ~StartedServers()
    {
        qunsetenv("RESVANA_SERVERS");
        process_.kill();
        process_.waitForFinished();
    }

private:
    QTemporaryDir folder_;
    QProcess process_;
};
