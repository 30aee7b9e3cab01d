/*
 * Keeps the visible sort orders in step with a set of hidden types, and remembers the selected
 * one. A change of visibility rebuilds the list and then calls one hook; a selection is checked
 * against the list, stored and reported through the other.
 */
#include "iPhoneUI/ViewControllers/Results/Sorting/SortPickerSetup.h"

// Sorting by highest price isn't offered.
static constexpr HotelSortType offered[] = {
    HotelSortType::Popularity,
    HotelSortType::MatchedPreferences,
    HotelSortType::RecentlyViewed,
    HotelSortType::DistanceFromCurrentLocation,
    HotelSortType::DistanceFromCityCentre,
    HotelSortType::StarsHighToLow,
    HotelSortType::StarsLowToHigh,
    HotelSortType::Deals,
    HotelSortType::LumaroProperties,
    HotelSortType::ReviewScore,
    HotelSortType::PriceLowToHigh,
    HotelSortType::Name,
};

SortPickerSetup::SortPickerSetup()
{
    // Fills the list without calling a hook, since the hooks are pure virtual and the derived
    // object doesn't exist yet.
    collectSortOptions();
}

void SortPickerSetup::collectSortOptions()
{
    // Rebuilding from the fixed array keeps the row order. Hiding RecentlyViewed, row 2, moves
    // DistanceFromCurrentLocation from row 3 to row 2, and showing it again restores both.
    sortOptions_.clear();
    std::ranges::copy_if(offered, std::back_inserter(sortOptions_),
                         [this](HotelSortType type) { return !isSortTypeHidden(type); });
}

void SortPickerSetup::setSortTypeHidden(HotelSortType type, bool hidden)
{
    if (hidden == isSortTypeHidden(type))
        return;
    if (hidden)
        hidden_.insert(type);
    else
        hidden_.erase(type);
    // Has to precede the hook, which makes the controls read the list again.
    collectSortOptions();
    sortOptionsDidChange();
}

void SortPickerSetup::setSelectedSort(HotelSortType type)
{
    const bool isOffered = std::ranges::count(sortOptions_, type) > 0;
    // An empty list has no front element, so the type is then stored as it is.
    selectedSort_ = isOffered || sortOptions_.empty() ? type : sortOptions_.front();
    selectedSortDidChange();
}

int SortPickerSetup::selectedRow() const
{
    // Gives -1 if the selected type was hidden after it had been selected, or if there are no
    // options.
    const auto row = std::ranges::find(sortOptions_, selectedSort_);
    return row == sortOptions_.end() ? -1 : int(row - sortOptions_.begin());
}
