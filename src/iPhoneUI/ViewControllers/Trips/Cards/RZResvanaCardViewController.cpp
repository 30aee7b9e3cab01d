/*
 * Lists the active trips as cards within the shared list screen and keeps the tab's badge of
 * unseen reservations current. The base calls updateResvanas on each reload, which copies the
 * active trips into resvanas_, and the table methods index that copy. It must therefore change
 * only together with reloadData. Appearing marks the listed reservations as seen, and tapping a
 * card opens its destination screen.
 */
#include "iPhoneUI/ViewControllers/Trips/Cards/RZResvanaCardViewController.h"

#include "Core/Managing/MessagingEntryPoints.h"
#include "Core/ReservationActions/RZDestinationOSAnalytics.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Core/Trips/RZResvanaCardBadgeController.h"
#include "Core/Trips/Trips.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Tabs/UITabBarItem.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Routes/TripRoutes.h"
#include "UI/Trips/Cards/RZUpcomingResvanaCardView.h"
#include "iPhoneUI/ViewControllers/Trips/Cards/UpcomingResvanaTableViewCell.h"
#include "iPhoneUI/ViewControllers/Trips/List/ResvanaListWithActionViewController.h"

static const QString cardCellIdentifier = QStringLiteral("RZResvanaCardViewControllerTableCellIdentifier");

static bool showsNewMessageBadge(const RZCompletedResvana &resvana)
{
    // The order matters: the variant is tracked only for a reservation with unread messages, since
    // && stops at the first false.
    return hasUnreadMessages(resvana) && trackVariant("msg_fe_ios_show_new_message_on_card_entrypoints") != 0;
}

RZResvanaCardViewController::RZResvanaCardViewController() : viewPreviousTripButton_(std::make_shared<UIButton>())
{
    // Observed from construction on, unlike the base's observers, so the badge also follows
    // updates while the list is hidden or not yet loaded.
    resvanasUpdatedObserver_ = NotificationCenter::observe(ResvanaCloudResvanasUpdatedNotification,
                                                           [this](const auto &) { updateNotViewedResvanasBadge(); });
}

void RZResvanaCardViewController::updateNotViewedResvanasBadge()
{
    // The badge belongs to the navigation controller's tab item, so nothing happens until this
    // screen has been placed in one.
    if (const auto navigation = navigationController(*this))
        tabBarItem(*navigation).setBadgeValue(RZResvanaCardBadgeController::badgeCountOfNotSeenResvanas());
}

void RZResvanaCardViewController::viewDidLoad()
{
    ResvanaListBaseViewController::viewDidLoad();
    // A table footer is sized by its frame, hence the explicit height of 80.
    viewPreviousTripButton_->setFrame({0, 0, view()->bounds().width(), 80});
    viewPreviousTripButton_->titleLabel()->setFont(resvanaTitle());
    viewPreviousTripButton_->setTitleColor(resvanaBrightBlueColor());
    viewPreviousTripButton_->setTitleColor(resvanaGrayColor(), StateHighlighted);
    viewPreviousTripButton_->onTap(guarded(this, [this] { showPreviousTrip(); }));

    table().setBackgroundColor(resvanaGrayColor05());
    table().setEstimatedRowHeight(200);
    table().registerClassForCellReuseIdentifier<UpcomingResvanaTableViewCell>(cardCellIdentifier);
    table().setTableFooterView(viewPreviousTripButton_);
    // The embedded table controller would normally serve its own table. Here this controller
    // supplies the rows and handles the taps instead.
    table().setDataSource(this);
    table().setDelegate(this);
}

void RZResvanaCardViewController::viewDidAppear(bool animated)
{
    ResvanaListBaseViewController::viewDidAppear(animated);
    // Marking comes before the badge update, or the badge would still count the reservations now
    // on screen.
    RZResvanaCardBadgeController::markResvanasAsSeen(resvanas_);
    updateNotViewedResvanasBadge();
}

void RZResvanaCardViewController::updateResvanas()
{
    resvanas_ = activeTrips();
    table().reloadData();
    // Translated on each reload, because a language change reaches this button only through there.
    showTranslation(*viewPreviousTripButton_, "ios_pb_trips_previous_cta");
    // An empty list hides the footer button, as the empty state offers its own way to the previous
    // trips.
    viewPreviousTripButton_->setHidden(resvanas_.empty() || previousTrips().empty());
}

void RZResvanaCardViewController::showPreviousTrip()
{
    pushScreen(*this, [] { return createMyResvanasViewController(ResvanaListScope::PreviousTrips); });
}

std::shared_ptr<UITableViewCell> RZResvanaCardViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                             const IndexPath &path)
{
    const auto cell = table.dequeueReusableCellWithIdentifier<UpcomingResvanaTableViewCell>(cardCellIdentifier);
    const RZCompletedResvana &resvana = *resvanas_[path.row];
    cell->cardView().setResvana(resvana);
    // Set for true and false alike, so a reused cell does not keep the badge of another
    // reservation.
    cell->cardView().setShowNewMessage(showsNewMessageBadge(resvana));
    return cell;
}

void RZResvanaCardViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    const auto resvana = resvanas_[path.row];
    // The cast relies on this table holding no other cell type, and the lookup finds a cell only
    // for a visible row, which a tapped one is.
    const auto cell = std::static_pointer_cast<UpcomingResvanaTableViewCell>(table.cellForRowAtIndexPath(path));
    RZDestinationOSAnalytics::trackEvent("destination_os_screen_opened", *resvana, "upcoming_widget");
    open(*this, DestinationScreenRoute{resvana, cell->cardView().imageView()});
}
