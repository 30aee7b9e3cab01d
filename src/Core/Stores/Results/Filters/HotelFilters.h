#pragma once

#include "Core/Stores/Results/Filters/HotelFilterDistance.h"
#include "Core/Stores/Results/Filters/HotelFilterDistrict.h"
#include "Core/Stores/Results/Filters/HotelFilterHotelID.h"
#include "Core/Stores/Results/Filters/HotelFilterMapArea.h"
#include "Core/Stores/Results/Filters/HotelFilterName.h"
#include "Core/Stores/Results/Filters/HotelFilterPrice.h"

// One filter of each type.
class HotelFilters
{
public:
    // Called when the filters keep different properties; once for an operation that changes several.
    explicit HotelFilters(std::function<void()> changed);

    HotelFilterHotelID hotelID;
    HotelFilterDistrict district;
    HotelFilterPrice price;
    HotelFilterDistance distance;
    HotelFilterMapArea mapArea;
    HotelFilterName name;

    HotelLocalFilter &filterForType(HotelFilterType type) const;
    // Those that restrict the results, without those being edited.
    std::vector<const HotelLocalFilter *> active() const;
    std::vector<std::shared_ptr<Hotel>> relevant(const std::vector<std::shared_ptr<Hotel>> &hotels,
                                                 std::optional<HotelFilterType> ignored = {}) const;

    void reset();
    // Distance, district and area.
    void resetPlaceCriteria();
    // Resets the filters that only make sense at the previous destination.
    void moveTo(const Location &destination);

    // The active filters by type.
    QVariantMap serialized() const;
    void restore(const QVariantMap &serialized);

private:
    void filterDidChange();
    void changeTogether(const std::function<void()> &changes);

    // The cheapest checks come first.
    const std::array<HotelLocalFilter *, 6> all_{&hotelID, &district, &price, &distance, &mapArea, &name};
    std::function<void()> changed_;
    bool isCollectingChanges_ = false, hasChanges_ = false;
    std::vector<Subscription> observations_;
};
