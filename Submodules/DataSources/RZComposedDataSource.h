#pragma once

#include "DataSources/RZContainerDataSource.h"

// Data sources one below the other: the sections of each follow those of the ones before it.
class RZComposedDataSource : public RZContainerDataSource
{
public:
    virtual void addDataSource(const std::shared_ptr<RZDataSource> &source);
    virtual void insertDataSource(const std::shared_ptr<RZDataSource> &source, int index);
    virtual void removeDataSource(const std::shared_ptr<RZDataSource> &source);
    void removeDataSourceAtIndex(int index) { removeDataSource(dataSourceAtIndex(index)); }

    int numberOfDataSources() const { return int(dataSources().size()); }
    std::shared_ptr<RZDataSource> dataSourceAtIndex(int index) const;
    std::shared_ptr<RZDataSource> dataSourceForSectionAtIndex(int section);
    // However deep it stands. No path where it has no rows, or isn't part of this.
    IndexPath firstIndexPathForDataSource(const RZDataSource &source);

    int numberOfSections() override;
    RZComposedMapping *mappingForSection(int section) override;
    RZComposedMapping *mappingForDataSource(const RZDataSource &source) override;

protected:
    void placeDataSources() override;

private:
    IndexPath firstItem(RZComposedMapping &mapping);

    std::vector<RZComposedMapping> mappings_; // as the table knows them, by section
    int numberOfSections_ = 0;
};
