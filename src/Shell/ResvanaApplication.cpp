/*
 * Starts the application in phases and then links system events, features and the root UI. The
 * phases up to the first screen run in didFinishLaunching(); connecting, refreshing and the
 * start-up request follow shortly after it. Links that arrive before that are kept and opened at
 * the end of the launch. Notifications are translated into AppEvents for the feature registry, and
 * the shell adds hooks of its own. A stored closing time decides, on return, whether a new session
 * begins and the user's data is reset. The class also answers questions about the network and
 * shows the loading sheet.
 */
#include "Shell/ResvanaApplication.h"

#include "Core/Account/SocialSignIn.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RPCFaults.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Networking/Reachability.h"
#include "Core/Networking/RoamingProtection.h"
#include "Core/Reserving/Submission/ResvanaSubmission.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/LaunchReason.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Notifications/UserNotifications.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"
#include "Shell/InstallFeatures.h"
#include "Shell/RZPhoneUI.h"
#include "Shell/RZTabletUI.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Links/RZApplicationURLHandler.h"
#include "UI/Links/ShortcutItems.h"
#include "UI/Navigation/ConfirmationScreen.h"
#include "UI/Navigation/RZTabBarController.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"
#include "UI/Presentation/Loading/RZLoadingSheetQueue.h"

// Holds the time at which the application last lost the focus. It is removed when the application
// becomes active, and as it is in the user defaults, it also outlives the process.
static const QString closedSessionKey = QStringLiteral("closed_session_date");

ResvanaApplication::ResvanaApplication()
    : reachability_(std::make_shared<Reachability>(RZServerConfigurationManager::serverConfiguration()->xmlUrl.host()))
{
    installFeatures(features_);
}

ResvanaApplication::~ResvanaApplication() = default;

void ResvanaApplication::didFinishLaunching()
{
    RKKPITimer::sharedKPITimer().startTimingKPI("kpi_init_app");
    // The features below may ask for the application's services, so these are plugged in before
    // the first phase runs.
    ApplicationServices::plugIn(sharedPointerTo(*this));
    features_.run(LaunchPhase::PlugIn);
    deviceIdentifier_.uniqueIdentifier(); // creates the identifier that requests send
    features_.run(LaunchPhase::Services);
    features_.run(LaunchPhase::Stores);
    // The observers are in place before the first screen is built, so notifications posted from
    // then on reach the features.
    observeSystem();
    showFirstScreen();
    RKKPITimer::sharedKPITimer().stopTimingKPI("kpi_startup_time");
    // The rest of the launch waits a tenth of a second, so that connecting and refreshing don't
    // hold up the first screen.
    afterFirstScreen_ = Clock::after(0.1, [this] { finishLaunchAfterFirstScreen(); });
}

static std::shared_ptr<RootUI> makeRootUI(const FeatureRegistry &features)
{
    // The tablet UI has no tabs, so the experiment is evaluated on phones only. The tab setting
    // must be made before menuEntries() is called, and the RZPhoneUI constructor reads it as well.
    // Any variant other than 0 turns the tabs on.
    if (Device::isTablet())
        return std::make_shared<RZTabletUI>(features.menuEntries());
    // Some entries are only listed with tabs.
    RZTabBarController::setTabControllerDisplay(trackVariant("replace_app_side_menu_with_tab_bar_iphone") != 0);
    return std::make_shared<RZPhoneUI>(features.menuEntries());
}

void ResvanaApplication::showFirstScreen()
{
    window_ = std::make_shared<UIWindow>();
    window_->setTintColor(resvanaBrightBlueColor());
    // Loading sheets need the window, so the queue is set as soon as the window exists and before
    // a screen could show a sheet.
    RZLoadingSheet::setDefaultQueue(std::make_shared<RZLoadingSheetQueue>(window_));
    ui_ = makeRootUI(features_);
    // Plugged in before the window becomes visible, so that screens which appear can already reach
    // the UI through RZUI.
    RZUI::plugIn(ui_);
    window_->setRootViewController(ui_->rootViewController());
    window_->makeKeyAndVisible();
}

void ResvanaApplication::finishLaunchAfterFirstScreen()
{
    features_.run(LaunchPhase::Connect);
    reachability_->startNotifier();
    features_.run(LaunchPhase::Refresh);
    startUpCall_.perform(false);
    EventLog::skrell("app_start_fresh");
    for (const char *timer : {"kpi_init_app", "kpi_usable_time"})
        RKKPITimer::sharedKPITimer().stopTimingKPI(timer);
    // The flag is set before the kept request is opened. From here on open() handles a request at
    // once, and before this it only stores it.
    hasFinishedLaunching_ = true;
    openPending();
}

// Links and quick actions

void ResvanaApplication::open(const QString &linkOrShortcut)
{
    if (linkOrShortcut.isEmpty())
        return;
    launchReason() = LaunchReason::Link;
    // One request is kept at a time. If two arrive during the launch, the later one replaces the
    // earlier.
    pendingLinkOrShortcut_ = linkOrShortcut;
    if (hasFinishedLaunching_)
        openPending();
}

static bool openLink(const QUrl &url)
{
    // The sign-in sessions are asked first, so that an answer to a sign-in reaches its session and
    // isn't taken for a link to a screen. The first one that accepts the link ends the search.
    return PluggedIn<FacebookSession>::get().handleOpenURL(url) || PluggedIn<GoogleSession>::get().handleURL(url)
        || PluggedIn<WechatSession>::get().handleOpenURL(url)
        || RZApplicationURLHandler::shared()->handleLaunchURL(url);
}

void ResvanaApplication::openPending()
{
    // The request is taken out before it is handled, so a further call of this method can't open
    // it a second time.
    const QString request = std::exchange(pendingLinkOrShortcut_, {});
    if (request.isEmpty())
        return;
    startNewSessionIfDue(); // later, it would close the screen that opens now
    // The text is tried as a quick action first and as a link after that. The message appears when
    // neither accepts it.
    if (!performActionForShortcutItem(request) && !openLink(QUrl(request)))
        showInvalidLink();
}

void ResvanaApplication::observeSystem()
{
    const auto observe = [this](const auto &name, Lifecycle::Hook hook) {
        // The registry keeps the observation, and the hook is moved into it because it is called
        // after this function has returned.
        features_.keep(NotificationCenter::observe(name, [hook = std::move(hook)](const Notification &) { hook(); }));
    };
    const auto forward = [&](const auto &name, AppEvent event) {
        observe(name, [this, event] { features_.run(event); });
    };
    forward(UIApplicationWillEnterForegroundNotification, AppEvent::WillEnterForeground);
    forward(UIApplicationDidBecomeActiveNotification, AppEvent::DidBecomeActive);
    forward(UIApplicationWillResignActiveNotification, AppEvent::WillResignActive);
    forward(UIApplicationDidEnterBackgroundNotification, AppEvent::DidEnterBackground);
    forward(UIApplicationWillTerminateNotification, AppEvent::WillTerminate);
    forward(UIApplicationDidReceiveMemoryWarningNotification, AppEvent::MemoryWarning);
    forward(kConnectionStatusNotification, AppEvent::ConnectionChanged);
    forward(kDidRefreshRemoteExperiments, AppEvent::ExperimentsRefreshed);
    forward(RZLanguageChange, AppEvent::LanguageChanged);
    // Before the start screen opens the stay in progress, which a new session would close.
    observe(UIApplicationWillEnterForegroundNotification, [this] { startNewSessionIfDue(); });
    observe(kNetworkReachabilityChangedNotification, [this] { networkChanged(); });
    // A refused token is checked again through the start-up call, whose response can sign the user
    // out.
    observe(AuthTokenRefusedNotification, [this] { startUpCall_.validateToken(); });
    observe(UserNotificationWillOpenNotification, [this] {
        launchReason() = LaunchReason::Notification;
        startNewSessionIfDue(); // later, it would close the screen that opens now
    });

    // The shell's own hooks run after those of the features.
    features_.on(AppEvent::LanguageChanged, [] {
        DispatchQueue::main().async(UIApplication::languageChanged); // after stores and formats have followed
    });
    features_.on(AppEvent::WillEnterForeground, [this] { startUpCall_.perform(true); });
    // The check comes before the removal, because without the stored time no session would be due.
    features_.on(AppEvent::DidBecomeActive, [this] {
        startNewSessionIfDue();
        UserDefaults::standard()->remove(closedSessionKey);
    });
    features_.on(AppEvent::DidEnterBackground, [] { launchReason() = LaunchReason::User; });
    features_.on(AppEvent::WillResignActive, [] { UserDefaults::standard()->set(closedSessionKey, Calendar::now()); });
    // Since the features' hooks have run by now, they could still use the UI and the services that
    // are unplugged here. The storages are written last, so that changes made while the views are
    // destroyed are included.
    features_.on(AppEvent::WillTerminate, [] {
        // Views must be destroyed before the event loop is.
        RZUI::plugIn(nullptr);
        ApplicationServices::plugIn(nullptr);
        KeyValueStorage::defaultStorage().synchronize();
        UserDefaults::standard()->synchronize();
    });
}

// Network

void ResvanaApplication::networkChanged()
{
    const bool isOnline = reachability_->currentReachabilityStatus() != NetworkType::None;
    // Only a change between online and offline is announced. Going from one kind of connection to
    // another keeps isOnline true and posts nothing. The notification comes back through
    // observeSystem() as AppEvent::ConnectionChanged.
    if (std::exchange(isOnline_, isOnline) != isOnline)
        NotificationCenter::post(kConnectionStatusNotification, this);
}

bool ResvanaApplication::mayQuit()
{
    // While an order is being sent the answer is no, and the storage warning isn't even consulted.
    return !ResvanaSubmission::instance().isSubmitting() && storageWarning_.mayQuit();
}

NetworkType ResvanaApplication::networkType() const
{
    return reachability_->currentReachabilityStatus();
}

CountryCode ResvanaApplication::operatorCountryCode() const
{
    // The list is read once, on the first call. A mobile country code without an entry gives a
    // country code made from an empty string.
    static const QVariantMap countries = PropertyList::read(Bundle::main()->data("mobileCountryCodes.plist")).toMap();
    return CountryCode(countries.value(NetworkMonitor::state().mobileCountryCode).toString());
}

bool ResvanaApplication::modestMode() const
{
    return RoamingProtection::shared()->modestMode();
}

// Sessions

void ResvanaApplication::startNewSessionIfDue()
{
    const auto defaults = UserDefaults::standard();
    const QDateTime closed = defaults->object(closedSessionKey).toDateTime();
    // No stored time means that the application has been active since the last check, or hasn't
    // been closed before.
    if (!closed.isValid())
        return;
    defaults->set(closedSessionKey, Calendar::now()); // the window can be hidden again without having had the focus
    constexpr int longestBreak = 3600;
    // The stored time is converted to the calendar's time zone, so that both dates are days in the
    // same zone.
    const bool isAnotherDay = closed.toTimeZone(Calendar::zone()).date() != Calendar::today();
    // Closed at 10:00:00, the session goes on until 11:00:00, which is exactly 3600 seconds, and a
    // second later a new one is due. Closed at 23:50 and opened at 00:10, a new one is due after
    // just 20 minutes, because the day has changed.
    if (!isAnotherDay && closed.secsTo(Calendar::now()) <= longestBreak)
        return;
    // This is logged even if the confirmation stays open and nothing is reset. The time stored
    // above then counts as the new closing time, so the reset isn't made up for at the next check.
    EventLog::skrell("app_start");
    // The user may have left the confirmation open to show it at the reception.
    if (!dynamic_cast<ConfirmationScreen *>(ui_->visibleScreen().get())) {
        ui_->resetAppData(); // first, because closing screens put the user's search back
        Resvana::resetResvana();
        features_.run(AppEvent::NewSession);
    }
}

// Loading sheet

static LoadingToken showSheet(const QString &message, std::function<void()> cancelled)
{
    const auto sheet = std::make_shared<RZLoadingSheet>(message);
    sheet->setCancelCallback(std::move(cancelled));
    sheet->show();
    // Both functions share ownership of the sheet, so it exists for as long as the token holds
    // them. The first hides it, the second changes its text.
    return {[sheet] { sheet->hide(); }, [sheet](const QString &text) { sheet->setMessage(text); }};
}

LoadingToken ResvanaApplication::showLoading(const QString &message, std::function<void()> cancelled)
{
    // The sheet has a cancel button only when it has a callback.
    return showSheet(message, cancelled ? std::move(cancelled) : [] {});
}

LoadingToken ResvanaApplication::showLoadingWithoutCancel(const QString &message)
{
    // The empty function leaves the sheet without a cancel button, while showLoading() replaces an
    // empty one with a function that does nothing.
    return showSheet(message, {});
}

bool ResvanaApplication::isLoading() const
{
    const auto &queue = RZLoadingSheet::defaultQueue();
    // The queue is set in showFirstScreen(). If there is none, nothing counts as loading.
    return queue && queue->isShowingSheet();
}
