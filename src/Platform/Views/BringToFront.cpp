#include "Platform/Views/BringToFront.h"

#include <QGuiApplication>
#include <QWindow>

// Qt reads it when a window asks for the focus.
static constexpr const char *variable = "XDG_ACTIVATION_TOKEN";

QString ActivationToken::ofThisProcess()
{
    return qEnvironmentVariable(variable);
}

ActivationToken::ActivationToken(const QString &token)
{
    if (!token.isEmpty())
        qputenv(variable, token.toUtf8());
}

ActivationToken::~ActivationToken()
{
    qunsetenv(variable);
}

void bringToFront()
{
    for (QWindow *window : QGuiApplication::topLevelWindows()) {
        window->setWindowStates(window->windowStates() & ~Qt::WindowMinimized);
        window->show();
        window->raise();
        window->requestActivate();
    }
}
