/*
 * Tests a data source that shows one of several children, chosen by a segmented control in the
 * header of the first section. A real table and delegate are connected to it, so the checks read
 * what the table holds. The test goes from one child to two, switches between them, and finally
 * removes both.
 */
#include "DataSources/RZDefaultDataSourceDelegate.h"
#include "DataSources/RZDefaultSegmentedHeaderView.h"
#include "DataSources/RZSegmentedDataSource.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Views/UIWindow.h"

#include "Texts.h"

#include <gtest/gtest.h>

TEST(SegmentedDataSourceTests, ShowsDataSourceSelectedInHeader)
{
    const auto window = std::make_shared<UIWindow>(QRectF(0, 0, 320, 600));
    const auto table = std::make_shared<UITableView>(QRectF(0, 0, 320, 600));
    window->addSubview(table);
    const auto delegate = std::make_shared<RZDefaultDataSourceDelegate>(*table);
    const auto stored = std::make_shared<Texts>(std::vector<QStringList>{{"one", "two"}});
    const auto added = std::make_shared<Texts>(std::vector<QStringList>{{"new"}, {"note"}});
    stored->setTitle("Stored");
    added->setTitle("New");
    const auto source = std::make_shared<RZSegmentedDataSource>();
    source->setTitle("Card");
    source->setDelegate(delegate);
    source->addDataSource(stored);
    source->registerReusableViewsWithTableView(*table);
    table->setDataSource(source);
    table->setDelegate(source);
    int changes = 0;
    const Subscription observation = source->observe("selectedDataSource", [&] { ++changes; });

    // Looks the header up anew each time, as an update may replace the view. It is null if the
    // header has another type.
    const auto header = [&] {
        return std::dynamic_pointer_cast<RZSegmentedHeaderView>(table->headerViewForSection(0));
    };
    ASSERT_TRUE(header());
    EXPECT_EQ(header()->titleLabel()->text(), "Card");
    // With a single child there is nothing to choose, so only the title is shown.
    EXPECT_TRUE(header()->isSegmentedControlHidden());
    const double heightOfTitle = table->rectForHeaderInSection(0).height();

    source->addDataSource(added);
    // The header grows by the control, and needs a layout before its new height can be measured.
    window->layoutIfNeeded();
    EXPECT_FALSE(header()->isSegmentedControlHidden());
    EXPECT_GT(table->rectForHeaderInSection(0).height(), heightOfTitle + 20);
    EXPECT_EQ(header()->segmentedControl()->title(1), "New");
    EXPECT_EQ(header()->segmentedControl()->selectedSegmentIndex(), 0);

    const auto control = header()->segmentedControl();
    control->setSelectedSegmentIndex(1);
    // Sends the action that a tap would cause, which makes the source switch.
    control->sendActions(ValueChanged);
    EXPECT_EQ(source->selectedDataSource(), added);
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(table->numberOfSections(), 2);
    EXPECT_EQ(table->cellForRowAtIndexPath({0, 0})->textLabel()->text(), "new");

    // A hidden data source doesn't update the table.
    stored->sections[0].append("three");
    stored->notifyItemsInsertedAtIndexPaths({{0, 2}});
    // Section 0 now belongs to added, whose only row there is "new"; the third row of stored must
    // not count.
    EXPECT_EQ(table->numberOfRowsInSection(0), 1);

    // Without children there is no selection and no section left, not even one for the title.
    source->removeAllDataSources();
    EXPECT_EQ(source->selectedDataSource(), nullptr);
    EXPECT_EQ(table->numberOfSections(), 0);
}
