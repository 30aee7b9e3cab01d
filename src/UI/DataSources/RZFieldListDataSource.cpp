/*
 * Serves a table from nested lists of fields. Each row callback looks up the field for its path
 * and passes the call on to it, and a path without a field gives a neutral result instead of an
 * error.
 */
#include "UI/DataSources/RZFieldListDataSource.h"

std::shared_ptr<RZDataSourceField> RZFieldListDataSource::fieldAtIndexPath(const IndexPath &path) const
{
    // Negative values are ruled out before the casts to size_t, which would turn -1 into a huge
    // index. In a section of three rows, rows 0 to 2 give a field, while -1 and 3 give null.
    if (path.section < 0 || path.section >= int(sections_.size()))
        return nullptr;
    const Section &section = sections_[size_t(path.section)];
    return path.row >= 0 && path.row < int(section.size()) ? section[size_t(path.row)] : nullptr;
}

std::shared_ptr<Object> RZFieldListDataSource::itemAtIndexPath(const IndexPath &path)
{
    const std::shared_ptr<RZDataSourceField> field = fieldAtIndexPath(path);
    // Null means either that the row doesn't exist or that its field has no user info.
    return field ? field->userInfo() : nullptr;
}

std::vector<IndexPath> RZFieldListDataSource::indexPathsForItem(const Object &item)
{
    std::vector<IndexPath> found;
    for (size_t section = 0; section < sections_.size(); ++section) {
        for (size_t row = 0; row < sections_[section].size(); ++row) {
            // Compares addresses, so an equal but separate object isn't found. An object used by
            // several rows yields a path for each, in table order. The stored fields must not be
            // null here.
            if (sections_[section][row]->userInfo().get() == &item)
                found.push_back({int(section), int(row)});
        }
    }
    return found;
}

int RZFieldListDataSource::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return section >= 0 && section < int(sections_.size()) ? int(sections_[size_t(section)].size()) : 0;
}

std::shared_ptr<UITableViewCell> RZFieldListDataSource::tableViewCellForRowAtIndexPath(UITableView &table,
                                                                                       const IndexPath &path)
{
    const std::shared_ptr<RZDataSourceField> field = fieldAtIndexPath(path);
    const std::shared_ptr<UITableViewCell> cell = field ? field->dequeue(table, path) : nullptr;
    // A cell exists only if a field was found, so field needs no check of its own.
    if (cell)
        field->configure(table, *cell, path);
    return cell;
}

double RZFieldListDataSource::tableViewHeightForRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    const std::shared_ptr<RZDataSourceField> field = fieldAtIndexPath(path);
    return field ? field->height(table, path) : 0;
}

void RZFieldListDataSource::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    // The local shared pointer keeps the field alive during its callback, even if that callback
    // replaces the sections.
    if (const std::shared_ptr<RZDataSourceField> field = fieldAtIndexPath(path))
        field->select(table, path);
}
