#pragma once

#include "UI/Navigation/Routes/HotelRoutes.h"
#include "iPadUI/Property/DataSources/RZHotelDataSource.h"
#include "iPadUI/Property/Sections/RZHotelDescriptionReviewsTableViewCell.h"

// The row with the description and the reviews, each of which opens in a popover. It loads the featured review.
class RZHotelDescriptionReviewsDataSource : public RZHotelDataSource, public RZHotelReviewsContentViewDelegate
{
public:
    using RZHotelDataSource::RZHotelDataSource;

    // Shows an alert instead if the property has too few reviews or the device is offline.
    void openReviews(const HotelReviewSelection &selection);

    void loadContent() override;
    void resetContent() override;
    void didUpdateHotel(RZDataSource &) override;
    std::optional<PopoverAnchor> anchorForPopover(const RZPopoverPresentationContext &context) override;
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return cell_ ? 1 : 0; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &) override;

private:
    void openDescription();
    void scrollToFacilities();
    void hotelReviewsContentViewDidTapReviews(HotelReviewContainerView &, UIView &) override { openReviews({}); }
    void hotelReviewsContentViewDidTapNoReviews(HotelReviewContainerView &, UIView &) override { openReviews({}); }

    std::shared_ptr<RZHotelDescriptionReviewsTableViewCell> cell_; // null until a section has loaded
};
