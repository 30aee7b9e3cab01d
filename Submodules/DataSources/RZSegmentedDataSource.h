#pragma once

#include "DataSources/RZContainerDataSource.h"

class RZSegmentedHeaderView;

// Shows one of several data sources, selected by a segmented control in the header.
class RZSegmentedDataSource : public RZContainerDataSource
{
public:
    const Fields &fields() const override;

    // The first one added is shown.
    void addDataSource(const std::shared_ptr<RZDataSource> &source);
    void removeAllDataSources();

    const std::shared_ptr<RZDataSource> &selectedDataSource() const { return selectedDataSource_; }
    void setSelectedDataSource(const std::shared_ptr<RZDataSource> &source);

    int numberOfSections() override;
    RZComposedMapping *mappingForSection(int section) override;
    RZComposedMapping *mappingForDataSource(const RZDataSource &source) override;

    void registerReusableViewsWithTableView(UITableView &table) override;
    virtual std::shared_ptr<RZSegmentedHeaderView> dequeueHeaderViewForTableView(UITableView &table);
    double tableViewHeightForHeaderInSection(UITableView &table, int section) override;
    std::shared_ptr<UIView> tableViewViewForHeaderInSection(UITableView &table, int section) override;

protected:
    void placeDataSources() override;

private:
    void configure(RZSegmentedHeaderView &header);

    std::shared_ptr<RZDataSource> selectedDataSource_;
    std::optional<RZComposedMapping> mapping_; // of the selected data source
};
