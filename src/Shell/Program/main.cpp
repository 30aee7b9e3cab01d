#include "Core/Localization/RZSettings.h"
#include "Core/SystemSearch/SystemSearchProvider.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Platform/Foundation/Allocator.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Host/HostWindow.h"
#include "Platform/Host/InstanceLock.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/Views/UIWindow.h"
#include "Shell/QuitRequest.h"
#include "Shell/RZApplication.h"
#include "Shell/ResvanaApplication.h"
#include "Shell/ServersAtStart.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"
#include "iPhoneUI/ViewControllers/Start/StartPicture.h"

#include <QCommandLineParser>
#include <QDir>
#include <QFontDatabase>
#include <QGuiApplication>
#include <QProcess>
#include <QSocketNotifier>
#include <QTimer>

#include <csignal>
#include <cstdio>
#include <cstring>

#include <sys/eventfd.h>
#include <sys/resource.h>

// Memory holds card numbers, passwords and PINs.
static void forbidCoreFiles()
{
    const rlimit none{0, 0};
    setrlimit(RLIMIT_CORE, &none);
}

// Other users can read a process's arguments, and links contain PINs and sign-in tokens. Qt gets copies.
static void hideArguments(int argc, char **argv)
{
    static std::vector<std::string> copies(argv, argv + argc);
    for (int i = 1; i < argc; ++i) {
        std::memset(argv[i], 0, std::strlen(argv[i]));
        argv[i] = copies[size_t(i)].data();
    }
}

// The root may be a folder that the user named, so other files in it are kept.
static void deleteApplicationData()
{
    for (const QString &folder :
         {AppFolders::documents(), AppFolders::applicationSupport(), AppFolders::caches(), AppFolders::temporary()})
        QDir(folder).removeRecursively();
}

// Ends the event loop on Ctrl+C, so that the stores are saved. A second Ctrl+C ends the process at once.
static void quitOnTerminationSignals(QCoreApplication &application)
{
    static const int signalled = eventfd(0, EFD_CLOEXEC);
    auto *const notifier = new QSocketNotifier(signalled, QSocketNotifier::Read, &application);
    QObject::connect(notifier, &QSocketNotifier::activated, [] { QCoreApplication::exit(); });

    struct sigaction action = {};
    action.sa_handler = [](int) { eventfd_write(signalled, 1); };
    action.sa_flags = int(SA_RESETHAND | SA_RESTART);
    for (const int number : {SIGINT, SIGTERM})
        sigaction(number, &action, nullptr);
}

namespace {

// Keeps the window open while the user is asked about data that would be lost.
class CloseFilter : public QObject
{
public:
    explicit CloseFilter(ResvanaApplication &delegate) : delegate_(delegate) {}

    bool eventFilter(QObject *, QEvent *event) override
    {
        if (event->type() != QEvent::Close || delegate_.mayQuit())
            return false;
        event->ignore();
        return true;
    }

private:
    ResvanaApplication &delegate_;
};

// Answers the desktop's search without a window, until it isn't used any more. The message bus starts it again.
int answerSystemSearches(int argc, char **argv)
{
    const QCoreApplication application(argc, argv);
    SystemSearchProvider provider([](const QUrl &link) {
        if (!InstanceLock::sendToRunningInstance(AppFolders::root(), link.toString(QUrl::FullyEncoded)))
            QProcess::startDetached("xdg-open", {link.toString(QUrl::FullyEncoded)});
    });
    QTimer idle;
    QObject::connect(&idle, &QTimer::timeout, &application, &QCoreApplication::quit);
    provider.requested = [&idle] { idle.start(std::chrono::minutes(1)); };
    provider.requested();
    return provider.registerOn(QDBusConnection::sessionBus()) ? QCoreApplication::exec() : 1;
}

} // namespace

static void parse(QCommandLineParser &arguments, const QGuiApplication &application)
{
    arguments.addHelpOption();
    arguments.addOptions({
        {"tablet", "Opens a window as large as a tablet."},
        {"catalogue", "Opens the component catalogue."},
        {"language", "Speaks this language from now on, such as de, ar or zh-tw.", "code"},
        {"reset", "Deletes the application's data before starting."},
    });
    arguments.addPositionalArgument("link", "Opens this link, or performs this quick action.", "[link]");
    arguments.process(application);
}

// Returns the exit code once the window has been closed.
static int showWindow(QGuiApplication &application, const QCommandLineParser &arguments, InstanceLock &instance)
{
    useServersNamedAtStart();
    Device::setTablet(arguments.isSet("tablet"));
    RZApplication resvana;
    HostWindow host(Device::isTablet() ? QSize(768, 1024) : QSize(375, 667));
    host.setMinimumSize(Device::isTablet() ? QSize(768, 600) : QSize(320, 320)); // as on a device
    const auto delegate = std::make_shared<ResvanaApplication>();
    delegate->open(arguments.positionalArguments().value(0));
    delegate->didFinishLaunching();
    // Not earlier: the features then update the texts that they have stored.
    if (arguments.isSet("language"))
        RZSettings::shared()->setLanguageCode(LanguageCode(arguments.value("language")));
    if (arguments.isSet("catalogue"))
        delegate->window()->setRootViewController(componentCatalogue(delegate->features().cataloguePages()));
    CloseFilter closeFilter(*delegate);
    host.installEventFilter(&closeFilter);
    host.show();
    // After the first screen, because loading its plugins takes a while.
    QTimer::singleShot(std::chrono::milliseconds(100), &application, &NetworkMonitor::watchDevice);
    instance.onSecondStart([&](const QString &request) {
        host.setWindowStates(host.windowStates() & ~Qt::WindowMinimized);
        host.raise();
        host.requestActivate();
        delegate->open(request);
    });
    quitOnTerminationSignals(application);
    const Subscription quitRequests =
        NotificationCenter::observe(ApplicationShouldQuitNotification, [](const auto &) { QCoreApplication::exit(); });
    const int result = application.exec();
    instance.stopReceiving();
    NotificationCenter::post(UIApplicationWillTerminateNotification, &resvana);
    return result;
}

int main(int argc, char **argv)
{
    forbidCoreFiles();
    hideArguments(argc, argv);
    // ./run tries this first, which needs neither a display nor servers.
    if (argc == 3 && qstrcmp(argv[1], "--hand-over") == 0) {
        const QCoreApplication application(argc, argv);
        return InstanceLock::sendToRunningInstance(AppFolders::root(), application.arguments().last()) ? 0 : 1;
    }
    if (argc == 2 && qstrcmp(argv[1], "--answer-searches") == 0)
        return answerSystemSearches(argc, argv);
    tuneAllocator();
    // The default backend needs plugins for cameras that Qt doesn't install.
    if (!qEnvironmentVariableIsSet("QT_MEDIA_BACKEND"))
        qputenv("QT_MEDIA_BACKEND", "ffmpeg");
    QGuiApplication application(argc, argv);
    application.setApplicationName(QStringLiteral("resvana"));
    application.setApplicationDisplayName(QStringLiteral("Resvana"));
    // ResvanaApplication stops them.
    for (const char *timer : {"kpi_startup_time", "kpi_usable_time"})
        RKKPITimer::sharedKPITimer().startTimingKPI(timer);

    // The first screen needs these, and both take a while.
    DispatchQueue::background().async([] { QFontDatabase::families(); });
    preloadStartPicture(application.devicePixelRatio());

    QCommandLineParser arguments;
    parse(arguments, application);
    const QString link = arguments.positionalArguments().value(0);

    InstanceLock instance(AppFolders::root(), link);
    if (instance.isAnotherInstanceRunning()) {
        // A link has been passed on to that instance.
        if (link.isEmpty())
            std::fputs("Resvana is already running. For a second instance, set RESVANA_DATA to another folder.\n",
                       stderr);
        return 0;
    }

    if (arguments.isSet("reset"))
        deleteApplicationData();
    return showWindow(application, arguments, instance);
}
