#include "iPadUI/Rooms/RZHotelRoomsDataSource.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/PropertyPage/HotelPriceSummary.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Controls/UIButton.h"
#include "UI/PropertyPage/Price/CheckInDateCell.h"
#include "UI/PropertyPage/Price/RZHotelPriceTableViewCell.h"

RZHotelRoomsDataSource::RZHotelRoomsDataSource(std::shared_ptr<const HotelPageContext> context,
                                               std::shared_ptr<RZReservationFlowTrackingContext> tracking)
    : RZHotelDataSource(std::move(context)), reservationFlowTrackingContext_(std::move(tracking))
{
    datesCell_ = std::make_shared<CheckInDateCell>([this] { viewController().actionChangeCheckInDate(datesCell_); },
                                                   [this] { viewController().actionChangeCheckOutDate(datesCell_); });
    priceCell_ = std::make_shared<RZHotelPriceTableViewCell>();
    priceCell_->setSelectionStyle(UITableViewCellSelectionStyle::None);
    priceCell_->changeCheckinButton()->onTap(
        [this] { viewController().actionChangeCheckInDate(priceCell_->changeCheckinButton()); });
}

void RZHotelRoomsDataSource::loadContent()
{
    auto request = requestWithArrivalDate(resvana()->checkin(), resvana()->checkout(), *hotel(),
                                          HotelResults::instance().roomBreakdown());
    addTabletRoomListArguments(request);
    loadContentWithRequest(request, fillHotelFrom_HotelCall_getBlockAvailability);
}

void RZHotelRoomsDataSource::resetContent()
{
    RZHotelDataSource::resetContent();
    cells_.clear();
}

void RZHotelRoomsDataSource::didUpdateHotel(RZDataSource &sender)
{
    if (&sender != this)
        return;
    datesCell_->setupCell();
    priceCell_->setTravelPurpose(resvana()->searchOptions()->inferredTravelPurpose());
    priceCell_->setupCell(*hotel(), {.hasAvailability = !loadingError(), .isLoading = false});
    priceCell_->setAccessoryType(UITableViewCellAccessoryType::None);
    cells_ = {datesCell_, priceCell_};
}

std::shared_ptr<UITableViewCell> RZHotelRoomsDataSource::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                        const IndexPath &path)
{
    return cells_[path.row];
}

double RZHotelRoomsDataSource::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    return fittingHeight(*cells_[path.row], table);
}
