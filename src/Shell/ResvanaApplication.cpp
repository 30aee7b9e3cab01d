#include "Shell/ResvanaApplication.h"

#include "Core/DataModel/Locations/LocalizedCodeNames.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/ClearUrgency.h"
#include "Core/Localization/CurrencyManager.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/Currencies/RemoteCurrencyServer.h"
#include "Core/Networking/LocationCalls/RemoteLocationsSource.h"
#include "Core/Networking/RZRequestCache.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Networking/Reachability.h"
#include "Core/Networking/Reporting/EventUpload.h"
#include "Core/Networking/Reporting/RemoteCopySource.h"
#include "Core/Networking/Reporting/RemoteExperimentServer.h"
#include "Core/Networking/RoamingProtection.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Support/Storage/URLCache.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/Views/UIWindow.h"
#include "Shell/RZPhoneUI.h"
#include "UI/Navigation/RZTabBarController.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"
#include "UI/Presentation/Loading/RZLoadingSheetQueue.h"

static const QString closedSessionKey = QStringLiteral("closed_session_date");

ResvanaApplication::ResvanaApplication()
    : reachability_(std::make_shared<Reachability>(RZServerConfigurationManager::serverConfiguration()->xmlUrl.host()))
{
}

ResvanaApplication::~ResvanaApplication() = default;

void ResvanaApplication::didFinishLaunching()
{
    plugInServices();
    followLifecycle();

    window_ = std::make_shared<UIWindow>();
    RZLoadingSheet::setDefaultQueue(std::make_shared<RZLoadingSheetQueue>(window_));
    RZTabBarController::setTabControllerDisplay(trackVariant("replace_app_side_menu_with_tab_bar_iphone") != 0);
    ui_ = std::make_shared<RZPhoneUI>();
    RZUI::plugIn(ui_);
    window_->setRootViewController(ui_->rootViewController());
    window_->makeKeyAndVisible();

    // What nobody sees waits until the first screen is there.
    afterFirstScreen_ = Clock::after(0.1, [this] {
        plugInServers();
        reachability_->startNotifier();
        askServers(false);
        URLCache::removeFormerFolder();
        tellOfInterruptedReservation();
        EventLog::skrell("app_start_fresh");
    });
}

void ResvanaApplication::plugInServices()
{
    ApplicationServices::plugIn(std::static_pointer_cast<ResvanaApplication>(shared_from_this()));
    PluggedIn<MissingLocationsSource>::set(std::make_shared<RemoteLocationsSource>());
    LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>());
    CopyTesting::instance().setSource(std::make_shared<RemoteCopySource>());
    setupClearUrgencySettings();
}

void ResvanaApplication::plugInServers()
{
    deviceIdentifier_.uniqueIdentifier(); // requests carry it from now on
    CurrencyManager::instance()->setServer(std::make_shared<RemoteCurrencyServer>());
    RZSkrellManager::sharedSkrellManager().setUpload(uploadEvents);
    RZFlatExperimentsController::sharedController().etlib().setServer(std::make_shared<RemoteExperimentServer>());
}

void ResvanaApplication::followLifecycle()
{
    on(kNetworkReachabilityChangedNotification, &ResvanaApplication::networkChanged);
    on(kDidRefreshRemoteExperiments, &ResvanaApplication::remoteExperimentsReloaded);
    remoteExperimentsReloaded();
    on(RZLanguageChange, &ResvanaApplication::textsChanged);
    on(UIContentSizeCategoryDidChangeNotification, &ResvanaApplication::textsChanged);
    on(UIApplicationWillResignActiveNotification, &ResvanaApplication::willResignActive);
    on(UIApplicationDidEnterBackgroundNotification, &ResvanaApplication::didEnterBackground);
    on(UIApplicationWillEnterForegroundNotification, &ResvanaApplication::willEnterForeground);
    on(UIApplicationDidBecomeActiveNotification, &ResvanaApplication::didBecomeActive);
    on(UIApplicationWillTerminateNotification, &ResvanaApplication::willTerminate);
}

void ResvanaApplication::on(const QString &notification, void (ResvanaApplication::*happened)())
{
    observations_.push_back(
        NotificationCenter::observe(notification, [this, happened](const Notification &) { (this->*happened)(); }));
}

void ResvanaApplication::askServers(bool isReturning)
{
    RZFlatExperimentsController::sharedController().etlib().refresh();
    startUpCall_.perform(isReturning);
}

// The traveller was filling in the form when the application ended.
void ResvanaApplication::tellOfInterruptedReservation()
{
    const QString key = "RZUserFillsOutResvanaProcessFormUser";
    const auto defaults = UserDefaults::standard();
    if (defaults->boolean(key))
        GoogleAnalyticsHelper::trackEvent("Interrupted", "resvana_process");
    defaults->remove(key);
}

// Network

void ResvanaApplication::networkChanged()
{
    const bool isOnline = reachability_->currentReachabilityStatus() != NetworkType::None;
    if (std::exchange(isOnline_, isOnline) != isOnline)
        NotificationCenter::post(kConnectionStatusNotification, this);
}

NetworkType ResvanaApplication::networkType() const
{
    return reachability_->currentReachabilityStatus();
}

CountryCode ResvanaApplication::operatorCountryCode() const
{
    static const QVariantMap countries = PropertyList::read(Bundle::main()->data("mobileCountryCodes.plist")).toMap();
    return CountryCode(countries.value(NetworkMonitor::state().mobileCountryCode).toString());
}

bool ResvanaApplication::modestMode() const
{
    return RoamingProtection::shared()->modestMode();
}

void ResvanaApplication::remoteExperimentsReloaded()
{
    ServerURLFunctions::switchToVariant(trackVariant("ios_url_construction_api") != 0);
}

// Coming and going

void ResvanaApplication::willResignActive()
{
    UserDefaults::standard()->set(closedSessionKey, Calendar::now());
    KeyValueStorage::defaultStorage().synchronize();
}

void ResvanaApplication::didEnterBackground()
{
    KeyValueStorage::defaultStorage().synchronize();
    URLCache::sharedCache().removeExpiredItems();
    RZRequestCache::sharedCache()->removeAllContents();
    RZSkrellManager::sharedSkrellManager().uploadNow();
    RZFlatExperimentsController::sharedController().etlib().reportNow();
}

void ResvanaApplication::willEnterForeground()
{
    askServers(true);
}

void ResvanaApplication::didBecomeActive()
{
    const auto defaults = UserDefaults::standard();
    const QDateTime closed = defaults->object(closedSessionKey).toDateTime();
    defaults->remove(closedSessionKey);
    if (!closed.isValid())
        return;
    constexpr int longestBreak = 3600;
    const bool isAnotherDay = closed.toTimeZone(Calendar::zone()).date() != Calendar::today();
    if (!isAnotherDay && closed.secsTo(Calendar::now()) <= longestBreak)
        return;
    EventLog::skrell("app_start");
    Resvana::resetResvana();
    ui_->resetAppData();
}

void ResvanaApplication::willTerminate()
{
    URLCache::sharedCache().flush();
    // Views can't outlive the program's event loop.
    RZUI::plugIn(nullptr);
    ApplicationServices::plugIn(nullptr);
}

// Screens show their texts anew once all that texts are made of has been renewed.
void ResvanaApplication::textsChanged()
{
    DispatchQueue::main().async([ui = std::weak_ptr(ui_)] {
        if (const auto shown = ui.lock())
            shown->languageChange();
    });
}

// The loading sheet

void ResvanaApplication::showLoading(const QString &message, std::function<void()> cancelled)
{
    showSheet(message, [this, cancelled = std::move(cancelled)] {
        hideLoading();
        if (cancelled)
            cancelled();
    });
}

void ResvanaApplication::showSheet(const QString &message, std::function<void()> cancel)
{
    if (!loadingSheet_)
        loadingSheet_ = std::make_unique<RZLoadingSheet>();
    loadingSheet_->setMessage(message);
    loadingSheet_->setCancelCallback(std::move(cancel));
    loadingSheet_->show();
}

void ResvanaApplication::updateLoading(const QString &message)
{
    if (loadingSheet_)
        loadingSheet_->setMessage(message);
}

void ResvanaApplication::hideLoading()
{
    loadingSheet_.reset();
}
