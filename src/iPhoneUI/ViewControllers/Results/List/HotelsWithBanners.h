#pragma once

#include "UI/DataSources/OCLazyDataSourceSection.h"

#include <vector>

// The properties with the banners between them: a banner stands after as many properties as its position says, and at
// the end when there are fewer. The positions ascend, one for each banner.
OCLazyDataSourceItems dataSourceCombinationForHotels(const OCLazyDataSourceItems &hotels,
                                                     const OCLazyDataSourceItems &banners,
                                                     const std::vector<size_t> &positions);
