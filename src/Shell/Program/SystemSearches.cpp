/*
 * Serves search requests from the session bus in an event loop that quits after a minute without
 * one.
 */
#include "Shell/Program/SystemSearches.h"

#include "Core/SystemSearch/SystemSearchProvider.h"
#include "Platform/Host/InstanceLock.h"
#include "Platform/Storage/AppFolders.h"

#include <QCoreApplication>
#include <QProcess>
#include <QTimer>

int answerSystemSearches(int argc, char **argv)
{
    const QCoreApplication application(argc, argv);
    SystemSearchProvider provider([](const QUrl &link) {
        // If no instance takes the link, the desktop opens it.
        if (!InstanceLock::sendToRunningInstance(AppFolders::root(), link.toString(QUrl::FullyEncoded)))
            QProcess::startDetached("xdg-open", {link.toString(QUrl::FullyEncoded)});
    });
    QTimer idle;
    QObject::connect(&idle, &QTimer::timeout, &application, &QCoreApplication::quit);
    provider.requested = [&idle] { idle.start(std::chrono::minutes(1)); };
    // Starts the first minute, so the process also ends if no request ever comes.
    provider.requested();
    return provider.registerOn(QDBusConnection::sessionBus()) ? QCoreApplication::exec() : 1;
}
