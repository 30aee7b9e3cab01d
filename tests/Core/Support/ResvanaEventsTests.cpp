/*
 * Checks that the data of an event gains the network type, the reservation number and the ufi.
 */
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/ResvanaEvents.h"

#include <gtest/gtest.h>

TEST(ResvanaEventsTests, IncludesReservationAndNetworkType)
{
    const auto application = std::make_shared<ApplicationDouble>();
    ApplicationServices::plugIn(application);
    EXPECT_EQ(eventDataOfResvana("1234", -2140479, {{"days", 2}}),
              (QVariantMap{{"days", 2}, {"network", "wifi"}, {"bn", "1234"}, {"ufi", -2140479}}));
    application->isOnline = false;
    // An empty number and a ufi of 0 are left out instead of being sent as empty values.
    EXPECT_EQ(eventDataOfResvana({}, 0), (QVariantMap{{"network", "no_connection"}}));
}
