/*
 * Checks what a hotel page shows: its price summary, the description that counts as important, and
 * the types of its rows. The summary tests build hotels in memory and pass the state of loading as
 * options to HotelPriceSummary::of(). The row tests compare the lists that dataItemsTypes() gives
 * under different experiment variants. The last one walks through the values of the enum, so that
 * a new type without a row is noticed.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/PropertyPage/HotelPageTexts.h"
#include "Core/PropertyPage/HotelPriceSummary.h"
#include "Core/PropertyPage/RZHotelViewControllerFillHelper.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Tracking/ExperimentVariant.h"

#include <gtest/gtest.h>

// A hotel as it is known before its offers: a price of 120, a reduction of 30 percent, and no
// rooms.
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
    // Without availability the hotel is neither available nor sold out, and no price is awaited
    // because the search has given one.
    EXPECT_FALSE(summary.isAvailable || summary.isSoldOut || summary.awaitsPrice);
}

TEST(HotelPriceSummaryTests, HidesPriceOfOtherDatesAndWaitsOnlyWhileLoading)
{
    for (const bool isLoading : {true, false}) {
        const auto summary =
            HotelPriceSummary::of(*hotelFromSearch(), {.datesHaveChanged = true, .isLoading = isLoading});
        // The 120 belongs to the earlier dates, so it disappears along with its percentage. Only
        // isLoading decides whether another price is awaited.
        EXPECT_TRUE(summary.price.isEmpty());
        EXPECT_EQ(summary.salePercentage, 0);
        EXPECT_EQ(summary.awaitsPrice, isLoading);
    }
}

TEST(HotelPriceSummaryTests, GroupWithoutSearchSeesPriceOfRecommendedRooms)
{
    // HotelPriceSummary::of() is not given any guests, so the group is set on the current
    // reservation.
    Resvana &stay = *Resvana::currentResvana();
    stay.setGuestInfo(RZGuestInfo(4, 2, {5}));
    const auto hotel = std::make_shared<Hotel>();
    hotel->currencyCode = euro;
    hotel->setRooms(offers(offer("twin", {100, 200})));
    // Both recommendations are for the same twin, 200 together. The extra beds of the first add
    // 25, which makes the 225 below.
    for (int room = 0; room < 2; ++room)
        hotel->loadedRoomRecommendations.emplace_back().roomBlock = hotel->rooms().front();
    hotel->loadedRoomRecommendations.front().extraBedsForChildrenPrice = 25;
    const auto price = [&] { return HotelPriceSummary::of(*hotel, {.hasAvailability = true}).price; };
    EXPECT_EQ(price(), "€225");
    stay.setHotel(hotel);
    // Selecting two rooms, which cost 200 on their own, must leave the total as it was, extra beds
    // included.
    stay.setBookedCount(2, *hotel->rooms().front());
    EXPECT_EQ(price(), "€225");
}

TEST(HotelPriceSummaryTests, IsSoldOutWhenNoOffersArrive)
{
    const auto hotel = hotelFromSearch();
    hotel->isSmartDeal = true;
    // Availability has arrived but the hotel has no rooms, so the price from the search and the
    // deal mark both have to go.
    const auto summary = HotelPriceSummary::of(*hotel, {.hasAvailability = true});
    EXPECT_TRUE(summary.isSoldOut);
    EXPECT_TRUE(summary.price.isEmpty());
    EXPECT_EQ(summary.deal, DealType::None);
}

TEST(HotelPriceSummaryTests, ShowsDealOfFirstOfferWithoutOwnDeal)
{
    RZRoomBlock room = offer("double", {100});
    // Only the room carries the deal, so the summary has to take it from the first offer.
    room.isFlashDeal = true;
    Hotel hotel;
    hotel.setRooms(offers(room));
    const auto summary = HotelPriceSummary::of(hotel, {.hasAvailability = true});
    EXPECT_EQ(summary.deal, DealType::Flash);
    EXPECT_TRUE(summary.isFlashDeal);
}

TEST(HotelPageTextsTests, PrefersImportantInformationToOtherDescriptions)
{
    Hotel hotel;
    // The type -1 means that there is no description. Type 1 is returned while it is alone, and
    // gives way once type 7 exists.
    EXPECT_EQ(importantDescription(hotel).type, -1);
    hotel.descriptions[1] = "Rooms";
    EXPECT_EQ(importantDescription(hotel).type, 1);
    hotel.descriptions[7] = "No lift";
    EXPECT_EQ(importantDescription(hotel).type, 7);
}

TEST(RZHotelViewControllerFillHelperTests, ExperimentsAddTheirRows)
{
    using enum RZHotelDataItemType;
    // Read before the variant is set, as the list depends on the experiments at the time of the
    // call.
    const auto usual = RZHotelViewControllerFillHelper::dataItemsTypes();
    for (const RZHotelDataItemType added : {BusinessSummary, BusinessFacilities, MatchForYou, ReviewYourStay})
        EXPECT_EQ(std::ranges::count(usual, added), 0) << int(added);
    const ExperimentVariant matching("hp_personalized_rank_matching_cell_iphone", 1);
    const auto types = RZHotelViewControllerFillHelper::dataItemsTypes();
    // search() looks for an unbroken run, so MatchForYou has to follow Highlights directly.
    EXPECT_FALSE(std::ranges::search(types, std::array{HotelInfo, Highlights, MatchForYou}).empty());
}

// The compiler writes a value without a name as "(RZHotelDataItemType)5".
template <RZHotelDataItemType type>
static bool hasName()
{
    // __PRETTY_FUNCTION__ spells out the template argument. If the cast were written in another
    // way, every number would pass as a named type, and the test below would fail for types that
    // do not exist.
    return std::string_view(__PRETTY_FUNCTION__).find("(RZHotelDataItemType)") == std::string_view::npos;
}

template <int... values>
static std::vector<RZHotelDataItemType> namedTypes(std::integer_sequence<int, values...>)
{
    // The fold over the comma operator visits the values in order. Both branches of the
    // conditional must have the type void, hence void() for a value that is skipped.
    std::vector<RZHotelDataItemType> types;
    ((hasName<RZHotelDataItemType(values)>() ? types.push_back(RZHotelDataItemType(values)) : void()), ...);
    return types;
}

using HotelPageTypesTests = ServersUnderTest;

TEST_F(HotelPageTypesTests, EveryTypeHasAPosition)
{
    const ExperimentVariant matching("hp_personalized_rank_matching_cell_iphone", 1);
    const ExperimentVariant reviewing("ugc_hp_review_your_stay_cta_iphone", 1);
    const auto search = std::make_shared<RZSearchOptions>();
    search->setTravelPurpose(TravelPurpose::Business);
    const auto request = HotelResults::instance().search(search, "business");
    // The rows are collected without the business summary and then again with it. A type needs to
    // appear in only one of the two lists.
    auto shown = RZHotelViewControllerFillHelper::dataItemsTypes();
    const ExperimentVariant summary("bb_hp_business_summary_iphone", 1);
    std::ranges::copy(RZHotelViewControllerFillHelper::dataItemsTypes(), std::back_inserter(shown));

    // Covers the values 0 to 199, so the range has to grow if the enum goes beyond it. The check
    // for more than 20 types guards against a name test that recognises nothing, which would leave
    // the loop without work.
    const auto types = namedTypes(std::make_integer_sequence<int, 200>());
    EXPECT_GT(types.size(), 20u);
    for (const RZHotelDataItemType type : types)
        EXPECT_GT(std::ranges::count(shown, type), 0) << "dataItemsTypes() lacks the type " << int(type);
}
