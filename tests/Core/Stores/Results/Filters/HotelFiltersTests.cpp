/*
 * Checks the hotel filters on hand-built hotels, with no search or server involved. The fixture
 * appends hotels whose IDs count up from 1, so the order in which a test adds them decides the IDs
 * it expects back. A typical test sets one or more filters and then compares the IDs that stay
 * relevant or the counts beside a group's choices. Other tests cover saving and restoring,
 * converting a price limit between currencies, and the steps of a filter scale.
 */
#include "Core/Stores/Results/Filters/HotelFilters.h"

#include "Core/DataModel/Locations/City.h"
#include "Core/DataModel/Policies/MealPlan.h"
#include "Core/Stores/Results/Filters/FilterChoices.h"
#include "Core/Stores/Results/Filters/FilterScale.h"

#include <gtest/gtest.h>

namespace {

class HotelFiltersTests : public testing::Test
{
protected:
    // The ID is the list's size after appending, so the first hotel gets 1. The point is relative
    // to an origin at 1e8 on both map axes; an outline meant to enclose such hotels needs the same
    // offset. Without a price, searchedMinPrice stays unset.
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

    // Finds the group by the address of its filter, then the choice by its ID. Neither lookup is
    // checked, so the filter must be among the groups and the choice must be listed, even where a
    // count of 0 is expected.
    int countOf(const HotelGroupFilter &filter, qint64 choice = 1) const
    {
        const auto groups = groupChoices(filters, hotels);
        const auto &choices = std::ranges::find(groups, &filter, &GroupChoices::filter)->choices;
        return std::ranges::find(choices, choice, &CountedChoice::id)->count;
    }

    const CurrencyCode euro{"EUR"};
    int changes = 0;
    // Declared after changes, so that the counter is initialised before the callback can touch it.
    HotelFilters filters{[this] { ++changes; }};
    std::vector<std::shared_ptr<Hotel>> hotels;
};

} // namespace

TEST_F(HotelFiltersTests, PriceRangeIncludesItsEndsAndHidesPropertiesWithoutPrice)
{
    // IDs 1 to 5. The range from 50 to 100 keeps 2 and 3, both exactly on an end. With only a
    // maximum of 50, hotels 1 and 2 remain, while hotel 5 is left out although no minimum is set.
    for (const auto price : std::initializer_list<std::optional<double>>{49, 50, 100, 101, std::nullopt})
        add(price);
    filters.price.setRange({50, 100}, euro);
    EXPECT_EQ(relevantIDs(), std::vector({2, 3}));
    filters.price.setRange({.maximum = 50}, euro);
    EXPECT_EQ(relevantIDs(), std::vector({1, 2}));
}

TEST_F(HotelFiltersTests, MapAreaFollowsConcaveOutlineAndIsIgnoredWhileEdited)
{
    // The outline's left slope is at y = 860 where x is 100, so this hotel at y = 800 is inside.
    // The second lies within the bounding box but beyond the inner corner at (500, 300), and the
    // third is to the right of everything.
    add(1, {100, 800});
    add(1, {500, 800}); // in the notch
    add(1, {1100, 100});
    std::vector<MKMapPoint> outline;
    for (const MKMapPoint &point : {MKMapPoint{0, 0}, {1000, 0}, {1000, 1000}, {500, 300}, {0, 1000}})
        outline.push_back({point.x + 1e8, point.y + 1e8});

    // Edits nest: after two beginnings the first end still leaves the area being edited, so all
    // three hotels stay and no change is reported. The second end applies the outline and reports
    // it once.
    filters.mapArea.beginEditing();
    filters.mapArea.beginEditing();
    filters.mapArea.setPolygon(outline);
    filters.mapArea.endEditing();
    EXPECT_EQ(changes, 0);
    EXPECT_EQ(relevantIDs().size(), 3u);
    filters.mapArea.endEditing();
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(relevantIDs(), std::vector{1});

    // Two points enclose no area, so such an outline counts as no filter.
    filters.mapArea.setPolygon({outline[0], outline[1]});
    EXPECT_FALSE(filters.mapArea.isFiltering());
}

TEST_F(HotelFiltersTests, EveryGroupNamesAndRestoresItsChoices)
{
    // Filters without choices to toggle, such as the price range, fail the cast and are skipped.
    // No hotels are added here, so each group is asked for what it offers on an empty list.
    for (HotelLocalFilter *filter : filters.all()) {
        const auto group = dynamic_cast<HotelGroupFilter *>(filter);
        if (!group)
            continue;
        const std::string name = group->title().toStdString();
        EXPECT_FALSE(name.empty());
        for (const auto &[choice, title] : group->choices(hotels)) {
            EXPECT_FALSE(title.isEmpty()) << name;
            EXPECT_EQ(group->titleOf(choice), title) << name;
        }
        // The IDs needn't be among the choices offered: a selection has to survive saving and
        // restoring as it is. Each filter in use takes one entry in the saved map, hence the size
        // of 1, and the final reset keeps this group out of the next one's entry.
        group->toggleObject(3);
        group->toggleObject(4);
        const QVariantMap saved = filters.serialized();
        EXPECT_EQ(saved.size(), 1) << name;
        filters.reset();
        EXPECT_TRUE(filters.active().empty()) << name;
        filters.restore(saved);
        EXPECT_EQ(group->selection(), (std::set<qint64>{3, 4})) << name;
        filters.reset();
    }
}

TEST_F(HotelFiltersTests, ChoicesWidenTheirGroupAndGroupsNarrowTheResult)
{
    const auto select = [this](HotelFilterType type, qint64 choice) {
        static_cast<HotelGroupFilter &>(filters.filterForType(type)).toggleObject(choice);
    };
    // IDs 1 to 4 in this order. Choice 4 keeps hotels 2 and 4, so 4.5 stars count as 4 while 5
    // stars don't.
    for (const float stars : {3.f, 4.5f, 5.f, 4.f})
        add(100)->hotel_class = HotelClass(stars);
    // Hotel 3 gets no score here. The 7.9 of hotel 4 must not be rounded up to pass the choice of
    // 8.
    hotels[0]->reviewScore = hotels[1]->reviewScore = 8;
    hotels[3]->reviewScore = 7.9f;
    select(HotelFilterType::Stars, 4);
    EXPECT_EQ(relevantIDs(), std::vector({2, 4}));
    select(HotelFilterType::Stars, 3);
    EXPECT_EQ(relevantIDs(), std::vector({1, 2, 4}));
    select(HotelFilterType::ReviewScore, 8);
    EXPECT_EQ(relevantIDs(), std::vector({1, 2}));
    select(HotelFilterType::Stars, 3);
    EXPECT_EQ(relevantIDs(), std::vector({2})) << "a second tap takes the choice back";
}

TEST_F(HotelFiltersTests, EachFacilityNarrowsTheResult)
{
    constexpr qint64 parking = 2, pets = 4, familyRooms = 28;
    for (const auto &offered :
         std::vector<std::vector<qint64>>{{parking}, {parking, familyRooms}, {familyRooms}, {familyRooms, pets}}) {
        const auto hotel = add(100);
        // Only the key matters to the filter, so the facility's value can stay null.
        for (const qint64 facility : offered)
            hotel->facilities[facility] = nullptr;
    }
    auto &facilities = static_cast<HotelGroupFilter &>(filters.filterForType(HotelFilterType::Facilities));
    // Choices add up here instead of widening the group, so a count is what would remain if that
    // facility were wanted too. Family rooms start with hotels 2, 3 and 4; once parking is chosen,
    // only hotel 2 has both.
    EXPECT_EQ(countOf(facilities, familyRooms), 3);
    facilities.toggleObject(parking);
    EXPECT_EQ(relevantIDs(), std::vector({1, 2}));
    EXPECT_EQ(countOf(facilities, familyRooms), 1);
    EXPECT_EQ(countOf(facilities, pets), 0);
    facilities.toggleObject(familyRooms);
    EXPECT_EQ(relevantIDs(), std::vector{2});
    EXPECT_EQ(countOf(facilities, parking), 1);
}

TEST_F(HotelFiltersTests, PriceAndCountsAreOfRoomThatFulfilsAllWishes)
{
    using enum OfferTerm;
    // The first price becomes the hotel's lowest one, so list the cheapest offer first. The hotel
    // as a whole claims both a meal and a refundable room; only the prices on terms can tell
    // whether one room has both.
    const auto offer = [&](const std::vector<std::pair<OfferTerms, double>> &offers) {
        const auto hotel = add(offers.front().second);
        hotel->mealPlans = {1};
        hotel->hasRefundable = true;
        std::vector<PriceOnTerms> prices;
        for (const auto &[terms, amount] : offers)
            prices.push_back({terms, {amount, euro}});
        setSearchedPricesOnTerms(*hotel, std::move(prices));
    };
    offer({{{}, 80}, {Breakfast, 95}, {Breakfast | FreeCancellation, 110}});
    offer({{{}, 60}, {Breakfast, 70}, {FreeCancellation, 75}}); // never both in one room
    offer({{Breakfast | FreeCancellation, 120}});
    offer({{Breakfast | HalfBoard, 130}, {Breakfast | FreeCancellation, 140}}); // no half board that can be cancelled
    hotels.back()->mealPlans = {MealPlan::breakfast, MealPlan::halfBoard};
    // Up to 100, breakfast is found in hotels 1 (95) and 2 (70). Adding cancellation leaves none:
    // hotel 1 then costs 110 and hotel 2 has no such room. Without the limit, hotels 1, 3 and 4
    // match at 110, 120 and 140.
    filters.price.setRange({.maximum = 100}, euro);
    auto &meals = static_cast<HotelGroupFilter &>(filters.filterForType(HotelFilterType::Meals));
    auto &cancellation = static_cast<HotelGroupFilter &>(filters.filterForType(HotelFilterType::FreeCancellation));

    EXPECT_EQ(countOf(meals), 2);
    meals.toggleObject(1);
    EXPECT_EQ(relevantIDs(), std::vector({1, 2}));
    EXPECT_EQ(countOf(cancellation), 0);
    cancellation.toggleObject(1);
    EXPECT_TRUE(relevantIDs().empty());
    filters.price.reset();
    EXPECT_EQ(relevantIDs(), std::vector({1, 3, 4}));
    EXPECT_EQ(countOf(meals), 3);
    EXPECT_EQ(countOf(meals, MealPlan::halfBoard), 0);
}

TEST_F(HotelFiltersTests, BedsAreThoseOfRoomThatFulfilsOtherWishes)
{
    using enum OfferTerm;
    const auto hotel = add(80);
    hotel->mealPlans = {1};
    hotel->offersTwinBeds = hotel->offersDoubleBeds = true;
    // Dereferences the price, so call it only while some room fulfils the current wishes.
    const auto lowest = [&] { return getMinPrice(*hotel, filters.wantedTerms()).price->amount; };
    auto &meals = static_cast<HotelGroupFilter &>(filters.filterForType(HotelFilterType::Meals));
    auto &beds = static_cast<HotelGroupFilter &>(filters.filterForType(HotelFilterType::Beds));
    beds.toggleObject(1);
    EXPECT_EQ(relevantIDs(), std::vector{1});
    EXPECT_EQ(lowest(), 80) << "without prices on terms";

    // The two prices for twin beds are out of order on purpose: 90 must win over the earlier 95.
    // Neither includes breakfast, so that wish empties the list until double beds are accepted as
    // well, at 85 and not the 80 without breakfast.
    setSearchedPricesOnTerms(
        *hotel,
        {{TwinBeds, {95, euro}}, {DoubleBed, {80, euro}}, {DoubleBed | Breakfast, {85, euro}}, {TwinBeds, {90, euro}}});
    EXPECT_EQ(lowest(), 90);
    meals.toggleObject(1);
    EXPECT_TRUE(relevantIDs().empty());
    beds.toggleObject(2);
    EXPECT_EQ(relevantIDs(), std::vector{1});
    EXPECT_EQ(lowest(), 85);
}

TEST_F(HotelFiltersTests, PriceLimitIsForOneNight)
{
    add(300);
    // 300 is for the whole stay. Over three nights it comes to 100 a night, which is just within
    // the limit.
    filters.price.setRange({.maximum = 100}, euro);
    EXPECT_TRUE(relevantIDs().empty());
    filters.price.setNights(3);
    EXPECT_EQ(relevantIDs(), std::vector{1});
}

TEST_F(HotelFiltersTests, PriceLimitKeepsItsPropertiesInEveryCurrency)
{
    add(120);
    filters.price.setRange({.maximum = 120}, euro);
    const CurrencyCode pound("GBP"), yen("JPY");
    // At 1.16 euros to the pound the limit is about 103.45 pounds, so rounding it carelessly could
    // drop the hotel that costs exactly the limit. The way back to euros gets no rates and must
    // still give exactly 120.
    filters.price.convertTo(pound, {.base = pound, .units = {{euro, 1.16}}});
    filters.price.convertTo(yen, {.base = yen, .units = {{euro, 0.0062}, {pound, 0.0053}}});
    EXPECT_EQ(filters.price.currency(), yen);
    EXPECT_EQ(relevantIDs(), std::vector{1});
    filters.price.convertTo(euro, {.base = euro});
    EXPECT_EQ(filters.price.range().maximum, 120);
}

TEST_F(HotelFiltersTests, RestoresAllFiltersAndKeepsOnlyPriceAtAnotherDestination)
{
    filters.price.setRange({.minimum = 50}, euro);
    filters.distance.setRange({.maximum = 2});
    filters.district.toggleObject(7);
    filters.mapArea.setPolygon({{0, 0}, {1, 0}, {0, 1}});
    const QVariantMap saved = filters.serialized();

    // Setting the four filters has already been counted. From here reset() and restore() should
    // report one change each, however many filters they touch.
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
    // The ends are rounded outwards, 47 down to 45 and 1310 up to 1400, and the outermost
    // positions mean no limit.
    const FilterScale scale(47, 1310);
    EXPECT_EQ(scale.valueAt(0), 45);
    EXPECT_EQ(scale.valueAt(scale.lastPosition()), 1400);
    EXPECT_TRUE(scale.rangeBetween(0, scale.lastPosition()).isOpen());
    EXPECT_EQ(scale.rangeBetween(1, 6), (FilterRange{50, 100}));
    // A minimum of 3 lies below the scale but is still a limit, so it goes to position 1 and not
    // to the open end at 0. The maximum of 104 goes to position 6, which stands for 100.
    EXPECT_EQ(scale.positionsOf({3, 104}), std::pair(1, 6));
    // Step 0 runs from 45 to just below 50. There is one step fewer than positions, so the top
    // value 1400 belongs to the last step.
    EXPECT_EQ(scale.stepOf(49), 0);
    EXPECT_EQ(scale.stepOf(50), 1);
    EXPECT_EQ(scale.stepOf(1400), scale.lastPosition() - 1);
    EXPECT_EQ(FilterScale(80, 80).lastPosition(), 2);
}
