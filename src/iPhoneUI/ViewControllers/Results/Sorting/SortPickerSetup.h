#pragma once

#include "Core/Stores/Results/HotelResultsSortOptions.h"

#include <set>

// The sort orders that a picker offers, and the selected one.
class SortPickerSetup
{
public:
    virtual ~SortPickerSetup() = default;

    // In row order.
    const std::vector<HotelSortType> &sortOptions() const { return sortOptions_; }
    bool isSortTypeHidden(HotelSortType type) const { return hidden_.contains(type); }
    void setSortTypeHidden(HotelSortType type, bool hidden);

    HotelSortType selectedSort() const { return selectedSort_; }
    // Falls back to the first option if the type isn't offered.
    void setSelectedSort(HotelSortType type);
    QString selectedSortName() const { return sortTypeName(selectedSort_); }
    QString selectedSortId() const { return sortOptionToText(selectedSort_); } // for analytics

protected:
    SortPickerSetup();
    int selectedRow() const;
    // Hooks to reload the rows and to update the selection.
    virtual void sortOptionsDidChange() = 0;
    virtual void selectedSortDidChange() = 0;

private:
    void collectSortOptions();

    std::set<HotelSortType> hidden_;
    std::vector<HotelSortType> sortOptions_;
    HotelSortType selectedSort_ = HotelSortType::Popularity;
};
