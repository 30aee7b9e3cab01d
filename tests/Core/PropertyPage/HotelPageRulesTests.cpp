#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Core/PropertyPage/HotelPageTexts.h"
#include "Core/PropertyPage/HotelPriceSummary.h"
#include "Core/PropertyPage/RZHotelViewControllerFillHelper.h"
#include "Core/Tracking/ExperimentVariant.h"

#include <gtest/gtest.h>

static std::shared_ptr<Hotel> hotelFromSearch()
{
    auto hotel = std::make_shared<Hotel>();
    hotel->currencyCode = CurrencyCode("EUR");
    hotel->searchedMinPrice.emplace().amount = 120;
    hotel->rackRatePercentage = 30;
    return hotel;
}

TEST(HotelPriceSummaryTests, ShowsSearchPriceUntilOffersArrive)
{
    const auto summary = HotelPriceSummary::of(*hotelFromSearch(), {});
    EXPECT_TRUE(summary.price.contains("120"));
    EXPECT_EQ(summary.salePercentage, 30);
    EXPECT_FALSE(summary.isAvailable || summary.isSoldOut || summary.awaitsPrice);
}

TEST(HotelPriceSummaryTests, HidesPriceOfOtherDatesAndWaitsOnlyWhileLoading)
{
    for (const bool isLoading : {true, false}) {
        const auto summary =
            HotelPriceSummary::of(*hotelFromSearch(), {.datesHaveChanged = true, .isLoading = isLoading});
        EXPECT_TRUE(summary.price.isEmpty());
        EXPECT_EQ(summary.salePercentage, 0);
        EXPECT_EQ(summary.awaitsPrice, isLoading);
    }
}

TEST(HotelPriceSummaryTests, GroupWithoutSearchSeesPriceOfRecommendedRooms)
{
    Resvana::currentResvana()->setGuestInfo(RZGuestInfo(4, 2, {5}));
    const auto hotel = std::make_shared<Hotel>();
    hotel->currencyCode = euro;
    hotel->setRooms(offers(offer("twin", {100, 200}), offer("suite", {250}, 4)));
    for (const auto &room : hotel->rooms())
        hotel->loadedRoomRecommendations.emplace_back().roomBlock = room;
    const auto summary = HotelPriceSummary::of(*hotel, {.hasAvailability = true});
    EXPECT_TRUE(summary.price.contains("350")) << qPrintable(summary.price);
}

TEST(HotelPriceSummaryTests, IsSoldOutWhenNoOffersArrive)
{
    const auto hotel = hotelFromSearch();
    hotel->isSmartDeal = true;
    const auto summary = HotelPriceSummary::of(*hotel, {.hasAvailability = true});
    EXPECT_TRUE(summary.isSoldOut);
    EXPECT_TRUE(summary.price.isEmpty());
    EXPECT_FALSE(summary.showsDeal);
}

TEST(HotelPageTextsTests, PrefersImportantInformationToOtherDescriptions)
{
    Hotel hotel;
    EXPECT_EQ(importantDescription(hotel).type, -1);
    hotel.descriptions[1] = "Rooms";
    EXPECT_EQ(importantDescription(hotel).type, 1);
    hotel.descriptions[7] = "No lift";
    EXPECT_EQ(importantDescription(hotel).type, 7);
}

TEST(RZHotelViewControllerFillHelperTests, ExperimentsAddTheirRows)
{
    using enum RZHotelDataItemType;
    const auto usual = RZHotelViewControllerFillHelper::dataItemsTypes();
    for (const RZHotelDataItemType added : {BusinessSummary, BusinessFacilities, MatchForYou, ReviewYourStay})
        EXPECT_EQ(std::ranges::count(usual, added), 0) << int(added);
    const ExperimentVariant matching("hp_personalized_rank_matching_cell_iphone", 1);
    const auto types = RZHotelViewControllerFillHelper::dataItemsTypes();
    EXPECT_FALSE(std::ranges::search(types, std::array{HotelInfo, Highlights, MatchForYou}).empty());
}
