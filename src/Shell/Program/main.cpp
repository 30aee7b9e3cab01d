#include "Core/Account/AccountStorage.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Kernio/RZKKeyChain.h"
#include "Platform/Foundation/Allocator.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Host/HostWindow.h"
#include "Platform/Host/InstanceLock.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/Views/BringToFront.h"
#include "Platform/Views/UIWindow.h"
#include "Shell/Program/ProcessPrivacy.h"
#include "Shell/Program/StartOptions.h"
#include "Shell/Program/SystemSearches.h"
#include "Shell/QuitRequest.h"
#include "Shell/RZApplication.h"
#include "Shell/ResvanaApplication.h"
#include "Shell/ServersAtStart.h"
#include "UI/Presentation/Preloader.h"
#include "iPhoneUI/ViewControllers/DeveloperTools/ComponentCatalogue.h"
#include "iPhoneUI/ViewControllers/Start/StartPicture.h"

#include <QDir>
#include <QFontDatabase>
#include <QGuiApplication>
#include <QSocketNotifier>
#include <QTimer>

#include <csignal>
#include <cstdio>

#include <sys/eventfd.h>

// The root may be a folder that the user named, so other files in it are kept.
static void deleteApplicationData()
{
    for (const QString &folder :
         {AppFolders::documents(), AppFolders::applicationSupport(), AppFolders::caches(), AppFolders::temporary()})
        QDir(folder).removeRecursively();
    // The keyring keeps secrets outside these folders: the session, and those of social networks.
    AccountStorage().clear();
    RZKKeyChain::localKeychain().removeAllObjects();
}

// Ends the event loop on Ctrl+C or when the terminal closes, so that the stores are saved. A second Ctrl+C ends the
// process at once.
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
    struct sigaction hangup = {};
    sigaction(SIGHUP, nullptr, &hangup);
    if (hangup.sa_handler == SIG_IGN) // started with nohup
        return;
    action.sa_flags = SA_RESTART; // a terminal that closes can send the signal twice
    sigaction(SIGHUP, &action, nullptr);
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

} // namespace

// Passes a link on to the running instance.
static int handOver(int argc, char **argv)
{
    const QCoreApplication application(argc, argv);
    return InstanceLock::sendToRunningInstance(AppFolders::root(), application.arguments().last()) ? 0 : 1;
}

// The lock has passed a link on to that instance.
static int leaveToRunningInstance(const StartOptions &options)
{
    if (options.resetsData || !options.language.isEmpty()) {
        std::fputs("Close the running application before using --language or --reset.\n", stderr);
        return 1;
    }
    if (options.link.isEmpty())
        std::fputs("Resvana is already running. For a second instance, set RESVANA_DATA to another folder.\n", stderr);
    return 0;
}

static void openFirstScreen(ResvanaApplication &resvana, const StartOptions &options)
{
    resvana.open(options.link);
    resvana.didFinishLaunching();
    // Not earlier: the features then update the texts that they have stored.
    if (!options.language.isEmpty())
        RZSettings::shared()->setLanguageCode(LanguageCode(options.language));
    if (options.showsCatalogue)
        resvana.window()->setRootViewController(componentCatalogue(resvana.features().cataloguePages()));
}

static int runApplication(int argc, char **argv)
{
    tuneAllocator();
    extendHeapForFirstScreen();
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

    const StartOptions options(application);
    InstanceLock instance(AppFolders::root(), options.link);
    if (instance.isAnotherInstanceRunning())
        return leaveToRunningInstance(options);
    if (options.resetsData)
        deleteApplicationData();
    useServersNamedAtStart();
    Device::setTablet(options.isTablet);
    RZApplication resvana;
    HostWindow host(Device::isTablet() ? QSize(768, 1024) : QSize(375, 667));
    // As wide as on a device, but low enough for the screens of small laptops.
    host.setMinimumSize(Device::isTablet() ? QSize(768, 400) : QSize(320, 320));
    const auto delegate = std::make_shared<ResvanaApplication>();
    openFirstScreen(*delegate, options);
    Preloader preloader;
    preloader.loadInSteps();
    CloseFilter closeFilter(*delegate);
    host.installEventFilter(&closeFilter);
    host.show();
    // GNOME's pointer shows that the application is starting until the window has used the token.
    if (const QString launch = ActivationToken::ofThisProcess(); !launch.isEmpty()) {
        const ActivationToken token(launch);
        host.requestActivate();
    }
    QTimer::singleShot(std::chrono::milliseconds(100), &application, [] { // after the first screen
        tuneAllocator();
        NetworkMonitor::watchDevice(); // loading its plugins takes a while
    });
    instance.onSecondStart([&](const QString &request) {
        bringToFront();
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
    if (argc == 3 && qstrcmp(argv[1], "--hand-over") == 0)
        return handOver(argc, argv);
    if (argc == 2 && qstrcmp(argv[1], "--answer-searches") == 0)
        return answerSystemSearches(argc, argv);
    return runApplication(argc, argv);
}
