/*
 * Checks a tool bar that lays out named views from a visual format string, and a switcher that
 * shows one numbered set of views with its constraints. The switcher's tests read hidden and
 * active flags directly, without a layout.
 */
#include "Platform/Controls/ControlsFixture.h"
#include "Platform/Controls/UIButton.h"
#include "UI/Presentation/RZToolBar.h"
#include "UI/Presentation/RZViewsSwitcher.h"

namespace {

using BarsTests = ControlsFixture;

} // namespace

TEST_F(BarsTests, ToolBarLaysOutAddedViews)
{
    const auto bar = add<RZToolBar>({0, 0, 320, 50});
    const auto apply = std::make_shared<UIButton>();
    // The two outer views share what the button leaves: (320 - 200) / 2 = 60 points each. The bar
    // adds 6 points above and below, so the height is 50 - 12 = 38.
    bar->addViews({{"before", std::make_shared<UIView>()}, {"apply", apply}, {"after", std::make_shared<UIView>()}},
                  "|[before][apply(==200)][after(==before)]|");
    window->layoutIfNeeded();
    EXPECT_EQ(apply->frame().toRect(), QRect(60, 6, 200, 38));
    EXPECT_EQ(apply->titleColor(), QColor(Qt::white));
}

TEST_F(BarsTests, ShowsOneSetOfViewsAtATime)
{
    const auto list = add<UIView>({}), map = add<UIView>({}), both = add<UIView>({});
    const LayoutConstraints narrow{both->width() == 100}, wide{both->width() == 200};
    RZViewsSwitcher switcher;
    switcher.setViews(0, {list, both});
    switcher.setViews(1, {map, both});
    switcher.setConstraints(0, narrow);
    switcher.setConstraints(1, wide);
    // A view in both sets stays visible, since it is hidden only when the current set lacks it.
    EXPECT_TRUE(!list->isHidden() && map->isHidden() && !both->isHidden());
    EXPECT_TRUE(narrow[0]->isActive() && !wide[0]->isActive());
    switcher.setCurrentSet(1);
    EXPECT_TRUE(list->isHidden() && !map->isHidden() && !both->isHidden());
    EXPECT_TRUE(!narrow[0]->isActive() && wide[0]->isActive());

    // This set has no views yet, so all are hidden; giving it views while it is current shows them
    // at once.
    switcher.setCurrentSet(2);
    EXPECT_TRUE(list->isHidden() && map->isHidden() && both->isHidden());
    switcher.setViews(2, {list});
    EXPECT_FALSE(list->isHidden());
}
