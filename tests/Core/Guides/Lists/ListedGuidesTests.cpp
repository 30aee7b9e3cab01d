/*
 * Checks how guides are sorted into groups by stay and how new ones are counted. Signing in to a
 * demo account unlocks guides, which moves them out of the group of other cities. The tests
 * therefore compare the lists and counts before and after signing in.
 */
#include "Core/Guides/Lists/ListedGuides.h"
#include "Core/Guides/Stays/GuideStays.h"
#include "Core/Guides/Store/GuidesUnderTest.h"
#include "Core/Support/Identity/TestAccount.h"

namespace {

class ListedGuidesTests : public GuidesUnderTest
{
protected:
    static void signIn()
    {
        TestAccount::signIn(tokenFor(DemoAccount::ThreeStays), DemoAccount::ThreeStays);
        GuideStays::instance()->updateUnlockedGuidesList();
        // The list of unlocked guides arrives some time after the request, so tests must not read
        // it earlier. A failed assertion here leaves only this function, not the calling test.
        ASSERT_TRUE(waitFor([] { return !GuideStays::instance()->unlockedCityGuides().empty(); }));
    }
    static const std::vector<ListedGuide> &group(const ListedGuides &guides, GuideGroup group)
    {
        return guides[size_t(group)];
    }
};

} // namespace

TEST_F(ListedGuidesTests, ListsEachGuideOnceByItsStay)
{
    ListedGuides guides = listedGuides();
    const auto &others = group(guides, GuideGroup::OtherCities);
    EXPECT_EQ(others.size(), size_t(WorldGuide::cityIds().size()));
    EXPECT_TRUE(std::ranges::is_sorted(others, {}, [](const auto &guide) { return guide.city.cityName; }));

    signIn();
    guides = listedGuides();
    size_t total = 0;
    for (const auto &each : guides)
        total += each.size();
    // The sum over all groups stays the same, so a guide with a stay is moved and not listed
    // twice.
    EXPECT_EQ(total, size_t(WorldGuide::cityIds().size()));
    EXPECT_LT(group(guides, GuideGroup::OtherCities).size(), total);
    for (const ListedGuide &guide : group(guides, GuideGroup::UpcomingStays))
        EXPECT_TRUE(guide.stay->isUpcoming());
}

TEST_F(ListedGuidesTests, CountsGuidesThatAreNew)
{
    EXPECT_EQ(newGuidesCount(), 0);
    signIn();
    const int count = newGuidesCount();
    EXPECT_GT(count, 0);
    markGuidesAsSeen();
    EXPECT_EQ(newGuidesCount(), 0);

    // After a sign-out there are fewer than were seen; those that come later count again.
    TestAccount::signOut();
    EXPECT_EQ(newGuidesCount(), 0);
    signIn();
    // The full count returns, so having seen these guides before the sign-out no longer matters.
    EXPECT_EQ(newGuidesCount(), count);
}
