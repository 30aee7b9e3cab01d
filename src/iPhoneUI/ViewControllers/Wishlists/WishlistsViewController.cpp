/*
 * Runs the table that the wishlist screens share. Rows come from a copy of the service's lists,
 * which is replaced in didUpdateWishlists() together with a reload, both on each appearance and on
 * each change notification. Connection changes take a second path, which updates the banner, the
 * colour of the row that creates a list and the pull-to-refresh header. Creating a list goes from
 * a tap through a name prompt to the service, and then to the subclass through didCreateList().
 */
#include "iPhoneUI/ViewControllers/Wishlists/WishlistsViewController.h"

#include "Core/Localization/NumberText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Alerts/UIAlertController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Cells/RZTableViewCell.h"
#include "UI/Presentation/Overlays/NoInternetView.h"

namespace {

// Also gives the table and the refresh header a size until the real view is loaded.
constexpr QSizeF popoverSize(415, 600);

// Cuts a name to 40 UTF-16 units without splitting a surrogate pair. With 39 letters and an emoji,
// the size is 41 and name[40] is the emoji's second half, so only the 39 letters stay. The size is
// compared first because name[40] doesn't exist in shorter names.
QString limitedListName(const QString &name)
{
    constexpr int limit = 40;
    return name.left(name.size() > limit && name[limit].isLowSurrogate() ? limit - 1 : limit);
}

} // namespace

// The refresh header starts at y = -600 with a height of 600, so it ends right above the first row
// and shows only when the table is pulled down.
WishlistsViewController::WishlistsViewController(QString screenName)
    : screenName_(std::move(screenName)),
      tableView_(std::make_shared<UITableView>(QRectF({}, popoverSize), UITableViewStyle::Grouped)),
      noInternetView_(std::make_shared<NoInternetView>(popoverSize.width())),
      refreshTableHeaderView_(
          std::make_shared<ORBRefreshTableHeaderView>(QRectF({0, -popoverSize.height()}, popoverSize)))
{
    setPreferredContentSize(popoverSize);
    // Keeps the content from extending under the bars.
    setEdgesForExtendedLayout({});
}

WishListService &WishlistsViewController::service()
{
    return *WishListService::instance();
}

bool WishlistsViewController::isOnline()
{
    return ApplicationServices::shared().online();
}

void WishlistsViewController::trackWishlistGoal(int goal)
{
    if (!Device::isTablet())
        trackCustomGoal(goal, "aa_wishlists_iphone");
}

void WishlistsViewController::viewDidLoad()
{
    tableView_->setBackgroundColor(resvanaGrayColor05());
    tableView_->setDataSource(this);
    tableView_->setDelegate(this);
    refreshTableHeaderView_->setDelegate(this);
    refreshTableHeaderView_->setAutoresizingMask(FlexibleWidth);
    tableView_->addSubview(refreshTableHeaderView_);
    tableView_->setFrame(view()->bounds());
    tableView_->setAutoresizingMask(FlexibleWidth | FlexibleHeight);
    view()->addSubview(tableView_);
    noInternetView_->setFrame({0, 0, view()->bounds().width(), NoInternetView::usualHeight});
    // Added after the table so that the banner lies above it.
    view()->addSubview(noInternetView_);
    // Unlike the connection subscription, this one isn't dropped when the screen disappears, so
    // the table also follows changes made while another screen covers it.
    listChanges_ =
        NotificationCenter::observe(RZWishListDidChange, [this](const Notification &) { didUpdateWishlists(); });
}

void WishlistsViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    if (!Device::isTablet())
        trackExposure("aa_wishlists_iphone");
    // Changes missed while the screen was hidden are made up for below, where the banner and the
    // table are brought up to date regardless.
    connectionChanges_ = NotificationCenter::observe(kConnectionStatusNotification,
                                                     [this](const Notification &) { connectionStatusChanged(); });
    // Has to come before didUpdateWishlists(), whose reload shows the name.
    nameLocalList();
    for (const auto &list : service().wishlists())
        list->reloadMissingHotels();
    updateNoInternetView(false);
    didUpdateWishlists();
}

void WishlistsViewController::nameLocalList()
{
    // While signed out, the first list is the local one. There must be at least one list then, as
    // first() needs a container that isn't empty.
    if (!service().isAuthenticated())
        service().wishlists().first()->setName(translatedStringForTag("ios_wish_lists_quick_wish_list"));
}

void WishlistsViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    connectionChanges_ = {};
}

void WishlistsViewController::didUpdateWishlists()
{
    // The only place where the copy changes, always followed by a reload, so that a row number
    // from the table fits the copy.
    wishlists_ = service().wishlists();
    tableView_->reloadData();
    updateRefreshTableHeaderView(true);
}

void WishlistsViewController::connectionStatusChanged()
{
    // Back online, the lists and the hotels that couldn't be loaded are requested. The steps after
    // this block run in both directions, since they show the state of the connection.
    if (isOnline()) {
        service().updateWishlists(false);
        for (const auto &list : service().wishlists())
            list->reloadMissingHotels();
    }
    updateNoInternetView(true);
    tableView_->reloadData();
    updateRefreshTableHeaderView(false);
}

void WishlistsViewController::updateNoInternetView(bool animated)
{
    // The callback asks for the connection again when it runs, so the inset fits the state at that
    // moment. Offline, the inset is the height of the banner, which makes room for it above the
    // rows.
    noInternetView_->show(!isOnline(), animated, [this] {
        refreshTableHeaderView_->setExtraInsets({isOnline() ? 0 : NoInternetView::usualHeight, 0, 0, 0}, *tableView_);
    });
}

void WishlistsViewController::createWishList()
{
    GoogleAnalyticsHelper::trackEvent("Wish List UI Event", "Wish Lists", "Add Wish List Button Tapped");
    // The row stays visible, in grey, while offline, so a tap can get here without a connection.
    // It is tracked but opens no prompt.
    if (service().reachedMaximumNumberOfLists() || !service().isAuthenticated() || !isOnline())
        return;
    const auto closed = guarded(this, [this](const QString &name) {
        // Covers a cancelled prompt, whose name is null, as well as an empty name. The service may
        // also return no list, and then didCreateList() isn't called.
        if (const auto list = name.isEmpty() ? nullptr : service().createWishlistWithName(name))
            didCreateList(list);
        EventLog::skrell("wishlist_created", {{"from", screenName_}, {"result", name.isNull() ? "canceled" : "ok"}});
    });
    askForName("new_list_title"_tag, "name_your_new_list"_tag, translatedStringForTag("create"), {}, closed);
}

void WishlistsViewController::askForName(TranslationTag title, TranslationTag message, const QString &buttonTitle,
                                         const QString &currentName,
                                         std::function<void(const QString &name)> completion)
{
    const auto prompt = textInputWithMessage(translatedStringForTag(message), translatedStringForTag(title),
                                             buttonTitle, [completion](const QString &text, bool cancelled) {
                                                 const QString name = limitedListName(text);
                                                 // Null is reserved for cancelling. If the user
                                                 // confirms an empty field, a null text therefore
                                                 // becomes "", which is empty but not null.
                                                 completion(cancelled ? QString() : name.isNull() ? "" : name);
                                             });
    // Relies on the prompt having at least one text field.
    UITextField &field = *prompt->textFields().front();
    field.setPlaceholder(translatedStringForTag("wish_list_name_placeholder"));
    field.setText(currentName);
    show(prompt);
}

// Table

int WishlistsViewController::numberOfSectionsInTableView(UITableView &)
{
    // Create is the last section, so with a count of 1 it is the one that goes and Lists keeps its
    // index 0.
    return service().isAuthenticated() && !isEditing() ? 2 : 1;
}

int WishlistsViewController::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    if (section == Lists)
        return int(wishlists_.size());
    // At the maximum the section stays but has no rows, which leaves its footer to explain why.
    return service().reachedMaximumNumberOfLists() ? 0 : 1;
}

std::shared_ptr<UITableViewCell> WishlistsViewController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                         const IndexPath &path)
{
    // Each call makes a new cell instead of reusing one, so configureCell() doesn't have to undo
    // what an earlier row set.
    const auto cell = std::make_shared<RZTableViewCell>(UITableViewCellStyle::Value1);
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell->textLabel()->setFont(UIFont::systemFont(15));
    if (path.section == Lists) {
        configureCell(*cell, wishlists_.at(path.row));
    } else {
        showTranslation(*cell->textLabel(), "create_another_list");
        cell->textLabel()->setTextColor(isOnline() ? resvanaBrightBlueColor() : resvanaGrayColor02());
    }
    return cell;
}

void WishlistsViewController::configureCell(UITableViewCell &cell, const WishListPointer &list)
{
    const size_t count = list->hotels().size();
    cell.textLabel()->setText(list->name());
    cell.textLabel()->setTextColor(resvanaGrayColor01());
    // A list without hotels shows no number rather than a 0.
    cell.detailTextLabel()->setText(count > 0 ? numberText(count) : QString());
}

QString WishlistsViewController::tableViewTitleForFooterInSection(UITableView &, int section)
{
    return section == Create && service().reachedMaximumNumberOfLists()
        ? translatedStringForTag("wish_list_max_num_reached_ios")
        : QString();
}

void WishlistsViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    if (path.section == Lists)
        return didSelectList(wishlists_.at(path.row), path);
    trackWishlistGoal(1);
    createWishList();
}

// Stands in for the table's own highlight, as the cells have the selection style None. The table
// returns no cell for a row that isn't visible, and then there is nothing to fade.
static void fadeRow(UITableView &table, const IndexPath &path, const QColor &color)
{
    if (const auto cell = table.cellForRowAtIndexPath(path))
        UIView::animate(0.15, [&] { cell->setBackgroundColor(color); });
}

void WishlistsViewController::tableViewDidHighlightRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // The row that creates a list doesn't react to touch while offline, when a tap on it would do
    // nothing.
    if (path.section == Lists || isOnline())
        fadeRow(table, path, resvanaGrayColor04());
}

void WishlistsViewController::tableViewDidUnhighlightRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // Has no condition, because the connection may drop between touch and release and the row must
    // still turn white again.
    fadeRow(table, path, Qt::white);
}

// Pull to refresh

bool WishlistsViewController::isRefreshAvailable()
{
    return service().isAuthenticated() && isOnline();
}

// Takes both the start and the end of a load from the service's state, so the header also shows
// loads that weren't started by pulling.
void WishlistsViewController::updateRefreshTableHeaderView(bool animated)
{
    refreshTableHeaderView_->setHidden(!isRefreshAvailable());
    if (isRefreshAvailable() && service().isLoading())
        refreshTableHeaderView_->showLoading(*tableView_, animated);
    else
        refreshTableHeaderView_->orbRefreshScrollViewDataSourceDidFinishedLoading(*tableView_);
}

void WishlistsViewController::scrollViewDidScroll(UIScrollView &table)
{
    // The header doesn't watch the table itself: it learns of scrolling and of the end of a drag
    // only through these two methods.
    refreshTableHeaderView_->orbRefreshScrollViewDidScroll(table);
}

void WishlistsViewController::scrollViewDidEndDragging(UIScrollView &table, bool)
{
    refreshTableHeaderView_->orbRefreshScrollViewDidEndDragging(table);
}

bool WishlistsViewController::orbRefreshTableHeaderShouldRefresh(ORBRefreshTableHeaderView &)
{
    if (isRefreshAvailable())
        service().updateWishlists(true);
    // Tells the header whether a refresh was possible.
    return isRefreshAvailable();
}

bool WishlistsViewController::orbRefreshTableHeaderDataSourceIsLoading(ORBRefreshTableHeaderView &)
{
    return service().isLoading();
}

std::optional<QDateTime>
WishlistsViewController::orbRefreshTableHeaderDataSourceLastUpdated(ORBRefreshTableHeaderView &)
{
    return service().lastUpdate();
}
