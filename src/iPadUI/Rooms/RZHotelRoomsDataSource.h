/*
 * Declares a table section whose rows are derived from the hotel and the stay, and which also
 * answers the delegates of its room cells, its recommendation and the room information screen. The
 * table's row index is the index into rows_ and the key of rowHeights_, so the two must change
 * together. Cells that aren't for rooms are kept by kind, which works because each such kind
 * occurs at most once in the list.
 */
#pragma once

#include "UI/Navigation/Routes/RoomRoutes.h"
#include "UI/Rooms/Recommendations/RZGroupSearchRoomRecommendationCell.h"
#include "UI/Rooms/Row/RZRoomCellDelegate.h"
#include "iPadUI/Property/DataSources/RZHotelDataSource.h"
#include "iPadUI/Rooms/RoomsSectionRow.h"

class RZHotelRoomsCheckoutCell;
class RoomAvailabilityTableViewCell_iPad;

// The section of the tablet's property page that loads and lists the offers, and selects their rooms.
class RZHotelRoomsDataSource : public RZHotelDataSource,
                               public RZRoomTableViewCellDelegate,
                               public RZGroupSearchRoomRecommendationCellDelegate,
                               public RoomInfoResvanaActionsDelegate
{
public:
    RZHotelRoomsDataSource(std::shared_ptr<const HotelPageContext> context,
                           std::shared_ptr<RZReservationFlowTrackingContext> tracking);

    // The header's row if the offer isn't listed.
    int rowForRoom(const RZRoomBlock &room) const { return rowForBlockId(room.blockId).value_or(0); }

    void loadContent() override;
    void resetContent() override;
    void didUpdateHotel(RZDataSource &sender) override;
    // Has to run whenever rows_ changes; otherwise a row would get the height of the one that
    // stood at its index before.
    void invalidateLayout() override { rowHeights_.clear(); }
    std::optional<PopoverAnchor> anchorForPopover(const RZPopoverPresentationContext &context) override;

    void registerReusableViewsWithTableView(UITableView &table) override;
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(rows_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewWillDisplayCell(UITableView &, UITableViewCell &, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    using Kind = RoomsSectionRow::Kind;

    // Meant for a new set of offers: it replaces the rows and reloads the table.
    void rebuildRows();
    // Meant for changed room counts: it renews the total and the visible room cells, and keeps
    // rows and heights.
    void updatePresentation();
    std::optional<int> rowForBlockId(const QString &blockId) const;
    std::shared_ptr<UITableViewCell> makeCell(Kind kind);
    std::shared_ptr<UITableViewCell> makeRecommendationCell();
    void configureRoomCell(RZRoomCell &cell, const std::shared_ptr<const RZRoomBlock> &room);

    void presentBestPricePopover();
    std::shared_ptr<RZPopoverPresentationContext> roomInformationPopover(const std::shared_ptr<const RZRoomBlock> &room,
                                                                         const QString &identifier,
                                                                         const QVariantMap &userInfo);

    void roomTableViewCellDidChangeNumberOfRooms(RZRoomCell &cell, int count) override;
    void roomTableViewCellCannotChangeNumberOfRooms(RZRoomCell &) override {}
    void bookRecommendedClickedOnRoomRecommendationCell(RZGroupSearchRoomRecommendationCell &) override;
    void presentRoomInformationPopoverForRoomBlock(const std::shared_ptr<const RZRoomBlock> &room, const QRectF &rect,
                                                   RZGroupSearchRoomRecommendationCell &) override;
    // This list is for choosing rooms and not for adding them to an earlier choice, so the request
    // to add a room below does nothing.
    bool addingRooms() const override { return false; }
    void roomInfoViewControllerWantsToAddRoom(const RZRoomBlock &) override {}
    void roomInfoViewControllerWantsProceedToResvana(const RZRoomBlock &room) override;

    const std::shared_ptr<RZReservationFlowTrackingContext> reservationFlowTrackingContext_;
    std::vector<RoomsSectionRow> rows_;
    std::map<int, double> rowHeights_;
    std::map<Kind, std::shared_ptr<UITableViewCell>> keptCells_; // all but the rooms' cells, which are reused
    // The same object is put into keptCells_ once its row is displayed, so filling it here also
    // updates the table.
    const std::shared_ptr<RoomAvailabilityTableViewCell_iPad> availabilityCell_;
    const std::shared_ptr<RZHotelRoomsCheckoutCell> checkoutCell_;
    // Only used to work out heights and not handed to the table.
    const std::shared_ptr<RZRoomCell> measuringCell_;
    // Isn't reset with the content, so the stage is tracked once in the life of this object,
    // however often the rooms are loaded.
    bool hasTrackedRoomListSupportOtherMealplansStage_ = false;
    // The callbacks use this object. Being declared last, the subscriptions are destroyed first,
    // while the rows and cells are still there.
    Subscription currencyChanges_, distanceUnitChanges_, selectionChanges_;
};
