/*
 * Checks a table data source described by fields, where one field stands for one row. A field
 * either names a registered cell class or brings callbacks that make, fill, measure and select its
 * cell. The test calls the data source directly and passes the table as an argument, without
 * installing the source on it.
 */
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "UI/DataSources/RZFieldListDataSource.h"

#include <gtest/gtest.h>

TEST(FieldListDataSourceTests, FieldsProvideTheirRows)
{
    UITableView table;
    table.registerClassForCellReuseIdentifier<UITableViewCell>("field");
    IndexPath chosen;
    // Has only a reuse identifier, so it depends on the class registered above under the same
    // name.
    const auto plain = std::make_shared<RZDataSourceField>(QStringLiteral("field"));
    const auto full = std::make_shared<RZDataSourceField>(
        [](UITableView &, const IndexPath &) { return std::make_shared<UITableViewCell>(); },
        [](UITableView &, UITableViewCell &cell, const IndexPath &path) {
            cell.textLabel()->setText(QString::number(path.row));
        },
        [](UITableView &, const IndexPath &) { return 60; },
        [&](UITableView &, const IndexPath &path) { chosen = path; });
    const auto item = std::make_shared<Object>();
    full->setUserInfo(item);

    RZFieldListDataSource source;
    source.setSections({{plain}, {plain, full}});
    EXPECT_EQ(source.numberOfSections(), 2);
    EXPECT_EQ(source.tableViewNumberOfRowsInSection(table, 1), 2);
    EXPECT_TRUE(source.tableViewCellForRowAtIndexPath(table, {0, 0}));
    // A field without a height callback falls back to 44.
    EXPECT_EQ(source.tableViewHeightForRowAtIndexPath(table, {0, 0}), 44);
    EXPECT_EQ(source.tableViewCellForRowAtIndexPath(table, {1, 1})->textLabel()->text(), "1");
    EXPECT_EQ(source.tableViewHeightForRowAtIndexPath(table, {1, 1}), 60);
    source.tableViewDidSelectRowAtIndexPath(table, {0, 0});
    // Selecting a field without a selection callback does nothing, so the path keeps its default
    // value, which converts to false.
    EXPECT_FALSE(chosen);
    source.tableViewDidSelectRowAtIndexPath(table, {1, 1});
    EXPECT_EQ(chosen, (IndexPath{1, 1}));
    // The result is a list because the lookup goes by user info, and nothing in the field ties an
    // object to a single row.
    EXPECT_EQ(source.indexPathsForItem(*item), std::vector<IndexPath>({{1, 1}}));
    EXPECT_EQ(source.itemAtIndexPath({1, 1}), item);
    // Section 2 is just past the end and gives null.
    EXPECT_EQ(source.fieldAtIndexPath({2, 0}), nullptr);
}
