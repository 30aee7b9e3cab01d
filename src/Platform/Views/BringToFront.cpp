#include "Platform/Views/BringToFront.h"

#include <QGuiApplication>
#include <QWindow>
#include <private/qtx11extras_p.h>

// Qt reads it when a window asks for the focus.
static constexpr const char *variable = "XDG_ACTIVATION_TOKEN";
// Older versions of GNOME only set this one.
static constexpr const char *olderVariable = "DESKTOP_STARTUP_ID";

QString ActivationToken::ofThisProcess()
{
    return qEnvironmentVariable(variable, qEnvironmentVariable(olderVariable));
}

ActivationToken::ActivationToken(const QString &token)
{
    if (!token.isEmpty())
        qputenv(variable, token.toUtf8());
}

ActivationToken::~ActivationToken()
{
    qunsetenv(variable);
    qunsetenv(olderVariable);
}

void bringToFront()
{
    // X11 refuses the focus if the last input that Qt knows is older than that of another application.
    if (QX11Info::isPlatformX11())
        QX11Info::setAppTime(QX11Info::getTimestamp());
    for (QWindow *window : QGuiApplication::topLevelWindows()) {
        window->setWindowStates(window->windowStates() & ~Qt::WindowMinimized);
        window->show();
        window->raise();
        window->requestActivate();
    }
}
