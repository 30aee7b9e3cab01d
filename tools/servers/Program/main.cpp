#include "servers/Servers/StandInServers.h"

#include "Platform/Foundation/Clock.h"

#include <QCommandLineParser>
#include <QGuiApplication>
#include <QJsonDocument>

#include <cstdio>

#include <unistd.h>

int main(int argc, char **argv)
{
    const pid_t starter = getppid();
    qputenv("QT_QPA_PLATFORM", "offscreen"); // only renders images
    QGuiApplication application(argc, argv);
    application.setApplicationName(QStringLiteral("resvana-servers"));

    QCommandLineParser arguments;
    arguments.setApplicationDescription(
        QStringLiteral("Runs stand-ins for the application's servers. Prints their URLs as one line of JSON, and "
                       "exits when its parent process does."));
    arguments.addHelpOption();
    arguments.addOptions({
        {"seed", "Seed for the generated data.", "number", "1"},
        {"certificates", "Folder of the local certificate authority.", "folder"},
        {"client", "Client credentials; generated if omitted.", "identifier:secret"},
    });
    arguments.process(application);

    const QString client = arguments.value("client");
    const StandInServers servers({arguments.value("seed").toULongLong(), arguments.value("certificates"),
                                  client.section(u':', 0, 0), client.section(u':', 1)});
    if (!servers.error().isEmpty()) {
        std::fprintf(stderr, "%s\n", qPrintable(servers.error()));
        return 1;
    }
    std::puts(QJsonDocument::fromVariant(servers.description()).toJson(QJsonDocument::Compact).constData());
    std::fflush(stdout);

    const Subscription watch = Clock::every(0.5, [&] {
        if (getppid() != starter)
            application.quit();
    });
    return application.exec();
}
