/*
 * Checks the table helpers on one table in a window, with 20 rows of 40 points in its first
 * section and none in its second. Row height and data source are set before the layout on which
 * the checks rely. The table is then scrolled by 100 and stays there until the last step.
 */
#include "Platform/Views/UIWindow.h"
#include "UI/ViewUtilities/ContentSnapshot.h"
#include "UI/ViewUtilities/TableViewAdditions.h"

#include <gtest/gtest.h>

namespace {

class Numbers : public Object, public UITableViewDataSource
{
public:
    int numberOfSectionsInTableView(UITableView &) override { return 2; }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override { return section == 0 ? 20 : 0; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &path) override
    {
        const auto cell = std::make_shared<UITableViewCell>();
        // Only the last row is red. It starts below 750, while the window never shows more than
        // the content down to 500.
        cell->setBackgroundColor(path.row == 19 ? Qt::red : Qt::white);
        return cell;
    }
    QString tableViewTitleForHeaderInSection(UITableView &, int) override { return "Header"; }
};

} // namespace

TEST(TableViewAdditionsTests, ReportsFloatingHeaderFramesAndExistingRows)
{
    const auto window = std::make_shared<UIWindow>(QRectF(0, 0, 320, 400));
    const auto table = std::make_shared<UITableView>(QRectF(0, 0, 320, 400));
    const auto numbers = std::make_shared<Numbers>();
    window->addSubview(table);
    table->setRowHeight(40);
    table->setDataSource(numbers);
    window->layoutIfNeeded();
    EXPECT_TRUE(containsIndexPath(*table, {0, 19}));
    // The second section exists but is empty, and a third doesn't exist. Both must give a plain
    // no.
    EXPECT_FALSE(containsIndexPath(*table, {1, 0}));
    EXPECT_FALSE(containsIndexPath(*table, {2, 0}));

    table->setContentOffset({0, 100}, false);
    window->layoutIfNeeded();
    // The header floats at the top of the visible part, which is at 100 in the content, not at its
    // resting place.
    EXPECT_EQ(realRectForHeaderInSection(*table, 0).top(), 100);
    // This header comes after 20 rows, so at 800 or lower, and is out of sight.
    EXPECT_TRUE(realRectForHeaderInSection(*table, 1).isNull());

    const UIImage snapshot = createContentSnapshot(*table);
    EXPECT_EQ(snapshot.size(), table->contentSize());
    const double lastRow = table->rectForRowAtIndexPath({0, 19}).center().y();
    // Red here shows that the snapshot also holds rows that weren't on the screen.
    EXPECT_EQ(snapshot.bitmap().pixelColor((QPointF(160, lastRow) * snapshot.scale()).toPoint()), QColor(Qt::red));
    // Taking the snapshot must leave the table where the user had scrolled it.
    EXPECT_EQ(table->contentOffset().y(), 100);

    scrollToTop(*table, false);
    EXPECT_EQ(table->contentOffset().y(), 0);
}
