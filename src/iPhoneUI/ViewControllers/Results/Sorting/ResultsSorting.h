#pragma once

#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerSetup.h"

// Offers only the sort orders that affect the current results, and selects the current one.
void setupSortPicker(SortPickerSetup &picker);
void applySort(HotelSortType type);
// "Sort: Popularity"
QString localizedSortOrderTitleFull();
