#pragma once

#include "UI/DataSources/OCLazyDataSourceSection.h"

#include <vector>

// Interleaves banners with the properties. A banner at position N follows the Nth property, or comes last if there are
// fewer. Positions are ascending, one per banner.
OCLazyDataSourceItems dataSourceCombinationForHotels(const OCLazyDataSourceItems &hotels,
                                                     const OCLazyDataSourceItems &banners,
                                                     const std::vector<size_t> &positions);
