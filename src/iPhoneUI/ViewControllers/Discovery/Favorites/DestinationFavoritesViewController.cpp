/*
 * Shows the stored favourites as table rows and keeps them current. The rows are read straight
 * from DestinationFavorites, without a copy here, so a change reported by its observer leads to
 * showList(), which rebuilds the header and reloads the table. Hearts and switches in the rows
 * don't touch the table either: they ask DestinationFavorites for the change and show a message
 * only on failure. Selecting a row opens the city page.
 */
#include "iPhoneUI/ViewControllers/Discovery/Favorites/DestinationFavoritesViewController.h"

#include "Core/DataModel/Locations/Databases/CitiesDB.h"
#include "Core/Discovery/DestinationFavorites.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/DiscoveryRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Cells/RZResizableTableHeaderView.h"
#include "iPhoneUI/ViewControllers/Discovery/Explore/FavoritesProgressView.h"
#include "iPhoneUI/ViewControllers/Discovery/Favorites/FavoriteDestinationCell.h"

static const QString favoriteIdentifier = QStringLiteral("FavoriteDestinationCell");

// Row numbers are indexes into the stored list, so the table must be reloaded whenever that list
// changes. The result refers to the stored entry; copy what a later callback needs.
static const RZJSONFavoriteDestinationInfo &favoriteAt(const IndexPath &path)
{
    return *DestinationFavorites::instance()->favorites().at(size_t(path.row));
}

static UfiWithType placeOf(const RZJSONFavoriteDestinationInfo &favorite)
{
    return {favorite.object_id, locationTypeFromString(favorite.object_type)};
}

// Only a failure needs a message here; a change of the list arrives through the observer set in
// viewDidLoad().
static void reportFailedChange(const Error &error)
{
    if (error)
        showError(error);
}

// With a heart in the place of "{heart}".
static AttributedString heartExplanation()
{
    AttributedString text(translatedStringForTag("ios_dest_favorites_empty_explanation"));
    const QString placeholder = QStringLiteral("{heart}");
    // indexOf() gives -1 for a translation without the placeholder, which then stays as it is.
    // Otherwise the seven characters of "{heart}" make way for the icon.
    if (const qsizetype place = text.string().indexOf(placeholder); place >= 0)
        text.replace(place, placeholder.size(), RZFavoritesIcon::favoriteIconForStatus(false, Qt::black, 11));
    return text;
}

DestinationFavoritesViewController::DestinationFavoritesViewController() : table_(std::make_shared<UITableView>())
{
    showTranslation(*this, "ios_dest_recommend_favorites_title");
}

void DestinationFavoritesViewController::viewDidLoad()
{
    table_->setBackgroundColor(resvanaGrayColor05());
    table_->setSeparatorStyle(UITableViewCellSeparatorStyle::None);
    table_->setEstimatedRowHeight(230);
    table_->registerCellReuseIdentifier(favoriteIdentifier,
                                        [] { return std::make_shared<FavoriteDestinationCell>(favoriteIdentifier); });
    table_->setDataSource(this);
    table_->setDelegate(this);
    addFillingSubview(*view(), table_);
    // Observing starts before the load, so that its result isn't missed. The showList() below
    // fills the screen with the stored places without waiting for an answer.
    changes_ = DestinationFavorites::instance()->observe("favorites", [this] { showList(); });
    showList();
    load();
}

void DestinationFavoritesViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Destination Favourites");
}

void DestinationFavoritesViewController::languageDidChange()
{
    showList(); // its texts, also without a connection
    load();
}

void DestinationFavoritesViewController::load()
{
    DestinationFavorites::instance()->load(guarded(this, [this](const Error &error) {
        // The stored list stays, so only an empty one needs an explanation.
        if (error && isVisible() && DestinationFavorites::instance()->favorites().empty())
            showErrorWithRetry(error, guarded(this, [this] { load(); }));
    }));
}

void DestinationFavoritesViewController::showList()
{
    // The header is made anew because its parts, margins and texts depend on whether the list is
    // empty, and the texts on the language too.
    table_->setTableHeaderView(makeHeader());
    table_->reloadData();
}

std::shared_ptr<RZResizableTableHeaderView> DestinationFavoritesViewController::makeHeader() const
{
    constexpr double margin = 16;
    const bool isEmpty = DestinationFavorites::instance()->favorites().empty();
    const auto title = centeredLabel(translatedStringForTag(isEmpty ? "ios_dest_recommend_favorites_start_cta_title"_tag
                                                                    : "ios_dest_recommend_favorites_subtitle"_tag),
                                     resvanaTitleMedium(), resvanaGrayColor01());
    title->setAccessibilityTraits(TraitHeader);
    const auto details = centeredLabel({}, resvanaSubtitle(), resvanaGrayColor());
    details->setAttributedText(isEmpty ? heartExplanation() : AttributedString(favoritesProgressText()));
    std::vector<std::shared_ptr<UIView>> parts{title, details};
    if (isEmpty) {
        const auto heart = centeredLabel({}, resvanaTitle(), resvanaGrayColor03());
        heart->setAttributedText(RZFavoritesIcon::favoriteIconForStatus(false, resvanaGrayColor03()));
        heart->setIsAccessibilityElement(false);
        parts.insert(parts.begin(), heart);
    }
    auto header = std::make_shared<RZResizableTableHeaderView>(QRectF(0, 0, 320, 80));
    // Top, left, bottom, right: an empty list gets 64 above and otherwise 16, with 32 at both
    // sides.
    addFillingSubview(*header->contentView(), columnOf(parts, 6),
                      {isEmpty ? 64 : margin, 2 * margin, margin, 2 * margin});
    return header;
}

int DestinationFavoritesViewController::tableViewNumberOfRowsInSection(UITableView &, int)
{
    return int(DestinationFavorites::instance()->favorites().size());
}

std::shared_ptr<UITableViewCell>
DestinationFavoritesViewController::tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    const RZJSONFavoriteDestinationInfo &favorite = favoriteAt(path);
    const auto cell = table.dequeueReusableCellWithIdentifier<FavoriteDestinationCell>(favoriteIdentifier);
    cell->show(favorite.url_image, favorite.name, favorite.location);
    cell->setBadges({}, {});
    // Each row is a favourite, so its heart starts filled, and tapping it asks for a removal.
    cell->setLoved(true);
    cell->setVisited(!favorite.last_been_there.isEmpty());
    // Copied into the handlers, since the reference to the favourite may no longer hold when they
    // run, for instance after a removal.
    const UfiWithType place = placeOf(favorite);
    cell->heartTapped = [place] { DestinationFavorites::instance()->remove(place, reportFailedChange); };
    cell->visitedChanged = [place](bool isVisited) {
        DestinationFavorites::instance()->setVisited(place, isVisited, reportFailedChange);
    };
    return cell;
}

void DestinationFavoritesViewController::tableViewDidSelectRowAtIndexPath(UITableView &, const IndexPath &path)
{
    const RZJSONFavoriteDestinationInfo &favorite = favoriteAt(path);
    // A place whose ID isn't found in CitiesDB can't be opened, so the tap does nothing.
    if (const auto city = CitiesDB::instance().cityForID(favorite.object_id))
        open(*this, CityPageRoute{.city = city, .photo = favorite.url_image});
}
