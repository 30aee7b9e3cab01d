#pragma once

#include "Core/Stores/Results/Filters/HotelFilterBeds.h"
#include "Core/Stores/Results/Filters/HotelFilterBudget.h"
#include "Core/Stores/Results/Filters/HotelFilterDeals.h"
#include "Core/Stores/Results/Filters/HotelFilterDistance.h"
#include "Core/Stores/Results/Filters/HotelFilterDistrict.h"
#include "Core/Stores/Results/Filters/HotelFilterFacilities.h"
#include "Core/Stores/Results/Filters/HotelFilterFreeCancellation.h"
#include "Core/Stores/Results/Filters/HotelFilterHotelID.h"
#include "Core/Stores/Results/Filters/HotelFilterMapArea.h"
#include "Core/Stores/Results/Filters/HotelFilterMeals.h"
#include "Core/Stores/Results/Filters/HotelFilterName.h"
#include "Core/Stores/Results/Filters/HotelFilterPrice.h"
#include "Core/Stores/Results/Filters/HotelFilterPropertyType.h"
#include "Core/Stores/Results/Filters/HotelFilterReviewScore.h"
#include "Core/Stores/Results/Filters/HotelFilterStars.h"
#include "Platform/Foundation/Subscriptions.h"

class Location;

// One filter of each type.
class HotelFilters
{
    // In the order in which the filters are shown.
    std::tuple<HotelFilterHotelID, HotelFilterPrice, HotelFilterReviewScore, HotelFilterStars, HotelFilterPropertyType,
               HotelFilterFreeCancellation, HotelFilterMeals, HotelFilterFacilities, HotelFilterBeds,
               HotelFilterDistance, HotelFilterDistrict, HotelFilterDeals, HotelFilterBudget, HotelFilterMapArea,
               HotelFilterName>
        filters_;

public:
    // Called when the filters keep different properties; once for an operation that changes several.
    explicit HotelFilters(std::function<void()> changed = [] {});

    HotelFilterHotelID &hotelID = std::get<HotelFilterHotelID>(filters_);
    HotelFilterDistrict &district = std::get<HotelFilterDistrict>(filters_);
    HotelFilterPrice &price = std::get<HotelFilterPrice>(filters_);
    HotelFilterDistance &distance = std::get<HotelFilterDistance>(filters_);
    HotelFilterMapArea &mapArea = std::get<HotelFilterMapArea>(filters_);
    HotelFilterName &name = std::get<HotelFilterName>(filters_);

    const std::vector<HotelLocalFilter *> &all() const { return all_; }
    HotelLocalFilter &filterForType(HotelFilterType type) const;
    // Those that restrict the results, without those being edited.
    std::vector<const HotelLocalFilter *> active() const;
    std::vector<std::shared_ptr<Hotel>> relevant(const std::vector<std::shared_ptr<Hotel>> &hotels,
                                                 std::optional<HotelFilterType> ignored = {}) const;

    // What the filters ask of a room and its conditions; without the given group.
    OfferTerms wantedTerms(const HotelGroupFilter *ignored = nullptr) const;
    // Whether a room on these terms exists, at a price that the filter accepts.
    bool hasRoom(const Hotel &hotel, OfferTerms wanted) const;

    // All but the hidden properties and the name.
    void reset();
    bool canReset() const;
    // Distance, district and area.
    void resetPlaceCriteria();
    // Resets the choices that only the user who signed out could make.
    void endSession();
    // Resets the filters that only make sense at the previous destination.
    void moveTo(const Location &destination);
    // Notifies once after several changes.
    void changeTogether(const std::function<void()> &changes);

    static QString storageKey(HotelFilterType type) { return QString::number(int(type)); }
    // The active filters by type.
    QVariantMap serialized() const;
    void restore(const QVariantMap &serialized);
    // Those that can be offered for another search: without the place, the name and the hidden properties.
    static QVariantMap reusable(const QVariantMap &serialized);

private:
    void filterDidChange();

    const std::vector<HotelLocalFilter *> all_;
    std::function<void()> changed_;
    bool isCollectingChanges_ = false, hasChanges_ = false;
    Subscriptions observations_;
};
