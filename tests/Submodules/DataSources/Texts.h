/*
 * Supplies a table view with strings, one list per section and one labelled cell per string.
 * registerReusableViewsWithTableView() has to run before rows are asked for, because the row
 * method dequeues its cell by the same "text" identifier.
 */
#pragma once

#include "DataSources/RZDataSource.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Tables/UITableView.h"

// A data source of strings.
class Texts : public RZDataSource
{
public:
    explicit Texts(std::vector<QStringList> sections = {}) : sections(std::move(sections)) {}

    int numberOfSections() override { return int(sections.size()); }
    int tableViewNumberOfRowsInSection(UITableView &, int section) override
    {
        // An empty list gives a section without rows. The index isn't checked, so section must be
        // below numberOfSections().
        return int(sections[size_t(section)].size());
    }
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override
    {
        const auto cell = table.dequeueReusableCellWithIdentifier("text");
        cell->textLabel()->setText(sections[size_t(path.section)][path.row]);
        return cell;
    }
    double tableViewHeightForRowAtIndexPath(UITableView &, const IndexPath &) override { return 20; }
    void registerReusableViewsWithTableView(UITableView &table) override
    {
        table.registerClassForCellReuseIdentifier<UITableViewCell>("text");
    }
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override
    {
        chosen = path;
        table.deselectRowAtIndexPath(path, false);
    }

    std::vector<QStringList> sections;
    // The path selected last; it outlives the deselection of the row, so it can be read
    // afterwards.
    IndexPath chosen;
};
