#pragma once

#include "UI/DataSources/OCLazyDataSourceSection.h"

class MoreSectionController;

// Rows that the phone's and the tablet's results lists both have.

// The items are the row numbers.
std::shared_ptr<OCLazyDataSourceSection> numberedRows(int count,
                                                      const std::shared_ptr<OCLazyTableViewCellFactory> &factory);
// An activity indicator.
std::shared_ptr<OCLazyTableViewCellFactory> loadingCellFactory(double height);
// The ways to find more; empty until the search has ended. The controller must outlive the section.
std::shared_ptr<OCLazyDataSourceSection> moreSuggestionsSection(const MoreSectionController &controller);
