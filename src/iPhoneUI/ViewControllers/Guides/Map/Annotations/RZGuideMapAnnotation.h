#pragma once

#include "Core/Guides/Places/RZGuideLocation.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/MapView/MKPointAnnotation.h"

// A marker on the map of a guide.
class RZGuideMapAnnotation : public MKPointAnnotation
{
public:
    explicit RZGuideMapAnnotation(std::shared_ptr<const RZGuideLocation> place)
        : MKPointAnnotation(place->location, place->locationName), place_(std::move(place))
    {
    }

    // Null for the reserved property.
    const std::shared_ptr<const RZGuideLocation> &place() const { return place_; }
    const UIImage &image() const { return image_; }
    void setImage(const UIImage &image) { image_ = image; }

protected:
    using MKPointAnnotation::MKPointAnnotation;

private:
    std::shared_ptr<const RZGuideLocation> place_;
    UIImage image_;
};

class RZGuideMapHotelAnnotation : public RZGuideMapAnnotation
{
public:
    RZGuideMapHotelAnnotation(const CLLocationCoordinate2D &coordinate, const QString &title)
        : RZGuideMapAnnotation(coordinate, title)
    {
        setImage(UIImage::named("pin_hotel"));
    }
};
