#include "iPhoneUI/ViewControllers/Wishlists/RZMyWishlistsController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/UIAlertController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/TextInput/UITextField.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/AlertWindow.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/Cells/RZTableViewCell.h"
#include "UI/Presentation/Overlays/NoInternetView.h"

namespace {

constexpr QSizeF popoverSize(415, 600);

bool isOnline()
{
    return ApplicationServices::shared().online();
}

QString limitedListName(const QString &name)
{
    constexpr int limit = 40;
    return name.left(name.size() > limit && name[limit].isLowSurrogate() ? limit - 1 : limit);
}

} // namespace

RZMyWishlistsController::RZMyWishlistsController(QString screenName)
    : screenName_(std::move(screenName)),
      tableView_(std::make_shared<UITableView>(QRectF({}, popoverSize), UITableViewStyle::Grouped)),
      noInternetView_(std::make_shared<NoInternetView>(popoverSize.width())),
      refreshTableHeaderView_(
          std::make_shared<ORBRefreshTableHeaderView>(QRectF({0, -popoverSize.height()}, popoverSize)))
{
    setPreferredContentSize(popoverSize);
    setEdgesForExtendedLayout({});
}

WishListService &RZMyWishlistsController::service()
{
    return *WishListService::instance();
}

void RZMyWishlistsController::viewDidLoad()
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
    view()->addSubview(noInternetView_);
    listChanges_ =
        NotificationCenter::observe(RZWishListDidChange, [this](const Notification &) { didUpdateWishlists(); });
}

void RZMyWishlistsController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    trackVariant("aa_wishlists_iphone");
    connectionChanges_ = NotificationCenter::observe(kConnectionStatusNotification,
                                                     [this](const Notification &) { connectionStatusChanged(); });
    if (!service().isAuthenticated())
        service().wishlists().first()->setName(translatedStringForTag("ios_wish_lists_quick_wish_list"));
    updateNoInternetView(false);
    didUpdateWishlists();
}

void RZMyWishlistsController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    connectionChanges_ = {};
}

unsigned RZMyWishlistsController::supportedInterfaceOrientations() const
{
    return Device::isTablet() ? UIViewController::supportedInterfaceOrientations() : UIInterfaceOrientationMaskPortrait;
}

void RZMyWishlistsController::didUpdateWishlists()
{
    wishlists_ = service().wishlists();
    tableView_->reloadData();
    updateRefreshTableHeaderView(true);
}

void RZMyWishlistsController::connectionStatusChanged()
{
    if (isOnline())
        service().updateWishlists(false);
    updateNoInternetView(true);
    tableView_->reloadData();
    updateRefreshTableHeaderView(false);
}

void RZMyWishlistsController::updateNoInternetView(bool animated)
{
    noInternetView_->show(!isOnline(), animated, [this] {
        refreshTableHeaderView_->setExtraInsets({isOnline() ? 0 : NoInternetView::usualHeight, 0, 0, 0}, *tableView_);
    });
}

void RZMyWishlistsController::createWishList()
{
    GoogleAnalyticsHelper::trackEvent("Wish List UI Event", "Wish Lists", "Add Wish List Button Tapped");
    if (service().reachedMaximumNumberOfLists() || !service().isAuthenticated() || !isOnline())
        return;
    const auto closed = guarded(this, [this](const QString &name, bool cancelled) {
        if (const auto list = name.isEmpty() ? nullptr : service().createWishlistWithName(limitedListName(name)))
            didCreateList(list);
        EventLog::skrell("wishlist_created", {{"from", screenName_}, {"result", cancelled ? "canceled" : "ok"}});
    });
    const auto prompt =
        textInputWithMessage(translatedStringForTag("name_your_new_list"), translatedStringForTag("new_list_title"),
                             translatedStringForTag("create"), closed);
    prompt->textFields().front()->setPlaceholder(translatedStringForTag("wish_list_name_placeholder"));
    show(prompt);
}

// Table

int RZMyWishlistsController::numberOfSectionsInTableView(UITableView &)
{
    return service().isAuthenticated() ? 2 : 1;
}

int RZMyWishlistsController::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    if (section == Lists)
        return int(wishlists_.size());
    return service().reachedMaximumNumberOfLists() ? 0 : 1;
}

std::shared_ptr<UITableViewCell> RZMyWishlistsController::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                         const IndexPath &path)
{
    const auto cell = std::make_shared<RZTableViewCell>(UITableViewCellStyle::Value1);
    cell->textLabel()->setFont(UIFont::systemFont(15));
    if (path.section == Lists) {
        configureCell(*cell, wishlists_.at(path.row));
    } else {
        cell->textLabel()->setText(translatedStringForTag("create_another_list"));
        cell->textLabel()->setTextColor(isOnline() ? resvanaBrightBlueColor() : resvanaGrayColor02());
        cell->setSelectionStyle(isOnline() ? UITableViewCellSelectionStyle::Default
                                           : UITableViewCellSelectionStyle::None);
    }
    return cell;
}

void RZMyWishlistsController::configureCell(UITableViewCell &cell, const WishListPointer &list)
{
    const size_t count = list->hotels().size();
    cell.textLabel()->setText(list->name());
    cell.textLabel()->setTextColor(resvanaGrayColor01());
    cell.detailTextLabel()->setText(count > 0 ? QString::number(count) : QString());
}

QString RZMyWishlistsController::tableViewTitleForFooterInSection(UITableView &, int section)
{
    return section == Create && service().reachedMaximumNumberOfLists()
        ? translatedStringForTag("wish_list_max_num_reached_ios")
        : QString();
}

void RZMyWishlistsController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    if (path.section == Lists)
        return didSelectList(wishlists_.at(path.row), path);
    trackCustomGoal(1, "aa_wishlists_iphone");
    createWishList();
}

// Pull to refresh

bool RZMyWishlistsController::isRefreshAvailable()
{
    return service().isAuthenticated() && isOnline();
}

void RZMyWishlistsController::updateRefreshTableHeaderView(bool animated)
{
    refreshTableHeaderView_->setHidden(!isRefreshAvailable());
    if (isRefreshAvailable() && service().isLoading())
        refreshTableHeaderView_->showLoading(*tableView_, animated);
    else
        refreshTableHeaderView_->orbRefreshScrollViewDataSourceDidFinishedLoading(*tableView_);
}

void RZMyWishlistsController::scrollViewDidScroll(UIScrollView &table)
{
    refreshTableHeaderView_->orbRefreshScrollViewDidScroll(table);
}

void RZMyWishlistsController::scrollViewDidEndDragging(UIScrollView &table, bool)
{
    refreshTableHeaderView_->orbRefreshScrollViewDidEndDragging(table);
}

bool RZMyWishlistsController::orbRefreshTableHeaderShouldRefresh(ORBRefreshTableHeaderView &)
{
    if (isRefreshAvailable())
        service().updateWishlists(true);
    return isRefreshAvailable();
}

bool RZMyWishlistsController::orbRefreshTableHeaderDataSourceIsLoading(ORBRefreshTableHeaderView &)
{
    return service().isLoading();
}

std::optional<QDateTime>
RZMyWishlistsController::orbRefreshTableHeaderDataSourceLastUpdated(ORBRefreshTableHeaderView &)
{
    return service().lastUpdate();
}
