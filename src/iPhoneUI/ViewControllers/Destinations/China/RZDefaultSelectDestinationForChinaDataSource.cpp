/*
 * Supplies the rows and headers of a destination table with nearby, recent and popular sections,
 * and passes taps to a delegate. The constructor loads popular countries and cities for the
 * current language, builds the tabs and then attaches itself to the table. Choosing a tab
 * recalculates popularCities_ and reloads the table. Recents aren't copied but read from
 * destinations_ whenever the table asks, so the table has to be reloaded after they change.
 */
#include "iPhoneUI/ViewControllers/Destinations/China/RZDefaultSelectDestinationForChinaDataSource.h"

#include "Core/DataModel/Locations/City.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Support/IconGlyph.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Destinations/China/RZSDCRecentsTitleView.h"
#include "iPhoneUI/ViewControllers/Destinations/China/RZSDCScrollingItemsView.h"
#include "iPhoneUI/ViewControllers/Destinations/DefaultDestinations.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/CityCell.h"

// The table has rows in several languages.
template <class Record>
static std::vector<std::shared_ptr<const Record>> mostPopularFirst()
{
    const LanguageCode current = ResvanaI18N::currentLanguageCode();
    // Chinese languages look for rows under their own code, while the others use the English ones;
    // French, for example, reads "en".
    const QString wanted = current.isChinese() ? current.code() : QStringLiteral("en");
    auto records = DBTableCache<Record>::instance().all();
    std::erase_if(records, [&](const auto &record) {
        const bool isSimplified = record->languagecode == "zn"; // as newer tables may call it
        // A row marked "zn" is compared as "zh", so it is kept when "zh" is wanted and dropped
        // when "en" is.
        return wanted != (isSimplified ? QStringLiteral("zh") : record->languagecode);
    });
    // Sorts by falling popularity and keeps the table's order among equals. updatePopularCities
    // relies on this when it cuts the list short.
    std::ranges::stable_sort(records, std::greater(), &Record::popularityIndex);
    return records;
}

RZDefaultSelectDestinationForChinaDataSource::RZDefaultSelectDestinationForChinaDataSource(
    UITableView &table, DefaultDestinations &destinations, Weak<DestinationsForChinaDelegate> delegate)
    : tableView_(table), destinations_(destinations), delegate_(std::move(delegate)),
      allPopularCountriesList_(mostPopularFirst<RZPopularCountry>()),
      allPopularCitiesList_(mostPopularFirst<RZPopularCity>()),
      popularCountriesSelector_(std::make_shared<RZSDCScrollingItemsView>([this](size_t tab) {
          // The rows must be recalculated before the reload, which takes its row count from
          // popularCities_.
          updatePopularCities(tab);
          tableView_.reloadData();
      })),
      recentsTitleView_(std::make_shared<RZSDCRecentsTitleView>([this] {
          if (delegate_)
              delegate_->didTapClearRecents();
      })),
      guideChanges_(
          NotificationCenter::observe(kNFCityGuidesReloaded, [this](const Notification &) { tableView_.reloadData(); }))
{
    // The first tab stands for all countries and the rest follow the order of
    // allPopularCountriesList_, so tab n belongs to the country at n - 1.
    QStringList tabs{translatedStringForTag("ios_clickable_search_popular_cities")};
    for (const auto &country : allPopularCountriesList_)
        tabs += country->string();
    popularCountriesSelector_->setItems(tabs);
    // Fills the first tab's rows before the table gets its data source and can ask for them.
    updatePopularCities(0);
    // The identifier has to be registered before a city row is dequeued with it.
    tableView_.registerCellReuseIdentifier(RZCityCellConfigurator::cityCellIdentifier,
                                           RZCityCellConfigurator::createCell);
    tableView_.setDataSource(this);
    tableView_.setDelegate(this);
}

// The first tab has the cities of all countries, the others those of one country.
void RZDefaultSelectDestinationForChinaDataSource::updatePopularCities(size_t tab)
{
    constexpr size_t mostOfAllCountries = 20;
    // Works on a copy, because the full list is needed again for the next tab.
    auto cities = allPopularCitiesList_;
    // The minimum keeps resize from growing a short list with null pointers: 35 cities are cut to
    // 20, but 12 stay 12.
    if (tab == 0)
        cities.resize(std::min(cities.size(), mostOfAllCountries));
    else
        std::erase_if(cities, [&](const auto &city) {
            // Tab 1 is the country at index 0. A tab beyond the list makes at() throw rather than
            // read outside it.
            return city->countryCode != allPopularCountriesList_.at(tab - 1)->countryCode;
        });
    // Turns the records into City objects, so that popular places reach the cells and the delegate
    // as Locations, like the recents. The coordinate is a default one, not the city's position.
    popularCities_ = mapped(cities, [](const auto &popular) -> std::shared_ptr<const Location> {
        const auto city = std::make_shared<City>(popular->cityUfi, popular->string(), popular->label,
                                                 CountryCode(popular->countryCode), CLLocationCoordinate2D());
        city->setNr_hotels(popular->nrHotels);
        return city;
    });
}

// Needed after the recents change, since both the presence of their section and its row count are
// read anew.
void RZDefaultSelectDestinationForChinaDataSource::reload()
{
    tableView_.reloadData();
}

void RZDefaultSelectDestinationForChinaDataSource::setClearingRecents(bool isClearing)
{
    recentsTitleView_->setBusy(isClearing);
}

// Sections

std::vector<RZDefaultSelectDestinationForChinaDataSource::Section>
RZDefaultSelectDestinationForChinaDataSource::sections() const
{
    // Without recents their section is left out altogether, header included. Popular then has
    // index 1 instead of 2, so code must map an index to its section and not compare it with a
    // fixed number.
    if (destinations_.destinationsIn(DestinationScope::Recents).empty())
        return {Section::Nearby, Section::Popular};
    return {Section::Nearby, Section::Recents, Section::Popular};
}

// The extra row in Popular remains even if the tab has no cities: 20 cities make 21 rows, and none
// make 1.
int RZDefaultSelectDestinationForChinaDataSource::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    switch (sectionAt(section)) {
    case Section::Nearby: return 1;
    case Section::Recents: return int(destinations_.destinationsIn(DestinationScope::Recents).size());
    case Section::Popular: return int(popularCities_.size()) + 1; // the last row is the explanation
    }
    return 0;
}

std::shared_ptr<UIView> RZDefaultSelectDestinationForChinaDataSource::tableViewViewForHeaderInSection(UITableView &,
                                                                                                      int section)
{
    switch (sectionAt(section)) {
    case Section::Nearby: return std::make_shared<UIView>();
    // This header and the next are members, not made anew, so the busy state and the chosen tab
    // outlast a reload.
    case Section::Recents: return recentsTitleView_;
    case Section::Popular: return popularCountriesSelector_;
    }
    return nullptr;
}

static constexpr double sectionGap = 15;

double RZDefaultSelectDestinationForChinaDataSource::tableViewHeightForHeaderInSection(UITableView &, int section)
{
    // The header of Nearby is an empty view that serves as a gap. The other two contain text, so
    // their height follows the font scale.
    return sectionAt(section) == Section::Nearby ? sectionGap : scaledFontSizeForSize(40);
}

double RZDefaultSelectDestinationForChinaDataSource::tableViewHeightForFooterInSection(UITableView &, int section)
{
    // The footers separate sections, so the last one needs none.
    return sectionAt(section) == Section::Popular ? 0 : sectionGap;
}

// Rows

static std::shared_ptr<UITableViewCell> makeTitleCell(const AttributedString &title, const QString &detail)
{
    const auto cell = std::make_shared<UITableViewCell>(UITableViewCellStyle::Value1);
    cell->setBackgroundColor(Qt::white);
    cell->setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    cell->textLabel()->setFont(systemFontOfScaledSize(16));
    cell->textLabel()->setTextColor(resvanaNavyBlueColor());
    // Set after the font and colour, because in UIKit setting those later would apply them to the
    // whole string and override the pin's own font.
    cell->textLabel()->setAttributedText(title);
    cell->detailTextLabel()->setFont(resvanaBodySmallerLight());
    cell->detailTextLabel()->setText(detail);
    return cell;
}

static std::shared_ptr<UITableViewCell> makeExplanationCell()
{
    const auto cell = std::make_shared<UITableViewCell>();
    // Tapping this row does nothing, so it shows no highlight.
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell->setBackgroundColor(Qt::white);
    UILabel &label = *cell->textLabel();
    label.setText(translatedStringForTag("ios_clickable_search_description"));
    label.setTextAlignment(TextAlignment::Center);
    label.setNumberOfLines(0);
    label.setFont(resvanaBody());
    label.setTextColor(resvanaGrayColor());
    return cell;
}

std::shared_ptr<UITableViewCell> RZDefaultSelectDestinationForChinaDataSource::makeNearbyCell() const
{
    // The pin is a character of the icon font and needs that font for itself; the title is
    // appended as a separate run without it.
    AttributedString title(QString(IconGlyph::mapPin), {.font = resvanaFontWithSize(15)});
    title.append(AttributedString(' ' + destinations_.titleOf(DestinationScope::AroundMe)));
    return makeTitleCell(title, {});
}

std::shared_ptr<UITableViewCell>
RZDefaultSelectDestinationForChinaDataSource::tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    const Section section = sectionAt(path.section);
    if (section == Section::Nearby)
        return makeNearbyCell();
    if (section == Section::Recents) {
        const auto place = locationOf(destinations_.destinationsIn(DestinationScope::Recents).at(path.row));
        // The number of properties is left blank when it isn't above zero, instead of showing a
        // count of 0.
        return makeTitleCell(place->string(),
                             place->nr_hotels() > 0 ? pluralizedStringForTag("ios_sr_num_hotels", place->nr_hotels())
                                                    : QString());
    }
    // Has to come before popularCities_ is indexed: with 20 cities, rows 0 to 19 are cities and
    // row 20 is the explanation, which would lie past the end.
    if (size_t(path.row) == popularCities_.size())
        return makeExplanationCell();
    // Unlike the other rows, city cells are reused, so the configurator must fill in the cell
    // again for its new city.
    const auto cell = table.dequeueReusableCellWithIdentifier<CityCell>(RZCityCellConfigurator::cityCellIdentifier);
    cityCellConfigurator_.configureCell(*cell, *popularCities_[path.row]);
    cell->setBackgroundColor(Qt::white);
    return cell;
}

void RZDefaultSelectDestinationForChinaDataSource::tableViewDidSelectRowAtIndexPath(UITableView &table,
                                                                                    const IndexPath &path)
{
    // Comes before the early return, so the highlight also goes away when the tap isn't reported.
    table.deselectRowAtIndexPath(path, true);
    const Section section = sectionAt(path.section);
    const size_t row = path.row;
    // The explanation row is no place. Leaving here also keeps its index from being used on
    // popularCities_ below.
    if (!delegate_ || (section == Section::Popular && row == popularCities_.size()))
        return;
    // Nearby reports the first AroundMe destination, so that list must not be empty when its row
    // is tapped.
    delegate_->didSelectLocation(section == Section::Popular ? popularCities_[row]
                                     : section == Section::Recents
                                     ? locationOf(destinations_.destinationsIn(DestinationScope::Recents).at(row))
                                     : locationOf(destinations_.destinationsIn(DestinationScope::AroundMe).front()));
}

// Arrives here because a table's delegate also receives its scrolling events; the start of a drag
// is handed on.
void RZDefaultSelectDestinationForChinaDataSource::scrollViewWillBeginDragging(UIScrollView &)
{
    if (delegate_)
        delegate_->willBeginDragging();
}
