/*
 * Shows the practical information for a city as sections of one table and updates the exchange
 * rates when online. The constructor joins the sections in a composed data source and then
 * requests rates for the currency section among them. viewDidLoad() makes that data source both
 * the source and the delegate of the table. When a currency is tapped, the section calls back
 * here, a list is presented, and the choice goes back to the same section.
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/RZPracticalInformationViewController.h"

#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "DataSources/RZComposedDataSource.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Navigation/Router.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Forms/KeyboardResizedView.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Advice/RZGuidePracticalInfoTippingDataSource.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Advice/RZGuidePracticalsInfoDosAndDontsDataSource.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/City/RZGuidePracticalInfoCityTipsDataSource.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Money/RZGuidePracticalInfoCurrencyExchangeDataSource.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Practicals/Money/RZPracticalInfoCurrencySelectionTableViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/PracticalsTracking.h"

RZPracticalInformationViewController::RZPracticalInformationViewController(const CityGuide &guide)
    : CityGuideDetailViewController(guide),
      tableView_(std::make_shared<UITableView>(QRectF(), UITableViewStyle::Grouped)),
      dataSource_(std::make_shared<RZComposedDataSource>())
{
    showTranslation(*this, "ios_useful_info_practical_info_header");
    // Must come before updateRates(), which takes a weak reference to the currency section. If
    // that were still null, the answer would be dropped.
    addSections();
    // Offline no update is tried, and the section keeps the rates that it has.
    if (ApplicationServices::shared().online())
        updateRates();
}

UIScrollView &RZPracticalInformationViewController::scrollView()
{
    return *tableView_;
}

void RZPracticalInformationViewController::addSections()
{
    const RZGuideCityOverview &overview = guide().content->overview;
    // A guide without tipping information or dos and don'ts gets no section for them, so the
    // number of a section differs between guides. The city's facts and the currencies are always
    // added.
    if (!overview.tippingInfo.isEmpty())
        dataSource_->addDataSource(std::make_shared<RZGuidePracticalInfoTippingDataSource>(overview.tippingInfo));
    dataSource_->addDataSource(std::make_shared<RZGuidePracticalInfoCityTipsDataSource>(guide()));
    // Kept in a member too, because updateRates() and chooseCurrency() have to reach this section
    // directly.
    currencyExchange_ = std::make_shared<RZGuidePracticalInfoCurrencyExchangeDataSource>(
        guide(), [this](GuideCurrencyConverter::Side side) { chooseCurrency(side); });
    dataSource_->addDataSource(currencyExchange_);
    if (!overview.dosAndDonts.isEmpty())
        dataSource_->addDataSource(std::make_shared<RZGuidePracticalsInfoDosAndDontsDataSource>(overview.dosAndDonts));
}

void RZPracticalInformationViewController::updateRates()
{
    // The weak reference doesn't keep the section alive during the request. If the screen has been
    // closed by the time the answer comes, the answer is ignored.
    GuideCurrencyPersistence::sharedPersistence()->updateCurrency(
        [exchange = Weak<RZGuidePracticalInfoCurrencyExchangeDataSource>(currencyExchange_)](const Error &error) {
            if (!exchange)
                return;
            // A failure is shown only in variant 0, and only if it isn't a lack of connection. The
            // variant is asked for first, so trackVariant() is called for each failure, whatever
            // its cause.
            if (!error)
                exchange->loadRates();
            else if (trackVariant("xml_get_explorer_fx_rates") == 0 && !isNotConnectedToNetworkError(error))
                showError(error); // guides are made for reading offline
        });
}

void RZPracticalInformationViewController::viewDidLoad()
{
    constexpr double spaceBetweenSections = 1;
    const double spaceAtEnd = Device::isTablet() ? 60 : 16;
    tableView_->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    tableView_->setSectionFooterHeight(spaceBetweenSections);
    // The last section's footer already takes up 1 point of the space at the end, so this view
    // adds the rest: 59 points on a tablet, 15 on a phone.
    tableView_->setTableFooterView(std::make_shared<UIView>(QRectF(0, 0, 0, spaceAtEnd - spaceBetweenSections)));
    tableView_->setDataSource(dataSource_);
    tableView_->setDelegate(dataSource_);

    // Leaves the table the space above the keyboard, so that the amount fields can be scrolled
    // into view while typing.
    const auto aboveKeyboard = std::make_shared<KeyboardResizedView>();
    aboveKeyboard->setContentView(tableView_);
    addFillingSubview(*view(), aboveKeyboard);
}

// viewDidLoad() runs once, while this runs each time the screen appears, as trackPracticals()
// requires.
void RZPracticalInformationViewController::viewDidAppear(bool animated)
{
    CityGuideDetailViewController::viewDidAppear(animated);
    trackPracticals(guide());
}

void RZPracticalInformationViewController::chooseCurrency(GuideCurrencyConverter::Side side)
{
    presentScreen(*this, [&] {
        return std::make_shared<ResvanaNavigationController>(
            std::make_shared<RZPracticalInfoCurrencySelectionTableViewController>(
                currencyExchange_->rates(), [exchange = currencyExchange_, side](const CurrencyCode &currency) {
                    // The strong reference keeps the section alive until a choice is made. The
                    // side was fixed when the list was opened.
                    exchange->setCurrency(side, currency);
                }));
    });
}
