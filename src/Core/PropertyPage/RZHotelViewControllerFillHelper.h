#pragma once

#include <vector>

enum class RZHotelDataItemType {
    BusinessSummary = 1,
    Pictures = 2,
    HotelInfo = 3,
    MatchForYou = 4,
    Reviews = 6,
    BusinessReviews = 7,
    ReviewYourStay = 8,
    NoCreditCard = 9,
    Rooms = 10,
    LumaroBenefits = 11,
    NoCreditCardTonight = 13,
    BestPriceGuarantee = 14,
    CheckInOut = 15,
    ShareWechat = 17,
    BusinessFacilities = 18,
    Facilities = 19,
    Policies = 20,
    ImportantInformation = 21,
    PlainTitle = 22,
    Location = 23,
    Highlights = 24,
};

struct RZHotelViewControllerFillHelper
{
    // The rows of the phone's property page from the top, for the current search and experiments.
    static std::vector<RZHotelDataItemType> dataItemsTypes();
};
