#pragma once

#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerSetup.h"

// Leaves the orders that make a difference for the present results, with theirs chosen.
void setupSortPicker(SortPickerSetup &picker);
void applySort(HotelSortType type);
// "Sorted by: Popularity"
QString localizedSortOrderTitleFull();
