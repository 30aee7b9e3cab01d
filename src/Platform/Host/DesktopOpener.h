#pragma once

#include "Platform/Views/URLOpener.h"

#include <QUrl>

#include <map>
#include <memory>

class QProcess;

// Opens URLs with the desktop's xdg-open, whose exit code tells whether it has found an application. Main thread only.
class DesktopOpener : public URLOpener
{
public:
    explicit DesktopOpener(const QString &program = QStringLiteral("xdg-open")) : program_(program) {}

    bool open(const QUrl &url) override;
    void whenOpened(const QUrl &url, std::function<void(bool isOpened)> completion) override;

    // Called if no application takes a URL and the caller of open() hasn't asked whether one does.
    std::function<void(const QUrl &url)> notOpened;

private:
    const QString program_;
    std::map<QUrl, QProcess *> running_;
    bool isAsked_ = false; // about the last URL
    QObject context_;      // ends the connections that use this object
};
