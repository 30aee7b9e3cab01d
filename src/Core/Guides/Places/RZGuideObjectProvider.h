#pragma once

#include "Core/Guides/Places/RZGuideCityOverview.h"
#include "Core/Guides/Places/RZGuideLocation.h"

// Parses the places of a guide. The record may have an empty string where a list or dictionary is missing.
class RZGuideObjectProvider
{
public:
    explicit RZGuideObjectProvider(qint64 ufi) : ufi_(ufi) {}

    std::shared_ptr<const RZGuideLandmark> landmarkFromDictionary(const QVariantMap &record) const;
    std::shared_ptr<const RZGuideRestaurant> restaurantFromDictionary(const QVariantMap &record) const;
    std::shared_ptr<const RZGuideFoursquareRestaurant>
    foursquareRestaurantFromDictionary(const QVariantMap &record) const;
    std::shared_ptr<const RZGuideDistrict> districtFromDictionary(const QVariantMap &record) const;
    std::shared_ptr<const RZGuideCitySecret> citySecretFromDictionary(const QVariantMap &record) const;
    RZGuideCityOverview cityGuideOverviewFromDictionary(const QVariantMap &record) const;

private:
    // `prefix` is that of the kind's own keys: "b_lm" in "b_lm_latitude".
    void readPlace(const QVariantMap &record, const QString &prefix, GuidePlaceKind kind, RZGuideLocation &place) const;

    const qint64 ufi_;
};
