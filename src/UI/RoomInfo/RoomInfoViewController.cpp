/*
 * Runs the screen that shows one room offer and lets the user reserve it. Loading sets up the
 * table, the optional header notice and the tablet's button bar, and then subscribes to changes.
 * Each appearance, and each change of hotel, offers or language, leads to updateHotelRoom(), which
 * takes the latest offer from the stay and rebuilds the rows if needed. The table then reads its
 * cells, tap actions and experiments from those rows by index. An empty row list means that the
 * next update must build.
 */
#include "UI/RoomInfo/RoomInfoViewController.h"

#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Hotel/OutdatedOffers.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/Funnel/RZReservationFlowTrackingContext.h"
#include "Core/Tracking/Funnel/RZUFFunnelTrafficTracking.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/SpokenTitle.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Payment/Notices/RZNoCreditCardRequiredView.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/Popovers/ProceedButtonCallToActionTextProvider.h"
#include "UI/Presentation/VisibleViewController.h"
#include "UI/PropertyPage/CallToActionBar.h"
#include "UI/ViewUtilities/TableViewAdditions.h"

RoomInfoViewController::RoomInfoViewController(RoomInfoRoute subject, RoomInfoPresentationOptions options)
    : subject_(std::move(subject)), options_(options), actions_(std::make_shared<RoomInfoActions>(*this, subject_))
{
    showTranslation(*this, "room_view_title");
    if (layout_ == RoomInfoLayout::Phone) // the tablet's first row has the name
        setSpokenTitle(*this, subject_.room->name);
    setPreferredContentSize({420, 620});
    navigationItem(*this).setBackBarButtonItem(barButton("Room_title"));
    // The context must exist before the room is marked as seen. One passed in by the caller is
    // kept, so the room is recorded there.
    if (!subject_.trackingContext)
        subject_.trackingContext = std::make_shared<RZReservationFlowTrackingContext>();
    subject_.trackingContext->markRoomSeen(*subject_.room);
    // The benefits row also needs a hotel, so without one this stage isn't reported.
    if (subject_.hotel)
        trackStage(2, lumaroBenefitsExperiment);
}

RoomInfoViewController::~RoomInfoViewController()
{
    // Tied to the end of the controller, not to its view disappearing, so covering the screen with
    // another one doesn't count as leaving.
    trackRoomInfoGoal(RoomInfoGoal::Left);
}

// Lifecycle

void RoomInfoViewController::viewDidLoad()
{
    view()->setAccessibilityIdentifier("room_info_page");
    infoTableView_->setBackgroundColor(Qt::white);
    infoTableView_->setRowHeight(UITableViewAutomaticDimension);
    infoTableView_->setTableFooterView(std::make_shared<UIView>());
    infoTableView_->setDataSource(this);
    infoTableView_->setDelegate(this);
    setInsets(*infoTableView_, {});
    // Tablet rows are told apart by alternating backgrounds, set just before they are displayed.
    if (layout_ == RoomInfoLayout::Tablet)
        infoTableView_->setSeparatorStyle(UITableViewCellSeparatorStyle::None);

    const Hotel &hotel = orEmpty(subject_.stay->hotel());
    if (layout_ == RoomInfoLayout::Phone && !isCreditCardRequiredForTonight(hotel)) {
        // Configured through a local variable, because the member is a plain UIView pointer. The
        // table shows it as its section header.
        const auto notice = std::make_shared<RZNoCreditCardRequiredView>(hotel);
        notice->useGreenBackground(true);
        noCCRequiredView_ = notice;
    }
    layOutViews();
    observeChanges();
    trackPredefinedGoal("mobile_user_reached_room_page");
}

void RoomInfoViewController::layOutViews()
{
    const auto column = columnOf({infoTableView_});
    // Elsewhere footerView_ stays null, and the later steps take that as a sign that there is no
    // button to update and no tip to show.
    if (layout_ == RoomInfoLayout::Tablet && options_.bookButton) {
        footerView_ = std::make_shared<CallToActionBar>([this] { actions_->actionBook(); });
        footerView_->button()->setAccessibilityIdentifier("book_now");
        column->addArrangedSubview(footerView_);
    }
    addFillingSubview(*view(), column);
}

void RoomInfoViewController::observeChanges()
{
    // The callbacks capture this, so they must not outlive the controller; their subscriptions are
    // kept as members.
    hotelChanges_ = subject_.stay->observe("hotel", [this] { updateHotelRoom(); });
    offerChanges_ =
        NotificationCenter::observe(HotelDidChangeRoomsNotification, [this](const auto &) { updateHotelRoom(); });
    accountChanges_ = NotificationCenter::observe(UserProfileChangedNotification, [this](const auto &) {
        // A hidden screen can skip this, since viewWillAppear() makes the same check when it
        // returns.
        if (isVisible())
            refreshOutdatedOffers();
    });
    languageChanges_ = NotificationCenter::observe(RZLanguageChange, [this](const auto &) {
        // Emptying the rows forces a rebuild. Otherwise an unchanged offer would make
        // updateHotelRoom() return early and leave the texts in the old language.
        rows_.clear();
        updateHotelRoom();
    });
    backgroundChanges_ = NotificationCenter::observe(UIApplicationDidEnterBackgroundNotification, [this](const auto &) {
        // The notification also arrives while another screen covers this one, and then the goal
        // must not be counted.
        if (currentlyVisibleViewController().get() == this)
            trackPredefinedGoal("mobile_user_exits_app_from_room_page");
    });
}

void RoomInfoViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Hotel Room Info View");
    // Fills the table the first time and later catches up with changes to the stay.
    updateHotelRoom();
    refreshOutdatedOffers();
}

void RoomInfoViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    RZUFFunnelTrafficTracking::trackUserArriveToRoomInfo(*subject_.stay->searchOptions());
    infoTableView_->flashScrollIndicators();
    // The tip is placed against the footer's button, which is on the screen by now.
    updateResvanaPopoverMessageVisibility();
}

void RoomInfoViewController::willMoveToParentViewController(UIViewController *parent)
{
    UIViewController::willMoveToParentViewController(parent);
    hideBackButtonTitle(*this, parent);
}

unsigned RoomInfoViewController::supportedInterfaceOrientations() const
{
    return layout_ == RoomInfoLayout::Tablet ? UIInterfaceOrientationMaskAll : UIInterfaceOrientationMaskPortrait;
}

// A withdrawn offer stays on the screen, but can't be reserved.
void RoomInfoViewController::updateHotelRoom()
{
    const auto offer = roomBlockWithId(orEmpty(subject_.stay->hotel()), subject_.room->blockId);
    // Compares contents, not pointers, so a new object with the same data causes no rebuild. If
    // the offer is gone, the old one is kept.
    const bool hasChanged = offer && *offer != *subject_.room;
    if (hasChanged)
        subject_.room = offer;
    const bool canReserve = actions_->canReserve();
    // Reservability is compared on its own: if it goes from true to false while the offer stays
    // equal, the rows and the button must still change.
    if (!rows_.empty() && !hasChanged && canReserve == showsReservableOffer_)
        return;

    showsReservableOffer_ = canReserve;
    if (footerView_) {
        showTranslation(*footerView_->button(), canReserve ? "book_now"_tag : "not_available"_tag);
        footerView_->button()->setEnabled(canReserve);
    }
    // The table must reload right after this, because its row count and all index paths refer to
    // rows_.
    rows_ = RoomInfoRows(subject_, options_, layout_, *actions_).build();
    infoTableView_->reloadData();
}

// The tablet's page, which is below, does so itself. An open form needs the present offers.
void RoomInfoViewController::refreshOutdatedOffers()
{
    const auto hotel = subject_.stay->hotel();
    if (layout_ == RoomInfoLayout::Phone && !actions_->addingRooms() && orEmpty(hotel).areOffersOutdated())
        NotificationCenter::post(HotelOffersAreOutdatedNotification, hotel.get());
}

// The tip above the reserve button

void RoomInfoViewController::updateResvanaPopoverMessageVisibility()
{
    if (!footerView_)
        return;
    // A reference to the member, so creating or clearing the tip below changes the controller's
    // state.
    auto &tip = bookButtonPopoverMessageView_;
    if (!subject_.stay->roomBlocks().empty()) {
        if (!tip)
            tip = std::make_shared<RZPopoverMessageView>();
        tip->setText(ProceedButtonCallToActionTextProvider::callToActionStringBestPrice());
        tip->setDelegate(this);
        tip->presentAbove(*footerView_->button(), *view(), true);
    } else if (tip) {
        // Clears the member before the dismissal, so a frame update during it would find no tip
        // and set the inset to 0.
        std::exchange(tip, nullptr)->dismissAnimated(true);
    }
    updateInfoTableBottomInset();
}

void RoomInfoViewController::updateInfoTableBottomInset()
{
    UIEdgeInsets inset = infoTableView_->contentInset();
    // Lets the last rows scroll clear of the tip: a tip 60 high gives a bottom inset of 60. The
    // other sides keep their values.
    inset.bottom = bookButtonPopoverMessageView_ ? bookButtonPopoverMessageView_->bounds().height() : 0;
    infoTableView_->setContentInset(inset);
}

// Table

std::shared_ptr<UITableViewCell> RoomInfoViewController::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                        const IndexPath &path)
{
    // Each row owns its cell, so cells aren't reused for other rows and keep their contents while
    // scrolled away.
    const auto &cell = rows_[size_t(path.row)].cell;
    useInsetsForCell(table, *cell);
    return cell;
}

void RoomInfoViewController::tableViewWillDisplayCell(UITableView &, UITableViewCell &cell, const IndexPath &path)
{
    // Row 0 is tinted, row 1 white and so on. This replaces a background that the cell was given
    // when it was built.
    if (layout_ == RoomInfoLayout::Tablet)
        cell.setBackgroundColor(path.row % 2 == 0 ? resvanaNavyBlueColor05() : Qt::white);
    for (const std::string_view experiment : rows_[size_t(path.row)].experiments) {
        // insert() reports true only for a new name, so stage 1 is sent once per controller,
        // however often the row reappears or is rebuilt.
        if (trackedExperiments_.insert(experiment).second)
            trackStage(1, experiment);
    }
}

void RoomInfoViewController::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    // Copies the function, because the action may lead to an update that replaces rows_ while it
    // is still running.
    if (const auto select = rows_[size_t(path.row)].select)
        select();
}

double RoomInfoViewController::tableViewHeightForHeaderInSection(UITableView &table, int)
{
    // Only the width limits the notice, which then reports the height it needs. Without a notice
    // the header takes no space.
    return noCCRequiredView_ ? noCCRequiredView_->sizeThatFits({table.bounds().width(), 0}).height() : 0;
}
