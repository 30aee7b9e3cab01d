#pragma once

#include "UI/DataSources/OCLazyDataSourceBridge.h"

// Fills a table by eagerly enumerating a list of sources in order.
class OCLazyDataSource
{
public:
    explicit OCLazyDataSource(std::shared_ptr<OCLazyDataSourceBridge> bridge) : bridge_(std::move(bridge)) {}

    void setSource(const std::vector<OCLazyDataSourceItems> &sources) { bridge_->setItems(sources); }

private:
    const std::shared_ptr<OCLazyDataSourceBridge> bridge_;
};

inline std::shared_ptr<OCLazyDataSource> OCLazyDataSourceMake(std::shared_ptr<OCLazyDataSourceBridge> bridge)
{
    return std::make_shared<OCLazyDataSource>(std::move(bridge));
}
