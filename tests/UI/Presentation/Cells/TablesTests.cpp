/*
 * Checks how a resizable table header and an expanded table take their size from their content.
 * The fixture's screen view is also the data source, so one row count feeds the tables that show
 * rows. Most tests open the screen through the driver, change a constraint, an offset or the row
 * count, let layout run, and then compare frames. The last test needs no window: it only compares
 * the offsets of two nested scrolling views.
 */
#include "UI/Presentation/Cells/RZExpandedTableView.h"
#include "UI/Presentation/Cells/RZResizableTableHeaderView.h"

#include "Support/Driver.h"
#include "UI/Presentation/Arrangement/ConstraintLists.h"
#include "UI/ViewUtilities/LayerEffects.h"

#include <gtest/gtest.h>

namespace {

class Rows : public UIView, public UITableViewDataSource
{
public:
    int tableViewNumberOfRowsInSection(UITableView &, int) override { return count; }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &, const IndexPath &) override
    {
        return std::make_shared<UITableViewCell>();
    }
    int count = 3;
};

class TablesTests : public testing::Test
{
protected:
    TablesTests() { screen->setFrame({0, 0, 375, 667}); }

    // Serves as both root view and data source; with its default of 3 rows at 50 points, the
    // expanded table below comes to 150.
    const std::shared_ptr<Rows> screen = std::make_shared<Rows>();
    Driver driver;
};

} // namespace

TEST_F(TablesTests, HeaderFitsContentAndMovesRows)
{
    const auto table = std::make_shared<UITableView>(QRectF(0, 0, 375, 667));
    const auto header = std::make_shared<RZResizableTableHeaderView>(QRectF(0, 0, 375, 200));
    const auto banner = std::make_shared<UIView>();
    const auto &content = header->contentView();
    banner->setTranslatesAutoresizingMaskIntoConstraints(false);
    content->addSubview(banner);
    // The half point makes rounding visible: a 60.5 banner is expected to give a header of 61,
    // with the first row starting at 61 too.
    const std::shared_ptr<NSLayoutConstraint> height = banner->height() == 60.5;
    activate({height, banner->width() == 100});
    // Only the left corners are pinned, so the banner keeps its own width of 100, while its top
    // and bottom edges tie the content's height to it.
    activate(constraintsWithItemsAnchoredToCorners({banner, content}, RectCornerTopLeft | RectCornerBottomLeft));
    EXPECT_EQ(header->parentTableView(), nullptr);
    table->setDataSource(screen);
    table->setTableHeaderView(header);
    screen->addSubview(table);
    driver.open(screen);
    EXPECT_EQ(header->parentTableView(), table.get());
    EXPECT_EQ(header->bounds().height(), 61);
    EXPECT_EQ(table->rectForRowAtIndexPath({0, 0}).top(), 61);

    height->setConstant(120);
    driver.settle();
    EXPECT_EQ(table->rectForRowAtIndexPath({0, 0}).top(), 120);

    // The view is taken off as header before it becomes the footer, where the same height
    // constraint must still resize it, now from 120 to 80.
    table->setTableHeaderView(nullptr);
    table->setTableFooterView(header);
    height->setConstant(80);
    driver.settle();
    EXPECT_EQ(header->bounds().height(), 80);
}

TEST_F(TablesTests, ContentPinnedToTableStretchesOnPull)
{
    const auto table = std::make_shared<UITableView>(QRectF(0, 0, 375, 667));
    const auto header = std::make_shared<RZResizableTableHeaderView>(QRectF(0, 0, 375, 150));
    const auto photo = std::make_shared<UIView>();
    const auto &content = header->contentView();
    photo->setTranslatesAutoresizingMaskIntoConstraints(false);
    content->addSubview(photo);
    // The photo's top follows the pinned view, while its bottom corners follow the content.
    // Pulling the table down by 40 therefore moves only the top edge: it goes to -40 and the
    // height becomes 150 + 40 = 190.
    activate({content->height() == 150, photo->top() == header->pinnedView()->top()});
    activate(constraintsWithItemsAnchoredToCorners({photo, content}, RectCornerBottomLeft | RectCornerBottomRight));
    table->setDataSource(screen);
    table->setTableHeaderView(header);
    screen->addSubview(table);
    driver.open(screen);
    EXPECT_NEAR(photo->frame().height(), 150, 0.5);
    table->setContentOffset(QPointF(0, -40));
    table->layoutIfNeeded();
    EXPECT_EQ(photo->frame().toRect(), QRect(0, -40, 375, 190));
}

TEST_F(TablesTests, ExpandedTableGrowsWithItsRows)
{
    const auto table = std::make_shared<RZExpandedTableView>();
    table->setTranslatesAutoresizingMaskIntoConstraints(false);
    table->setRowHeight(50);
    table->setDataSource(screen);
    screen->addSubview(table);
    activate({table->top() == screen->top(), table->leading() == screen->leading(), table->width() == screen->width()});
    driver.open(screen);
    EXPECT_NEAR(table->frame().height(), 150, 0.5);

    screen->count = 5;
    // The data source must already report the new total when rows are inserted: 3 + 2 = 5 rows,
    // and 5 * 50 gives the height of 250.
    table->insertRowsAtIndexPaths({{0, 0}, {0, 1}}, UITableViewRowAnimation::Automatic);
    driver.settle();
    EXPECT_NEAR(table->frame().height(), 250, 0.5);
    // An expanded table shows all its rows, so a request to turn scrolling on has no effect.
    table->setScrollEnabled(true);
    EXPECT_FALSE(table->isScrollEnabled());
}

TEST_F(TablesTests, ExpandedTableScrollsEnclosingScrollView)
{
    const auto scroll = std::make_shared<UIScrollView>(QRectF(0, 0, 375, 200));
    const auto table = std::make_shared<RZExpandedTableView>(QRectF(0, 300, 375, 100));
    scroll->setContentSize({375, 1000});
    scroll->addSubview(table);
    // In the outer view the rectangle ends at 300 + 50 + 10 = 360. With 200 points visible, the
    // offset must be 360 - 200 = 160, and the table itself stays unscrolled.
    table->scrollRectToVisible({0, 50, 10, 10}, false);
    EXPECT_EQ(scroll->contentOffset(), QPointF(0, 160));
    EXPECT_EQ(table->contentOffset(), QPointF());
}
