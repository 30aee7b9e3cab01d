#include "Platform/Host/DesktopOpener.h"

#include <QProcess>
#include <QStandardPaths>
#include <QTimer>

#include <algorithm>
#include <array>
#include <unistd.h>

bool DesktopOpener::open(const QUrl &url)
{
    const QString program = QStandardPaths::findExecutable(program_);
    if (program.isEmpty())
        return URLOpener::open(url);
    // Without a parent, because the application that it starts may outlive this one.
    auto *const process = new QProcess;
    process->setChildProcessModifier([] { ::setsid(); }); // Ctrl+C in the terminal ends only this application
    process->setStandardOutputFile(QProcess::nullDevice());
    process->setStandardErrorFile(QProcess::nullDevice());
    const bool hasBrowser = std::ranges::any_of(std::array{"DISPLAY", "WAYLAND_DISPLAY", "BROWSER"},
                                                [](const char *name) { return !qEnvironmentVariableIsEmpty(name); });
    if (!url.scheme().startsWith("http") || !hasBrowser) {
        // Without a desktop environment, xdg-open would show a browser if no application takes the URL, and without a
        // display a text browser, which the user can't see.
        QProcessEnvironment environment = QProcessEnvironment::systemEnvironment();
        environment.insert("BROWSER", ":"); // a list without entries
        process->setProcessEnvironment(environment);
    }
    running_[url] = process;
    QObject::connect(process, &QProcess::finished, process, &QObject::deleteLater);
    QObject::connect(process, &QProcess::finished, &context_, [this, process] {
        std::erase_if(running_, [&](const auto &entry) { return entry.second == process; });
    });
    process->start(program, {url.toString(QUrl::FullyEncoded)});
    isAsked_ = false;
    const auto ask = [this, url] {
        if (!isAsked_ && notOpened)
            whenOpened(url, [report = notOpened, url](bool isOpened) {
                if (!isOpened)
                    report(url);
            });
    };
    QMetaObject::invokeMethod(&context_, ask, Qt::QueuedConnection); // after the caller has had time to ask
    return process->waitForStarted();
}

void DesktopOpener::whenOpened(const QUrl &url, std::function<void(bool isOpened)> completion)
{
    isAsked_ = true;
    const auto running = running_.find(url);
    if (running == running_.end())
        return completion(true);
    // Without a desktop environment, xdg-open runs for as long as the application that it has started.
    constexpr auto longestSearch = std::chrono::seconds(3);
    QProcess *const process = running->second;
    auto *const search = new QTimer(process);
    search->setSingleShot(true);
    QObject::connect(search, &QTimer::timeout, search, [completion] { completion(true); });
    QObject::connect(process, &QProcess::finished, search, [search, completion](int exitCode) {
        if (!search->isActive())
            return;
        search->stop();
        completion(exitCode == 0);
    });
    search->start(longestSearch);
}
