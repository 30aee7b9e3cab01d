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
    qputenv("QT_QPA_PLATFORM", "offscreen"); // pictures are painted, nothing is shown
    QGuiApplication application(argc, argv);
    application.setApplicationName(QStringLiteral("resvana-servers"));

    QCommandLineParser arguments;
    arguments.setApplicationDescription(
        QStringLiteral("Stands in for the servers of the application. Prints one line of JSON with the addresses, and "
                       "ends when the program that started it does."));
    arguments.addHelpOption();
    arguments.addOptions({
        {"seed", "The world to offer; the same number gives the same one.", "number", "1"},
        {"certificates", "Where the local authority is kept.", "folder"},
        {"client", "What clients identify themselves with; made up if left out.", "identifier:secret"},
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
