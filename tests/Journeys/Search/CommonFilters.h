/*
 * Chooses common filters through the quick buttons and checks their effect on the shared
 * HotelResults. It needs a loaded, unfiltered list of results, and leaves the filters set for the
 * test that called it.
 */
#pragma once

#include "Core/Localization/NumberText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

// Four stars, a pool, breakfast and a score above 8: with three taps on the row above the list, on phone and tablet.
inline void chooseCommonFiltersWithThreeTaps(Driver &driver)
{
    HotelResults &results = HotelResults::instance();
    // The cast is unchecked, so only types whose filter is a HotelGroupFilter may be passed.
    const auto titleOf = [&](HotelFilterType type, qint64 choice) {
        return static_cast<HotelGroupFilter &>(results.filterForType(type)).titleOf(choice);
    };
    constexpr qint64 breakfast = 1, swimmingPool = 103;
    const QString threeTaps[] = {
        titleOf(HotelFilterType::ReviewScore, 8) + listSeparator() + titleOf(HotelFilterType::Stars, 4),
        titleOf(HotelFilterType::Meals, breakfast),
        titleOf(HotelFilterType::Facilities, swimmingPool),
    };
    ASSERT_FALSE(results.isFiltered());
    for (const QString &choice : threeTaps) {
        // Read before the tap, which changes the results. A button that promises 12 must leave 12
        // properties.
        const QString promised = driver.find(button(choice)).value();
        driver.tap(button(choice));
        EXPECT_EQ(numberText(qint64(results.allRelevant().size())), promised) << qPrintable(choice);
    }
    // Without a result, the loop below would pass without checking anything.
    EXPECT_FALSE(results.allRelevant().empty());
    for (const auto &hotel : results.allRelevant()) {
        EXPECT_EQ(hotel->hotel_class.valueAsInteger(), 4);
        EXPECT_GE(hotel->reviewScore, 8);
        EXPECT_TRUE(hotel->breakfastIncluded && hotel->facilities.contains(swimmingPool));
    }
}
