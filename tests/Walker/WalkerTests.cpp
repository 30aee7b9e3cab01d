/*
 * Walks through the app at random but repeatably, one test instance per seed, and checks
 * separately what AccessibleControls reports about a single button. The WALK variable is read anew
 * for the seeds, the haste flag and the number of steps, so it has to stay the same for the whole
 * run.
 */
#include "Walker/Walker.h"

#include "Platform/Controls/UIButton.h"
#include "Support/AccessibleControls.h"

#include <gtest/gtest.h>

namespace {

// WALK="17 50 200" walks 50 times, from seed 17 on, 200 steps each. Without it, a few short walks are always the same.
struct WalkSettings
{
    unsigned seed = 1;
    unsigned walks = 4;
    int steps = 40;
    const bool isHasty = qEnvironmentVariableIsSet("WALK");

    static WalkSettings fromEnvironment()
    {
        WalkSettings settings;
        // Without WALK the stream is empty, so the extractions fail before touching the fields and
        // the defaults 1, 4 and 40 stay. WALK="17" changes just the seed.
        std::istringstream(qgetenv("WALK").toStdString()) >> settings.seed >> settings.walks >> settings.steps;
        return settings;
    }
};

class WalkerTests : public Walker, public testing::WithParamInterface<unsigned>
{
protected:
    WalkerTests() : Walker(GetParam(), WalkSettings::fromEnvironment().isHasty) {}
};

} // namespace

TEST_P(WalkerTests, FindsNoFault)
{
    start();
    for (int steps = WalkSettings::fromEnvironment().steps; steps > 0 && !HasFailure(); --steps)
        takeStep();
    // A failed step ends the walk at once, and the later stages are skipped, so the first failure
    // is the one reported.
    if (!HasFailure())
        returnToStart();
    if (!HasFailure())
        compareBooks();
}

INSTANTIATE_TEST_SUITE_P(Seeds, WalkerTests, testing::ValuesIn([] {
                             const WalkSettings settings = WalkSettings::fromEnvironment();
                             std::vector<unsigned> seeds(settings.walks);
                             // Consecutive seeds: "17 50 200" gives 17 to 66.
                             std::iota(seeds.begin(), seeds.end(), settings.seed);
                             return seeds;
                         }()),
                         [](const auto &info) { return std::to_string(info.param); });

TEST(AccessibleControlsTests, ReportsMissingNamesAndUntranslatedTexts)
{
    Driver driver;
    const auto button = std::make_shared<UIButton>();
    button->setFrame({0, 0, 100, 44});
    driver.open(button);
    // Joins the faults into one string, so an empty string means that nothing was found.
    const auto faults = [] { return AccessibleControls().faults().join('\n').toStdString(); };
    EXPECT_THAT(faults(), testing::HasSubstr("without a name: UIButton"));
    for (const char *text : {"ios_search_button", "Save $1@", "{nights} nights"}) {
        button->setAccessibilityLabel(text);
        EXPECT_THAT(faults(), testing::HasSubstr(text));
    }
    button->setAccessibilityLabel("Search");
    EXPECT_EQ(faults(), "");
}
