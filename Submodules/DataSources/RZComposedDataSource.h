#pragma once

#include "DataSources/RZContainerDataSource.h"

// Concatenates the sections of several data sources.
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
    // Searches nested containers too. Invalid if the data source has no rows or isn't a descendant.
    IndexPath firstIndexPathForDataSource(const RZDataSource &source);

    int numberOfSections() override;
    RZComposedMapping *mappingForSection(int section) override;
    RZComposedMapping *mappingForDataSource(const RZDataSource &source) override;

protected:
    void placeDataSources() override;

private:
    IndexPath firstItem(RZComposedMapping &mapping);

    std::vector<RZComposedMapping> mappings_; // sorted by global section
    int numberOfSections_ = 0;
};
