/*
 * Checks when the modest mode of RoamingProtection is active, that observers hear of changes, and
 * that the chosen status is stored.
 */
#include "Core/Networking/RoamingProtection.h"

#include "Core/Support/Storage/KeyValueStorage.h"

#include <gtest/gtest.h>

TEST(RoamingProtectionTests, IsActiveWhenRoamingUnlessOverridden)
{
    using enum RoamingProtection::Status;
    RoamingProtection &protection = *RoamingProtection::shared();
    int changes = 0;
    const Subscription observation = protection.observe("modestMode", [&] { ++changes; });
    // In Automatic, the mode holds only when both countries are known and differ, as with "it" and
    // "at". AlwaysOn and Off decide regardless of the countries.
    const struct
    {
        RoamingProtection::Status status;
        const char *address, *card;
        bool holds;
    } cases[] = {
        {Automatic, "at", "at", false}, {Automatic, "it", "at", true}, {Automatic, "", "at", false},
        {Automatic, "it", "", false},   {AlwaysOn, "at", "at", true},  {Off, "it", "at", false},
    };
    for (const auto &expected : cases) {
        protection.setModestModeStatus(expected.status);
        protection.detect(CountryCode(expected.address), CountryCode(expected.card));
        EXPECT_EQ(protection.modestMode(), expected.holds) << expected.address << ' ' << expected.card;
    }
    EXPECT_GT(changes, 0);
    // The last case sets Off, so the stored number is the one for Off.
    EXPECT_EQ(KeyValueStorage::defaultStorage().objectForKey("modestModeStatus", "KeyValueStorageModestModeDomain"), 2);
}
