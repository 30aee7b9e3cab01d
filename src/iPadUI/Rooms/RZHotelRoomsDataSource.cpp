/*
 * Loads the offers for the current stay and shows them as table rows, together with the header,
 * the warnings and the total. When this source reports an updated hotel, rebuildRows() derives
 * rows_ anew and drops the cells and heights that belonged to the old rows; the table then asks
 * for both again by row index. Taps and new room counts go to the shared stay or to the view
 * controller. A change of the selected rooms comes back as a notification, which renews the
 * visible cells but leaves the list of rows alone.
 */
#include "iPadUI/Rooms/RZHotelRoomsDataSource.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/DataModel/Search/BusinessFunnel.h"
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/Networking/RZBestPriceGuarantee.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/RZReservationFlowTrackingContext.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Presentation/Popovers/RZPopoverPresentationContext.h"
#include "UI/Presentation/Web/WebViewController.h"
#include "UI/RoomInfo/RoomInfoViewController.h"
#include "UI/Rooms/Cells/RZLessNumberOfGuestsPerRoomWarningCell.h"
#include "UI/Rooms/Row/RZRoomCell.h"
#include "iPadUI/Rooms/Cells/RZHotelNoRoomsCell.h"
#include "iPadUI/Rooms/Cells/RZHotelRoomsCheckoutCell.h"
#include "iPadUI/Rooms/Cells/RoomAvailabilityTableViewCell_iPad.h"

namespace {

const QString roomCellIdentifier = QStringLiteral("RZRoomCell-iPad");
// These identifiers must differ from one another: anchorForPopover() tells by them what to point
// at, and roomInformationPopover() whether to offer a book button.
const QString bestPricePopover = QStringLiteral("RZAvailabilityCellPopover");
const QString roomDetailsPopover = QStringLiteral("RZHoteRoomDetailsPopover");
const QString recommendedRoomPopover = QStringLiteral("RZRecommendedRoomDetailsPopoverIdentifier");
// The photo and the name, beside which a popover has its full height.
constexpr QRectF roomSummaryRect(0, 0, 300, 90);

template <class Cell>
std::shared_ptr<UITableViewCell> cellWithMessage(const QString &message)
{
    const auto cell = std::make_shared<Cell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell->setMessage(message);
    return cell;
}

} // namespace

// The header and the checkout cell are made here and not on demand, because rebuildRows() and
// updatePresentation() fill them whether or not the table has asked for them yet.
RZHotelRoomsDataSource::RZHotelRoomsDataSource(std::shared_ptr<const HotelPageContext> context,
                                               std::shared_ptr<RZReservationFlowTrackingContext> tracking)
    : RZHotelDataSource(std::move(context)), reservationFlowTrackingContext_(std::move(tracking)),
      availabilityCell_(
          std::make_shared<RoomAvailabilityTableViewCell_iPad>(RoomAvailabilityTableViewCell_iPad::Actions{
              .changeCheckInDate = [this](const auto &source) { viewController().actionChangeCheckInDate(source); },
              .changeCheckOutDate = [this](const auto &source) { viewController().actionChangeCheckOutDate(source); },
              .showBestPrice = [this] { presentBestPricePopover(); },
          })),
      checkoutCell_(std::make_shared<RZHotelRoomsCheckoutCell>()), measuringCell_(std::make_shared<RZRoomCell>())
{
    // A new currency needs a new load. A new distance unit needs only a redraw, for which the
    // heights are dropped before the section is refreshed, so that the rows are measured again.
    currencyChanges_ =
        NotificationCenter::observe(RZCurrencyUniChange, [this](const auto &) { setNeedsLoadContent(); });
    distanceUnitChanges_ = NotificationCenter::observe(RZDistanceUnitChange, [this](const auto &) {
        invalidateLayout();
        notifySectionsRefreshed({0});
    });
    // The form and the recommendation change the selection too.
    selectionChanges_ = NotificationCenter::observe(RZResvanaObjectRoomsChangedNotification,
                                                    [this](const auto &) { updatePresentation(); });
}

// Loading

void RZHotelRoomsDataSource::loadContent()
{
    auto request =
        requestWithArrivalDate(resvana()->checkin(), resvana()->checkout(), *hotel(),
                               HotelResults::instance().roomBreakdownFor(resvana()->searchOptions()->guestInfo()));
    addTabletRoomListArguments(request);
    // The stay and the session are captured when the request is made. If the dates change while it
    // is under way, the offers are still recorded for the stay they were asked for.
    loadContentWithRequest(
        request,
        [stay = resvana()->pricedStay(), session = AccountSession::current()](Hotel &hotel, const QVariant &response) {
            hotel.setOfferedStay(stay, session);
            fillHotelFrom_HotelCall_getBlockAvailability(hotel, response);
        });
}

void RZHotelRoomsDataSource::resetContent()
{
    RZHotelDataSource::resetContent();
    // Without rows the section is empty, even of its header, until rebuildRows() runs again.
    rows_.clear();
}

void RZHotelRoomsDataSource::didUpdateHotel(RZDataSource &sender)
{
    // Updates that come from another data source leave the rows, and with them the kept cells and
    // heights, as they are.
    if (&sender == this)
        rebuildRows();
}

void RZHotelRoomsDataSource::rebuildRows()
{
    // The order matters: the table may ask for cells and heights as soon as it is notified, so the
    // rows, the emptied caches and the two lasting cells must be ready before the last line.
    rows_ = roomsSectionRows(*hotel(), *resvana(), bool(loadingError()));
    // The messages and the recommendation depend on the stay and on the last load, so their cells
    // are made afresh. The header and the checkout cell survive, being held by members of their
    // own.
    keptCells_.clear();
    invalidateLayout();
    availabilityCell_->show(*hotel(), *resvana());
    checkoutCell_->setTotalPrice(totalPriceInUserCurrencyString(*resvana()));
    notifyDidReloadData();
}

// Rows

std::optional<int> RZHotelRoomsDataSource::rowForBlockId(const QString &blockId) const
{
    // Rows without a room are passed over but still counted, so the result is a table row. With a
    // header and a recommendation on top, the first offer is row 2.
    const auto row =
        std::ranges::find_if(rows_, [&](const auto &each) { return each.room && each.room->blockId == blockId; });
    return row == rows_.end() ? std::nullopt : std::optional(int(row - rows_.begin()));
}

void RZHotelRoomsDataSource::registerReusableViewsWithTableView(UITableView &table)
{
    table.registerClassForCellReuseIdentifier<RZRoomCell>(roomCellIdentifier);
}

std::shared_ptr<UITableViewCell> RZHotelRoomsDataSource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                        const IndexPath &path)
{
    const RoomsSectionRow &row = rows_[size_t(path.row)];
    if (row.room) {
        const auto cell = table.dequeueReusableCellWithIdentifier<RZRoomCell>(roomCellIdentifier);
        configureRoomCell(*cell, row.room);
        return cell;
    }
    // The lookup inserts an empty pointer for a new kind, and the reference lets the new cell be
    // stored in place. Later requests get the same cell until rebuildRows() clears the map.
    auto &cell = keptCells_[row.kind];
    if (!cell) {
        cell = makeCell(row.kind);
        if (row.kind != Kind::Failure) // which can be tapped to try again
            cell->setAccessibilityTraits(TraitStaticText);
    }
    return cell;
}

std::shared_ptr<UITableViewCell> RZHotelRoomsDataSource::makeCell(Kind kind)
{
    using WarningCell = RZLessNumberOfGuestsPerRoomWarningCell;
    switch (kind) {
    case Kind::Availability: return availabilityCell_;
    case Kind::Checkout: return checkoutCell_;
    case Kind::Recommendation: return makeRecommendationCell();
    case Kind::FilteredOutWarning:
        return cellWithMessage<WarningCell>(translatedStringForTag("room_availability_meal_plan_warning"));
    case Kind::GuestsWarning:
        return cellWithMessage<WarningCell>(
            pluralizedStringForTag("guests_per_room_warning_2", resvana()->adultsCount()));
    case Kind::NoRooms: return cellWithMessage<RZHotelNoRoomsCell>(translatedStringForTag("no_rooms_available"));
    case Kind::Failure:
        // The connection is checked when the cell is made, so the text stays the same until the
        // next rebuild, even if the device comes back online.
        return cellWithMessage<RZHotelNoRoomsCell>(translatedStringForTag(
            ApplicationServices::shared().online() ? "rooms_not_loaded_try_again"_tag : "no_internet"_tag));
    // Rooms are served from the table's reuse queue before this method is called; the case is
    // listed to complete the switch.
    case Kind::Room: break;
    }
    return nullptr;
}

std::shared_ptr<UITableViewCell> RZHotelRoomsDataSource::makeRecommendationCell()
{
    const auto cell = std::make_shared<RZGroupSearchRoomRecommendationCell>();
    cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    cell->setDelegate(this);
    cell->setGroupGuestInfo(resvana()->searchOptions()->guestInfo(), hotel(), resvana()->numberOfNights());
    return cell;
}

// Shared by the displayed cells, the measuring cell and the renewal of visible cells, so that a
// room is measured with the same contents it is shown with.
void RZHotelRoomsDataSource::configureRoomCell(RZRoomCell &cell, const std::shared_ptr<const RZRoomBlock> &room)
{
    cell.setDelegate(this);
    cell.setRoom(room, hotel(), resvana()->searchOptions()->travelPurpose());
}

double RZHotelRoomsDataSource::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // A height is measured once per row index and then reused until invalidateLayout() is called.
    if (const auto known = rowHeights_.find(path.row); known != rowHeights_.end())
        return known->second;
    const auto &room = rows_[size_t(path.row)].room;
    // Rooms are measured in a cell of their own, which leaves the table's reuse queue untouched.
    // The other kinds are measured in the very cell that will be displayed.
    if (room)
        configureRoomCell(*measuringCell_, room);
    const auto cell = room ? measuringCell_ : tableViewCellForRowAtIndexPath(table, path);
    return rowHeights_[path.row] = fittingHeight(*cell, table);
}

void RZHotelRoomsDataSource::tableViewWillDisplayCell(UITableView &, UITableViewCell &, const IndexPath &path)
{
    const auto &room = rows_[size_t(path.row)].room;
    // The flag is set by the first row with breakfast that comes into view, as the exchange runs
    // only after the other two conditions hold. Later rows find it set, so the stage is tracked
    // once.
    if (room && room->breakfastIncluded && !std::exchange(hasTrackedRoomListSupportOtherMealplansStage_, true))
        trackStage(1, "room_list_support_other_mealplans");
}

void RZHotelRoomsDataSource::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, false);
    const RoomsSectionRow &row = rows_[size_t(path.row)];
    // The block's id travels with the popover instead of the row number, so anchorForPopover() can
    // find the offer again after the rows have moved.
    if (row.room)
        viewController().presentPopoverWithContext(
            roomInformationPopover(row.room, roomDetailsPopover, {{"room", row.room->blockId}}));
    else if (row.kind == Kind::Failure)
        setNeedsLoadContent();
}

// Selection

void RZHotelRoomsDataSource::roomTableViewCellDidChangeNumberOfRooms(RZRoomCell &cell, int count)
{
    const auto room = cell.room();
    // The count goes into the shared stay and not into the cell. The redraw is left to
    // updatePresentation(), which listens for changes of the selected rooms.
    resvana()->setBookedCount(count, *room);
    reservationFlowTrackingContext_->markRoomSelected(*room, RZReservationFlowTrackingContext::Origin::RoomList);
    if (auto *delegate = hotelDelegate())
        delegate->hotelDataSourceDidChangeResvana();
}

// Offers of one room type may share their limit, so every row is renewed.
void RZHotelRoomsDataSource::updatePresentation()
{
    checkoutCell_->setTotalPrice(totalPriceInUserCurrencyString(*resvana()));
    // Without a table only the total is renewed. Rows out of sight can be skipped, as they are
    // configured when they are dequeued.
    const auto cells = tableView() ? tableView()->visibleCells() : std::vector<std::shared_ptr<UITableViewCell>>();
    for (const auto &cell : cells) {
        // Each cell is given the room it already has, so no row index is needed. The header,
        // warnings and other cells fail the cast and are left alone.
        if (auto *roomCell = dynamic_cast<RZRoomCell *>(cell.get()))
            configureRoomCell(*roomCell, roomCell->room());
    }
}

void RZHotelRoomsDataSource::bookRecommendedClickedOnRoomRecommendationCell(RZGroupSearchRoomRecommendationCell &)
{
    viewController().bookRecommended();
}

void RZHotelRoomsDataSource::roomInfoViewControllerWantsProceedToResvana(const RZRoomBlock &room)
{
    viewController().roomInfoViewControllerWantsProceedToResvana(room);
}

// Popovers

void RZHotelRoomsDataSource::presentBestPricePopover()
{
    // The page comes from the web, so without a connection no popover is opened.
    if (!viewController().checkInternetConnection(false))
        return;
    const auto page = std::make_shared<WebViewController>(RZBestPriceGuarantee::bestPriceUrl());
    page->setPreferredContentSize({500, 500});
    const auto context = RZPopoverPresentationContext::make(bestPricePopover, page);
    context->setDoneButtonPosition(RZPopoverPresentationContext::DoneButtonPosition::Trailing);
    viewController().presentPopoverWithContext(context);
}

void RZHotelRoomsDataSource::presentRoomInformationPopoverForRoomBlock(const std::shared_ptr<const RZRoomBlock> &room,
                                                                       const QRectF &rect,
                                                                       RZGroupSearchRoomRecommendationCell &)
{
    // Beside the whole line, there would be too little space for the popover.
    const QRectF start(rect.topLeft(), QSizeF(rect.width() / 2, rect.height()));
    const auto context = roomInformationPopover(room, recommendedRoomPopover, {{"rect", start}});
    // Replaces the "any" direction set by roomInformationPopover(), so that the popover opens
    // beside the line and not above or below it.
    context->setPopoverArrowDirection(UIPopoverArrowDirectionLeft | UIPopoverArrowDirectionRight);
    viewController().presentPopoverWithContext(context);
}

std::shared_ptr<RZPopoverPresentationContext>
RZHotelRoomsDataSource::roomInformationPopover(const std::shared_ptr<const RZRoomBlock> &room,
                                               const QString &identifier, const QVariantMap &userInfo)
{
    // Building the popover already counts as opening the room's details, so call this only when it
    // is about to be presented.
    trackBusinessFunnelStep("bbse_aa_room_details", *resvana()->searchOptions());
    EventLog::skrell("open_room_info");
    // Only the popover opened from a room's row has a book button; the one opened from the
    // recommendation goes without.
    const auto screen = std::make_shared<RoomInfoViewController>(
        RoomInfoRoute{resvana(), room, reservationFlowTrackingContext_, this},
        RoomInfoPresentationOptions{.bookButton = identifier == roomDetailsPopover});
    const auto context = RZPopoverPresentationContext::make(identifier, screen, userInfo);
    context->setPopoverArrowDirection(UIPopoverArrowDirectionAny);
    return context;
}

// Looks the place up from the current rows at each call, so the answer stays right after a
// rebuild. An unknown identifier, or a row that is gone, gives no anchor.
std::optional<PopoverAnchor> RZHotelRoomsDataSource::anchorForPopover(const RZPopoverPresentationContext &context)
{
    // Row 0 is the header, which roomsSectionRows() puts first in every list.
    if (context.identifier() == bestPricePopover)
        return PopoverAnchor{{0, 0}, availabilityCell_->bestPriceButton()};
    if (context.identifier() == roomDetailsPopover) {
        if (const auto row = rowForBlockId(context.userInfo()["room"].toString()))
            return PopoverAnchor{.row = {0, *row}, .rect = roomSummaryRect};
    } else if (context.identifier() == recommendedRoomPopover) {
        const auto row = std::ranges::find(rows_, Kind::Recommendation, &RoomsSectionRow::kind);
        if (row != rows_.end())
            return PopoverAnchor{.row = {0, int(row - rows_.begin())}, .rect = context.userInfo()["rect"].toRectF()};
    }
    return {};
}
