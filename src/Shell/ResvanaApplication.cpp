#include "Shell/ResvanaApplication.h"

#include "Core/DataModel/Locations/LocalizedCodeNames.h"
#include "Core/Localization/ClearUrgency.h"
#include "Core/Localization/CurrencyManager.h"
#include "Core/Networking/Currencies/RemoteCurrencyServer.h"
#include "Core/Networking/RZRequestCache.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Networking/Reachability.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Support/Storage/URLCache.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/PropertyList.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/URLLoading/NetworkMonitor.h"
#include "Platform/Views/UIWindow.h"
#include "Shell/RZPhoneUI.h"
#include "Shell/StartUpCall.h"

ResvanaApplication::ResvanaApplication() = default;
ResvanaApplication::~ResvanaApplication() = default;

void ResvanaApplication::didFinishLaunching()
{
    plugInServices();
    followNetwork();
    followLifecycle();

    window_ = std::make_shared<UIWindow>();
    ui_ = std::make_unique<RZPhoneUI>();
    window_->setRootViewController(ui_->rootViewController());
    window_->makeKeyAndVisible();

    RZFlatExperimentsController::sharedController().etlib().refresh();
    sendStartUpCall();
    EventLog::skrell("app_start_fresh");
}

void ResvanaApplication::plugInServices()
{
    ApplicationServices::plugIn(std::static_pointer_cast<ResvanaApplication>(shared_from_this()));
    LetterCodeNames::plugIn(std::make_shared<LocalizedCodeNames>());
    deviceIdentifier_.uniqueIdentifier(); // requests carry it from now on
    CurrencyManager::instance()->setServer(std::make_shared<RemoteCurrencyServer>());
    URLCache::removeFormerFolder();
    setupClearUrgencySettings();
}

void ResvanaApplication::on(const QString &notification, void (ResvanaApplication::*happened)())
{
    observations_.push_back(NotificationCenter::observe(notification, [this, happened](const Notification &) {
        (this->*happened)();
    }));
}

void ResvanaApplication::followNetwork()
{
    const QUrl server = RZServerConfigurationManager::instance().production()->xmlUrl;
    reachability_ = std::make_shared<Reachability>(server.host());
    on(kNetworkReachabilityChangedNotification, &ResvanaApplication::networkChanged);
    reachability_->startNotifier();
}

void ResvanaApplication::followLifecycle()
{
    on(kDidRefreshRemoteExperiments, &ResvanaApplication::remoteExperimentsReloaded);
    remoteExperimentsReloaded();
    on(UIContentSizeCategoryDidChangeNotification, &ResvanaApplication::languageChange);
    on(UIApplicationWillResignActiveNotification, &ResvanaApplication::willResignActive);
    on(UIApplicationDidEnterBackgroundNotification, &ResvanaApplication::didEnterBackground);
    on(UIApplicationWillEnterForegroundNotification, &ResvanaApplication::willEnterForeground);
    on(UIApplicationWillTerminateNotification, &ResvanaApplication::willTerminate);
}

void ResvanaApplication::networkChanged()
{
    const bool isOnline = reachability_->currentReachabilityStatus() != NetworkType::None;
    if (std::exchange(isOnline_, isOnline) != isOnline)
        NotificationCenter::post(kConnectionStatusNotification, this);
}

void ResvanaApplication::remoteExperimentsReloaded()
{
    ServerURLFunctions::switchToVariant(trackVariant("ios_url_construction_api") != 0);
}

void ResvanaApplication::willResignActive()
{
    UserDefaults::standard()->set("closed_session_date", Calendar::now());
    KeyValueStorage::defaultStorage().synchronize();
}

void ResvanaApplication::didEnterBackground()
{
    KeyValueStorage::defaultStorage().synchronize();
    URLCache::sharedCache().removeExpiredItems();
    RZRequestCache::sharedCache()->removeAllContents();
    RZFlatExperimentsController::sharedController().etlib().reportNow();
}

void ResvanaApplication::willEnterForeground()
{
    RZFlatExperimentsController::sharedController().etlib().refresh();
    sendStartUpCall();
}

void ResvanaApplication::willTerminate()
{
    URLCache::sharedCache().flush();
}

NetworkType ResvanaApplication::networkType() const
{
    return reachability_->currentReachabilityStatus();
}

CountryCode ResvanaApplication::operatorCountryCode() const
{
    static const QVariantMap countries =
        PropertyList::read(Bundle::main()->data("mobileCountryCodes.plist")).toMap();
    return CountryCode(countries.value(NetworkMonitor::state().mobileCountryCode).toString());
}

void ResvanaApplication::languageChange()
{
    if (ui_)
        ui_->languageChange();
}
