#pragma once

#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QProcess>

// Starts the application's executable and waits until it logs its first screen, ends, or times out.
class StartedProgram
{
public:
    explicit StartedProgram(const QStringList &arguments = {})
    {
        QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
        environment.insert("QT_LOGGING_RULES", "resvana.start.debug=true");
        environment.insert("RESVANA_DATA", AppFolders::root());
        process_.setProcessEnvironment(environment);
        process_.setProcessChannelMode(QProcess::MergedChannels);
        process_.start(PROGRAM, arguments);
        while (!showsFirstScreen() && process_.waitForReadyRead(60'000))
            output_ += process_.readAll();
    }
    ~StartedProgram()
    {
        process_.kill();
        process_.waitForFinished();
    }

    bool showsFirstScreen() const { return output_.contains("first screen"); }
    const QByteArray &output() const { return output_; }

    qint64 processId() const { return process_.processId(); }
    // Without the system's libraries, whose size differs between systems.
    double megabytes() const
    {
        qint64 kilobytes = 0;
        bool isOurs = false;
        for (const QByteArray &line : readFile(QString("/proc/%1/smaps").arg(processId())).split('\n')) {
            if (line.contains('-')) // the addresses of a mapping, and the file that it shows
                isOurs = !line.contains(" /usr/");
            else if (isOurs && line.startsWith("Rss:"))
                kilobytes += line.simplified().split(' ').value(1).toLongLong();
        }
        return double(kilobytes) / 1000;
    }

private:
    QProcess process_;
    QByteArray output_;
};
