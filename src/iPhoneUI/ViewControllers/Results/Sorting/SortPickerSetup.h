#pragma once

#include "Core/Stores/Results/HotelResultsSortOptions.h"

#include <set>

// The orders that a picker offers for the results, and the chosen one of them.
class SortPickerSetup
{
public:
    virtual ~SortPickerSetup() = default;

    // In the order of their rows.
    const std::vector<HotelSortType> &sortOptions() const { return sortOptions_; }
    bool isSortTypeHidden(HotelSortType type) const { return hidden_.contains(type); }
    void setSortTypeHidden(HotelSortType type, bool hidden);

    HotelSortType selectedSort() const { return selectedSort_; }
    // The first one takes the place of one that isn't offered.
    void setSelectedSort(HotelSortType type);
    QString selectedSortName() const { return sortTypeName(selectedSort_); }
    QString selectedSortId() const { return sortOptionToText(selectedSort_); } // in reports

protected:
    SortPickerSetup();
    int selectedRow() const;
    // Shows the rows anew, or another one as the chosen one.
    virtual void sortOptionsDidChange() = 0;
    virtual void selectedSortDidChange() = 0;

private:
    void collectSortOptions();

    std::set<HotelSortType> hidden_;
    std::vector<HotelSortType> sortOptions_;
    HotelSortType selectedSort_ = HotelSortType::Popularity;
};
