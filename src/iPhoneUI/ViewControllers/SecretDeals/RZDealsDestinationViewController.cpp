/*
 * Lets the user search the cities with deals, grouped by continent, and pick one. The data source
 * holds the filtered list: typing changes the filter and reloads the table, whose sections, rows
 * and headers are then read back from it. A row for which the data source has no city shows the
 * "not found" message and can't be picked. A picked city goes to the delegate first, then the
 * screen dismisses itself and the city is saved in the location history.
 */
#include "iPhoneUI/ViewControllers/SecretDeals/RZDealsDestinationViewController.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/RZLocationHistory.h"
#include "Core/Support/IconGlyph.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/TextInput/UISearchBar.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Forms/KeyboardInset.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZDealsDestinationTableViewCell.h"

static const QString cityIdentifier = QStringLiteral("RZDealsDestinationTableViewCell");

RZDealsDestinationViewController::RZDealsDestinationViewController(
    const RZJSONList<RZContinent> &continents, Weak<RZDealsDestinationViewControllerDelegate> delegate)
    : dataSource_(continents), delegate_(std::move(delegate)), tableView_(std::make_shared<UITableView>()),
      searchBarTop_(std::make_shared<UISearchBar>())
{
}

RZDealsDestinationViewController::~RZDealsDestinationViewController() = default;

// The table is the controller's whole view, so no container or constraints are needed. Its row
// height is fixed, and the cell layout has to fit into it.
void RZDealsDestinationViewController::loadView()
{
    constexpr double rowHeight = 80;
    tableView_->setRowHeight(rowHeight);
    tableView_->setTableFooterView(std::make_shared<UIView>()); // hides the separators below the last row
    tableView_->registerCellReuseIdentifier(
        cityIdentifier, [] { return std::make_shared<RZDealsDestinationTableViewCell>(cityIdentifier); });
    // Lets the user drag the keyboard away to see more of the list.
    tableView_->setKeyboardDismissMode(UIKeyboardDismissMode::Interactive);
    tableView_->setDataSource(this);
    tableView_->setDelegate(this);
    // Kept in a member because the inset has to follow the keyboard for as long as the screen
    // exists.
    keyboardInset_ = insetForKeyboard(*tableView_);
    setView(tableView_);
}

void RZDealsDestinationViewController::viewDidLoad()
{
    searchBarTop_->setDelegate(this);
    searchBarTop_->setSearchBarStyle(UISearchBarStyle::Minimal);
    searchBarTop_->setTintColor(Qt::black);
    searchBarTop_->setPlaceholder(translatedStringForTag("ios_deals_destination_search_placeholder"));
    searchBarTop_->setSearchIcon(iconImage(QString(IconGlyph::searchPlace), 15, resvanaGrayColor02()));
    searchBarTop_->sizeToFit();
    UINavigationItem &item = navigationItem(*this);
    item.setTitleView(searchBarTop_);
    // Cancelling dismisses without telling the delegate, so the city chosen before stays.
    item.setRightBarButtonItem(cancelBarButton([this] { dismissViewController(true); }));
}

void RZDealsDestinationViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Deals Destinations");
    // Show the keyboard during the transition.
    if (const auto coordinator = transitionCoordinator())
        coordinator->animateAlongsideTransition([this](const auto &) { searchBarTop_->becomeFirstResponder(); });
}

void RZDealsDestinationViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // Covers an appearance without a transition coordinator, where viewWillAppear has no animation
    // to attach the keyboard to.
    searchBarTop_->becomeFirstResponder();
}

void RZDealsDestinationViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // Gives up the focus as the screen leaves, so that the keyboard goes with it.
    searchBarTop_->resignFirstResponder();
}

void RZDealsDestinationViewController::searchBarTextDidChange(UISearchBar &, const QString &text)
{
    // The filter changes the numbers of sections and rows, so the reload must follow at once;
    // otherwise the table would ask for index paths of the old list.
    dataSource_.filterhWithSearchTerm(text);
    tableView_->reloadData();
}

// A plain cell outside the reuse pool: it has another layout than the city rows and must not be
// handed out as one. The text may wrap over several lines, and a tap doesn't highlight it.
static std::shared_ptr<UITableViewCell> makeNoResultsCell()
{
    const auto cell = std::make_shared<UITableViewCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    UILabel &label = *cell->textLabel();
    showTranslation(label, "ios_deals_match_city_not_found");
    label.setTextAlignment(TextAlignment::Center);
    label.setNumberOfLines(0);
    label.setTextColor(resvanaBrightBlueColor01());
    label.setFont(resvanaBody());
    return cell;
}

std::shared_ptr<UITableViewCell> RZDealsDestinationViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                                  const IndexPath &path)
{
    // A null city marks the row that stands for an empty search result. The same test in
    // tableViewDidSelectRowAtIndexPath keeps that row from being chosen.
    const auto city = dataSource_.cityAt(path.section, path.row);
    if (!city)
        return makeNoResultsCell();
    const auto cell = table.dequeueReusableCellWithIdentifier<RZDealsDestinationTableViewCell>(cityIdentifier);
    cell->configureWithCity(*city);
    return cell;
}

std::shared_ptr<UIView> RZDealsDestinationViewController::tableViewViewForHeaderInSection(UITableView &, int section)
{
    // A section without a name gets no header view; tableViewHeightForHeaderInSection gives it a
    // height of 0 by the same test, and the two must agree or an empty band would remain.
    const QString name = dataSource_.continentNameForSection(section);
    if (name.isEmpty())
        return nullptr;
    const auto header = std::make_shared<RZInsetLabel>();
    header->setText(name.toUpper());
    // The label shows capitals, which a screen reader may spell out letter by letter, so it is
    // given the name as written.
    header->setAccessibilityLabel(name);
    header->setAccessibilityTraits(TraitHeader);
    header->setBackgroundColor(colorWithHexColor(0xeff1f4));
    header->setTextColor(colorWithHexColor(0x708097));
    header->setFont(resvanaSubtitle());
    header->setTextAlignment(RZSettings::shared()->naturalTextAlignment());
    header->setTextInsets({5, 8, 5, 8});
    return header;
}

double RZDealsDestinationViewController::tableViewHeightForHeaderInSection(UITableView &, int section)
{
    // Scaled from 30 so that the header grows with its text.
    return dataSource_.continentNameForSection(section).isEmpty() ? 0 : scaledFontSizeForSize(30);
}

void RZDealsDestinationViewController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const auto city = dataSource_.cityAt(path.section, path.row);
    if (!city)
        return;
    // The delegate is held weakly and may be gone by now; the chooser still closes and saves the
    // city.
    if (delegate_)
        delegate_->dealsDestinationViewControllerDidSelectCity(*this, city);
    // The closure owns a share of the city and doesn't use the controller, which may be released
    // once it is dismissed.
    dismissViewController(true, [city] { RZLocationHistory::instance()->saveLocation(*city->locationCity()); });
    // Reports name, not the name_trans shown in the row.
    GoogleAnalyticsHelper::trackEvent("Select city", "Secret deals", city->name);
}
