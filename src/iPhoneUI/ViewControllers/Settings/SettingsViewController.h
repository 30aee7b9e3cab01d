/*
 * Declares the controller shared by the main settings and their full lists. The sections call its
 * public methods when a row is tapped; the private ones choose and connect the data source and
 * track a running currency change.
 */
#pragma once

#include "Core/Support/CurrencyCode.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Scrolling/Tables/UITableViewController.h"

class Error;
class IPadPopoverViewController;
class RZComposedDataSource;
class RZDataSource;
class RZDefaultDataSourceDelegate;

// The settings, and the complete lists that open from them.
class SettingsViewController : public UITableViewController
{
public:
    // Main combines several sections; each of the others shows a single full list.
    enum class Screen { Main, Languages, Currencies, RoamingProtection };

    explicit SettingsViewController(Screen screen = Screen::Main);

    // On tablets: the popover that shows the screen. It closes after a choice.
    void setPopover(Weak<IPadPopoverViewController> popover) { popover_ = std::move(popover); }

    // For the sections
    void setLanguage(const QString &languageCode);
    // An empty code means each property's own currency.
    void setCurrency(const CurrencyCode &currency);
    void showAllLanguages();
    void showAllCurrencies();
    void showRoamingSettings();
    void showNotificationSettings();

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewWillDisappear(bool animated) override;
    // Titles in the rows are translated when the rows are made, so they have to be made again.
    void languageDidChange() override { reloadData(); }
    unsigned supportedInterfaceOrientations() const override { return portraitOnPhones(); }

private:
    std::shared_ptr<RZDataSource> makeDataSource();
    std::shared_ptr<RZDataSource> buildMainDataSource();
    void connectDataSource(const std::shared_ptr<RZDataSource> &source);
    // Does nothing until a data source is connected.
    void reloadData();
    void open(Screen list, const QString &trackedName);
    void waitForRates();
    void stopWaitingForRates();
    void currencyChanged(const Error &error);
    void closePopover();

    // Fixed for the controller's lifetime: opening a list creates another controller instead of
    // changing this one.
    const Screen currentScreen_;
    Weak<IPadPopoverViewController> popover_;
    // Null until viewDidLoad; the main screen replaces it each time it appears.
    std::shared_ptr<RZDataSource> dataSource_;
    // Passes the source's changes on to the table, and is replaced along with the source.
    std::shared_ptr<RZDefaultDataSourceDelegate> dataSourceDelegate_;
    LoadingToken loading_;
    // Observes the loading of rates, from waitForRates until stopWaitingForRates.
    Subscription ratesLoading_;
};
