#pragma once

#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSectionDataSource.h"

class Hotel;

// The business travellers' reviews. Loads the score breakdown, and adds its row when it arrives.
class RZHotelBusinessReviewsDataSource : public BusinessSectionDataSource
{
public:
    explicit RZHotelBusinessReviewsDataSource(const std::shared_ptr<Hotel> &hotel);

private:
    Subscription breakdownLoads_;
};
