#pragma once

#include "Platform/Foundation/IndexPath.h"

#include <memory>
#include <vector>

class RZDataSource;
class RZTableViewWrapper;
class UITableView;

// Where the sections of a data source stand among those of its container.
class RZComposedMapping
{
public:
    explicit RZComposedMapping(std::shared_ptr<RZDataSource> dataSource);

    const std::shared_ptr<RZDataSource> &dataSource() const { return dataSource_; }
    int firstSection() const { return firstSection_; }
    int numberOfSections() const { return numberOfSections_; }
    // From the given section on, as many as the data source has now.
    void place(int firstSection);

    int localSectionForGlobalSection(int section) const { return section - firstSection_; }
    std::vector<int> globalSectionsForLocalSections(std::vector<int> sections) const;
    IndexPath globalIndexPathForLocalIndexPath(const IndexPath &path) const;
    IndexPath localIndexPathForGlobalIndexPath(const IndexPath &path) const;
    std::vector<IndexPath> globalIndexPathsForLocalIndexPaths(std::vector<IndexPath> paths) const;

    // The container's table as the data source sees it. It is good until the container's next table is wrapped.
    UITableView &wrapped(UITableView &table);

private:
    std::shared_ptr<RZDataSource> dataSource_;
    int firstSection_ = 0, numberOfSections_ = 0;
    std::shared_ptr<RZTableViewWrapper> wrapper_;
};
