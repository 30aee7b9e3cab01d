/*
 * Runs the explore page as a single table whose rows are worked out from three sources that load
 * independently: themes, popular places and continents. The themes' answer goes through
 * themesChanged and find, the other two through updateStrips, and both paths end in showRows,
 * which reloads the table. While found_ has a value, search results replace the usual rows.
 * kindOf, themeRows and firstStrip turn a row number into its content, so they must agree with the
 * row count given to the table.
 */
#include "iPhoneUI/ViewControllers/Discovery/Explore/ExploreViewController.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/Discovery/DestinationFavorites.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/KnownCities.h"
#include "Core/Stores/Destinations/PopularDestinationsService.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZDestinationDiscoveryTracking.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/UISearchBar.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/DiscoveryRoutes.h"
#include "UI/Presentation/Cells/RZCustomContentTableViewCell.h"
#include "UI/Presentation/Forms/KeyboardInset.h"
#include "iPhoneUI/ViewControllers/Discovery/Explore/ExploreHeader.h"
#include "iPhoneUI/ViewControllers/Discovery/Explore/FavoritesProgressView.h"
#include "iPhoneUI/ViewControllers/Discovery/Explore/ThemeTilesCell.h"
#include "iPhoneUI/ViewControllers/Discovery/Favorites/FavoritesMenuViewController.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PageLoading.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/SectionTitle.h"

static const QString tilesIdentifier = QStringLiteral("ThemeTilesCell"), stripIdentifier = QStringLiteral("PlaceStrip");

// Whether there is a search is decided once, when the page is made. From then on a null search bar
// stands for its absence.
ExploreViewController::ExploreViewController()
    : table_(std::make_shared<UITableView>()),
      header_(std::make_shared<ExploreHeader>(RZDestinationDiscoveryTracking::hasExploreSearch()))
{
    showTranslation(*this, "ios_explore_title");
}

ExploreViewController::~ExploreViewController() = default;

void ExploreViewController::viewDidLoad()
{
    table_->setBackgroundColor(resvanaGrayColor05());
    table_->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    table_->setEstimatedRowHeight(140);
    table_->registerCellReuseIdentifier(tilesIdentifier,
                                        [] { return std::make_shared<ThemeTilesCell>(tilesIdentifier); });
    table_->registerCellReuseIdentifier(stripIdentifier, [] {
        const auto cell =
            std::make_shared<RZCustomContentTableViewCell<PlaceStrip>>(UITableViewCellStyle::Default, stripIdentifier);
        cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
        cell->setBackgroundColor(Qt::transparent);
        return cell;
    });
    table_->setTableHeaderView(header_);
    table_->setDataSource(this);
    table_->setDelegate(this);
    keyboardInset_ = insetForKeyboard(*table_);
    addFillingSubview(*view(), table_);

    if (const auto &search = header_->searchBar()) {
        search->setPlaceholder(translatedStringForTag("ios_explore_search_placeholder"));
        search->setDelegate(this);
        // find asks KnownCities for ids, so this page needs it only together with the search.
        KnownCities::instance().load();
    }
    // Without favourites the tap presents the menu from the card, as the list would have nothing
    // to show.
    header_->progress()->onTap([this] {
        if (DestinationFavorites::instance()->favorites().empty())
            presentFavoritesMenu(*this, header_->progress(), {});
        else
            open(*this, DestinationFavoritesRoute{});
    });
    favoriteChanges_ =
        DestinationFavorites::instance()->observe("favorites", [this] { header_->progress()->refresh(); });
    profileChanges_ = NotificationCenter::observe(
        UserProfileChangedNotification, [this](const auto &) { header_->greet(signedInProfile().firstName); });
    // The first fill. After it, the observers above keep the name and the progress up to date.
    header_->greet(signedInProfile().firstName);
    header_->progress()->refresh();
}

void ExploreViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Explore");
    DestinationFavorites::instance()->load();
    // Coming back on the same day keeps the themes as they are, and a load still under way isn't
    // started twice. The themes decide for all three sources here, since load fetches the others
    // along with them.
    if (!themes_.isFromToday() && !themes_.isLoading())
        load();
}

void ExploreViewController::languageChange()
{
    if (!isViewLoaded())
        return;
    if (const auto &search = header_->searchBar())
        search->setPlaceholder(translatedStringForTag("ios_explore_search_placeholder"));
    header_->progress()->refresh();
    load();
}

// Content

void ExploreViewController::load()
{
    // The three answers may come in any order. An error of the continents isn't shown; the strips
    // are then built from whatever content there is.
    themes_.load(inspirationThemes(), [this](const Error &error) { themesChanged(error); });
    continents_.load(continentsToVisit(), [this](const Error &) { updateStrips(); });
    loadPopularPlaces();
    // The sheet is for a page without themes; a later reload goes on behind the old rows. Its
    // callback gives up the themes alone and leaves a footer to try again, while popular places
    // and continents may still arrive.
    if (!themes_.content())
        loadingSheet_ = ApplicationServices::shared().showLoading(
            translatedStringForTag("please_wait"), guarded(this, [this] {
                themes_.cancel();
                table_->setTableFooterView(problemFooter({}, [this] { load(); }));
            }));
}

void ExploreViewController::themesChanged(const Error &error)
{
    // Hidden on failure too, or the sheet would stay over the footer that offers the retry.
    loadingSheet_.hide();
    if (error)
        table_->setTableFooterView(problemFooter(error, [this] { load(); }));
    else
        table_->setTableFooterView(std::make_shared<UIView>(QRectF(0, 0, 0, 24)));
    // Found cities are copies taken from the themes, so a running search is repeated on the new
    // ones. Without a search text this clears found_ and shows the usual rows.
    find(header_->searchBar() ? header_->searchBar()->text() : QString());
}

void ExploreViewController::loadPopularPlaces()
{
    PopularDestinationsService::instance().fetchPopularDestinations(guarded(this, [this](const QVariantList &places) {
        // Places that CitiesDB doesn't know are skipped and don't use up the 12: of 15 places with
        // 2 unknown, the first 12 of the 13 known ones are kept.
        constexpr size_t most = 12;
        popular_.clear();
        for (const QVariant &place : places) {
            const auto city = CitiesDB::instance().cityForID(place.toMap().value("ufi").toLongLong());
            if (city && popular_.size() < most)
                popular_.push_back({.place = city, .subtitle = city->countryCode().name()});
        }
        updateStrips();
    }));
}

void ExploreViewController::updateStrips()
{
    // Rebuilt from scratch whichever source has answered, so the popular places come first even if
    // they arrive last.
    strips_.clear();
    if (!popular_.empty())
        strips_.push_back({translatedStringForTag("top_destinations"), popular_});
    // Continents that aren't loaded count as an empty list. The conditional yields a temporary
    // list, which the loop keeps alive until it ends.
    for (const auto &continent :
         continents_.content() ? continents_.content()->continents : RZJSONList<RZContinent>()) {
        Strip strip{continent->continent_name_trans, {}};
        for (const auto &city : continent->cities)
            strip.cards.push_back({city->locationCity(), city->imageURL(), city->country_name_trans});
        // A continent without cities would leave a title over nothing.
        if (!strip.cards.empty())
            strips_.push_back(std::move(strip));
    }
    showRows();
}

void ExploreViewController::showRows()
{
    // Needed after each change to themes_, strips_ or found_, since the row count follows from
    // them and the table would otherwise ask for rows that no longer exist.
    if (isViewLoaded())
        table_->reloadData();
}

// Search

void ExploreViewController::find(const QString &text)
{
    const QString wanted = folded(text);
    // No value means no search, while an empty list means a search without a hit. Until the themes
    // are loaded a search text has no effect: found_ stays without a value and the strips remain.
    found_.reset();
    if (!wanted.isEmpty() && themes_.content()) {
        found_.emplace();
        const QSet<qint64> named = KnownCities::instance().idsBeginningWith(text);
        for (const auto &theme : themes_.content()->themes) {
            for (const auto &city : theme->cities) {
                const qint64 ufi = city->ufi.toLongLong();
                // A city counts if its shown name contains the text, or if KnownCities returns its
                // id for the text. So it can also be found by a name that the theme doesn't show.
                if (!folded(city->name).contains(wanted) && !named.contains(ufi))
                    continue;
                // A city in several themes gets one row. The titles are strung together, but
                // themeId and month stay those of the first theme, and openCity passes these on.
                const auto known = std::ranges::find(*found_, ufi, &FoundCity::ufi);
                if (known == found_->end())
                    found_->push_back({city->name, theme->description, ufi, theme->id, theme->month});
                else
                    known->themes += listSeparator() + theme->description;
            }
        }
        // Names that begin with the text move to the top, and within both groups the order of the
        // themes is kept. For a folded text "san", "san diego" goes ahead of "lausanne" even if it
        // was found later.
        std::ranges::stable_partition(*found_,
                                      [&](const FoundCity &city) { return folded(city.name).startsWith(wanted); });
    }
    showRows();
}

// Rows

int ExploreViewController::themeRows() const
{
    const size_t count = themes_.content() ? themes_.content()->themes.size() : 0;
    // The first theme has its own row and the rest go in pairs: 4 themes make 4 / 2 + 1 = 3 rows
    // of 1, 2 and 1, and 5 themes also make 3, of 1, 2 and 2. Zero is handled apart, since the
    // formula would give 1.
    return count == 0 ? 0 : int(count) / 2 + 1;
}

int ExploreViewController::firstStrip() const
{
    // The title row counts as soon as the themes are loaded, even if there are none. With 4 themes
    // the strips begin at row 4, before loading at row 0.
    return themes_.content() ? 1 + themeRows() : 0;
}

ExploreViewController::Row ExploreViewController::kindOf(int row) const
{
    // The search is checked first, because the themes stay loaded behind it.
    if (found_)
        return found_->empty() ? Row::NoCity : Row::City;
    if (!themes_.content())
        return Row::Strip;
    return row == 0 ? Row::Title : row <= themeRows() ? Row::Themes : Row::Strip;
}

int ExploreViewController::tableViewNumberOfRowsInSection(UITableView &, int)
{
    // One row is kept for the message when nothing is found.
    if (found_)
        return std::max(1, int(found_->size()));
    return firstStrip() + int(strips_.size());
}

static std::shared_ptr<UITableViewCell> cellAround(const std::shared_ptr<UIView> &view, const UIEdgeInsets &margins)
{
    // Made anew for each request, unlike the tiles and strips, which the table reuses.
    auto cell = std::make_shared<UITableViewCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell->setBackgroundColor(Qt::transparent);
    addFillingSubview(*cell->contentView(), view, margins);
    return cell;
}

static std::shared_ptr<UITableViewCell> makeCityRow(const QString &name, const QString &themes)
{
    auto cell = std::make_shared<UITableViewCell>();
    cell->setBackgroundColor(Qt::white);
    cell->setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    addFillingSubview(*cell->contentView(),
                      columnOf({styledLabel(name, resvanaTitle(), resvanaGrayColor01()),
                                styledLabel(themes, resvanaBody(), resvanaGrayColor(), 2)},
                               2),
                      {10, 16, 10, 16});
    return cell;
}

std::shared_ptr<UITableViewCell> ExploreViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                       const IndexPath &path)
{
    switch (kindOf(path.row)) {
    case Row::Title:
        return cellAround(sectionTitle(translatedStringForTag("ios_dest_recommend_theme_title")), {20, 16, 10, 16});
    case Row::NoCity:
        return cellAround(centeredLabel("ios_explore_search_no_places"_tag, resvanaSubtitle(), resvanaGrayColor()),
                          {32, 32, 32, 32});
    case Row::City: {
        const FoundCity &city = found_->at(size_t(path.row));
        return makeCityRow(city.name, city.themes);
    }
    case Row::Themes: {
        const auto &themes = themes_.content()->themes;
        const size_t first = path.row == 1 ? 0 : size_t(path.row) * 2 - 3; // the first theme has a row to itself
        const auto cell = table.dequeueReusableCellWithIdentifier<ThemeTilesCell>(tilesIdentifier);
        // Row 2 holds themes 1 and 2, row 3 holds 3 and 4. An even count leaves the last theme
        // alone: with 4 themes, row 3 begins at 3 and index 4 is past the end, so the second tile
        // gets null.
        const bool isPair = path.row > 1 && first + 1 < themes.size();
        cell->show(themes.at(first), isPair ? themes[first + 1] : nullptr, [this](const auto &theme) {
            openTheme({theme->id, theme->description, theme->photo_url, theme->month});
        });
        return cell;
    }
    case Row::Strip: break;
    }
    // The rows above the strips are taken off: with 4 themes, row 5 is strips_[1].
    const Strip &strip = strips_.at(size_t(path.row - firstStrip()));
    const auto cell =
        table.dequeueReusableCellWithIdentifier<RZCustomContentTableViewCell<PlaceStrip>>(stripIdentifier);
    cell->customContentView()->show(strip.title, strip.cards, [this](const PlaceCard &card) {
        GoogleAnalyticsHelper::trackEvent("Select place", "Destination Discovery", QString::number(card.place->ID()));
        open(*this, CityPageRoute{.city = card.place, .photo = card.photo});
    });
    return cell;
}

void ExploreViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    // Themes and places are opened by the callbacks given to their cells, so only found cities are
    // handled here.
    if (kindOf(path.row) != Row::City)
        return;
    const FoundCity &city = found_->at(size_t(path.row));
    openCity(city);
}

void ExploreViewController::openTheme(const ThemeRoute &route)
{
    GoogleAnalyticsHelper::trackEvent("Select theme", "Destination Discovery", route.id);
    open(*this, route);
}

void ExploreViewController::openCity(const FoundCity &found)
{
    GoogleAnalyticsHelper::trackEvent("Select found place", "Destination Discovery", QString::number(found.ufi));
    // A found city carries just its id, so the city is looked up here, and nothing opens if
    // CitiesDB doesn't know it.
    if (const auto city = CitiesDB::instance().cityForID(found.ufi))
        open(*this, CityPageRoute{.city = city, .themeId = found.themeId, .month = found.month});
}
