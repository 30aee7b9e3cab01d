/*
 * Lists the places of one theme, sorted as the header says. An answer from the loader goes to
 * themeChanged(), which updates the header, turns each destination into a Location and calls
 * sort(); that fills places_, from which the rows, the taps and the similar places of a city page
 * are taken. A new sort option only runs sort() again, without a request. Changes of favourites,
 * temperature unit or currency reload the rows from the same places_.
 */
#include "iPhoneUI/ViewControllers/Discovery/Theme/ThemeViewController.h"

#include "Core/DataModel/Locations/Location.h"
#include "Core/Discovery/DestinationFavorites.h"
#include "Core/Discovery/ThemeSorting.h"
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Navigation/Router.h"
#include "iPhoneUI/ViewControllers/Discovery/Favorites/FavoritesMenuViewController.h"
#include "iPhoneUI/ViewControllers/Discovery/Theme/ThemeDestinationCell.h"
#include "iPhoneUI/ViewControllers/Discovery/Theme/ThemeHeader.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/HeartButton.h"
#include "iPhoneUI/ViewControllers/Discovery/Views/PageLoading.h"

static const QString themePlaceIdentifier = QStringLiteral("ThemeDestinationCell");

ThemeViewController::ThemeViewController(ThemeRoute theme)
    : theme_(std::move(theme)), table_(std::make_shared<UITableView>()),
      header_(std::make_shared<ThemeHeader>(theme_.title, theme_.photo))
{
    setTitle(theme_.title);
}

ThemeViewController::~ThemeViewController() = default;

void ThemeViewController::viewDidLoad()
{
    table_->setBackgroundColor(resvanaGrayColor05());
    table_->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    table_->setEstimatedRowHeight(260);
    table_->registerCellReuseIdentifier(themePlaceIdentifier,
                                        [] { return std::make_shared<ThemeDestinationCell>(themePlaceIdentifier); });
    table_->setTableHeaderView(header_);
    table_->setDataSource(this);
    table_->setDelegate(this);
    addFillingSubview(*view(), table_);
    header_->sortKeyChanged = [this] {
        GoogleAnalyticsHelper::trackEvent("Sort theme", "Destination Discovery", header_->sortKey());
        sort();
    };

    // Without a place in the subject, the menu is that of the whole list. The title is read at the
    // tap, so it is the translated one once showTitle() has replaced it.
    const auto heart = RZFavoritesIcon::barButtonItemForStatus(false, [this] {
        presentFavoritesMenu(*this, navigationItem(*this).rightBarButtonItem()->view(), {.theme = theme_.title});
    });
    setAccessibilityText(*heart->view(), "ios_dest_recommend_favorites_title");
    navigationItem(*this).setRightBarButtonItem(heart);

    favoriteChanges_ = DestinationFavorites::instance()->observe("favorites", [this] { table_->reloadData(); });
    unitChanges_ = RZSettings::shared()->observe("useFahrenheit", [this] { table_->reloadData(); });
    currencyChanges_ = NotificationCenter::observe(RZCurrencyUniChange, [this](const auto &) { table_->reloadData(); });
    load();
}

void ThemeViewController::languageDidChange()
{
    // Renews the number of places in the new language while the next answer is on its way. The
    // header looks for its old sort key again, so the rows still match it.
    if (loader_.content())
        header_->show(*loader_.content());
    load();
    // The title came with the route and isn't taken from the answer with the places, so it is
    // looked up in the list of themes.
    translatedThemes_.load(inspirationThemes(), [this](const Error &) { showTitle(); });
}

void ThemeViewController::showTitle()
{
    if (!translatedThemes_.content())
        return;
    const auto &themes = translatedThemes_.content()->themes;
    if (const auto theme = std::ranges::find(themes, theme_.id, &RZJSONGetInspirationTheme::id); theme != themes.end())
        theme_.title = (*theme)->description;
    setTitle(theme_.title);
    header_->setTitle(theme_.title);
    navigationItem(*this).rightBarButtonItem()->view()->setAccessibilityLabel(
        translatedStringForTag("ios_dest_recommend_favorites_title"));
}

void ThemeViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Destination Theme");
}

void ThemeViewController::load()
{
    loader_.load(destinationsOfTheme(theme_.id), [this](const Error &error) { themeChanged(error); });
    // A reload keeps the old list on screen; the sheet is for a screen that has nothing to show
    // yet.
    if (!loader_.content())
        loadingSheet_ = showPageLoading(*this);
}

void ThemeViewController::themeChanged(const Error &error)
{
    loadingSheet_.hide();
    if (error)
        return table_->setTableFooterView(problemFooter(error, [this] { load(); }));
    table_->setTableFooterView(nullptr);
    // The header comes first, as show() settles the sort key that sort() uses. cities_ must be
    // complete by then too, because sort() looks up each destination with at(), which throws for a
    // missing one.
    header_->show(*loader_.content());
    cities_.clear();
    for (const auto &info : loader_.content()->destinations)
        cities_.emplace(info, locationFromDictionary(info->dest_info));
    sort();
}

void ThemeViewController::sort()
{
    places_.clear();
    for (const auto &info : sortedDestinations(*loader_.content(), header_->sortKey())) {
        // A destination that gave no Location is skipped, so the rows can rely on city.
        if (const auto &city = cities_.at(info))
            places_.push_back({city, info});
    }
    table_->reloadData();
}

std::shared_ptr<UITableViewCell> ThemeViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                     const IndexPath &path)
{
    const auto &[city, info] = places_.at(size_t(path.row));
    const auto cell = table.dequeueReusableCellWithIdentifier<ThemeDestinationCell>(themePlaceIdentifier);
    cell->show(info->url_image, city->string(), info->location);
    // The number is the row's place in the current order, starting at 1, and changes with the
    // sorting.
    cell->setBadges(loader_.content()->show_indices ? QString::number(path.row + 1) : QString(),
                    sortingFieldText(*info, header_->sortKey()));
    cell->setLoved(DestinationFavorites::instance()->contains(city->ufiWithType()));
    cell->showEndorsements(*info, city->string());
    // The handler lives in the cell, so it holds a plain pointer to it; a shared one would keep
    // the cell alive through itself. City and photo are copied, as sort() may have refilled
    // places_ by the time of the tap.
    cell->heartTapped = [this, cell = cell.get(), city = city, photo = info->url_image] {
        presentFavoritesMenu(*this, cell->heart(), {city, photo, theme_.title});
    };
    return cell;
}

void ThemeViewController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const Place &chosen = places_.at(size_t(path.row));
    CityPageRoute route{
        .city = chosen.city, .themeId = theme_.id, .photo = chosen.info->url_image, .month = theme_.month};
    // Gathers the other places in the order shown; the chosen one is left out by comparing
    // pointers, not IDs.
    for (const Place &place : places_) {
        if (place.city != chosen.city)
            route.similarPlaces.push_back(place.city);
    }
    GoogleAnalyticsHelper::trackEvent("Select place", "Destination Discovery", QString::number(chosen.city->ID()));
    open(*this, route);
}
