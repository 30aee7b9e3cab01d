#pragma once

#include "Core/Stores/Results/Filters/HotelLocalFilter.h"

// Keeps properties inside an outline that the user drew on the map.
class HotelFilterMapArea : public HotelLocalFilter
{
public:
    const Fields &fields() const override;
    HotelFilterType filterType() const override { return HotelFilterType::MapArea; }
    bool isFiltering() const override { return !polygon_.empty(); }
    bool hotelIsRelevant(const Hotel &hotel) const override;
    void reset() override { setPolygon({}); }
    QVariant serialized() const override;
    void restore(const QVariant &serialized) override;

    // Observable. Empty when there is no area; fewer than three points count as none.
    const std::vector<MKMapPoint> &polygon() const { return polygon_; }
    void setPolygon(std::vector<MKMapPoint> polygon);
    const MKMapRect &boundingBox() const { return boundingBox_; }

private:
    bool contains(const MKMapPoint &point) const;

    std::vector<MKMapPoint> polygon_;
    MKMapRect boundingBox_;
};
