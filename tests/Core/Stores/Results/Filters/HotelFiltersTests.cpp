#include "Core/Stores/Results/Filters/HotelFilters.h"

#include "Core/DataModel/Locations/City.h"
#include "Core/Stores/Results/Filters/FilterScale.h"

#include <gtest/gtest.h>

namespace {

class HotelFiltersTests : public testing::Test
{
protected:
    std::shared_ptr<Hotel> add(std::optional<double> price, const MKMapPoint &point = {})
    {
        const auto hotel = hotels.emplace_back(std::make_shared<Hotel>());
        hotel->hotel_id = int(hotels.size());
        hotel->currencyCode = euro;
        hotel->location = MKCoordinateForMapPoint({point.x + 1e8, point.y + 1e8});
        if (price)
            hotel->searchedMinPrice = Price{*price, euro};
        return hotel;
    }

    std::vector<int> relevantIDs() const
    {
        std::vector<int> ids;
        for (const auto &hotel : filters.relevant(hotels))
            ids.push_back(hotel->hotel_id);
        return ids;
    }

    const CurrencyCode euro{"EUR"};
    int changes = 0;
    HotelFilters filters{[this] { ++changes; }};
    std::vector<std::shared_ptr<Hotel>> hotels;
};

} // namespace

TEST_F(HotelFiltersTests, PriceRangeIncludesItsEndsAndHidesPropertiesWithoutPrice)
{
    for (const auto price : std::initializer_list<std::optional<double>>{49, 50, 100, 101, std::nullopt})
        add(price);
    filters.price.setRange({50, 100}, euro);
    EXPECT_EQ(relevantIDs(), std::vector({2, 3}));
    filters.price.setRange({.maximum = 50}, euro);
    EXPECT_EQ(relevantIDs(), std::vector({1, 2}));
}

TEST_F(HotelFiltersTests, MapAreaFollowsConcaveOutlineAndIsIgnoredWhileEdited)
{
    add(1, {100, 800});
    add(1, {500, 800}); // in the notch
    add(1, {1100, 100});
    std::vector<MKMapPoint> outline;
    for (const MKMapPoint &point : {MKMapPoint{0, 0}, {1000, 0}, {1000, 1000}, {500, 300}, {0, 1000}})
        outline.push_back({point.x + 1e8, point.y + 1e8});

    filters.mapArea.beginEditing();
    filters.mapArea.beginEditing();
    filters.mapArea.setPolygon(outline);
    filters.mapArea.endEditing();
    EXPECT_EQ(changes, 0);
    EXPECT_EQ(relevantIDs().size(), 3u);
    filters.mapArea.endEditing();
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(relevantIDs(), std::vector{1});

    filters.mapArea.setPolygon({outline[0], outline[1]});
    EXPECT_FALSE(filters.mapArea.isFiltering());
}

TEST_F(HotelFiltersTests, RestoresAllFiltersAndKeepsOnlyPriceAtAnotherDestination)
{
    filters.price.setRange({.minimum = 50}, euro);
    filters.distance.setRange({.maximum = 2});
    filters.district.toggleObject(Location(7, "Alfama", {}, {}));
    filters.mapArea.setPolygon({{0, 0}, {1, 0}, {0, 1}});
    const QVariantMap saved = filters.serialized();

    changes = 0;
    filters.reset();
    EXPECT_TRUE(filters.active().empty());
    filters.restore(saved);
    EXPECT_EQ(filters.serialized(), saved);
    EXPECT_EQ(changes, 2);

    filters.moveTo(City(12, "Porto", {}, {}));
    EXPECT_EQ(filters.active(), std::vector<const HotelLocalFilter *>{&filters.price});
}

TEST(FilterScaleTests, OffersRoundValuesWithOpenEnds)
{
    const FilterScale scale(47, 1310);
    EXPECT_EQ(scale.valueAt(0), 45);
    EXPECT_EQ(scale.valueAt(scale.lastPosition()), 1400);
    EXPECT_TRUE(scale.rangeBetween(0, scale.lastPosition()).isOpen());
    EXPECT_EQ(scale.rangeBetween(1, 6), (FilterRange{50, 100}));
    EXPECT_EQ(scale.positionsOf({3, 104}), std::pair(1, 6));
    EXPECT_EQ(FilterScale(80, 80).lastPosition(), 2);
}
