/*
 * Runs the main settings screen and the full lists opened from it, all with one controller class
 * that picks its data source by Screen. Taps in the sections call back into the controller, which
 * pushes another list or changes the language or currency. A currency change may have to wait for
 * rates: selection is then blocked until loading ends, the change completes or the screen
 * disappears. On tablets a choice also closes the popover.
 */
#include "iPhoneUI/ViewControllers/Settings/SettingsViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/DisplayCurrency.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZDestinationDiscoveryTracking.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "DataSources/RZComposedDataSource.h"
#include "DataSources/RZDefaultDataSourceDelegate.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Routes/NotificationRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Arrangement/LayoutDirectionChanges.h"
#include "UI/Presentation/Popovers/IPadPopoverViewController.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/CurrencySectionDataSource.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/CurrencySettingsDataSource.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/DistanceUnitsSectionDataSource.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/LanguageSectionDataSource.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/LanguageSettingsDataSource.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/ModestModeSectionDataSource.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/ModestModeSettingsDataSource.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/RZNotificationSettingsDataSource.h"
#include "iPhoneUI/ViewControllers/Settings/Sections/TemperatureScaleSectionDataSoure.h"

SettingsViewController::SettingsViewController(Screen screen)
    : UITableViewController(UITableViewStyle::Grouped), currentScreen_(screen)
{
    // Screens other than the two lists named here, roaming protection among them, get the general
    // settings title.
    showTranslation(*this,
                    screen == Screen::Languages        ? "set_language"_tag
                        : screen == Screen::Currencies ? "set_currency"_tag
                                                       : "settings"_tag);
}

void SettingsViewController::viewDidLoad()
{
    setAutomaticLayoutDirectionChangeEnabled(*view(), true);
    tableView()->setBackgroundColor(resvanaGrayColor05());
    if (Device::isTablet())
        setPreferredContentSize({320, 500});
    // Connected here so that the table has content before the screen first appears.
    connectDataSource(makeDataSource());
}

void SettingsViewController::viewWillAppear(bool animated)
{
    UITableViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Settings View");
    // An experiment may have added or removed a section.
    if (currentScreen_ == Screen::Main)
        connectDataSource(makeDataSource());
    else
        reloadData();
    EventLog::skrell("open_settings_page");
}

void SettingsViewController::viewWillDisappear(bool animated)
{
    UITableViewController::viewWillDisappear(animated);
    // The loading indicator and the observer must not outlive the visible screen, even if rates
    // are still loading.
    stopWaitingForRates();
}

// Content

std::shared_ptr<RZDataSource> SettingsViewController::makeDataSource()
{
    // There is no default case, so a compiler can warn when a new Screen value isn't handled.
    switch (currentScreen_) {
    case Screen::Main: return buildMainDataSource();
    case Screen::Languages: return std::make_shared<LanguageSettingsDataSource>(*this);
    case Screen::Currencies: return std::make_shared<CurrencySettingsDataSource>(*this);
    case Screen::RoamingProtection: return std::make_shared<ModestModeSettingsDataSource>(*this);
    }
    return nullptr;
}

std::shared_ptr<RZDataSource> SettingsViewController::buildMainDataSource()
{
    // The sections appear in the order in which they are added.
    const auto sections = std::make_shared<RZComposedDataSource>();
    sections->addDataSource(std::make_shared<LanguageSectionDataSource>(*this));
    sections->addDataSource(std::make_shared<CurrencySectionDataSource>(*this));
    sections->addDataSource(std::make_shared<DistanceUnitsSectionDataSource>(*this));
    if (RZDestinationDiscoveryTracking::shouldDisplayTemperatureSettings())
        sections->addDataSource(std::make_shared<TemperatureScaleSectionDataSoure>(*this));
    sections->addDataSource(std::make_shared<ModestModeSectionDataSource>(*this));
    // Tablets get no notification row.
    if (!Device::isTablet())
        sections->addDataSource(std::make_shared<RZNotificationSettingsDataSource>(*this));
    return sections;
}

// Swaps in a new source together with a fresh delegate, then loads its rows. Cells have to be
// registered before the reload, because the sources dequeue them by identifier.
void SettingsViewController::connectDataSource(const std::shared_ptr<RZDataSource> &source)
{
    dataSource_ = source;
    dataSource_->registerReusableViewsWithTableView(*tableView());
    tableView()->setDataSource(dataSource_);
    tableView()->setDelegate(dataSource_);
    dataSourceDelegate_ = std::make_shared<RZDefaultDataSourceDelegate>(*tableView());
    // Refreshed sections change without animation, so a moved checkmark doesn't make the rows
    // flicker or slide.
    dataSourceDelegate_->setAnimation(UITableViewRowAnimation::None, RZDataSourceChange::RefreshedSections);
    dataSource_->setDelegate(dataSourceDelegate_);
    reloadData();
}

void SettingsViewController::reloadData()
{
    // A language change can arrive before viewDidLoad has connected a source.
    if (!dataSource_)
        return;
    // The rows are rebuilt first, since the notification makes the table read them.
    dataSource_->resetContent();
    dataSource_->notifyDidReloadData();
}

// Pushes another instance of this class for the given list. Nothing is tracked or pushed unless
// this screen is on top of its navigation stack, so two quick taps open one list.
void SettingsViewController::open(Screen list, const QString &trackedName)
{
    UINavigationController *const navigation = navigationController(*this);
    if (!navigation || navigation->topViewController().get() != this) // a second tap
        return;
    GoogleAnalyticsHelper::trackScreen(trackedName);
    RZCrashlyticsWrapper::setSelector(trackedName, *this);
    const auto screen = std::make_shared<SettingsViewController>(list);
    // The pushed list needs the popover too, since the choice that closes it is made there.
    screen->setPopover(popover_);
    navigation->pushViewController(screen, true);
}

void SettingsViewController::showAllLanguages()
{
    open(Screen::Languages, "Choose language");
}

void SettingsViewController::showAllCurrencies()
{
    open(Screen::Currencies, "Choose currency");
}

void SettingsViewController::showRoamingSettings()
{
    open(Screen::RoamingProtection, "Choose Roaming Settings");
}

// Unlike the other lists, this one is opened by a route, and it is tracked only if the route could
// be opened.
void SettingsViewController::showNotificationSettings()
{
    const QString trackedName = "Choose Notification Settings";
    // The leading colons are needed: the member function open would otherwise hide the free one.
    if (!::open(*this, NotificationSettingsRoute()))
        return;
    GoogleAnalyticsHelper::trackScreen(trackedName);
    RZCrashlyticsWrapper::setSelector(trackedName, *this);
}

void SettingsViewController::closePopover()
{
    // Without a popover, as on phones, this does nothing.
    if (const auto popover = popover_.lock())
        popover->actionClose();
}

// Language

void SettingsViewController::setLanguage(const QString &languageCode)
{
    const LanguageCode language(languageCode);
    // An unusable code or the current language ends here: no event is logged, and the popover
    // stays open.
    if (!language || language == RZSettings::shared()->languageCode())
        return;
    EventLog::skrell("language_changed");
    if (RZUserProfileService::instance().isAuthenticated())
        trackPredefinedGoal("profile_changed_language");
    RZSettings::shared()->setLanguageCode(language);
    closePopover();
}

// Currency

void SettingsViewController::setCurrency(const CurrencyCode &currency)
{
    // Logged for each choice, even if the currency stays the same or the change fails later.
    EventLog::skrell("currency_changed");
    // On tablets this screen is closed before the rates arrive.
    changeDisplayCurrency(currency, [screen = Weak<SettingsViewController>(this)](const Error &error) {
        // The error is shown outside the check below, so the user sees it even when this screen no
        // longer exists.
        if (error)
            showError(error);
        if (const auto shown = screen.lock())
            shown->currencyChanged(error);
    });
    // Only now: the change cancels rates that are still loading.
    if (CurrencyManager::instance()->isLoading())
        waitForRates();
    closePopover();
}

// Blocks further choices while rates load. The observer ends the wait when loading stops for
// whatever reason, because the completion handler alone can't be relied on.
void SettingsViewController::waitForRates()
{
    loading_ = ApplicationServices::shared().showLoadingWithoutCancel(translatedStringForTag("changing_currency"));
    tableView()->setAllowsSelection(false);
    // Another change of currency cancels this one without completing it.
    ratesLoading_ = CurrencyManager::instance()->observe("isLoading", [this] {
        if (!CurrencyManager::instance()->isLoading())
            stopWaitingForRates();
    });
}

// Undoes waitForRates. It can run several times for one change, from the observer, from
// currencyChanged and when the screen disappears, and also when no wait was started.
void SettingsViewController::stopWaitingForRates()
{
    ratesLoading_.end();
    loading_.hide();
    tableView()->setAllowsSelection(true);
}

void SettingsViewController::currencyChanged(const Error &error)
{
    stopWaitingForRates();
    // Made again after a failure as well, so that the checked row matches the currency really in
    // use.
    reloadData();
    // Popping removes the top screen, so this one must still be visible. After an error the list
    // stays open for another try.
    if (!error && currentScreen_ == Screen::Currencies && isVisible())
        navigationController(*this)->popViewController(true);
}
