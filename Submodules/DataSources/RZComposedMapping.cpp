/*
 * Converts section numbers between a child and its container by adding or subtracting the first
 * global section, which place records together with the child's section count.
 */
#include "DataSources/RZComposedMapping.h"

#include "DataSources/RZDataSource.h"
#include "DataSources/RZTableViewWrapper.h"

RZComposedMapping::RZComposedMapping(std::shared_ptr<RZDataSource> dataSource) : dataSource_(std::move(dataSource)) {}

// Both numbers are a snapshot, so later changes in the child show only after the next call.
void RZComposedMapping::place(int firstSection)
{
    firstSection_ = firstSection;
    numberOfSections_ = dataSource_->numberOfSections();
}

std::vector<int> RZComposedMapping::globalSectionsForLocalSections(std::vector<int> sections) const
{
    for (int &section : sections)
        section += firstSection_;
    return sections;
}

IndexPath RZComposedMapping::globalIndexPathForLocalIndexPath(const IndexPath &path) const
{
    // An invalid path is returned as it is, without adding the offset.
    return path ? IndexPath{path.section + firstSection_, path.row} : path;
}

IndexPath RZComposedMapping::localIndexPathForGlobalIndexPath(const IndexPath &path) const
{
    return path ? IndexPath{path.section - firstSection_, path.row} : path;
}

std::vector<IndexPath> RZComposedMapping::globalIndexPathsForLocalIndexPaths(std::vector<IndexPath> paths) const
{
    for (IndexPath &path : paths)
        path = globalIndexPathForLocalIndexPath(path);
    return paths;
}

UITableView &RZComposedMapping::wrapped(UITableView &table)
{
    if (!wrapper_)
        wrapper_ = std::make_shared<RZTableViewWrapper>();
    // The wrapper is reused, so it has to be given the latest placement on each call.
    wrapper_->wrap(table, firstSection_, numberOfSections_);
    return *wrapper_;
}
