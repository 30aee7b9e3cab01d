#pragma once

#include "iPadUI/Property/DataSources/RZHotelDataSource.h"

class CheckInDateCell;
class RZHotelPriceTableViewCell;
class RZReservationFlowTrackingContext;

// The section of the tablet's property page that loads the offers. It shows the dates and the lowest price.
// TODO(tablet rooms): list the rooms.
class RZHotelRoomsDataSource : public RZHotelDataSource
{
public:
    RZHotelRoomsDataSource(std::shared_ptr<const HotelPageContext> context,
                           std::shared_ptr<RZReservationFlowTrackingContext> tracking);

    int rowForRoom(const RZRoomBlock &) const { return 0; }
    // The room's selection was changed on another screen.
    void updatePresentationForRoom(const RZRoomBlock &) { notifyDidReloadData(); }

    void loadContent() override;
    void resetContent() override;
    void didUpdateHotel(RZDataSource &sender) override;
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return int(cells_.size()); }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    const std::shared_ptr<RZReservationFlowTrackingContext> reservationFlowTrackingContext_;
    std::shared_ptr<CheckInDateCell> datesCell_;
    std::shared_ptr<RZHotelPriceTableViewCell> priceCell_;
    std::vector<std::shared_ptr<UITableViewCell>> cells_;
};
