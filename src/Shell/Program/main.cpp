#include "Platform/Host/HostWindow.h"
#include "Platform/Views/UIWindow.h"
#include "Shell/ResvanaApplication.h"
#include "Shell/ServersAtStart.h"
#include "Shell/StartUpCall.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"

#include <QCommandLineParser>
#include <QGuiApplication>

int main(int argc, char **argv)
{
    QGuiApplication application(argc, argv);
    application.setApplicationName(QStringLiteral("resvana"));
    application.setApplicationDisplayName(QStringLiteral("Resvana"));

    QCommandLineParser arguments;
    arguments.addHelpOption();
    arguments.addOptions({
        {"tablet", "Opens a window as large as a tablet."},
        {"catalogue", "Opens the component catalogue."},
    });
    arguments.process(application);

    const bool hasServers = useServersNamedAtStart();
    ResvanaApplication resvana;
    HostWindow host(arguments.isSet("tablet") ? QSize(768, 1024) : QSize(375, 667));
    const auto window = std::make_shared<UIWindow>();
    window->setRootViewController(componentCatalogue());
    window->makeKeyAndVisible();
    host.show();
    if (hasServers)
        sendStartUpCall();
    return application.exec();
}
