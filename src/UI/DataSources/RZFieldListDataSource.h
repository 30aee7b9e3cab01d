/*
 * Keeps a form's fields in the order in which the table shows them and answers the table's
 * callbacks from that list. Rows are found by position on every call, so after setSections the old
 * index paths may name other fields.
 */
#pragma once

#include "DataSources/RZDataSource.h"
#include "UI/DataSources/RZDataSourceField.h"

// A data source of fields grouped in sections.
class RZFieldListDataSource : public RZDataSource
{
public:
    using Section = RZDataSourceField::Fields;

    const std::vector<Section> &sections() const { return sections_; }
    // Doesn't notify the table; the caller reloads what changed.
    void setSections(std::vector<Section> sections) { sections_ = std::move(sections); }
    std::shared_ptr<RZDataSourceField> fieldAtIndexPath(const IndexPath &path) const;

    int numberOfSections() override { return int(sections_.size()); }
    std::shared_ptr<Object> itemAtIndexPath(const IndexPath &path) override;
    std::vector<IndexPath> indexPathsForItem(const Object &item) override;
    int tableViewNumberOfRowsInSection(UITableView &table, int section) override;
    std::shared_ptr<UITableViewCell> tableViewCellForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    double tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path) override;
    void tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path) override;

private:
    // The outer index is the section and the inner one the row: with {{a, b}, {c}}, section 1, row
    // 0 is c.
    std::vector<Section> sections_;
};
