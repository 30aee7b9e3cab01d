#pragma once

#include "Platform/Foundation/IndexPath.h"

#include <memory>
#include <vector>

class RZDataSource;
class RZTableViewWrapper;
class UITableView;

// Maps a data source's local sections to its container's sections.
class RZComposedMapping
{
public:
    explicit RZComposedMapping(std::shared_ptr<RZDataSource> dataSource);

    const std::shared_ptr<RZDataSource> &dataSource() const { return dataSource_; }
    int firstSection() const { return firstSection_; }
    int numberOfSections() const { return numberOfSections_; }
    // Assigns the data source's current sections, starting at `firstSection`.
    void place(int firstSection);

    int localSectionForGlobalSection(int section) const { return section - firstSection_; }
    std::vector<int> globalSectionsForLocalSections(std::vector<int> sections) const;
    IndexPath globalIndexPathForLocalIndexPath(const IndexPath &path) const;
    IndexPath localIndexPathForGlobalIndexPath(const IndexPath &path) const;
    std::vector<IndexPath> globalIndexPathsForLocalIndexPaths(std::vector<IndexPath> paths) const;

    // The container's table in local sections. Valid until another table is wrapped.
    UITableView &wrapped(UITableView &table);

private:
    std::shared_ptr<RZDataSource> dataSource_;
    int firstSection_ = 0, numberOfSections_ = 0;
    std::shared_ptr<RZTableViewWrapper> wrapper_;
};
