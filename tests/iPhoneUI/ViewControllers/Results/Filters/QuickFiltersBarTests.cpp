#include "iPhoneUI/ViewControllers/Results/Filters/QuickFiltersBar.h"

#include "iPhoneUI/ViewControllers/Results/Adjustments/ResultsUnderTest.h"

class QuickFiltersBarTests : public ResultsUnderTest
{
};

TEST_F(QuickFiltersBarTests, RemovesTagsOfChoicesWithTheSameTitle)
{
    std::vector<const AtlasPlace *> centres = servers().world().atlas().matching("centro", 20);
    std::erase_if(centres,
                  [](const auto *place) { return place->kind != PlaceKind::District || place->name != "Centro"; });
    ASSERT_GE(centres.size(), 2u);
    driver.open(std::make_shared<QuickFiltersBar>());
    for (const AtlasPlace *centre : {centres[0], centres[1]})
        results().filters().district.toggleObject(centre->id);
    driver.settle();
    EXPECT_TRUE(driver.sees(button("Remove filter: Centro")));
    results().filters().reset();
    driver.settle();
    EXPECT_FALSE(driver.sees(button("Remove filter: Centro")));
}
