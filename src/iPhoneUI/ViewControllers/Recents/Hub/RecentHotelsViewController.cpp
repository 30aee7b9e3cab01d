/*
 * Runs one screen for three kinds of recents, with the differences kept in a list object chosen by
 * the tab. The list is the table's data source and answers for its titles, emptiness and
 * selection, while the controller handles headers, navigation and the extras of single tabs. The
 * reservations tab has a footer that follows the download of more reservations, and reaching the
 * bottom asks for more. The viewed tab may have a button that limits it to favourites.
 */
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentHotelsViewController.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Trips/ResvanasListLoadingMoreResvanasView.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentReservationsList.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/RecentSearchesList.h"
#include "iPhoneUI/ViewControllers/Recents/Hub/ViewedHotelsList.h"

// makeList() reads tab_, so tab_ has to be initialised before list_. The list also receives a
// controller that is still being constructed, so its constructor can't rely on the finished
// screen.
RecentHotelsViewController::RecentHotelsViewController(Tab tab, bool showOnlyFavorites)
    : tab_(tab), showOnlyFavorites_(showOnlyFavorites), list_(makeList())
{
    updateTitle();
}

std::shared_ptr<RecentsList> RecentHotelsViewController::makeList()
{
    switch (tab_) {
    case Tab::Reservations: return std::make_shared<RecentReservationsList>(*this);
    case Tab::Searches: return std::make_shared<RecentSearchesList>(*this);
    case Tab::Viewed: break;
    }
    return std::make_shared<ViewedHotelsList>(*this);
}

void RecentHotelsViewController::viewDidLoad()
{
    hotelsTable().setDataSource(list_);
    hotelsTable().setSeparatorColor(resvanaGrayColor04());
    // An empty footer keeps the table from drawing separators for rows that don't exist.
    hotelsTable().setTableFooterView(std::make_shared<UIView>());
    navigationItem(*this).setRightBarButtonItem(list_->navigationButton());
    if (tab_ == Tab::Reservations)
        addLoadingMoreFooter();
    // The favourites button appears only where wishlists aren't in use.
    if (tab_ == Tab::Viewed && !WishListService::instance()->useWishlist())
        addFavoritesButton();
}

void RecentHotelsViewController::languageDidChange()
{
    RecentsViewController::languageDidChange();
    // The list is asked for its button again, so that its text can follow the new language.
    navigationItem(*this).setRightBarButtonItem(list_->navigationButton());
}

RecentsDescription RecentHotelsViewController::listDescription() const
{
    return list_->listDescription();
}

void RecentHotelsViewController::rebuildList()
{
    list_->rebuild();
}

bool RecentHotelsViewController::isListEmpty() const
{
    return list_->isEmpty();
}

// The page fills its property with offers, so it doesn't get the store's object.
void RecentHotelsViewController::showSelectedHotel(const Hotel &hotel, int listType)
{
    EventLog::skrell("my_resvanas_show_hotel");
    // A delegate takes over the choice completely, and then no page is opened from here.
    if (delegate())
        delegate()->didSelectHotel(hotel.copy());
    else
        open(*this, HotelRoute{.hotel = hotel.copy(), .reason = "recent_hotels", .listType = listType});
}

// Favourites

void RecentHotelsViewController::addFavoritesButton()
{
    favesButton_ = std::make_shared<UIButton>();
    favesButton_->setImage(RZFavoritesIcon::imageForStatus(false));
    favesButton_->setImage(RZFavoritesIcon::imageForStatus(true), StateSelected);
    favesButton_->setSelected(showOnlyFavorites_);
    setAccessibilityText(*favesButton_, "my_favourite_hotels_ios");
    favesButton_->onTap(guarded(this, [this] { toggleFavorites(); }));
    recentsView().addBottomBarButton(favesButton_);
}

// Needs favesButton_, which exists only on the viewed tab without wishlists, so the button's own
// tap is the way in.
void RecentHotelsViewController::toggleFavorites()
{
    showOnlyFavorites_ = !showOnlyFavorites_;
    favesButton_->setSelected(showOnlyFavorites_);
    updateTitle();
    actionSort();
    startRefreshing();
}

// More reservations

void RecentHotelsViewController::addLoadingMoreFooter()
{
    loadingMoreView_ = std::make_shared<ResvanasListLoadingMoreResvanasView>();
    downloadingMoreChanges_ =
        NotificationCenter::observe(ResvanaCloudDownloadingMoreResvanasChangedNotification,
                                    [this](const auto &) { updateDownloadingMoreResvanasView(); });
    // The notification reports changes only, so a download that is already running has to be
    // picked up here.
    updateDownloadingMoreResvanasView();
}

void RecentHotelsViewController::updateDownloadingMoreResvanasView()
{
    UITableView &table = hotelsTable();
    const bool isDownloading = AggregateResvanaCloud::instance()->isDownloadingMoreResvanas();
    // Read before the footer changes, because the footer is part of the content height and would
    // alter the answer.
    const bool wasAtBottom = isScrolledToBottom();
    const double footerHeight = loadingMoreView_->bounds().height();
    loadingMoreView_->setLoading(isDownloading);
    table.setTableFooterView(isDownloading ? loadingMoreView_ : nullptr);
    // Someone at the end of the list is scrolled on to see the footer: with a height of 50, an
    // offset of 400 becomes 450. If the content fits into the table, there is nothing to scroll.
    if (isDownloading && wasAtBottom && table.contentSize().height() > table.bounds().height())
        table.setContentOffset(table.contentOffset() + QPointF(0, footerHeight), true);
}

void RecentHotelsViewController::downloadMoreResvanasIfNeeded()
{
    if (tab_ == Tab::Reservations && isScrolledToBottom())
        AggregateResvanaCloud::instance()->downloadMoreResvanas();
}

bool RecentHotelsViewController::isScrolledToBottom() const
{
    const UITableView &table = hotelsTable();
    // Rounding absorbs fractions of a point: an offset of 399.6 in a table 600 high gives 1000,
    // which reaches content of 1000. A list shorter than the table also counts as being at the
    // bottom.
    return std::round(table.contentOffset().y() + table.bounds().height())
        >= std::round(table.contentSize().height() + table.contentInset().bottom);
}

void RecentHotelsViewController::scrollViewDidEndDragging(UIScrollView &table, bool decelerates)
{
    RecentsViewController::scrollViewDidEndDragging(table, decelerates);
    // While the table is still decelerating, its final position isn't known yet.
    if (!decelerates)
        downloadMoreResvanasIfNeeded();
}

// Table

double RecentHotelsViewController::tableViewHeightForHeaderInSection(UITableView &, int section)
{
    // A section without a title gets a height of 0, so its colored bar takes up no room.
    return list_->sectionTitle(section).isEmpty() ? 0 : scaledFontSizeForSize(40);
}

std::shared_ptr<UIView> RecentHotelsViewController::tableViewViewForHeaderInSection(UITableView &, int section)
{
    const auto label = styledLabel(list_->sectionTitle(section), resvanaHeader2(), Qt::white);
    label->setTextAlignment(TextAlignment::Center);
    label->setAccessibilityTraits(TraitHeader);
    auto header = withMargins(label, {0, 5, 0, 5});
    header->setBackgroundColor(resvanaBrightBlueColor());
    return header;
}

void RecentHotelsViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    const auto self = shared_from_this(); // the delegate may close this screen
    // Copied and tracked before the selection, which may close the screen.
    const RecentsExperiment experiment = listDescription().experiment;
    experiment.trackGoal(experiment.selectedGoal);
    table.deselectRowAtIndexPath(path, true);
    list_->select(path);
}

QString RecentHotelsViewController::tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(UITableView &,
                                                                                               const IndexPath &)
{
    // The list gives only the tag, so the text is translated whenever the table asks for it.
    return translatedStringForTag(list_->deleteTitle());
}
