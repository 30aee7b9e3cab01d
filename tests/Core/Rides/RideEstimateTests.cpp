/*
 * Checks how a list of ride offers is reduced to one line with a fare and a time, and when there
 * is nothing to show.
 */
#include "Core/Rides/RideEstimate.h"
#include "Support/Printing.h"

#include <gtest/gtest.h>

static QVariantMap ride(const QVariant &fare, const QVariant &seconds)
{
    return {{"product_id", "a"}, {"currency_code", "EUR"}, {"low_estimate", fare}, {"duration", seconds}};
}

TEST(RideEstimateTests, ShowsLowestFareAndShortestTime)
{
    const QVariant none; // a metered taxi has no fare
    // Fare and time are picked independently: in the first case €9 comes from the 900-second ride
    // and 9 minutes from the one of 540 seconds. Rides with a missing, negative or absurd fare
    // lose just the fare; their time still counts.
    const struct
    {
        QVariantList rides;
        const char *fare; // null if there is nothing to show
        int minutes = 0;
    } cases[] = {
        {{ride(12, 600), ride(9, 900), ride(30, 540)}, "€9", 9},
        {{ride(9, 900), ride(12, 600)}, "€9", 10},
        {{ride(none, 300), ride(25, 840)}, "€25", 5},
        {{ride(-1, 600), ride("1e12", 600), ride("18", 720)}, "€18", 10},
        {{ride(none, 600)}, nullptr},
        {{ride(12, none)}, nullptr},
        {{}, nullptr},
    };
    for (const auto &each : cases) {
        SCOPED_TRACE(&each - cases);
        const auto &[rides, fare, minutes] = each;
        const auto best = bestOfRideEstimates(parseRideEstimates({{"prices", rides}}).value());
        ASSERT_EQ(best.has_value(), fare != nullptr);
        if (best) {
            EXPECT_EQ(best->formattedPrice(), fare);
            EXPECT_EQ(best->minutes(), minutes);
        }
    }
    EXPECT_FALSE(parseRideEstimates({{"message", "unauthorized"}}));
}
